/*
 * Holds the state of the game wizard and saves its form. On mounting it fetches the choices and,
 * for an edition, the game, which then replaces the blank form; proposals for competition,
 * duration and questionnaire fill gaps as their data arrive, in whatever order. Saving reads the
 * game again, merges the form into it, sends the result and then brings the adversary's formation
 * in line. A conflict over booked places leads back into the same save with the places given up.
 */
import type { APIClient } from '#/api/APIClient'
import { ConflictError } from '#/api/errors'
import * as service from '#/api/services/games'
import { onGetQuestionnaireParticipation } from '#/api/services/questionnaires'
import type { AccountValue } from '#/club/account/AccountContext'
import type { UserCalendarValue } from '#/club/calendar/UserCalendarContext'
import type { CompetitionsValue } from '#/club/competitions/CompetitionsContext'
import { trainingInfrasConflictCatch } from '#/club/events/eventAlerts'
import { translate } from '#/i18n/toolkit'
import { compareBy } from '#/model/compareTexts'
import { CalendarEventTypes, GameEventType, QuestionnaireContext, type SportId } from '#/model/enums'
import { mergeChanges } from '#/model/mergeChanges'
import type { NavigatorContextValue } from '#/navigation/NavigatorContext'
import type { SdkContextValue } from '#/session/SdkContext'
import type { StoreConfig } from '#/store/useLocalStore'
import { extractFirstGameLineupDefinitionEvent } from '../legacyGameEvents'
import type { LegacyGame } from '../legacyGameRecords'
import {
  buildAdversaryLineupEvent,
  convertGameToGameWizardInfo,
  convertGameWizardInfoToInput,
  createGameForm,
  type LegacyGameForm,
} from './legacyGameInput'

type SavedGame = LegacyGame & { adversaryTeam?: { teamId?: string } | null }

/**
 * Stays unchanged while the user types, because saving compares the form with it to tell edits
 * from values that were merely shown.
 */
type State = {
  /** As it was when the wizard opened. */
  rawGame: LegacyGame | null
  /**
   * Holds proposals as well as typed values; saving makes no difference between them.
   */
  gameInfoData: LegacyGameForm
  /** The booked places are given up. */
  removeBooking: boolean
  /**
   * Locks the choice of questionnaire in the form.
   */
  questionnaireHaveAnswers: boolean
}
export type LegacyGameWizardInputs = {
  /** Both for an edition, neither for a new game. */
  gameId?: string
  /**
   * For a new game the team is in the form instead, where the user chooses it.
   */
  teamId?: string | null
  onDone: (game: LegacyGame, teamId: string | null) => void
  onLeave: () => void
}
type Props = LegacyGameWizardInputs & {
  dao: APIClient
  sportId: SportId | null
  seasonId: string | null
  accountSubscriptionId: string | null
  /** That of the account's teams. */
  defaultDuration: number | null
  /** That of the sport. */
  defaultPitchSurface: string | null
} & Pick<SdkContextValue, 'allTeamsPermissionsMap'> &
  Pick<CompetitionsValue, 'onLazyGetCompetitions'> &
  Pick<AccountValue, 'onLazyGetQuestionnaires' | 'accountQuestionnaires' | 'onLazyGetLineupDefinitons'> &
  Pick<UserCalendarValue, 'onRefresh'> &
  Pick<NavigatorContextValue, 'onSetGameViewState'>

type Actions = {
  onGetGame: () => LegacyGame | null
  onGetCompetitions: () => { id: string; name?: string }[]
  onGetQuestionnaires: () => void
  onGetLineupDefinitions: () => void
  onGetQuestionnaireParticipation: () => boolean
  onFormChange: (name: string, value: unknown) => void
  onInitDefaultDuration: (duration: number | null) => void
  onManageLineupEvent: (
    lineupDefinitionId: string | null,
    gameId: string,
    adversaryTeamId: string | undefined,
    /** As it was before the edition. */
    storedGame: LegacyGame | null,
  ) => void
  onRemoveBookingAndSave: () => void
  onCreateOrEdit: () => SavedGame
}

/**
 * Only an empty duration is filled, so a typed or stored one survives a default that comes late. A
 * default of null or 0 proposes nothing.
 */
const fillDuration = (form: LegacyGameForm, duration: number | null): LegacyGameForm =>
  duration && !form.duration ? { ...form, duration: String(duration) } : form

/**
 * Null when the team has no enabled default for games. A change of team therefore also clears the
 * former team's questionnaire.
 */
const findDefaultQuestionnaire = ({ accountQuestionnaires }: Props, wantedTeamId: unknown) =>
  accountQuestionnaires.find(
    ({ teamId, isEnabled, isDefault, context }) =>
      teamId === wantedTeamId && isEnabled && isDefault && context === QuestionnaireContext.Game,
  )?.id ?? null

