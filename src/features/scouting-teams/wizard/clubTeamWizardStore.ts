/*
 * Holds the state and actions of a wizard that creates or edits a club or a team. On mount it
 * loads the countries and, where an id is given, the club, and fills the form from them. onDone
 * picks one of four saves by the edit ids and the selected club. A new record is passed on through
 * onSetCreatedTeamOrClubDatabase, while an edit is merged with what the back end holds now and
 * then signalled as a reload. selectedClub keeps the club as it was opened, and the merges compare
 * against it.
 */
import type { APIClient } from '#/api/APIClient'
import {
  onCreateAccountClub,
  onCreateAccountTeam,
  onEditAccountClub,
  onEditAccountTeam,
  onGetAccountClub,
} from '#/api/services/clubDatabase'
import type { ScoutingValue } from '#/club/scouting/ScoutingContext'
import { translateScouting } from '#/i18n/toolkit'
import type { SportId } from '#/model/enums'
import { mergeChanges } from '#/model/mergeChanges'
import type { NavigatorContextValue } from '#/navigation/NavigatorContext'
import type { StoreConfig } from '#/store/useLocalStore'
import {
  createTeamEntry,
  extractTeamDetailsFromClub,
  findTeamInput,
  listTeams,
  SCOUTING_WIZARD_CLUB_MAX_TEAMS,
  toClubForm,
  toClubInput,
  toSavedClub,
  toSavedTeam,
  toStoredInput,
  toTeamEntry,
  toTeamInput,
} from './clubTeamRules'
import type { ClubTeamWizardActions, ClubTeamWizardInputs, ClubTeamWizardState } from './ScoutingClubTeamWizardContext'

type State = ClubTeamWizardState
type Props = ClubTeamWizardInputs &
  Pick<ScoutingValue, 'onLazyGetCountries'> &
  Pick<
    NavigatorContextValue,
    'onSetReloadAccountClubs' | 'onSetReloadScoutingTeamId' | 'onSetCreatedTeamOrClubDatabase'
  > & {
    dao: APIClient
    accountSubscriptionId: string | null
    sportId: SportId | null
  }

/** The screen shows the failure, or the action within has told it. */
const managed = { isErrorManaged: true, rejectPromiseOnError: true }

const telling = (success: string, error: string) => ({
  rejectPromiseOnError: true,
  getSuccessMessage: () => translateScouting(success),
  getErrorMessage: () => translateScouting(error),
})

/** Where an action of the store has failed, its promise has rejected already. */
const expectResult = <Result>(result: Result | undefined): Result => {
  // An empty result without a rejection is turned into an error, so that onDone never resolves
  // without a saved record.
  if (!result) throw new Error('Replaced by another save')
  return result
}

/** The lists and the team's page follow in any case. */
const tellOfEdition = (p: Props) => {
  if (p.editTeamId) p.onSetReloadScoutingTeamId(p.editTeamId)
  p.onSetReloadAccountClubs(new Date().toISOString())
}

