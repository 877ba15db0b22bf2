import { Card } from '#/ui/components/Card'
import { Heading } from '#/ui/components/Heading'
import { Typography } from '#/ui/components/Typography'

/** A remark below its heading; nothing without a remark. */
export const TextCard = ({ title, text }: { title: string; text?: string | null }) =>
  text ? (
    <Card>
      <Heading>{title}</Heading>
      <Typography>{text}</Typography>
    </Card>
  ) : null
