/*
 * Lays out one game as home team, score, away team and menu, with the shootout below the score
 * when there was one. It decides which of these can be pressed and passes undefined in place of a
 * handler wherever a press is not wanted, so the parts need not know the reason. It also works out
 * which team is the viewer's own, which affects that team's presses and, for performance games,
 * the colour of the score.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { isValidNumber } from '#/api/helpers/conversions'
import { translateScouting } from '#/i18n/toolkit'
import { GameContext, GameSide } from '#/model/enums'
import { Typography } from '#/ui/components/Typography'
import { GameActions } from './GameActions'
import { GameRowTeam } from './GameRowTeam'
import { GameScore } from './GameScore'
import type { GameTeamInfo } from './gameRecords'
import type { GameRowActionSet } from './gameRowActions'
import type { GameRowRecord } from './gameSearchRecords'

export type GameRowItemProps = {
  game: GameRowRecord
  /** From whose side the game is seen. */
  ownTeamId?: string | null
  /** The own team opens its page, too. */
  allowClickOnOwnTeam?: boolean
  /** The surface behind the row. */
  backgroundColor?: string | null
  /** Of a team's name. */
  numberOfLines?: number
  /**
   * Becomes a GameActions menu only while `menu` is undefined, so a `menu` of null leaves the row
   * without one. That default reads `game` and `actions`, which therefore have to be destructured
   * before `menu`.
   */
  actions?: GameRowActionSet | null
  /** In place of the menu of `actions`. */
  menu?: ReactNode
  /** Neither menu nor press on the score. */
  hideActions?: boolean
  /** Nothing to press at all. */
  readOnly?: boolean
  onPressTeam?: (teamId: string, name: string) => void
  onPressScore?: (game: GameRowRecord) => void
}

/** Both teams of a game and its result between them. */
export const GameRowItem = ({
  game,
  ownTeamId,
  allowClickOnOwnTeam = false,
  backgroundColor,
  numberOfLines = 2,
  actions,
  menu = actions && <GameActions game={game} actions={actions} />,
  hideActions = false,
  readOnly = false,
  onPressTeam,
  onPressScore,
}: GameRowItemProps) => {
  const { home, away, homeScore, awayScore, context } = game
  // Only here do both halves share a colour. If the own team loses 1-2, both are red, while
  // elsewhere the winner's half is green and the loser's red.
  const isSeenFromOwnSide = context === GameContext.Performance && Boolean(ownTeamId)
  // Away is the answer whenever the home id does not match, even if the own team is on neither
  // side. It is used only when `isSeenFromOwnSide` holds.
  const ownSide = ownTeamId === home?.teamId ? GameSide.Home : GameSide.Away
  // `hideActions` leaves the teams pressable. Only `readOnly` takes that away too.
  const isInert = readOnly || hideActions
  // One valid number is enough. The other side is then left blank.
  const hasShootout = isValidNumber(homeScore.penaltyScore) || isValidNumber(awayScore.penaltyScore)

  const renderTeam = (side: GameSide, team?: GameTeamInfo | null) => {
    // The first test matters when both ids are undefined: they would be equal, and an unknown team
    // would pass for the own one.
    const isOwn = Boolean(team?.teamId) && team?.teamId === ownTeamId
    return (
      <GameRowTeam
        side={side}
        team={team}
        isOwn={isOwn}
        numberOfLines={numberOfLines}
        onPressTeam={readOnly || (isOwn && !allowClickOnOwnTeam) ? undefined : onPressTeam}
      />
    )
  }

  return (
    <View style={styles.row}>
      {renderTeam(GameSide.Home, home)}
      <View style={styles.score}>
        <GameScore
          homeScore={homeScore.score}
          awayScore={awayScore.score}
          backgroundColor={backgroundColor}
          useSideColor={isSeenFromOwnSide ? ownSide : null}
          onPressScore={isInert || !onPressScore ? undefined : () => onPressScore(game)}
        />
        {hasShootout && (
          <View style={styles.shootout}>
            <Typography fontSize="xs" textAlign="center" style={styles.penaltyScore}>
              {homeScore.penaltyScore}
            </Typography>
            <Typography fontSize="xs">{translateScouting('short_penalties')}</Typography>
            <Typography fontSize="xs" textAlign="center" style={styles.penaltyScore}>
              {awayScore.penaltyScore}
            </Typography>
          </View>
        )}
      </View>
      {renderTeam(GameSide.Away, away)}
      {!isInert && menu}
    </View>
  )
}

/**
 * Both shootout numbers have the same width, so the label between them stays in the middle
 * whatever the digits.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  score: { alignItems: 'center' },
  shootout: { flexDirection: 'row', alignItems: 'center' },
  penaltyScore: { width: 15 },
})
