import { Card } from './Card'
import { Heading } from './Heading'
import { Typography } from './Typography'

/** A remark below its heading; nothing without a remark. */
export const TextCard = ({ title, text }: { title: string; text?: string | null }) =>
  text ? (
    <Card>
      <Heading>{title}</Heading>
      <Typography>{text}</Typography>
    </Card>
  ) : null
