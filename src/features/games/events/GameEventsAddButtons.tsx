/*
 * Draws the buttons that add an event to one team: a plus button that opens the choice of all
 * types, and beside it small buttons that report one type when pressed. Measure hands over the
 * width of the side; the plus button and the gap are taken off, and the rest decides how many
 * small buttons fit. Types are ranked before the list is cut, so the front of the ranking stays.
 * Mirroring reverses both the outer and the inner row.
 */
import { StyleSheet, View } from 'react-native'
import type { EventActionDescriptor } from '#/club/games/gameEventRecords'
import { translate } from '#/i18n/toolkit'
import { IconButton } from '#/ui/components/IconButton'
import { Measure } from '#/ui/components/Measure'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'
import { EventSvgIcon } from './EventSvgIcon'
import { translateFormLabel } from './eventLabels'
import { type EventTypeCounts, rankTypesByUse } from './eventTypes'

type SmallButtonsProps = {
  types: EventActionDescriptor[]
  counts?: EventTypeCounts
  locale: string
  /** Null before it is known. */
  width: number | null
  isMirrored?: boolean
  onPressType: (eventType: string) => void
}

export type GameEventsAddButtonsProps = Omit<SmallButtonsProps, 'width'> & {
  /**
   * Joined to the spoken label of the plus button; a null or empty name is filtered out, so no
   * stray comma remains.
   */
  teamName?: string | null
  onShowAllTypes: () => void
}

/**
 * Both the style of a slot and the divisor for the count, which must agree for the buttons to fit.
 */
const slotWidth = 40
const plusWidth = 46
const countBeforeLayout = 3

/** Adds an event of one team: of any type, or at once of those most used. */
export const GameEventsAddButtons = ({ teamName, onShowAllTypes, ...props }: GameEventsAddButtonsProps) => (
  <Measure style={styles.side}>
    {({ width }) => (
      <View style={[styles.row, props.isMirrored && styles.mirrored]}>
        <IconButton
          iconName="plus"
          variant="half-contained"
          size={plusWidth}
          accessibilityLabel={[translate('game.add_game_event'), teamName].filter(Boolean).join(', ')}
          onPress={onShowAllTypes}
        />
        <GameEventsSmallButtons {...props} width={width === null ? null : width - plusWidth - THEME_SPACING_2} />
      </View>
    )}
  </Measure>
)

export const GameEventsSmallButtons = ({
  types,
  counts,
  locale,
  width,
  isMirrored,
  onPressType,
}: SmallButtonsProps) => {
  // A width of 210 gives floor(5.25) = 5 buttons. A very narrow side leaves a negative width, and
  // without the lower bound of 0 slice would count from the end of the list and keep buttons that
  // have no room.
  const count = width === null ? countBeforeLayout : Math.max(0, Math.floor(width / slotWidth))
  return (
    <View style={[styles.buttons, isMirrored && styles.mirrored]}>
      {rankTypesByUse(types, counts)
        .slice(0, count)
        .map((descriptor) => (
          <View key={descriptor.type} style={styles.slot}>
            <IconButton
              size="sm"
              variant="half-contained"
              color="text"
              // Cards differ in nothing but their colour.
              iconColor={descriptor.color ?? undefined}
              accessibilityLabel={translateFormLabel(descriptor, locale)}
              onPress={() => onPressType(descriptor.type)}
            >
              <EventSvgIcon svg={descriptor.iconSvg} />
            </IconButton>
          </View>
        ))}
    </View>
  )
}

const styles = StyleSheet.create({
  side: { flex: 1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: THEME_SPACING_2 },
  buttons: { flexDirection: 'row' },
  mirrored: { flexDirection: 'row-reverse' },
  slot: { width: slotWidth, alignItems: 'center' },
})
