/*
 * Draws a button group that switches between a game's home team, both teams and its away team. The
 * parent owns the selected value and learns of a change through the callback.
 */
import { StyleSheet } from 'react-native'
import { GameTeamLogo } from '#/club/games/GameTeamLogo'
import type { GameTeams, LineupViewType } from '#/club/games/gameRecords'
import { translate } from '#/i18n/toolkit'
import { ButtonGroup, type ButtonGroupItem } from '#/ui/components/ButtonGroup'

type Props = { teams: GameTeams; viewType: LineupViewType; onChange: (viewType: LineupViewType) => void }

/** One of a game's teams, or both. */
export const TeamsSelector = ({ teams, viewType, onChange }: Props) => {
  // Returns a list of one item or none, so that spreading it leaves out a team that is absent
  // while 'all' remains. The home logo precedes its label and the away logo follows its label,
  // which puts the logos on the outer sides of the group.
  const describe = (id: 'home' | 'away'): ButtonGroupItem<LineupViewType>[] => {
    const team = teams[id]?.team
    const logo = () => <GameTeamLogo team={team} />
    return team
      ? [
          {
            id,
            label: team.name ?? '',
            style: styles.team,
            ...(id === 'home' ? { startIcon: logo } : { endIcon: logo }),
          },
        ]
      : []
  }
  return (
    <ButtonGroup
      items={[...describe('home'), { id: 'all', label: translate('all') }, ...describe('away')]}
      value={viewType}
      onChange={onChange}
      style={styles.group}
    />
  )
}

const styles = StyleSheet.create({
  group: { maxWidth: '90%' },
  team: { minWidth: 100 },
})
