/*
 * Keeps the form in which a training is created or edited, together with the requests that fill
 * and save it. On mount, and when the team, training or template id changes, onInit loads the
 * shared lists first and then the template or the stored training. The actions by which the panels
 * change the form set isEdited, and an answer with a template or a training checks that flag
 * before it replaces what was entered. Creating sends the form as it stands. Editing reads the
 * training once more and merges the form into it, with rawTraining as the baseline for what was
 * changed.
 */
import type { APIClient } from '#/api/APIClient'
import { onGetStaffListForEvent } from '#/api/services/calendar'
import type { AccountQuestionnaire } from '#/api/services/questionnaires'
import * as service from '#/api/services/trainings'
import type { AccountValue } from '#/club/account/AccountContext'
import type { UserCalendarValue } from '#/club/calendar/UserCalendarContext'
import {
  convertPreSelectedUserIdsToSelectedPlayers,
  filterPlayersByTeamIds,
} from '#/club/convocations/selectablePlayers'
import type { EventTypesValue } from '#/club/events/EventTypesContext'
import { trainingDoesNotExistCatch, trainingInfrasConflictCatch } from '#/club/events/eventAlerts'
import type { TaxonomiesValue, Taxonomy, TaxonomyGroups } from '#/club/exercises/TaxonomiesContext'
import type { PlayersValue, TeamSeasonPlayer } from '#/club/players/PlayersContext'
import { hasParticipants } from '#/club/questionnaires/participation'
import { areExercisesVisible, mergeExercises } from '#/club/training/exerciseEntries'
import type { SessionTemplateRecord } from '#/club/training/templates/templateRules'
import type {
  SelectedExercise,
  SelectedPlayersMap,
  TrainingInformations,
  TrainingSession,
  TrainingStaff,
} from '#/club/training/trainingRecords'
import { translate } from '#/i18n/toolkit'
import { CalendarEventTypes, type SportId } from '#/model/enums'
import { mergeChanges } from '#/model/mergeChanges'
import type { RouteParams } from '#/navigation/routes'
import { noOp, userPreferences } from '#/session/PreferenceManager'
import type { SdkContextValue } from '#/session/SdkContext'
import { type BoundActions, ConflictPolicy, type StoreConfig } from '#/store/useLocalStore'
import { computeAccQuestionnaireForTraining, retrieveDefaultQuestionnaire } from '../sessionQuestionnaires'
import {
  computeRawTrainingToInformations,
  computeSelectedExercises,
  computeSelectedPlayersMap,
  computeTemplateToInformation,
  computeTrainingForEdition,
  computeTrainingToInput,
} from '../trainingForm'
import {
  changeTrainingForm,
  chooseSessionType,
  chooseStaff,
  createTrainingInformations,
  getTagOptions,
  getTrainingPlayerTeamIds,
  getTrainingTeamIds,
  keepOffered,
  mapStaffListIntoUserWithRole,
  type TagOptions,
} from './trainingWizardRules'

/**
 * The raw records stay beside the editable fields that were computed from them. Saving needs both:
 * rawTraining to tell what was changed, and the id of rawTemplate to go with a new training.
 */
export type TrainingWizardState = TagOptions & {
  /** The session belongs to one player, who recorded it. */
  isPlayerSession: boolean
  /** With their roles. */
  availableStaffs: TrainingStaff[]
  rawTemplate: SessionTemplateRecord | null
  /** The training as it was loaded. */
  rawTraining: TrainingSession | null
  informations: TrainingInformations
  /**
   * Selecting players stores true under each id, and removing one deletes its key instead of
   * storing false.
   */
  selectedPlayersMap: SelectedPlayersMap
  selectedExercises: SelectedExercise[]
  /** The players are asked whether they come. */
  invitePlayers: boolean
  /** Players have answered the questionnaire already. */
  hasQuestionnaireParticipation: boolean
  exerciseVisibleToPlayers: boolean
  /** Something is entered that is not saved. */
  isEdited: boolean
}

