import { translatePlayer } from '#/i18n/labels'
import { Typography, type TypographyProps } from '#/ui/components/Typography'
import { getReadableColor } from '#/ui/theme/getReadableColor'
import { useTheme } from '#/ui/theme/useTheme'
import { EVENT_SUCCESSFUL } from './eventActionValues'
import type { TimelineField } from './gameTimeline'

export type FieldLabelProps = {
  item: TimelineField
  textColor: string
  textAlign?: TypographyProps['textAlign']
  /** Shares its line with other fields. */
  isSoloSub?: boolean
}

/** The text of one field of an event. */
export const FieldLabel = ({ item, textColor, textAlign, isSoloSub }: FieldLabelProps) => {
  const theme = useTheme()
  const { name, user, value, isSub } = item
  // Its check or cross says it all.
  if (isSoloSub && name === EVENT_SUCCESSFUL) return null
  const color = item.color || (isSub ? undefined : textColor)
  return (
    <Typography
      sub={isSub}
      color={color && getReadableColor(color, theme)}
      textAlign={textAlign}
      isTruncated={isSoloSub}
      style={{ flexShrink: 1 }}
    >
      {user ? translatePlayer(user, true) : value}
    </Typography>
  )
}
