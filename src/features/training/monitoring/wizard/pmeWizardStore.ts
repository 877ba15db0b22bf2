/*
 * Holds the state of the monitoring event wizard and its loading and saving. onInit runs on mount
 * and again when the team or event changes; it loads players, types and questionnaires, and the
 * stored event if there is one. That event is kept as rawPme beside the editable form and
 * selection, so that saving can tell the user's changes from those stored meanwhile. The isEdited
 * flag guards the entries: an answer that arrives after an edit does not overwrite them. Saving
 * reports to the calendar and the navigator before the side effect given by the screen.
 */
import type { APIClient } from '#/api/APIClient'
import type { AccountQuestionnaire } from '#/api/services/questionnaires'
import * as service from '#/api/services/trainings'
import type { AccountValue } from '#/club/account/AccountContext'
import type { UserCalendarValue } from '#/club/calendar/UserCalendarContext'
import {
  convertPreSelectedUserIdsToSelectedPlayers,
  filterPlayersByTeamIds,
} from '#/club/convocations/selectablePlayers'
import type { EventTypesValue } from '#/club/events/EventTypesContext'
import { trainingDoesNotExistCatch } from '#/club/events/eventAlerts'
import { setEventDefaultDate } from '#/club/events/eventDates'
import type { PlayersValue, TeamSeasonPlayer } from '#/club/players/PlayersContext'
import { hasParticipants } from '#/club/questionnaires/participation'
import type { SelectedPlayersMap } from '#/club/training/trainingRecords'
import { translate } from '#/i18n/toolkit'
import { AclModule, CalendarEventTypes } from '#/model/enums'
import { mergeChanges } from '#/model/mergeChanges'
import type { NavigatorContextValue } from '#/navigation/NavigatorContext'
import { getVisibleTeamsByAcl } from '#/session/profile/permissions'
import type { SdkContextValue } from '#/session/SdkContext'
import type { StoreConfig } from '#/store/useLocalStore'
import type { MonitoringEventRecord, PmeInformations } from '../monitoringRecords'
import {
  changePmeForm,
  computeAccQuestionnaireForPme,
  computePmeForEdition,
  computePmeToInput,
  computeRawPmeToInformations,
  computeSelectedPlayersMap,
} from './pmeForm'

export type PmeWizardState = {
  /** The event as it was loaded. */
  rawPme: MonitoringEventRecord | null
  /**
   * What the form shows and edits. It differs from rawPme even when untouched: the date is a Date
   * and the duration is at least the minimum.
   */
  informations: PmeInformations
  /**
   * Keyed by player id; a player who is not chosen has no key.
   */
  selectedPlayersMap: SelectedPlayersMap
  /** Somebody has answered the questionnaire already. */
  hasQuestionnaireParticipation: boolean
  /** Something is entered that is not saved. */
  isEdited: boolean
}

export type PmeWizardDerivedState = {
  /** The teams that an event can belong to. */
  pmeTeamIds: string[]
  /** The teams whose players can be convened. */
  pmePlayerTeamIds: string[]
  /** Who can be convened. */
  players: TeamSeasonPlayer[]
  /**
   * Of all teams; the panel narrows them down by team and type.
   */
  pmeQuestionnaires: AccountQuestionnaire[]
}

export type PmeWizardInputs = {
  /** Absent for a new event. */
  pmeId?: string
  /**
   * A stored event is loaded only if this is given together with pmeId.
   */
  teamId?: string | null
  /**
   * User ids, not player ids; getPreselection translates them. Ignored for a stored event.
   */
  preSelectedUserIds?: string[] | null
  onLeave: () => void
  onCreateSideEffect: (created: MonitoringEventRecord, teamId: string) => void
  onUpdateSideEffect: (updated: MonitoringEventRecord) => void
}