/**
 * Computed from props and state by the getters below, so no action sets these values.
 */
export type TrainingWizardDerivedState = {
  /** The teams that a training can belong to. */
  trainingTeamIds: string[]
  /** The teams whose players can be convened. */
  trainingPlayerTeamIds: string[]
  /** Who can be convened. */
  players: TeamSeasonPlayer[]
  /** Those that this kind of session can have. */
  trainingQuestionnaires: AccountQuestionnaire[]
}

export type TrainingWizardParams = NonNullable<RouteParams['TrainingCrud']>

export type TrainingWizardInputs = TrainingWizardParams & {
  /**
   * Handed to the handlers of a training that no longer exists and of a booking conflict.
   */
  onLeave: () => void
  /** The training's own screen loads it anew. */
  onUpdateDone: () => void
  onUpdateSideEffect: (training: TrainingSession) => void
  /**
   * The team id is the form's, or that of the created training when the form has none.
   */
  onCreateSideEffect: (training: TrainingSession, teamId: string) => void
}

export type TrainingWizardProps = TrainingWizardInputs &
  Pick<SdkContextValue, 'acls' | 'visibleTeamIds' | 'allTeamsPermissionsMap'> &
  Pick<PlayersValue, 'onLazyGetPlayers'> &
  Pick<EventTypesValue, 'onLazyGetTrainingTypes' | 'defaultSessionType' | 'sessionTypesMap'> &
  Pick<AccountValue, 'accountQuestionnaires' | 'onLazyGetQuestionnaires'> &
  Pick<UserCalendarValue, 'currentDate' | 'calendarDisplay' | 'onRefresh'> &
  Pick<TaxonomiesValue, 'onLazyGetTaxonomies'> & {
    allPlayers: TeamSeasonPlayer[]
    dao: APIClient
    seasonId: string | null
    accountSubscriptionId: string | null
    connectedUserId: string | null
    locale: string
    sportId: SportId | null
  }

export type TrainingWizardActions = {
  onInit: () => void
  /** Loads everything anew, in place of what was entered. */
  onRefresh: () => void
  onGetTemplate: () => SessionTemplateRecord
  onGetTraining: () => TrainingSession
  onCreateTraining: () => TrainingSession
  /** Forced, it gives up the places that are booked for the training. */
  onEditTraining: (force?: boolean) => TrainingSession
  onGetQuestionnairePlayersParticipations: () => boolean
  onGetTaxonomies: () => { taxonomies: Taxonomy[]; groups: TaxonomyGroups } | undefined
  /**
   * chosenIds is the form's own tag list as it was when the request began. It travels with the
   * answer so that a later choice can be noticed.
   */
  onGetRecommendedTemporalTags: () => { recommendedIds: string[] | null; chosenIds: unknown }
  /** Of the stored training's team, or of the form's. */
  onGetStaffs: (training?: TrainingSession) => TrainingStaff[]
  onFormChange: (name: string, value: unknown) => void
  onSelectedExercisesChange: (exercises: SelectedExercise[]) => void
  onToggleInvitePlayers: () => void
  onExerciseVisibleToPlayersChange: (isVisible: boolean) => void
  onSelectPlayers: (playerIds: string[]) => void
  onRemovePlayer: (playerId: string) => void
  onUpdateStaffIds: (staffIds: string[]) => void
}

type State = TrainingWizardState
type Props = TrainingWizardProps

/**
 * Written when the type is changed in the form, and read again for a new form or one that still
 * lacks a type. Another key would lose the remembered choice.
 */
const TYPE_PREFERENCE = 'mobile.app.training.session_type'

/**
 * Shared by the derived list and the preselection, so that players are preselected from the same
 * list that is offered.
 */
const getPlayers = (props: Props) => filterPlayersByTeamIds(props.allPlayers, getTrainingPlayerTeamIds(props))

const getPreselection = (props: Props) =>
  convertPreSelectedUserIdsToSelectedPlayers(getPlayers(props), props.preSelectedUserIds, [props.playerId])