/** Creates a game of one of the account's teams, or edits one. */
export const configGameWizard: StoreConfig<State, Props, Actions> = {
  name: 'LegacyGameWizard',
  // The form starts as that of a new game in both cases. For an edition it is replaced as soon as
  // the game has come.
  getInitialState: ({ defaultPitchSurface, defaultDuration }) => ({
    rawGame: null,
    gameInfoData: fillDuration(createGameForm(defaultPitchSurface), defaultDuration),
    removeBooking: false,
    questionnaireHaveAnswers: false,
  }),
  initialActionsMarkedLoading: ['onGetGame'],
  // None of these waits for another, so their effects have to cope with any order of answers.
  onMount: ({ a }) => {
    a.onGetCompetitions()
    a.onGetQuestionnaires()
    a.onGetLineupDefinitions()
    a.onGetGame()
  },
  onPropsChange: [
    { getDeps: ({ gameId, teamId }) => [gameId, teamId], sideEffects: ({ a }) => a.onGetGame() },
    {
      // The default may be known only after mounting; fillDuration then decides whether there is
      // still room for it.
      getDeps: ({ defaultDuration }) => [defaultDuration],
      sideEffects: ({ p, a }) => a.onInitDefaultDuration(p.defaultDuration),
    },
    {
      // A stored game keeps its questionnaire, even if that is none, and one that is already
      // chosen isn't replaced.
      getDeps: ({ accountQuestionnaires }) => [accountQuestionnaires],
      // The team of a new game may have been chosen before they came.
      effects: ({ s: { gameInfoData }, p }) =>
        p.gameId || gameInfoData.questionnaireId
          ? null
          : { gameInfoData: { ...gameInfoData, questionnaireId: findDefaultQuestionnaire(p, gameInfoData.teamId) } },
    },
  ],
  actions: {
    onGetGame: {
      isErrorManaged: true,
      // A new game resolves to null, which leaves the blank form with its proposals in place.
      getPromise: async ({ p }) =>
        p.gameId && p.teamId ? service.onGetLegacyGame<LegacyGame>(p.dao, p.gameId, p.teamId) : null,
      // The raw game and the form are set together, so that they describe the same reading when a
      // save compares them.
      effects: ({ p, res }) =>
        res && p.teamId ? { rawGame: res, gameInfoData: convertGameToGameWizardInfo(p.sportId, res, p.teamId) } : null,
      // Has to follow the effects, since the participation is looked up for the questionnaire of
      // the raw game in the state.
      sideEffects: ({ a }) => a.onGetQuestionnaireParticipation(),
    },
    onGetCompetitions: {
      isErrorManaged: true,
      getPromise: ({ p }) => p.onLazyGetCompetitions().then((competitions) => competitions ?? []),
      effects: ({ s: { gameInfoData }, res }) => {
        // Sorts a copy, because sort changes its array and this one belongs to whoever supplied
        // it. With the Cup and the A-League, the latter comes first and is proposed.
        const [first] = [...res].sort(compareBy(({ name }) => name))
        // A competition that was chosen or stored is kept. An empty list proposes nothing.
        return gameInfoData.competitionId || !first
          ? null
          : { gameInfoData: { ...gameInfoData, competitionId: first.id } }
      },
    },
    onGetQuestionnaires: { isErrorManaged: true, getPromise: ({ p }) => p.onLazyGetQuestionnaires() },
    onGetLineupDefinitions: { isErrorManaged: true, getPromise: ({ p }) => p.onLazyGetLineupDefinitons() },
    /** Players' answers stay with the questionnaire that they were given to. */
    onGetQuestionnaireParticipation: {
      isErrorManaged: true,
      // Asks only for a stored game with a questionnaire and a team whose performance permission
      // is given. In other cases, and when the request fails, the answer is false and the
      // questionnaire can be changed. One answer before or after the game is enough for true.
      getPromise: async ({ s, p: { dao, gameId, teamId, allTeamsPermissionsMap } }) => {
        const questionnaireId = s.rawGame?.questionnaire?.questionnaireId
        if (!gameId || !teamId || !questionnaireId || !allTeamsPermissionsMap[teamId]?.performance) return false
        return onGetQuestionnaireParticipation(dao, CalendarEventTypes.Game, gameId, teamId, questionnaireId).then(
          ({ pre, post }) => pre.length > 0 || post.length > 0,
          () => false,
        )
      },
      effects: ({ res }) => ({ questionnaireHaveAnswers: res }),
    },

    onInitDefaultDuration: ({ s, args: [duration] }) => ({ gameInfoData: fillDuration(s.gameInfoData, duration) }),
    // A new team brings its own default questionnaire along. The changed field is written last, so
    // a questionnaire that the user picks is what stays.
    onFormChange: ({ s, p, args: [name, value] }) => ({
      gameInfoData: {
        ...s.gameInfoData,
        ...(name === 'teamId' && { questionnaireId: findDefaultQuestionnaire(p, value) }),
        [name]: value,
      },
    }),

    /** The adversary's formation is an event of the game. */
    onManageLineupEvent: {
      getErrorMessage: () => translate('game.e_update_event'),
      // Compares the formation wanted with the one stored: both present means an update, only the
      // stored one a deletion, only the wanted one a creation, and neither no request at all. For
      // a new game there is no stored one, so a formation can only be created.
      getPromise: async ({ s, p: { dao }, args: [lineupDefinitionId, gameId, adversaryTeamId, storedGame] }) => {
        const { teamId } = s.gameInfoData
        const event = buildAdversaryLineupEvent(lineupDefinitionId, adversaryTeamId)
        const known = extractFirstGameLineupDefinitionEvent(storedGame, adversaryTeamId)
        const type = GameEventType.LINEUPS
        if (known && event) await service.updateGameEvent(dao, teamId, gameId, known.id, type, event)
        else if (known) await service.deleteGameEvent(dao, teamId, gameId, known.id, type)
        else if (event) await service.createGameEvent(dao, teamId, gameId, type, event)
      },
    },
    onRemoveBookingAndSave: { effects: () => ({ removeBooking: true }), sideEffects: ({ a }) => a.onCreateOrEdit() },
    onCreateOrEdit: {
      isErrorManaged: true,
      // Null for a conflict in an edition, because trainingInfrasConflictCatch already asks the
      // user what to do. A failed creation gets its message whatever the error.
      getErrorMessage: ({ p, error }) => {
        if (!p.gameId) return translate('game.wizard.errors.create')
        return error instanceof ConflictError ? null : translate('game.wizard.errors.update')
      },
      // The order is fixed: read, merge, save, then the formation, then the news to calendar and
      // screen. After a conflict, the user's consent sets removeBooking and runs all of it again,
      // so the second attempt merges with the latest stored game too.
      getPromise: async ({ s: { rawGame, gameInfoData, removeBooking }, p, a }) => {
        const { dao, gameId, teamId, sportId, seasonId, accountSubscriptionId } = p
        // The whole game is sent, so what colleagues have saved meanwhile has to be among it.
        const storedGame = gameId && teamId ? await service.onGetLegacyGame<LegacyGame>(dao, gameId, teamId) : null
        // Takes three versions: as opened, as edited and as stored now. If the user writes a
        // comment while a colleague names the referee, the game sent has both. A new game has
        // nothing to merge, and its form goes as it is.
        const form =
          rawGame && storedGame && teamId
            ? mergeChanges({
                opened: convertGameToGameWizardInfo(sportId, rawGame, teamId),
                // With the competition that was proposed where the game had none.
                edited: gameInfoData,
                present: convertGameToGameWizardInfo(sportId, storedGame, teamId),
              })
            : gameInfoData
        // The game is saved for the account's present sport and season, which aren't part of the
        // form.
        const account = { sportId, seasonId, accountSubscriptionId }
        const input = convertGameWizardInfoToInput(form, account, storedGame, removeBooking)
        // An edition is addressed by the team the wizard was opened with, a creation by the team
        // chosen in the form.
        const saved = gameId
          ? await service
              .onEditLegacyGame<SavedGame>(dao, teamId, gameId, input)
              .catch((error) => trainingInfrasConflictCatch(error, () => a.onRemoveBookingAndSave(), p.onLeave))
          : await service.onCreateLegacyGame<SavedGame>(dao, form.teamId, input)
        // Comes after the save, which supplies the id of a new game and the adversary's team id.
        // The stored game passed here is the one just read, so a formation that a colleague added
        // is updated rather than doubled.
        await a.onManageLineupEvent(form.adversaryLineupDefinitionId, saved.id, saved.adversaryTeam?.teamId, storedGame)
        // The game's screen and the calendar follow in any case.
        p.onRefresh(saved.date, storedGame?.date)
        // Done here and not in the side effects, which don't run once the wizard is unmounted,
        // while the save itself still completes.
        if (gameId) p.onSetGameViewState({ reload: true })
        return saved
      },
      // Leads on from the wizard, so it belongs to the side effects: a user who has already left
      // isn't moved again.
      sideEffects: ({ s, p, res }) => p.onDone(res, s.gameInfoData.teamId),
    },
  },
}