export type PmeWizardProps = PmeWizardInputs &
  Pick<SdkContextValue, 'acls' | 'visibleTeamIds' | 'accountSubscriptionId'> &
  Pick<PlayersValue, 'onLazyGetPlayers'> &
  Pick<EventTypesValue, 'onLazyGetMonitoringEventTypes' | 'onGetMonitoringEventTypes'> &
  Pick<AccountValue, 'accountQuestionnaires' | 'onLazyGetQuestionnaires'> &
  Pick<NavigatorContextValue, 'onSetPlayerMonitoringViewState'> &
  Pick<UserCalendarValue, 'onRefresh' | 'currentDate' | 'calendarDisplay'> & {
    /**
     * Not yet limited to the teams that the user may convene from.
     */
    allPlayers: TeamSeasonPlayer[]
    dao: APIClient
    seasonId: string | null
  }

export type PmeWizardActions = {
  onInit: () => void
  /** Loads everything anew; a stored event takes the place of what was entered. */
  onRefresh: () => void
  onGetPme: () => MonitoringEventRecord
  onCreatePme: () => MonitoringEventRecord
  onEditPme: () => MonitoringEventRecord
  onGetQuestionnairePlayersParticipations: () => boolean
  onFormChange: (name: string, value: unknown) => void
  onSelectPlayers: (playerIds: string[]) => void
  onRemovePlayer: (playerId: string) => void
}

type Props = PmeWizardProps

/**
 * Applies to a new event only. A stored one brings its own duration.
 */
const defaultDuration = 60

/**
 * The teams the user may see, narrowed by the rights for one module.
 */
const getTeamIds = (module: AclModule, { visibleTeamIds, acls, accountSubscriptionId }: Props) =>
  getVisibleTeamsByAcl(visibleTeamIds, acls, accountSubscriptionId, module)
const getPmeTeamIds = (props: Props) => getTeamIds(AclModule.MonitoringPlayer, props)
/**
 * Players may come from more teams than the event can belong to. The Set drops teams that both
 * rights cover: a, b and b, c give a, b, c.
 */
const getPmePlayerTeamIds = (props: Props) => [
  ...new Set([...getPmeTeamIds(props), ...getTeamIds(AclModule.Team, props)]),
]
const getPlayers = (props: Props) => filterPlayersByTeamIds(props.allPlayers, getPmePlayerTeamIds(props))
/**
 * Looks the users up among the players who can be convened, so the result depends on the players
 * being loaded and is computed again when they arrive.
 */
const getPreselection = (props: Props) =>
  convertPreSelectedUserIdsToSelectedPlayers(getPlayers(props), props.preSelectedUserIds)

const getInitialState = (props: Props): PmeWizardState => {
  // With exactly one possible team there is nothing to choose, so it is filled in. With none or
  // several the field starts empty.
  const teamIds = getPmeTeamIds(props)
  return {
    rawPme: null,
    informations: {
      title: '',
      visibleToPlayers: true,
      date: setEventDefaultDate(props.currentDate, props.calendarDisplay),
      duration: defaultDuration,
      teamId: teamIds.length === 1 ? teamIds[0] : null,
    },
    selectedPlayersMap: props.pmeId ? {} : getPreselection(props),
    hasQuestionnaireParticipation: false,
    isEdited: false,
  }
}

/**
 * Shared by loading and saving, so both read the event under the same team and season.
 */
const readPme = ({ dao, teamId, seasonId, pmeId }: Props) =>
  service.onGetPlayerMonitoringEvent<MonitoringEventRecord>(dao, teamId, seasonId, pmeId)

/** A stored event as the panels show it. */
const openPme = (event: MonitoringEventRecord, { teamId }: Props) => ({
  informations: computeRawPmeToInformations(event, teamId),
  selectedPlayersMap: computeSelectedPlayersMap(event),
})

/**
 * Everything getTeamIds reads from the props. If it came to depend on something else, that would
 * have to be added here, or the derived lists would go stale.
 */
const getAccount = ({ visibleTeamIds, acls, accountSubscriptionId }: Props) => [
  visibleTeamIds,
  acls,
  accountSubscriptionId,
]