/**
 * Reads the preference at each call, so a type that was stored after the form was built counts as
 * well.
 */
const withRememberedType = (props: Props) => ({
  ...props,
  rememberedType: userPreferences.get<string>(TYPE_PREFERENCE),
})

/**
 * The form starts with what the props already hold; the lists and records come in through the
 * actions. For a stored training the player map starts empty, because onGetTraining fills it from
 * the record.
 */
const getInitialState = (props: Props): State => {
  const isPlayerSession = Boolean(props.fromPlayerSession)
  return {
    isPlayerSession,
    availableStaffs: [],
    tagsOptions: [],
    temporalTagsOptions: [],
    rawTemplate: null,
    rawTraining: null,
    informations: createTrainingInformations(
      withRememberedType(props),
      getTrainingTeamIds(props),
      computeAccQuestionnaireForTraining(props.accountQuestionnaires, isPlayerSession),
    ),
    selectedPlayersMap: props.trainingId ? {} : getPreselection(props),
    selectedExercises: [],
    invitePlayers: false,
    hasQuestionnaireParticipation: false,
    exerciseVisibleToPlayers: true,
    isEdited: false,
  }
}

/**
 * Used for opening a training and again just before saving it, so both readings have the same form
 * and can be compared.
 */
const readTraining = ({ dao, seasonId, trainingId, teamId, locale }: Props) =>
  service.onGetTrainingSession<TrainingSession>(dao, seasonId, trainingId, teamId, locale)

/** A stored training as the panels show it. */
const openTraining = (training: TrainingSession, { availableStaffs }: State, p: Props) => ({
  informations: computeRawTrainingToInformations(
    training,
    p.sessionTypesMap,
    p.defaultSessionType,
    p.connectedUserId,
    availableStaffs,
  ),
  selectedPlayersMap: computeSelectedPlayersMap(training),
  invitePlayers: Boolean(training.invitePlayers),
  exerciseVisibleToPlayers: areExercisesVisible(training),
})

/** What was changed in the panels, laid over the training as it is stored by now. */
const mergeTraining = (s: State, p: Props, opened: TrainingSession, stored: TrainingSession) => {
  // The opened and the stored training both pass through openTraining with the same staff list and
  // session types. All three sides then have the shape of the form, and a difference comes from
  // the data and not from the conversion. Exercises are merged apart, since they are compared in
  // their stored form.
  const { informations, selectedPlayersMap, invitePlayers, exerciseVisibleToPlayers } = s
  return {
    ...mergeChanges({
      opened: openTraining(opened, s, p),
      edited: { informations, selectedPlayersMap, invitePlayers, exerciseVisibleToPlayers },
      present: openTraining(stored, s, p),
    }),
    selectedExercises: mergeExercises({
      opened: opened.exercises,
      edited: s.selectedExercises,
      present: stored.exercises,
    }),
  }
}

/**
 * The current props and the bound actions, which is all that load needs from onInit or onRefresh.
 */
type Loader = { p: Props; a: BoundActions<TrainingWizardActions> }

/** What is read into the form needs the lists. */
const load = async ({ p, a }: Loader, force?: true) => {
  // The lists are fetched side by side, and all must be there before the next step. If one of
  // these promises is rejected, neither the template nor the training is requested.
  await Promise.all([
    p.onLazyGetPlayers(force),
    p.onLazyGetTrainingTypes(),
    p.onLazyGetQuestionnaires(force),
    a.onGetTaxonomies(),
  ])
  // A template id wins over a training id when both are given. With neither, the form keeps its
  // initial values and loading ends here.
  if (p.templateId) await a.onGetTemplate()
  else if (p.trainingId) await a.onGetTraining()
}

/**
 * In the entries below, effects return the part of the state to replace, or null to leave it
 * alone, while sideEffects start further actions or report to the caller.
 */
