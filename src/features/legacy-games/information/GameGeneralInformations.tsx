/*
 * Shows a card of facts about a game, one row with an icon for each, followed by its location.
 * Durations and counts pass through small helpers that turn unusable numbers into null, so a row
 * gets either a proper text or none. Without a game nothing is drawn.
 */
import dayjs from 'dayjs'
import { StyleSheet } from 'react-native'
import { isValidNumber } from '#/api/helpers/conversions'
import { EventLocationInformations } from '#/club/places/EventLocationInformations'
import { translate } from '#/i18n/toolkit'
import { Card } from '#/ui/components/Card'
import { TextWithIcon } from '#/ui/components/TextWithIcon'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'
import type { LegacyGame } from '../legacyGameRecords'

type Props = {
  game: LegacyGame | null
  teamId: string
  /**
   * A team id may have no entry, in which case the name row gets no text.
   */
  teamsMap: Record<string, { fullName?: string } | undefined>
}

/**
 * Zero is a real count and is kept, while a negative number counts as not known: 0 gives 0, -1
 * gives null.
 */
const getCount = (value: number | null | undefined) =>
  isValidNumber(value) && Number(value) >= 0 ? Number(value) : null

const getMinutes = (value: number | null | undefined) => {
  const count = getCount(value)
  // Compared with null rather than tested for truth, because a count of 0 must still be shown as
  // minutes.
  return count === null ? null : translate('x_minutes_numerical', { count })
}

/** Who plays, when, for how long and where. */
export const GameGeneralInformations = ({ game, teamId, teamsMap }: Props) =>
  game && (
    <Card style={styles.card}>
      <TextWithIcon iconName="account-supervisor-outline" text={teamsMap[teamId]?.fullName} />
      <TextWithIcon iconName="calendar-outline" text={dayjs(game.date).format('LLL')} />
      <TextWithIcon iconName="timer-outline" text={getMinutes(game.duration)} />
      <TextWithIcon
        iconName="timelapse"
        text={getMinutes(game.effectivePlayTime)}
        notice={translate('game.effective_playtime')}
      />
      <TextWithIcon
        iconName="repeat"
        text={getCount(game.numberOfSequences)?.toString()}
        notice={translate('game.nb_of_sequence')}
      />
      <TextWithIcon iconName="account-outline" text={game.refereeName} />
      <EventLocationInformations
        eventDate={game.date}
        eventDuration={game.duration ?? 0}
        location={game.location?.location}
        booking={game.location?.booking}
      />
    </Card>
  )

const styles = StyleSheet.create({ card: { gap: THEME_SPACING_2 } })
