/*
 * Shows the two teams of a game at the outer edges of a header card, with the score between them
 * once there is one. It keeps no state: the colouring side and the press are handed straight to
 * the score.
 */
import { StyleSheet, View } from 'react-native'
import { GameScore } from '#/club/games/GameScore'
import type { GameV2, GameScore as Score } from '#/club/games/gameRecords'
import type { GameSide } from '#/model/enums'
import { HeaderNavigationCard } from '#/ui/components/HeaderNavigationCard'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { GameListTeamName } from '../GameListTeamName'

type Props = {
  game: GameV2
  /**
   * Null or absent leaves out the score together with its press target, so onPressScore can't be
   * reached then.
   */
  score?: Score | null
  /** Whose result the colour tells; none when each team has its own. */
  sideColor?: GameSide | null
  onPressScore: () => void
}

/** Who plays, and how it stands. */
export const GameEventsHeader = ({ game, score, sideColor, onPressScore }: Props) => (
  <HeaderNavigationCard disabledPadding>
    <View style={styles.row}>
      <GameListTeamName team={game.teams.home?.team} textAlign="left" />
      {score && (
        <GameScore homeScore={score.home} awayScore={score.away} useSideColor={sideColor} onPressScore={onPressScore} />
      )}
      <GameListTeamName team={game.teams.away?.team} textAlign="right" />
    </View>
  </HeaderNavigationCard>
)

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center', padding: VIEW_SPACING } })
