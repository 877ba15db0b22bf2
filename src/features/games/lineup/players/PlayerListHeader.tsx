/*
 * Holds the head parts that the player lists share: which sides to show, the team names and the
 * section titles. The lists take the sides from the same function as the names, so that names and
 * columns agree.
 */
import { StyleSheet, View } from 'react-native'
import type { GameTeamInfo, LineupViewType } from '#/club/games/gameRecords'
import { Typography } from '#/ui/components/Typography'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'
import { GameListTeamName } from '../../GameListTeamName'

/** Both sides, unless one of them is pinned. */
export const getShownSides = (viewType?: LineupViewType | null) => ({
  showsHome: viewType !== 'away',
  showsAway: viewType !== 'home',
})

type TeamsProps = {
  viewType?: LineupViewType | null
  homeTeam?: GameTeamInfo | null
  awayTeam?: GameTeamInfo | null
  homeLineupName?: string | null
  awayLineupName?: string | null
  /**
   * The parent decides what a press changes; the view type comes back as a prop.
   */
  onPressHome?: () => void
  onPressAway?: () => void
}

/** Names the teams above their columns. A press pins a side. */
export const PlayerListTeams = ({ viewType, homeTeam, awayTeam, ...props }: TeamsProps) => {
  const { showsHome, showsAway } = getShownSides(viewType)
  // Side by side, the home name is aligned right and the away name left, so they meet in the
  // middle. A team counts as pinned when the other one is hidden: for 'home' only the home name is
  // drawn, aligned left.
  return (
    <View style={styles.teams}>
      {showsHome && (
        <GameListTeamName
          team={homeTeam}
          lineupName={props.homeLineupName}
          textAlign={showsAway ? 'right' : 'left'}
          isPinned={!showsAway}
          onPress={props.onPressHome}
        />
      )}
      {showsAway && (
        <GameListTeamName
          team={awayTeam}
          lineupName={props.awayLineupName}
          textAlign="left"
          isPinned={!showsHome}
          onPress={props.onPressAway}
        />
      )}
    </View>
  )
}

/**
 * Takes plain text only and has the heading role, so that assistive technology can tell sections
 * apart.
 */
export const PlayerListTitle = ({ children }: { children: string }) => (
  <Typography bold textAlign="center" role="heading">
    {children}
  </Typography>
)

const styles = StyleSheet.create({ teams: { flexDirection: 'row', gap: THEME_SPACING_2 } })
