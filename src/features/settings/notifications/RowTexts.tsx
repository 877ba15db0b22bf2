/*
 * Puts a row's title above its description. A null or empty description leaves no second line, and
 * disabling changes the colour of the title only.
 */
import { View } from 'react-native'
import { Typography } from '#/ui/components/Typography'

type Props = { title: string; description?: string | null; bold?: boolean; disabled?: boolean }

export const RowTexts = ({ title, description, bold, disabled }: Props) => (
  <View>
    <Typography bold={bold} color={disabled ? 'sub' : undefined}>
      {title}
    </Typography>
    {description ? <Typography sub>{description}</Typography> : null}
  </View>
)
