/*
 * Groups the events of a game by period and draws each group above the marker that ends its
 * period, or a single list when there are no periods. A switch chooses between the full and the
 * dense display; the choice is held in state and stored as a preference, unless the caller forces
 * the dense one. The rows follow the switch through a deferred value, so the control itself moves
 * first. Settings common to all rows are gathered once and passed down through Rows.
 */
import { Fragment, useDeferredValue, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { GamePeriod } from '#/club/games/gameRecords'
import { translate } from '#/i18n/toolkit'
import { GamePeriodType } from '#/model/enums'
import { noOp, userPreferences } from '#/session/PreferenceManager'
import { Card } from '#/ui/components/Card'
import { Divider } from '#/ui/components/Divider'
import { Heading } from '#/ui/components/Heading'
import { Switch } from '#/ui/components/Switch'
import { Typography } from '#/ui/components/Typography'
import { CARD_PADDING, THEME_SPACING, THEME_SPACING_2 } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'
import { getFlatGamePeriods } from '../periods/flatGamePeriods'
import type { TimelineEvent } from './gameTimeline'
import { TimelinePeriodMarker } from './TimelinePeriodMarker'
import { TimelineRow, type TimelineRowProps } from './TimelineRow'

export type TimelineProps = {
  events: TimelineEvent[]
  periods?: GamePeriod[] | null
  /** The dense display, without a choice. */
  forceSimpleMode?: boolean
  /**
   * Rows can't be pressed unless this is true; leaving it out disables them.
   */
  isEditable?: boolean
  hideComments?: boolean
  onPressEvent?: (event: TimelineEvent) => void
  onPressPeriod?: () => void
}

const DENSE_PREFERENCE = 'mobile.app.game.events.display_dense'

const isRegular = ({ type }: GamePeriod) => type === GamePeriodType.Regular

/** The periods in order of play, each with its events and the regular time that is over at its end. */
const groupByPeriod = (periods: GamePeriod[] | null | undefined, events: TimelineEvent[]) => {
  // Runs on from one period to the next, so the result depends on the order that
  // getFlatGamePeriods returns. A warm-up followed by two halves of 2700 seconds gives 0, 2700 and
  // 5400.
  let elapsed = 0
  return getFlatGamePeriods(periods)
    .filter(({ type }) => type !== GamePeriodType.Full)
    .map((period) => {
      // Other types, such as a warm-up, keep the sum as it was. It is added before the return, so
      // a period's own time is included at its end.
      if (isRegular(period)) elapsed += period.generic.duration ?? 0
      return { period, elapsed, events: events.filter(({ periodId }) => periodId === period.generic.id) }
    })
}

/** The events of a game, period by period. */
export const Timeline = ({ events, periods, forceSimpleMode, isEditable, ...props }: TimelineProps) => {
  const { hideComments, onPressEvent, onPressPeriod } = props
  const { textColor } = useTheme()
  // Read once when the component mounts; a later change of the preference or of forceSimpleMode
  // doesn't alter this state. When forced, the stored preference isn't consulted.
  const [showSimpleMode, setShowSimpleMode] = useState(
    () => forceSimpleMode || Boolean(userPreferences.get(DENSE_PREFERENCE)),
  )
  // The display changes at once, without waiting for the preference to be stored. If storing
  // fails, the error is swallowed and the choice holds for as long as the component is mounted.
  const changeMode = (isDense: boolean) => {
    setShowSimpleMode(isDense)
    userPreferences.set(DENSE_PREFERENCE, isDense).catch(noOp)
  }
  // Empty without periods, in which case the events are listed without markers. A period without
  // events still gets its marker, but the line saying so appears just for regular ones.
  const groups = groupByPeriod(periods, events)
  // The switch doesn't wait for the rows.
  const isDense = useDeferredValue(showSimpleMode)
  const rowProps = {
    textColor,
    showSimpleMode: isDense,
    onPressEvent,
    disabledEdition: !isEditable,
    hideComment: hideComments,
  }

  return (
    <View style={styles.column}>
      <View style={styles.header}>
        <Heading>{translate('game.timeline')}</Heading>
        {!forceSimpleMode && (
          <Switch
            isSmall
            value={showSimpleMode}
            onPress={changeMode}
            label={translate('calendar.display_event_small')}
            labelPosition="left"
            touchableStyle={styles.switchLabel}
          />
        )}
      </View>
      <Card>
        {groups.length === 0 && <Rows events={events} rowProps={rowProps} />}
        {groups.map((group) => (
          <Fragment key={group.period.generic.id}>
            {group.events.length > 0 && (
              <Card reverseBackground hideElevation disabledPadding>
                <View style={styles.period}>
                  <Rows events={group.events} rowProps={rowProps} />
                </View>
              </Card>
            )}
            {group.events.length === 0 && isRegular(group.period) && (
              <Typography sub italic textAlign="center">
                {translate('game.no_game_events_period')}
              </Typography>
            )}
            <TimelinePeriodMarker period={group.period} elapsed={group.elapsed} onPressPeriod={onPressPeriod} />
          </Fragment>
        ))}
      </Card>
    </View>
  )
}

/**
 * The event is left out of the shared settings because Rows supplies it for each row.
 */
type RowsProps = { events: TimelineEvent[]; rowProps: Omit<TimelineRowProps, 'event'> }

/**
 * The divider goes before every row but the first, so none stands at the edge of a group. Keys are
 * event ids, which must therefore be unique within the list.
 */
const Rows = ({ events, rowProps }: RowsProps) =>
  events.map((event, index) => (
    <Fragment key={event.id}>
      {index > 0 && <Divider />}
      <TimelineRow event={event} {...rowProps} />
    </Fragment>
  ))

const styles = StyleSheet.create({
  column: { gap: THEME_SPACING_2 },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: THEME_SPACING_2 },
  switchLabel: { marginRight: THEME_SPACING },
  period: { paddingHorizontal: CARD_PADDING },
})
