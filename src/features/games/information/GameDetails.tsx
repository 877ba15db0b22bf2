/*
 * Lists the practical facts of a game on one card, from the owning team and the date down to the
 * place and the periods. The values come straight from the game record, and most rows are handed
 * their text even when it is missing. The weather, map, booking and period blocks are guarded here
 * instead, as they need a value to work with. The periods themselves are not shown: a link asks
 * the parent to open them.
 */
import dayjs from 'dayjs'
import { StyleSheet } from 'react-native'
import { findDiffBetweenDates } from '#/club/events/eventDates'
import { translateWeather, weatherIconMap } from '#/club/games/gameConditions'
import { extractGameDuration } from '#/club/games/gameDurations'
import type { GameV2 } from '#/club/games/gameRecords'
import { EventLocationInformations } from '#/club/places/EventLocationInformations'
import { EventLocationWithMap } from '#/club/places/EventLocationWithMap'
import { translate } from '#/i18n/toolkit'
import { GameContext, type WeatherId } from '#/model/enums'
import { Card } from '#/ui/components/Card'
import { TextWithIcon } from '#/ui/components/TextWithIcon'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { getTouchMargin } from '#/ui/components/touchArea'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'

/**
 * Only a performance game tells home from away, by comparing the id of the owning team with that
 * of the home team. Other contexts get the neutral icon whatever side the team is on.
 */
const getOwnTeamIcon = ({ context, owningTeam, teams }: GameV2) => {
  if (context !== GameContext.Performance) return 'account-supervisor-outline'
  return owningTeam?.teamId === teams.home?.team?.teamId ? 'home' : 'airplane'
}

type Props = { game?: GameV2 | null; onShowPeriodModal: () => void }

/** When, where and under what conditions a game is played. */
export const GameDetails = ({ game, onShowPeriodModal }: Props) => {
  // The parent may render this before a game is there.
  if (!game) return null
  const { event, info, owningTeam, booking } = game
  // Both dates can be missing. The start is checked before it goes to dayjs, since
  // dayjs(undefined) means the present moment and would show today as the game date. The duration
  // given to the booking block needs both dates and is 0 otherwise.
  const { startDate, endDate } = event
  // The cast only satisfies the type: an id that is missing or has no entry gives undefined here,
  // and the weather row is then left out.
  const weatherIcon = weatherIconMap[info.weatherId as WeatherId]
  return (
    <Card style={styles.card}>
      <TextWithIcon iconName={getOwnTeamIcon(game)} text={owningTeam?.name} />
      <TextWithIcon iconName="calendar-outline" text={startDate && dayjs(startDate).format('LLL')} />
      <TextWithIcon iconName="timer-outline" text={extractGameDuration(game)} />
      <TextWithIcon iconName="whistle-outline" text={info.refereeName} />
      <TextWithIcon
        iconName="soccer-field"
        text={
          info.pitchSurfaceId &&
          translate(`pitch_surface.${info.pitchSurfaceId}`, undefined, translate('game.pitch_surface'))
        }
      />
      {weatherIcon && <TextWithIcon iconName={weatherIcon} text={translateWeather(info.weatherId as WeatherId)} />}
      <TextWithIcon iconName="stadium" text={info.stadium} />
      {info.location?.location && <EventLocationWithMap location={info.location.location} />}
      {booking?.bookingId && (
        <EventLocationInformations
          booking={booking}
          eventDate={startDate}
          eventDuration={startDate && endDate ? findDiffBetweenDates(startDate, endDate) : 0}
        />
      )}
      {info.periods?.length ? (
        <Touchable onPress={() => onShowPeriodModal()} hitSlop={getTouchMargin(lineHeight)} style={styles.periods}>
          <Typography underline>{translate('game.periods_details')}</Typography>
        </Touchable>
      ) : null}
    </Card>
  )
}

/**
 * Also used to work out how far the touch area of the periods link reaches beyond its text. It may
 * stand below the component because it is read only when rendering, after the module has loaded.
 */
const lineHeight = 21

const styles = StyleSheet.create({
  card: { gap: THEME_SPACING_2 },
  periods: { alignSelf: 'flex-start' },
})
