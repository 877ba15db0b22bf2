/*
 * Draws one step button of the toolbar, dead while something loads or when there is no day that
 * way.
 */
import { IconButton } from '#/ui/components/IconButton'

type Props = {
  direction: 'left' | 'right'
  /** Null when there is nothing that way. */
  day: string | null
  loading?: boolean
  onDayPress: (day: string) => void
}

export const CalendarArrow = ({ direction, day, loading, onDayPress }: Props) => (
  <IconButton
    variant="ghost"
    size={HEADER_BUTTON_SIZE}
    iconName={direction === 'left' ? 'chevron-left' : 'chevron-right'}
    disabled={loading || !day}
    onPress={() => day && onDayPress(day)}
  />
)

/**
 * The toolbar's other icon buttons share this size.
 */
export const HEADER_BUTTON_SIZE = 40
