import { StyleSheet, View } from 'react-native'
import { isValidNumber } from '#/api/helpers/conversions'
import { translateScouting } from '#/i18n/toolkit'
import { GameContext, GameSide } from '#/model/enums'
import { Image } from '#/ui/components/Image'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { THEME_SPACING } from '#/ui/theme/spacing'
import { GameActions } from './GameActions'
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
  actions?: GameRowActionSet | null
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
  hideActions = false,
  readOnly = false,
  onPressTeam,
  onPressScore,
}: GameRowItemProps) => {
  const { home, away, homeScore, awayScore, context } = game
  const isSeenFromOwnSide = context === GameContext.Performance && Boolean(ownTeamId)
  const ownSide = ownTeamId === home?.teamId ? GameSide.Home : GameSide.Away
  const isInert = readOnly || hideActions
  const hasShootout = isValidNumber(homeScore.penaltyScore) || isValidNumber(awayScore.penaltyScore)

  const renderTeam = (side: GameSide, team?: GameTeamInfo | null) => {
    const isHome = side === GameSide.Home
    const teamId = team?.teamId
    const isOwn = Boolean(teamId) && teamId === ownTeamId
    return (
      <Touchable
        disabled={!onPressTeam || !teamId || readOnly || (isOwn && !allowClickOnOwnTeam)}
        onPress={() => teamId && onPressTeam?.(teamId, team.name ?? '')}
        style={[styles.team, !isHome && styles.away]}
      >
        <Typography
          bold={isOwn}
          numberOfLines={numberOfLines}
          textAlign={isHome ? 'right' : 'left'}
          style={styles.name}
        >
          {team?.name}
        </Typography>
        <Image
          source={{ uri: team?.logoUrl }}
          style={styles.logo}
          contentFit="contain"
          fallbackIcon="image-outline"
          iconSize={logoSize}
        />
      </Touchable>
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
      {!isInert && actions && <GameActions game={game} actions={actions} />}
    </View>
  )
}

const logoSize = 20

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  team: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: THEME_SPACING },
  away: { flexDirection: 'row-reverse' },
  name: { flex: 1 },
  logo: { width: logoSize, height: logoSize },
  score: { alignItems: 'center' },
  shootout: { flexDirection: 'row', alignItems: 'center' },
  penaltyScore: { width: 15 },
})