export const configPmeWizard: StoreConfig<PmeWizardState, Props, PmeWizardActions, PmeWizardDerivedState> = {
  name: 'PmeWizard',
  getInitialState,
  initialActionsMarkedLoading: ['onInit'],
  derivedState: {
    pmeTeamIds: { getDeps: ({ p }) => getAccount(p), get: ({ p }) => getPmeTeamIds(p) },
    pmePlayerTeamIds: { getDeps: ({ p }) => getAccount(p), get: ({ p }) => getPmePlayerTeamIds(p) },
    players: { getDeps: ({ p }) => [...getAccount(p), p.allPlayers], get: ({ p }) => getPlayers(p) },
    pmeQuestionnaires: {
      getDeps: ({ p }) => [p.accountQuestionnaires],
      get: ({ p }) => computeAccQuestionnaireForPme(p.accountQuestionnaires),
    },
  },
  onPropsChange: [
    {
      // A change of either means another event, so it has to be loaded.
      getDeps: ({ teamId, pmeId }) => [teamId, pmeId],
      onMount: true,
      sideEffects: ({ a }) => a.onInit(),
    },
    {
      // The preselection can only be found once the players are there. A stored event is left out
      // because its selection comes from its own playerInfos.
      getDeps: ({ visibleTeamIds, allPlayers }) => [visibleTeamIds, allPlayers],
      // Another screen may have asked for the players long ago: its late answer takes back no choice.
      effects: ({ s, p }) => (p.pmeId || s.isEdited ? null : { selectedPlayersMap: getPreselection(p) }),
    },
    {
      getDeps: ({ accountQuestionnaires }) => [accountQuestionnaires],
      effects: ({ s: { informations }, ds }) => {
        // Without a team no default can be found, and a questionnaire that is already set must
        // survive the arrival of the list.
        if (!informations.teamId || informations.questionnaireId) return null
        // Takes the team's default here, unlike changePmeForm, which takes the first one that fits
        // the type.
        const usual = ds.pmeQuestionnaires.find(({ teamId, isDefault }) => teamId === informations.teamId && isDefault)
        return { informations: { ...informations, questionnaireId: usual?.id } }
      },
    },
  ],
  actions: {
    onInit: {
      isErrorManaged: true,
      getPromise: ({ p, a, clearError }) => {
        // The wizard shows a failure for either action's error, so a retry after a failed refresh
        // would otherwise keep showing it.
        clearError('onRefresh')
        // One failure rejects the whole, which is how a failed onGetPme becomes an error of onInit
        // as well.
        return Promise.all([
          p.onLazyGetPlayers(),
          p.onLazyGetMonitoringEventTypes(),
          p.onLazyGetQuestionnaires(),
          p.pmeId && p.teamId ? a.onGetPme() : null,
        ])
      },
    },

    onRefresh: {
      isErrorManaged: true,
      // What is entered from here on outlives the answers.
      preEffects: () => ({ isEdited: false }),
      // The same four loads as in onInit, but with the forcing argument or the call that is not
      // lazy.
      getPromise: ({ p, a }) =>
        Promise.all([
          p.onLazyGetPlayers(true),
          p.onGetMonitoringEventTypes(),
          p.onLazyGetQuestionnaires(true),
          p.pmeId && p.teamId ? a.onGetPme() : null,
        ]),
      // For a new event the selection goes back to the preselection, unless the user changed
      // something while loading. For a stored event onGetPme sets it.
      effects: ({ s, p }) => (p.pmeId || s.isEdited ? null : { selectedPlayersMap: getPreselection(p) }),
    },

    onGetPme: {
      // Without the stored event there is nothing to edit: the screen shows that instead of an empty form.
      rejectPromiseOnError: true,
      getErrorMessage: () => translate('errors.get'),
      getPromise: ({ p }) => readPme(p).catch((error) => trainingDoesNotExistCatch(error, p.onLeave)),
      // The stored event and the form are replaced together or not at all. If only rawPme were
      // renewed after an edit, saving would compare the entries with a version they did not start
      // from.
      effects: ({ s, p, res }) => (s.isEdited ? null : { rawPme: res, ...openPme(res, p) }),
      sideEffects: ({ a, res }) => {
        // Needs both ids to ask for answers. The action reads them from rawPme, so it relies on
        // the effects above having stored the event.
        if (res.eventId && res.questionnaireId) a.onGetQuestionnairePlayersParticipations()
      },
    },

    onCreatePme: {
      getPromise: async ({ s: { informations, selectedPlayersMap }, p }) => {
        const event = await service.onCreatePlayerMonitoringEvent<MonitoringEventRecord>(
          p.dao,
          informations.teamId,
          p.seasonId,
          p.accountSubscriptionId,
          computePmeToInput(informations, selectedPlayersMap),
        )
        // The calendar follows in any case.
        p.onRefresh(event.date)
        return event
      },
      sideEffects: ({ s, p, res }) => {
        p.onSetPlayerMonitoringViewState({ reload: false, data: res })
        // The form's team comes first, as it is the one the event was created under; the record's
        // own is the fallback.
        p.onCreateSideEffect(res, s.informations.teamId ?? res.teamId)
      },
      getSuccessMessage: () => translate('event.s_create'),
      getErrorMessage: () => translate('event.e_create'),
    },

    onEditPme: {
      getPromise: async ({ s: { informations, selectedPlayersMap, rawPme }, p }) => {
        // rawPme is null until the event has loaded, and without it there is no basis for the
        // merge.
        if (!rawPme) throw new Error('There is no event to save')
        // Read again right before saving, because the event may have changed since it was opened.
        // If this fails, nothing is sent.
        const stored = await readPme(p)
        // All three sides have the shape made by openPme, so that only real changes differ. A
        // stored duration of 5 is opened as 15 in the form; compared with the raw record, that
        // would look like an entry of the user.
        const merged = mergeChanges({
          opened: openPme(rawPme, p),
          edited: { informations, selectedPlayersMap },
          present: openPme(stored, p),
        })
        // The series comes from the event just read. The team is left out of the input and passed
        // separately.
        const event = await service.onUpdatePlayerMonitoringEvent<MonitoringEventRecord>(
          p.dao,
          p.teamId,
          p.seasonId,
          p.accountSubscriptionId,
          computePmeForEdition(merged.informations, merged.selectedPlayersMap, stored),
          p.pmeId,
        )
        // Both dates are given because the event may have moved to another day, and then both days
        // are affected.
        p.onRefresh(event.date, rawPme.date)
        p.onSetPlayerMonitoringViewState({ reload: false, data: event })
        return event
      },
      sideEffects: ({ p, res }) => p.onUpdateSideEffect(res),
      getSuccessMessage: () => translate('event.s_update'),
      getErrorMessage: () => translate('event.e_update'),
    },

    onGetQuestionnairePlayersParticipations: {
      getErrorMessage: () => translate('questionnaire.e_participation'),
      // Asks about the stored questionnaire, not the one chosen in the form, since answers can
      // only belong to what was saved.
      getPromise: async ({ s: { rawPme }, p: { dao, teamId } }) => {
        const type = CalendarEventTypes.PlayerMonitoring
        return hasParticipants(dao, type, rawPme?.eventId, teamId, rawPme?.questionnaireId)
      },
      // Locks the questionnaire field once it is true. Until the answer is there, the initial
      // false applies.
      effects: ({ res }) => ({ hasQuestionnaireParticipation: res }),
    },

    // Every change marks the form as edited, even one that sets the same value again.
    onFormChange: ({ s, ds, args: [name, value] }) => ({
      informations: changePmeForm(s.informations, name, value, ds.pmeQuestionnaires),
      isEdited: true,
    }),
    // Replaces the whole selection, so players missing in the list are dropped and duplicates
    // collapse into one key.
    onSelectPlayers: ({ args: [playerIds] }) => ({
      selectedPlayersMap: Object.fromEntries(playerIds.map((id) => [id, true])),
      isEdited: true,
    }),
    onRemovePlayer: ({ s, args: [playerId] }) => {
      // Builds a copy without the key instead of deleting it, so the previous state stays
      // untouched. An id that is not selected changes nothing in the map.
      const { [playerId]: _removed, ...selectedPlayersMap } = s.selectedPlayersMap
      return { selectedPlayersMap, isEdited: true }
    },
  },
}
