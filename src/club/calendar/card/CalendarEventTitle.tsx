/*
 * Shows an event's title, truncated if long, and renders nothing when it is null, missing or
 * empty.
 */
import { Typography } from '#/ui/components/Typography'
import { kvColor } from '#/ui/theme/kvColor'

type Props = { title?: string | null; disabled?: boolean }

export const CalendarEventTitle = ({ title, disabled }: Props) =>
  title ? (
    <Typography fontSize="md" bold isTruncated color={disabled ? kvColor.disabled : undefined}>
      {title}
    </Typography>
  ) : null
