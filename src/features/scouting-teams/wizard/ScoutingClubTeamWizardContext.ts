import type { Club } from '#/api/services/clubDatabase'
import type { RouteParams } from '#/navigation/routes'
import { createStoreContext, useStoreSlice } from '#/store/storeContext'
import type { StoreValue } from '#/store/useLocalStore'
import type { ClubForm, SavedTeamOrClub, TeamEntry } from './clubTeamRules'

export type ClubTeamWizardInputs = {
  editClubId?: string | null
  /** A team of the preselected club. */
  editTeamId?: string | null
  preSelectedClubId?: string | null
  preSelectedCountryCode?: string | null
  /** The club is a new one. */
  disabledSelectClub?: boolean
  /** The club is one that exists. */
  disabledCreateClub?: boolean
  forceOneTeam?: boolean
  onNavigateToSearch: (params: RouteParams['ScoutingGlobalSearch']) => void
}

export type ClubTeamWizardState = {
  teams: TeamEntry[]
  clubFormInformations: ClubForm
  /** The club into which a team goes. */
  selectedClubId: string | null
  selectedClub: Club | null
}

export type ClubTeamWizardActions = {
  onInit: () => void
  onRefresh: () => void
  /** Gives the preselected country, when there is one. */
  onInitCountries: (force?: boolean) => string | undefined
  onLazyGetClub: () => Club | null
  onSetSelectedClub: (clubId: string | null, club: Club | null) => void
  onClubFormChange: (name: string, value: unknown) => void
  onTeamFormChange: (teamId: string, name: string, value: unknown) => void
  onAddTeam: () => void
  onRemoveTeam: (teamId: string) => void
  onDone: () => SavedTeamOrClub
  /** For wizards that need a team on the way. */
  onCreateClubOrTeam: () => SavedTeamOrClub
  onEditClubOrTeam: () => SavedTeamOrClub
  onCreateClub: () => SavedTeamOrClub
  onCreateTeam: () => SavedTeamOrClub
  onEditClub: () => SavedTeamOrClub
  onEditTeam: () => SavedTeamOrClub
}

export type ClubTeamWizardValue = ClubTeamWizardInputs & StoreValue<ClubTeamWizardState, ClubTeamWizardActions>

/** The clubs and teams that an account enters itself. */
export const ScoutingClubTeamWizardContext = createStoreContext<ClubTeamWizardValue>()

export const useClubTeamWizard = <Slice>(select: (wizard: ClubTeamWizardValue) => Slice): Slice =>
  useStoreSlice(ScoutingClubTeamWizardContext, select)
