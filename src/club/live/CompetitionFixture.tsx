/*
 * Renders one game as a row: home team, kick-off time, away team, a play button or a gap of its
 * size, and a further action. The row keeps no state. Presses go to the two callbacks of
 * `LiveLinks`, with the ids and the label that the receiver needs to open the game or its video.
 */
import dayjs from 'dayjs'
import { StyleSheet, View } from 'react-native'
import { FixtureItemAction } from '#/club/games/FixtureItemAction'
import { GameRowTeam } from '#/club/games/GameRowTeam'
import { type PressFixtureAction, ScoutingFixtureAction } from '#/club/scouting/onNavigateToScoutingFixtureAction'
import { translateScouting } from '#/i18n/toolkit'
import { EventVideoType, GameSide } from '#/model/enums'
import { IconButton } from '#/ui/components/IconButton'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { getTouchMargin } from '#/ui/components/touchArea'
import { getContrastColor } from '#/ui/theme/colors'
import { CENTER_ROW } from '#/ui/theme/layout'
import { THEME_SPACING } from '#/ui/theme/spacing'
import type { Live, LiveTeam } from './lives'

export type LiveLinks = {
  onPressTeam: (teamId: string, label: string) => void
  onPressFixtureAction: PressFixtureAction
}

type Props = LiveLinks & {
  live: Live
  /** It is on, so it can be watched. */
  isLive?: boolean
  /** Behind the time. */
  backgroundColor: string
}

/**
 * A missing team stays null or undefined instead of becoming an object with empty fields.
 */
const toTeam = (team: LiveTeam | null | undefined) =>
  team && { teamId: team.id, name: team.name, logoUrl: team.logoUrl }

/** A game of today: who plays, when, and what can be opened. */
export const CompetitionFixture = ({ live, isLive, backgroundColor, onPressTeam, onPressFixtureAction }: Props) => {
  // The two ids do different work: `fixtureId` decides whether the time can be pressed, and both
  // are handed on with the press.
  const { homeTeam, awayTeam, korvelOfficialGameId: fixtureId, tournamentFixtureId: scoutingLiveFixtureId } = live
  const broadcasters = live.broadcasters ?? []
  // Names both teams, with an empty text for an unknown one. It also goes into the play button's
  // accessibility label, so that buttons in a list can be told apart.
  const label = translateScouting('fixture_label', { home: homeTeam?.name ?? '', away: awayTeam?.name ?? '' })
  // Reads `broadcasters[0]` without a check, so it may only be called when the list isn't empty;
  // the play button below is rendered under that condition. The whole list goes along, so the
  // receiver needn't load it again.
  const watch = () =>
    onPressFixtureAction(ScoutingFixtureAction.Video, {
      fixtureId,
      scoutingLiveFixtureId,
      label,
      broadcasterId: broadcasters[0].id,
      broadcasters,
      videoType: EventVideoType.Live,
    })
  // The time is shown in the device's time zone, and its `LT` format needs dayjs's localizedFormat
  // plugin to be extended.
  return (
    <View style={styles.row}>
      <GameRowTeam side={GameSide.Home} team={toTeam(homeTeam)} onPressTeam={onPressTeam} />
      <Touchable
        disabled={!fixtureId}
        hitSlop={touchMargin}
        onPress={() => onPressFixtureAction(ScoutingFixtureAction.Game, { fixtureId, scoutingLiveFixtureId, label })}
        style={[styles.time, { backgroundColor }]}
      >
        <Typography fontSize="sm" color={getContrastColor(backgroundColor)}>
          {dayjs(live.date).format('LT')}
        </Typography>
      </Touchable>
      <GameRowTeam side={GameSide.Away} team={toTeam(awayTeam)} onPressTeam={onPressTeam} />
      {isLive && broadcasters.length > 0 ? (
        <IconButton
          variant="ghost"
          size={iconSize}
          iconSize={iconSize}
          iconName="play-circle-outline"
          accessibilityLabel={`${translateScouting('view_game_videos')}, ${label}`}
          onPress={watch}
        />
      ) : (
        <View style={styles.noVideo} />
      )}
      <FixtureItemAction fixture={{ id: fixtureId, label }} onPressFixtureAction={onPressFixtureAction} />
    </View>
  )
}

/**
 * Also the size of the empty view that replaces the play button, so the last action stays in the
 * same column in rows with and without a video.
 */
const iconSize = 20
const timeHeight = 24
/**
 * Derived from the height of the time, which is lower than a comfortable touch target; `hitSlop`
 * widens the area without changing the layout. Change the height and this follows.
 */
const touchMargin = getTouchMargin(timeHeight)

const styles = StyleSheet.create({
  row: { ...CENTER_ROW, gap: THEME_SPACING },
  time: { minHeight: timeHeight, justifyContent: 'center', paddingHorizontal: THEME_SPACING, borderRadius: 12 },
  noVideo: { width: iconSize, height: iconSize },
})