export const clubTeamWizardConfig: StoreConfig<State, Props, ClubTeamWizardActions> = {
  name: 'ScoutingClubTeamWizard',
  getInitialState: ({ forceOneTeam, disabledCreateClub, preSelectedClubId, sportId }) => ({
    teams: forceOneTeam || disabledCreateClub ? [createTeamEntry(sportId)] : [],
    clubFormInformations: { name: '', logo: null, countryCode: null },
    selectedClubId: preSelectedClubId ?? null,
    selectedClub: null,
  }),
  initialActionsMarkedLoading: ['onInit'],
  onMountDeferred: ({ a }) => a.onInit(),
  onPropsChange: {
    getDeps: ({ preSelectedClubId, editClubId }) => [preSelectedClubId, editClubId],
    // selectedClub goes too, since onLazyGetClub would hand it back without a request if its id
    // still fitted.
    effects: ({ p: { preSelectedClubId } }) => ({ selectedClubId: preSelectedClubId ?? null, selectedClub: null }),
    sideEffects: ({ p: { preSelectedClubId, editClubId }, a }) => {
      if (preSelectedClubId || editClubId) a.onInit()
    },
  },
  actions: {
    onInit: {
      isErrorManaged: true,
      // Both loads run at once. For an edited club that has a country, the order of the answers
      // doesn't matter: its own country replaces the preselected one, or is already there and
      // stays.
      getPromise: ({ a }) => Promise.all([a.onInitCountries(), a.onLazyGetClub()]),
    },

    onRefresh: {
      isErrorManaged: true,
      getPromise: ({ a, clearError }) => {
        // The retry calls the two loads itself and not onInit, so the error kept under onInit has
        // to be cleared here.
        clearError('onInit')
        return Promise.all([a.onInitCountries(true), a.onLazyGetClub()])
      },
    },

    onInitCountries: {
      ...managed,
      getPromise: async ({ p, args: [force] }) => {
        const countries = (await p.onLazyGetCountries(force)) ?? []
        // An unknown preselected code gives undefined, and the form's country is left as it is.
        return countries.find(({ code }) => code === p.preSelectedCountryCode)?.code
      },
      // A country that the user has chosen meanwhile stays.
      effects: ({ s: { clubFormInformations: club }, res }) =>
        res && !club.countryCode ? { clubFormInformations: { ...club, countryCode: res } } : null,
    },

    onLazyGetClub: {
      ...managed,
      getPromise: async ({ s: { selectedClub, selectedClubId }, p }) => {
        const clubId = selectedClubId ?? p.editClubId
        if (selectedClub?.id && selectedClub.id === clubId) return selectedClub
        return clubId ? onGetAccountClub(p.dao, p.accountSubscriptionId, clubId) : null
      },
      // Editing a club fills the form and the whole list, ids included. Otherwise the list becomes
      // the edited team alone, such as u out of t and u, or stays as entered when no team matches.
      effects: ({ s, p: { editClubId, editTeamId }, res: club }) => {
        if (!club) return null
        if (editClubId) {
          return { selectedClub: club, clubFormInformations: toClubForm(club), teams: listTeams(club).map(toTeamEntry) }
        }
        const team = extractTeamDetailsFromClub(club, editTeamId)
        return { selectedClub: club, teams: team ? [toTeamEntry(team)] : s.teams }
      },
    },

    onSetSelectedClub: {
      // A picked club takes one team per save, as onCreateTeam sends teams[0] only, so the list is
      // cut to its first entry, or given one when empty. With a null id it stays as it is.
      effects: ({ s: { teams }, p, args: [selectedClubId, selectedClub] }) => ({
        selectedClubId,
        selectedClub,
        teams: selectedClubId ? [teams[0] ?? createTeamEntry(p.sportId)] : teams,
      }),
      sideEffects: ({ a, args: [clubId, club] }) => {
        if (clubId && !club) a.onLazyGetClub()
      },
    },

    onClubFormChange: ({ s, args: [name, value] }) => ({
      clubFormInformations: { ...s.clubFormInformations, [name]: value },
    }),

    onTeamFormChange: ({ s, args: [teamId, name, value] }) => ({
      teams: s.teams.map((team) => (team.id === teamId ? { ...team, [name]: value } : team)),
    }),

    // New entries go in front, so teams[0] is the newest, and that is the one a picked club keeps.
    // With ten in the list, null leaves it unchanged.
    onAddTeam: ({ s: { teams }, p }) =>
      teams.length < SCOUTING_WIZARD_CLUB_MAX_TEAMS ? { teams: [createTeamEntry(p.sportId), ...teams] } : null,

    onRemoveTeam: ({ s, args: [teamId] }) => ({ teams: s.teams.filter(({ id }) => id !== teamId) }),

    onDone: {
      ...managed,
      // Either edit id leads to an edit; onEditClubOrTeam then prefers the team when both are
      // given.
      getPromise: async ({ p: { editTeamId, editClubId }, a }) =>
        expectResult(await (editTeamId || editClubId ? a.onEditClubOrTeam() : a.onCreateClubOrTeam())),
    },

    onCreateClubOrTeam: {
      ...managed,
      getPromise: async ({ s, a }) => expectResult(await (s.selectedClubId ? a.onCreateTeam() : a.onCreateClub())),
    },

    onEditClubOrTeam: {
      ...managed,
      getPromise: async ({ p, a }) => expectResult(await (p.editTeamId ? a.onEditTeam() : a.onEditClub())),
    },

    onCreateClub: {
      ...telling('club.success_create_club', 'club.error_create_club'),
      getPromise: async ({ s: { clubFormInformations, teams }, p }) => {
        // Ids are stripped, as the entries have them from the wizard and not from the back end.
        const input = toClubInput(clubFormInformations, teams.map(toTeamInput))
        const created = toSavedClub(await onCreateAccountClub(p.dao, p.accountSubscriptionId, input))
        // Reached only once the back end has answered, so a failed save hands nothing over.
        p.onSetCreatedTeamOrClubDatabase(created)
        return created
      },
    },

    onCreateTeam: {
      ...telling('team.success_create_team', 'team.error_create_team'),
      getPromise: async ({ s: { selectedClubId, selectedClub, teams }, p }) => {
        // The current sportId of the props replaces the one the entry got when it was created.
        const input = { ...toTeamInput(teams[0]), sportId: p.sportId }
        const team = await onCreateAccountTeam(p.dao, p.accountSubscriptionId, selectedClubId, input)
        const created = toSavedTeam(team, selectedClub)
        p.onSetCreatedTeamOrClubDatabase(created)
        return created
      },
    },

    onEditClub: {
      ...telling('club.success_edit_club', 'club.error_edit_club'),
      getPromise: async ({ s: { selectedClub, clubFormInformations, teams }, p }) => {
        const { dao, accountSubscriptionId, editClubId } = p
        // Teams keep their ids here, unlike in onCreateClub, in line with toStoredInput on the
        // other sides of the merge.
        const edited = toClubInput(clubFormInformations, teams)
        // The club is read again right before the write: what the user changed since opening is
        // sent, the rest is taken from present, so a team added meanwhile isn't lost.
        const input = mergeChanges({
          opened: selectedClub ? toStoredInput(selectedClub) : edited,
          edited,
          present: toStoredInput(await onGetAccountClub(dao, accountSubscriptionId, editClubId)),
        })
        const club = await onEditAccountClub(dao, accountSubscriptionId, editClubId, input)
        tellOfEdition(p)
        return toSavedClub(club)
      },
    },

    onEditTeam: {
      ...telling('team.success_edit_team', 'team.error_edit_team'),
      getPromise: async ({ s: { selectedClub, teams }, p }) => {
        const { dao, accountSubscriptionId, preSelectedClubId, editTeamId } = p
        const edited = toTeamInput(teams[0])
        const present = await onGetAccountClub(dao, accountSubscriptionId, preSelectedClubId)
        // Where the team isn't found in the club, on either side, the entry takes its place; a
        // team that is gone from present is thus sent as entered.
        const input = mergeChanges({
          opened: findTeamInput(selectedClub, editTeamId) ?? edited,
          edited,
          present: findTeamInput(present, editTeamId) ?? edited,
        })
        const team = await onEditAccountTeam(dao, accountSubscriptionId, preSelectedClubId, editTeamId, input)
        tellOfEdition(p)
        return toSavedTeam(team, selectedClub)
      },
    },
  },
}
