import type { APIClient } from '#/api/APIClient'
import { onAssignUserToTeam } from '#/api/services/scouting'
import type { ScoutingValue } from '#/club/scouting/ScoutingContext'
import { translateScouting } from '#/i18n/toolkit'
import type { NavigatorContextValue } from '#/navigation/NavigatorContext'
import type { StoreConfig } from '#/store/useLocalStore'
import type { SelectedTeam } from '../wizard/playerWizardStore'

type State = { selectedTeam: SelectedTeam | null; selectedSeasonId: string | null }

type Props = Pick<ScoutingValue, 'defaultSeasonId' | 'onLazyGetSeasons'> &
  Pick<NavigatorContextValue, 'onSetReloadScoutedPlayers' | 'onSetReloadScoutingPlayersManagement'> & {
    dao: APIClient
    accountSubscriptionId: string | null
    userId: string
    onLeave: () => void
  }

type Actions = {
  onInit: () => void
  onSelectTeam: (team: SelectedTeam | null) => void
  onSelectSeason: (seasonId: string | null) => void
  onDone: () => void
}

export const configScoutingPlayerTeamAssociationWizard: StoreConfig<State, Props, Actions> = {
  name: 'ScoutingPlayerTeamAssociationWizard',
  isErrorManaged: true,
  getInitialState: ({ defaultSeasonId }) => ({ selectedTeam: null, selectedSeasonId: defaultSeasonId }),
  onMount: ({ a }) => a.onInit(),
  onPropsChange: {
    getDeps: ({ defaultSeasonId }) => [defaultSeasonId],
    effects: ({ p }) => ({ selectedSeasonId: p.defaultSeasonId }),
  },
  actions: {
    onInit: { getPromise: ({ p }) => p.onLazyGetSeasons() },
    onSelectTeam: ({ args: [selectedTeam] }) => ({ selectedTeam }),
    onSelectSeason: ({ args: [selectedSeasonId] }) => ({ selectedSeasonId }),
    onDone: {
      getPromise: ({ s, p: { dao, accountSubscriptionId, userId } }) =>
        onAssignUserToTeam(dao, accountSubscriptionId, s.selectedTeam?.id, s.selectedSeasonId, [userId]),
      sideEffects: ({ p }) => {
        const now = new Date().toISOString()
        p.onLeave()
        p.onSetReloadScoutedPlayers(now)
        p.onSetReloadScoutingPlayersManagement(now)
      },
      getSuccessMessage: () => translateScouting('player.success_player_team_association'),
      getErrorMessage: () => translateScouting('player.error_player_team_association'),
    },
  },
}