export const trainingWizardActions: StoreConfig<State, Props, TrainingWizardActions, TrainingWizardDerivedState> = {
  name: 'TrainingWizardContext',
  getInitialState,
  initialActionsMarkedLoading: ['onInit'],
  derivedState: {
    trainingTeamIds: {
      // getDeps names the values on which the result rests. A getter that comes to use another
      // prop needs it listed here too, or its result goes stale.
      getDeps: ({ p }) => [p.visibleTeamIds, p.acls, p.accountSubscriptionId],
      get: ({ p }) => getTrainingTeamIds(p),
    },
    trainingPlayerTeamIds: {
      getDeps: ({ p }) => [p.visibleTeamIds, p.acls, p.accountSubscriptionId],
      get: ({ p }) => getTrainingPlayerTeamIds(p),
    },
    players: {
      // Has allPlayers on top of the team dependencies, because the list is filtered from it and
      // must follow when the players arrive.
      getDeps: ({ p }) => [p.visibleTeamIds, p.acls, p.accountSubscriptionId, p.allPlayers],
      get: ({ p }) => getPlayers(p),
    },
    trainingQuestionnaires: {
      // isPlayerSession can change after the start, when a stored training is loaded, and the
      // choice of questionnaires then changes with it.
      getDeps: ({ s, p }) => [p.accountQuestionnaires, s.isPlayerSession],
      get: ({ s, p }) => computeAccQuestionnaireForTraining(p.accountQuestionnaires, s.isPlayerSession),
    },
  },
  onPropsChange: [
    {
      // A template comes back this way from the list in which it was chosen.
      getDeps: ({ teamId, trainingId, templateId }) => [teamId, trainingId, templateId],
      onMount: true,
      sideEffects: ({ a }) => a.onInit(),
    },
    {
      // The preselection is made from the loaded players, so it is computed again when they or the
      // visible teams change. A stored training brings its own players and is left out.
      getDeps: ({ visibleTeamIds, allPlayers }) => [visibleTeamIds, allPlayers],
      // Another screen may have asked for the players long ago: its late answer takes back no choice.
      effects: ({ s, p }) => (p.trainingId || s.isEdited ? null : { selectedPlayersMap: getPreselection(p) }),
    },
    {
      getDeps: ({ accountQuestionnaires }) => [accountQuestionnaires],
      // The list may arrive after the form was built, so the default is worked out again with the
      // questionnaire that the form has now. The other fields are copied unchanged.
      effects: ({ s: { informations, rawTemplate, isEdited }, ds }) => ({
        informations: {
          ...informations,
          questionnaireId: retrieveDefaultQuestionnaire(
            informations.teamId,
            informations.questionnaireId,
            // What was chosen in place of the template's stays.
            isEdited ? null : rawTemplate?.questionnaireId,
            ds.trainingQuestionnaires,
          ),
        },
      }),
    },
    {
      getDeps: ({ defaultSessionType, sessionTypesMap }) => [defaultSessionType, sessionTypesMap],
      // Fills in a type just when the form has none, so a type that was chosen or loaded survives
      // a late arrival of the session types.
      effects: ({ s: { informations }, p }) =>
        informations.type
          ? null
          : { informations: { ...informations, type: chooseSessionType(withRememberedType(p)) } },
    },
  ],
  actions: {
    onInit: {
      isErrorManaged: true,
      // An error left by an earlier refresh is cleared first, as this load takes its place.
      getPromise: ({ s, p, a, clearError }) => {
        clearError('onRefresh')
        // A new training needs the staff of the form's team, and this request runs beside the
        // others without being awaited. For a stored training onGetTraining asks for them, once
        // the training's team is known.
        if (s.informations.teamId && !p.trainingId) a.onGetStaffs()
        return load({ p, a })
      },
    },

    onRefresh: {
      isErrorManaged: true,
      // What is entered from here on outlives the answers.
      preEffects: () => ({ isEdited: false }),
      // Force is passed on for players, questionnaires and the later steps. Training types and
      // taxonomies are requested as in onInit.
      getPromise: ({ p, a }) => load({ p, a }, true),
      // preEffects set isEdited to false, so a true value here means that something was entered
      // while the lists were loading, and the selection then stays.
      effects: ({ s, p }) => (p.trainingId || s.isEdited ? null : { selectedPlayersMap: getPreselection(p) }),
    },

    onGetTemplate: {
      isErrorManaged: true,
      rejectPromiseOnError: true,
      getPromise: ({ p }) =>
        service.onGetSessionTemplate<SessionTemplateRecord>(p.dao, p.accountSubscriptionId, p.templateId),
      // Edits are kept just against the same template. If template 7 is in the form and a field
      // was changed, a second answer for 7 is dropped, while an answer for 8 replaces exercises
      // and informations. The date comes from the form in either case.
      effects: ({ s, p, ds, res }) =>
        s.isEdited && s.rawTemplate?.id === res.id
          ? null
          : {
              rawTemplate: res,
              selectedExercises: computeSelectedExercises(res),
              informations: computeTemplateToInformation(
                res,
                ds.trainingTeamIds,
                p.accountQuestionnaires,
                p.sessionTypesMap,
                p.defaultSessionType,
                s.informations.date,
              ),
            },
    },

    onGetTraining: {
      // Without the stored training there is nothing to edit: the screen shows that instead of an empty form.
      rejectPromiseOnError: true,
      getErrorMessage: () => translate('errors.get'),
      // The staff must be in the state before the training is returned, because openTraining reads
      // availableStaffs when the effects run. Swapping the steps would convert the training with
      // an old or empty staff list.
      getPromise: async ({ p, a }) => {
        const training = await readTraining(p).catch((error) => trainingDoesNotExistCatch(error, p.onLeave))
        await a.onGetStaffs(training)
        return training
      },
      // Once something was entered, nothing of the answer is taken, rawTraining included. Form and
      // baseline are replaced together or not at all, since the merge on saving compares one with
      // the other.
      effects: ({ s, p, res }) =>
        s.isEdited
          ? null
          : {
              rawTraining: res,
              isPlayerSession: Boolean(res.isPlayerSession),
              selectedExercises: computeSelectedExercises(res),
              ...openTraining(res, s, p),
            },
      // Asks for participations when the training has a questionnaire and the user holds the
      // performance permission for its team. It has to follow the effects, because that action
      // takes its ids from rawTraining.
      sideEffects: ({ p, a, res: { questionnaireId, teamId } }) => {
        if (questionnaireId && p.allTeamsPermissionsMap[teamId]?.performance)
          a.onGetQuestionnairePlayersParticipations()
      },
    },

    onCreateTraining: {
      // The template's id is added to the input when the form was filled from one; without a
      // template it is undefined.
      getPromise: async ({ s, p }) => {
        const { informations, selectedPlayersMap, selectedExercises, invitePlayers, exerciseVisibleToPlayers } = s
        const input = computeTrainingToInput(
          informations,
          selectedPlayersMap,
          selectedExercises,
          invitePlayers,
          exerciseVisibleToPlayers,
        )
        const training = await service.onCreateTrainingSession<TrainingSession>(
          p.dao,
          p.seasonId,
          informations.teamId,
          p.accountSubscriptionId,
          { ...input, templateId: s.rawTemplate?.id },
        )
        // The calendar follows in any case.
        p.onRefresh(training.date)
        return training
      },
      // Runs with the created training, after the request has succeeded.
      sideEffects: ({ s, p, res }) => p.onCreateSideEffect(res, s.informations.teamId ?? res.teamId),
      getSuccessMessage: () => translate('session.s_create'),
      getErrorMessage: () => translate('session.e_create'),
    },

    onEditTraining: {
      // Without a loaded training there is no baseline to compare with, so saving stops before any
      // request.
      getPromise: async ({ s, p, a, args: [force] }) => {
        if (!s.rawTraining) throw new Error('There is no training to save')
        // Read again at the moment of saving, so that what others have stored since the form was
        // opened goes into the merge instead of being overwritten by old values.
        const stored = await readTraining(p)
        const merged = mergeTraining(s, p, s.rawTraining, stored)
        // The stored training goes in beside the merged values. Just a literal true forces, so an
        // argument of another kind counts as not forced.
        const input = computeTrainingForEdition(
          merged.informations,
          merged.selectedPlayersMap,
          merged.selectedExercises,
          merged.invitePlayers,
          merged.exerciseVisibleToPlayers,
          stored,
          force === true,
        )
        // The conflict handler gets a callback that runs this whole action again with the chosen
        // force, including a new reading and a new merge.
        const training = await service
          .onUpdateTrainingSession<TrainingSession>(
            p.dao,
            p.seasonId,
            p.teamId,
            p.trainingId,
            p.accountSubscriptionId,
            input,
          )
          .catch((error) => trainingInfrasConflictCatch(error, (isForced) => a.onEditTraining(isForced), p.onLeave))
        p.onUpdateDone()
        // Passes the new date and the one on which the training was opened. For a training moved
        // from Monday to Thursday these are Thursday and Monday, so the day it left is known too.
        p.onRefresh(training.date, s.rawTraining.date)
        return training
      },
      sideEffects: ({ p, res }) => p.onUpdateSideEffect(res),
      getSuccessMessage: () => translate('session.s_update'),
      getErrorMessage: () => translate('session.e_update'),
    },

    onGetQuestionnairePlayersParticipations: {
      getErrorMessage: () => translate('questionnaire.e_participation'),
      getPromise: async ({ s: { rawTraining }, p }) => {
        // The empty object keeps the destructuring from throwing while no training is loaded; the
        // three ids are then undefined.
        const { genericEventId, teamId, questionnaireId } = rawTraining ?? {}
        const type = CalendarEventTypes.Training
        return hasParticipants(p.dao, type, genericEventId, teamId, questionnaireId)
      },
      effects: ({ res }) => ({ hasQuestionnaireParticipation: res }),
    },

    onGetTaxonomies: {
      isErrorManaged: true,
      getPromise: ({ p }) => p.onLazyGetTaxonomies([p.sportId]),
      effects: ({ s: { informations }, res }) => {
        // Without any tags to offer, those of a stored training stay as they are.
        if (!res?.taxonomies.length) return null
        // The chosen tags are reduced to those on offer in the same step that stores the options,
        // so the form holds no tag that its lists lack.
        const options = getTagOptions(res.taxonomies, res.groups)
        return {
          ...options,
          informations: {
            ...informations,
            tagIds: keepOffered(informations.tagIds, options.tagsOptions),
            temporalTagIds: keepOffered(informations.temporalTagIds, options.temporalTagsOptions),
          },
        }
      },
      // Recommendations are requested just for a form with a team, with temporal tags on offer and
      // with none chosen yet. The options must be stored first, because the recommended ids are
      // filtered by them.
      sideEffects: ({ s: { informations, temporalTagsOptions }, a }) => {
        if (informations.teamId && temporalTagsOptions.length > 0 && !informations.temporalTagIds?.length)
          a.onGetRecommendedTemporalTags()
      },
    },

    onGetRecommendedTemporalTags: {
      conflictPolicy: ConflictPolicy.KEEP_LAST,
      // A stored training gets no recommendations, and without a team there is nothing to ask for.
      // The tag list is captured together with the request and returned with its answer.
      getPromise: ({ s: { informations }, p }) =>
        p.trainingId || !informations.teamId
          ? null
          : service
              .getTrainingTagRecommendations(p.dao, informations.teamId, p.seasonId, informations.date.toISOString())
              .then((recommendedIds) => ({ recommendedIds, chosenIds: informations.temporalTagIds })),
      // The lists are compared by identity, not by content. A new array set meanwhile counts as a
      // choice even if it has the same ids, and the recommendations are then dropped. Recommended
      // ids that are not on offer are left out.
      effects: ({ s: { informations, temporalTagsOptions }, res: { recommendedIds, chosenIds } }) =>
        // What was chosen meanwhile stays.
        recommendedIds && informations.temporalTagIds === chosenIds
          ? { informations: { ...informations, temporalTagIds: keepOffered(recommendedIds, temporalTagsOptions) } }
          : null,
    },

    onGetStaffs: {
      isErrorManaged: true,
      conflictPolicy: ConflictPolicy.KEEP_LAST,
      // The team of a given training comes before that of the form, which may not be filled yet.
      // Without a team the list is empty and no request is made. If the request fails, the
      // training's own staff stand in, or an empty list, so that opening a training does not fail
      // with it. An error in the mapping itself is not caught here, as both handlers sit in one
      // then.
      getPromise: async ({ s, p, args: [training] }) => {
        const teamId = training?.teamId ?? s.informations.teamId
        if (!teamId) return []
        const type = CalendarEventTypes.Training
        return onGetStaffListForEvent(p.dao, p.accountSubscriptionId, teamId, type, p.locale).then(
          mapStaffListIntoUserWithRole,
          () => training?.staff ?? [],
        )
      },
      // For a stored training the informations stay untouched, since openTraining computes them
      // right afterwards. For a new one the staff are chosen again from the list that has just
      // arrived.
      effects: ({ s: { informations }, p, res, args: [training] }) => ({
        availableStaffs: res,
        informations: training
          ? informations
          : { ...informations, ...chooseStaff(informations, res, p.connectedUserId, p.preSelectedStaffIds) },
      }),
    },

    onFormChange: {
      // The rules get the current staff and questionnaires along with the change, because a
      // changed field can affect other fields that depend on them.
      effects: ({ s, p, ds, args: [name, value] }) => ({
        informations: changeTrainingForm(s.informations, name, value, {
          availableStaffs: s.availableStaffs,
          connectedUserId: p.connectedUserId,
          questionnaires: ds.trainingQuestionnaires,
        }),
        isEdited: true,
      }),
      // Runs on the changed state, so onGetStaffs without an argument finds the new team in
      // informations. A new team or date also asks for recommendations again, provided that
      // temporal tags are on offer. A type that cannot be remembered is ignored, as the form works
      // without it.
      sideEffects: ({ s, a, args: [name, value] }) => {
        if (name === 'teamId') a.onGetStaffs()
        if ((name === 'teamId' || name === 'date') && s.temporalTagsOptions.length > 0) a.onGetRecommendedTemporalTags()
        if (name === 'type') userPreferences.set(TYPE_PREFERENCE, value).catch(noOp)
      },
    },

    onSelectedExercisesChange: ({ args: [selectedExercises] }) => ({ selectedExercises, isEdited: true }),
    onToggleInvitePlayers: ({ s }) => ({ invitePlayers: !s.invitePlayers, isEdited: true }),
    onExerciseVisibleToPlayersChange: ({ args: [exerciseVisibleToPlayers] }) => ({
      exerciseVisibleToPlayers,
      isEdited: true,
    }),
    // Replaces the whole selection: the ids a and b give { a: true, b: true }. A repeated id
    // collapses into one key, and an empty list clears the map.
    onSelectPlayers: ({ args: [playerIds] }) => ({
      selectedPlayersMap: Object.fromEntries(playerIds.map((id) => [id, true])),
      isEdited: true,
    }),
    onRemovePlayer: ({ s, args: [playerId] }) => {
      // Copies the map without the one key, so the previous state object is not changed. An
      // unknown id gives an equal copy.
      const { [playerId]: _removed, ...selectedPlayersMap } = s.selectedPlayersMap
      return { selectedPlayersMap, isEdited: true }
    },
    // Replaces the whole list of ids and leaves the staff on offer as they are.
    onUpdateStaffIds: ({ s, args: [staffIds] }) => ({
      informations: { ...s.informations, staffIds },
      isEdited: true,
    }),
  },
}
