/*
 * Shows a card with a fixed, untranslated text saying the page is under construction.
 */
import { Card } from '#/ui/components/Card'
import { Typography } from '#/ui/components/Typography'
import { ViewWrapper } from '#/ui/components/ViewWrapper'

export const EmptyComp = () => (
  <ViewWrapper>
    <Card>
      <Typography>Page under construction</Typography>
    </Card>
  </ViewWrapper>
)
