/*
 * Shows a row of buttons to pick one side of a game or both. The item ids are team ids or
 * ALL_TEAMS, and filterStats compares the chosen one with the team of each player's value.
 */
import { StyleSheet, View } from 'react-native'
import { GameTeamLogo } from '#/club/games/GameTeamLogo'
import type { GameTeams } from '#/club/games/gameRecords'
import { translate } from '#/i18n/toolkit'
import { ButtonGroup, type ButtonGroupItem } from '#/ui/components/ButtonGroup'
import { ALL_TEAMS } from './gameStats'

type Props = {
  gameTeams?: GameTeams | null
  selectedTeamId: string
  onChangeSelectedTeam: (teamId: string) => void
}

const getTeamItems = ({ home, away }: GameTeams): ButtonGroupItem[] => {
  const items: ButtonGroupItem[] = []
  if (home?.team) {
    // GameTeamLogo gets the side along with the team; it is added to a copy so that the game's own
    // record stays unchanged.
    const team = { ...home.team, teamSide: 'home' as const }
    items.push({
      id: team.teamId ?? '',
      label: team.name ?? '',
      startIcon: (iconColor) => <GameTeamLogo team={team} imageProps={{ iconColor }} />,
      style: styles.team,
    })
  }
  // Both is a choice only between two teams. Pushed at this point, it takes the middle place.
  if (home?.team && away?.team) items.push({ id: ALL_TEAMS, label: translate('all'), style: styles.all })
  if (away?.team) {
    const team = { ...away.team, teamSide: 'away' as const }
    items.push({
      id: team.teamId ?? '',
      label: team.name ?? '',
      endIcon: (iconColor) => <GameTeamLogo team={team} imageProps={{ iconColor }} />,
      style: styles.team,
    })
  }
  return items
}

/** Home, both or away. */
export const GameTeamSelector = ({ gameTeams, selectedTeamId, onChangeSelectedTeam }: Props) => {
  const items = gameTeams ? getTeamItems(gameTeams) : []
  // Neither side has a team, or there is no game yet.
  if (items.length === 0) return null
  return (
    <View style={styles.row}>
      <ButtonGroup fullWidth items={items} value={selectedTeamId} onChange={onChangeSelectedTeam} />
    </View>
  )
}

const styles = StyleSheet.create({
  row: { alignSelf: 'center', width: '90%' },
  team: { flex: 1 },
  all: { flex: 0, flexBasis: 'auto' },
})
