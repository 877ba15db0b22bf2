/*
 * Holds the state and actions behind the team association wizard. Mounting asks for the seasons,
 * and the default season seeds the selection. `onDone` sends the assignment first and then marks
 * two player lists for reloading.
 */
import type { APIClient } from '#/api/APIClient'
import { onAssignUserToTeam } from '#/api/services/scouting'
import type { ScoutingValue } from '#/club/scouting/ScoutingContext'
import { translateScouting } from '#/i18n/toolkit'
import type { NavigatorContextValue } from '#/navigation/NavigatorContext'
import type { StoreConfig } from '#/store/useLocalStore'
import type { SelectedTeam } from '../wizard/playerWizardStore'

export type TeamAssociationState = { selectedTeam: SelectedTeam | null; selectedSeasonId: string | null }

type Props = Pick<ScoutingValue, 'defaultSeasonId' | 'onLazyGetSeasons'> &
  Pick<NavigatorContextValue, 'onSetReloadScoutedPlayers' | 'onSetReloadScoutingPlayersManagement'> & {
    dao: APIClient
    accountSubscriptionId: string | null
    userId: string
    onLeave: () => void
  }

export type TeamAssociationActions = {
  onInit: () => void
  onSelectTeam: (team: SelectedTeam | null) => void
  onSelectSeasonId: (seasonId: string | null) => void
  onDone: () => void
}

export const configScoutingPlayerTeamAssociationWizard: StoreConfig<
  TeamAssociationState,
  Props,
  TeamAssociationActions
> = {
  name: 'ScoutingPlayerTeamAssociationWizard',
  isErrorManaged: true,
  getInitialState: ({ defaultSeasonId }) => ({ selectedTeam: null, selectedSeasonId: defaultSeasonId }),
  onMount: ({ a }) => a.onInit(),
  onPropsChange: {
    // The default season may still be unset when the state is created, and the selection would
    // then stay null. Whenever the default changes it replaces the selected season, including one
    // picked by hand.
    getDeps: ({ defaultSeasonId }) => [defaultSeasonId],
    effects: ({ p }) => ({ selectedSeasonId: p.defaultSeasonId }),
  },
  actions: {
    onInit: { getPromise: ({ p }) => p.onLazyGetSeasons() },
    onSelectTeam: ({ args: [selectedTeam] }) => ({ selectedTeam }),
    onSelectSeasonId: ({ args: [selectedSeasonId] }) => ({ selectedSeasonId }),
    onDone: {
      getPromise: async ({ s, p }) => {
        // This has to be awaited before the reload markers are set: a rejected request throws
        // here, so neither list is told to reload for an assignment that was not made. The service
        // takes a list of users, here of one.
        await onAssignUserToTeam(p.dao, p.accountSubscriptionId, s.selectedTeam?.id, s.selectedSeasonId, [p.userId])
        // One timestamp serves both markers, so they carry the same value.
        const now = new Date().toISOString()
        p.onSetReloadScoutedPlayers(now)
        p.onSetReloadScoutingPlayersManagement(now)
      },
      sideEffects: ({ p }) => p.onLeave(),
      getSuccessMessage: () => translateScouting('player.success_player_team_association'),
      getErrorMessage: () => translateScouting('player.error_player_team_association'),
    },
  },
}
