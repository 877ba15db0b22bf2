/*
 * Configures the store behind the form for creating or editing a game. At the start the
 * questionnaires and competitions are loaded first and the game after them, since a new game's
 * usual competition is looked up among those loaded. Actions that change the form set `isEdited`,
 * which makes a late answer leave the entries alone. Teams and competitions picked or created in
 * other screens arrive as props, and watchers pass them to the same actions. Saving creates the
 * game, or loads it anew and merges the entries into it.
 */
import type { APIClient } from '#/api/APIClient'
import { findDefaultCompetitionBySport } from '#/api/helpers/games'
import type { SportCompetition } from '#/api/services/clubDatabase'
import * as service from '#/api/services/games'
import type { AccountQuestionnaire } from '#/api/services/questionnaires'
import { onGetQuestionnaireParticipation } from '#/api/services/questionnaires'
import type { AccountActions } from '#/club/account/AccountContext'
import type { UserCalendarValue } from '#/club/calendar/UserCalendarContext'
import type { CompetitionsActions } from '#/club/competitions/CompetitionsContext'
import { setEventDefaultDate } from '#/club/events/eventDates'
import type { GameTeamInfo, GameV2 } from '#/club/games/gameRecords'
import {
  type CompetitionSelection,
  type CreatedTeamOrClub,
  convertCompetitionOutputToCompetition,
  mapCompetitionOutputToCompetition,
  mapCreatedTeamOrClubToTeam,
  mapSearchEntityToCompetition,
  mapSearchEntityToTeam,
} from '#/club/games/gameSelections'
import { findGameTargetTeamId, retrieveQuestCtxMatchingGameCtx } from '#/club/questionnaires/gameQuestionnaires'
import type { SearchPicks } from '#/club/search/SearchContext'
import { translate } from '#/i18n/toolkit'
import { compareBy } from '#/model/compareTexts'
import { CalendarEventTypes, GameContext, type SportId } from '#/model/enums'
import { mergeChanges } from '#/model/mergeChanges'
import type { NavigatorContextValue } from '#/navigation/NavigatorContext'
import type { BoundActions, StoreConfig } from '#/store/useLocalStore'
import { convertFormDataToGameInput, convertGameOutputToFormData } from '../gameForm'
import {
  changeGameForm,
  GAME_WIZARD_AWAY_TEAM_KEY,
  GAME_WIZARD_COMPETITION_KEY,
  GAME_WIZARD_HOME_TEAM_KEY,
  type GameEntry,
  type GameWizardAccount,
  type GameWizardTeamKey,
  getOwnTeamIds,
  setGameTeam,
} from './gameWizardRules'

/**
 * The teams and the competition are kept here in full, while `informations` holds their ids. Both
 * have to change together, as `setCompetition` and `onSwapTeams` do it, or the form would show one
 * team and save another.
 */
export type GameWizardState = GameEntry & {
  /** The game as it was loaded. */
  rawGame: GameV2 | null
  competition: CompetitionSelection | null
  /**
   * The enabled ones of whatever context, sorted by name. `questionnaireForContext` narrows them
   * down.
   */
  questionnaires: AccountQuestionnaire[]
  /** The sport's kinds of competitions. */
  competitions: SportCompetition[]
  /** The side whose team is being created in another screen. */
  creatingTeam: GameWizardTeamKey | null
  /** Something is entered that is not saved. */
  isEdited: boolean
}

export type GameWizardDerivedState = {
  /**
   * Empty when the game's context has no matching kind of questionnaire.
   */
  questionnaireForContext: AccountQuestionnaire[]
  /** The team that the game is for. */
  targetTeamId: string | null
}

export type GameWizardInputs = {
  /** Absent for a new game. */
  gameId?: string
  /** The only context that the opener wants. */
  injectedContext?: GameContext
  /**
   * The watcher on `selectionMap` looks for the picked team under this same key.
   */
  onNavigateSearchTeam: (selectionKey: GameWizardTeamKey, ownTeamIds: string[]) => void
  onNavigateSearchCompetition: (selectionKey: string, options: { label: string; value: string }[]) => void
  onNavigateCreateTeam: () => void
  onNavigateCreateCompetition: () => void
  onLeave: () => void
  onDone: (game: GameV2) => void
}

export type GameWizardProps = GameWizardInputs &
  GameWizardAccount &
  Pick<UserCalendarValue, 'currentDate' | 'calendarDisplay' | 'onRefresh'> &
  SearchPicks &
  Pick<
    NavigatorContextValue,
    | 'createdTeamOrClubDatabase'
    | 'createdCompetition'
    | 'onSetCreatedTeamOrClubDatabase'
    | 'onSetCreatedCompetition'
    | 'onSetReloadGame'
  > &
  Pick<BoundActions<AccountActions>, 'onLazyGetQuestionnaires'> &
  Pick<BoundActions<CompetitionsActions>, 'onLazyGetCompetitions'> & {
    /**
     * Without one, an existing game is loaded from the official context.
     */
    defaultGameContext: GameContext | undefined
    dao: APIClient
    sportId: SportId | null
    seasonId: string | null
    locale: string
  }

export type GameWizardActions = {
  onInit: () => void
  /** Loads everything anew, in place of what was entered. */
  onRefresh: () => void
  /**
   * Null for a new game.
   */
  onGetGame: () => GameV2 | null
  /**
   * True while the questionnaire may still be changed, also when the answers could not be looked
   * up.
   */
  onCheckQuestionnaireParticipations: () => boolean
  onGetQuestionnaires: (force?: boolean) => AccountQuestionnaire[]
  onGetCompetitions: (force?: boolean) => SportCompetition[]
  onDone: () => GameV2
  onFormChange: (name: string, value: unknown) => void
  onSetCompetitions: (competition: CompetitionSelection | null) => void
  onSetTeam: (key: GameWizardTeamKey, team: GameTeamInfo | null) => void
  onSwapTeams: () => void
  onCreatingTeam: (key: GameWizardTeamKey) => void
}

type State = GameWizardState
type Props = GameWizardProps

/**
 * An existing game also begins with this empty form, until `onGetGame` has its answer. The start
 * is taken from the day and the view that the calendar shows.
 */
const getInitialState = (props: Props): State => ({
  hptTeamIds: getOwnTeamIds(props, props.defaultGameContext),
  rawGame: null,
  informations: convertGameOutputToFormData(
    props.sportId,
    null,
    props.defaultGameContext,
    setEventDefaultDate(props.currentDate, props.calendarDisplay),
  ),
  homeTeam: null,
  awayTeam: null,
  competition: null,
  questionnaires: [],
  competitions: [],
  canChangeQuestionnaire: true,
  creatingTeam: null,
  isEdited: false,
})

/**
 * Does not touch `isEdited`, because `onGetGame` uses it for a suggestion too. `onSetCompetitions`
 * adds the flag for a choice of the user.
 */
const setCompetition = ({ informations }: State, competition: CompetitionSelection | null) => ({
  competition,
  informations: { ...informations, competitionId: competition?.id ?? null },
})

const byName = compareBy(({ name }: { name?: string | null }) => name)

/**
 * Needs a `gameId`. `onGetGame` and `onDone` check for one before they get here.
 */
const loadGame = ({ dao, accountSubscriptionId, defaultGameContext, gameId, locale }: Props) =>
  service.onGetGame<GameV2>(dao, accountSubscriptionId, defaultGameContext ?? GameContext.Official, gameId, locale)

/** What was picked on other screens when the game was created. */
const readSelection = (game: GameV2) => ({
  competition: convertCompetitionOutputToCompetition(game),
  homeTeam: game.teams.home?.team ?? null,
  awayTeam: game.teams.away?.team ?? null,
})

/**
 * State and props go in together: the input draws on the picked teams and competition as well as
 * on the season. The null says that there is no stored game to build on.
 */
const createGame = (s: State, p: Props) => {
  const input = convertFormDataToGameInput(s.informations, null, { ...s, ...p })
  return service.onCreateGame<GameV2>(p.dao, p.accountSubscriptionId, s.informations.context, input)
}

/** The whole game is sent, so what colleagues have saved meanwhile has to be among it. */
const updateGame = async ({ rawGame, informations, hptTeamIds }: State, p: Props) => {
  // If this fails, nothing is sent, so a game is not overwritten without knowing its present
  // state.
  const stored = await loadGame(p)
  // Compares the form as opened with the form as edited to find the user's own changes, and puts
  // these on top of the present game. With a duration of 90 opened, 100 edited and 90 present, the
  // result is 100, while a start that a colleague has moved is kept.
  const merged = mergeChanges({
    opened: convertGameOutputToFormData(p.sportId, rawGame ?? stored),
    edited: informations,
    present: convertGameOutputToFormData(p.sportId, stored),
  })
  const input = convertFormDataToGameInput(merged, stored, { ...p, hptTeamIds, ...readSelection(stored) })
  return service.onUpdateGame<GameV2>(p.dao, p.accountSubscriptionId, informations.context, p.gameId, input)
}

/** The screen shows these failures itself. */
const loading = { isErrorManaged: true, rejectPromiseOnError: true }

export const gameWizardconfig: StoreConfig<State, Props, GameWizardActions, GameWizardDerivedState> = {
  name: 'GameWizard',
  getInitialState,
  initialActionsMarkedLoading: ['onInit'],
  onMountDeferred: ({ a }) => a.onInit(),
  // What other screens hand back. What lay there before is meant for somebody else.
  onPropsChange: [
    {
      // The map is shared by several screens, so this also runs for picks that are not meant for
      // the wizard. Their keys are left alone below.
      getDeps: ({ selectionMap }) => [selectionMap],
      sideEffects: ({ s, p: { selectionMap, onRemoveSelectionInMap }, a }) => {
        const competition = selectionMap[GAME_WIZARD_COMPETITION_KEY]
        if (competition) {
          // The loaded competitions go along because a pick may be one of the sport's kinds rather
          // than a single competition.
          a.onSetCompetitions(mapSearchEntityToCompetition(competition, s.competitions))
          // A pick left in the map would be applied again at the map's next change, over what the
          // user has chosen since.
          onRemoveSelectionInMap(GAME_WIZARD_COMPETITION_KEY)
        }
        for (const key of [GAME_WIZARD_HOME_TEAM_KEY, GAME_WIZARD_AWAY_TEAM_KEY] as const) {
          const team = selectionMap[key]
          if (!team) continue
          a.onSetTeam(key, mapSearchEntityToTeam(team))
          onRemoveSelectionInMap(key)
        }
      },
    },
    {
      getDeps: ({ createdTeamOrClubDatabase }) => [createdTeamOrClubDatabase],
      sideEffects: ({ s: { creatingTeam }, p, a }) => {
        const team = mapCreatedTeamOrClubToTeam(p.createdTeamOrClubDatabase as CreatedTeamOrClub | null)
        // Leaving before the reset below keeps the team in place for another screen that did ask
        // for it.
        if (!creatingTeam || !team) return
        a.onSetTeam(creatingTeam, team)
        p.onSetCreatedTeamOrClubDatabase(null)
      },
    },
    {
      getDeps: ({ createdCompetition }) => [createdCompetition],
      sideEffects: ({ p, a }) => {
        // The reset below changes the dependency, so the watcher comes by again with null and ends
        // here.
        if (!p.createdCompetition) return
        a.onSetCompetitions(mapCompetitionOutputToCompetition(p.createdCompetition as { id: string }))
        p.onSetCreatedCompetition(null)
      },
    },
  ],
  derivedState: {
    questionnaireForContext: {
      getDeps: ({ s }) => [s.questionnaires, s.informations.context],
      get: ({ s }) => {
        const wanted = retrieveQuestCtxMatchingGameCtx(s.informations.context)
        // The check of `wanted` matters when the context has no counterpart: otherwise
        // questionnaires without a context would match.
        return s.questionnaires.filter(({ context }) => wanted && context === wanted)
      },
    },
    targetTeamId: {
      // Names the single fields instead of the whole form, so that typing a referee's name does
      // not lead to a new search for the team.
      getDeps: ({ s: { informations, hptTeamIds } }) => [
        informations.homeTeamId,
        informations.awayTeamId,
        informations.owningTeamId,
        hptTeamIds,
      ],
      // Two own teams without an owner give no target, and then no questionnaire is suggested.
      get: ({ s: { informations, hptTeamIds } }) =>
        findGameTargetTeamId(informations.homeTeamId, informations.awayTeamId, informations.owningTeamId, hptTeamIds),
    },
  },
  actions: {
    onInit: {
      isErrorManaged: true,
      getPromise: async ({ a, clearError }) => {
        // The error of an earlier reload would otherwise remain beside a new start.
        clearError('onRefresh')
        // The two lists don't depend on each other and load side by side, but the game has to
        // wait: the effects of `onGetGame` read `s.competitions`. If one list fails, the game is
        // not requested.
        await Promise.all([a.onGetQuestionnaires(), a.onGetCompetitions()])
        await a.onGetGame()
      },
    },

    onRefresh: {
      isErrorManaged: true,
      // What is entered from here on outlives the answers.
      preEffects: () => ({ isEdited: false }),
      getPromise: async ({ a }) => {
        await Promise.all([a.onGetQuestionnaires(true), a.onGetCompetitions(true)])
        await a.onGetGame()
      },
    },

    onGetGame: {
      ...loading,
      // The null of a new game goes through the effects as well, which is how the usual
      // competition gets in.
      getPromise: async ({ p }) => (p.gameId ? loadGame(p) : null),
      effects: ({ s, p, res: game }) => {
        // Looks at the flag when the answer arrives, not when the request went out. The old
        // `rawGame` stays too, so it still describes what the form was opened with, as the merge
        // in `updateGame` requires.
        if (s.isEdited) return null
        if (game) {
          return { rawGame: game, informations: convertGameOutputToFormData(p.sportId, game), ...readSelection(game) }
        }
        if (p.injectedContext !== GameContext.Performance) return null
        const usual = findDefaultCompetitionBySport(s.competitions, p.sportId)
        return setCompetition(s, usual ? { id: usual.id, name: usual.name, isCompetitionType: true } : null)
      },
      // Comes after the effects, so the check already sees the new `rawGame`.
      sideEffects: ({ a }) => a.onCheckQuestionnaireParticipations(),
    },

    onCheckQuestionnaireParticipations: {
      isErrorManaged: true,
      getPromise: async ({ s, p }) => {
        const { eventId, questionnaireId } = s.rawGame ?? {}
        // A new game, or one without a questionnaire, has no answers that a change could orphan.
        if (!eventId || !questionnaireId) return true
        try {
          const type = CalendarEventTypes.GameV2
          const { pre, post } = await onGetQuestionnaireParticipation(p.dao, type, eventId, null, questionnaireId)
          return pre.length === 0 && post.length === 0
        } catch {
          // A failed look-up does not lock the field.
          return true
        }
      },
      effects: ({ res }) => ({ canChangeQuestionnaire: res }),
    },

    onGetQuestionnaires: {
      ...loading,
      getPromise: async ({ p, args: [force] }) => {
        const answer = await p.onLazyGetQuestionnaires(force)
        // `filter` returns a new array, so sorting does not reorder the list that the getter
        // handed out. A missing answer counts as an empty list.
        return (answer?.items ?? []).filter(({ isEnabled }) => isEnabled).sort(byName)
      },
      effects: ({ res }) => ({ questionnaires: res }),
    },

    onGetCompetitions: {
      ...loading,
      // Copied first, because `sort` works in place and the list belongs to the getter.
      getPromise: async ({ p, args: [force] }) => [...((await p.onLazyGetCompetitions(force)) ?? [])].sort(byName),
      effects: ({ res }) => ({ competitions: res }),
    },

    onDone: {
      getPromise: async ({ s, p }) => {
        // A refusal ends the action here: the steps below are skipped and the form keeps its
        // entries.
        const game = await (p.gameId ? updateGame(s, p) : createGame(s, p))
        // The game's screen and the calendar follow in any case.
        p.onSetReloadGame(game.event.id, game.context)
        // The former start goes along because a moved game concerns two dates. For a new game it
        // is undefined.
        p.onRefresh(game.event.startDate, s.rawGame?.event.startDate)
        return game
      },
      // Runs after the promise has succeeded, so the calendar has been told before the wizard's
      // opener takes over.
      sideEffects: ({ p, res }) => p.onDone(res),
      getErrorMessage: ({ p }) => translate(p.gameId ? 'game.wizard.errors.update' : 'game.wizard.errors.create'),
    },

    // One field can draw others along: naming 'youth' as the owner of a game between two own teams
    // also brings that team's default questionnaire.
    onFormChange: ({ s, p, ds, args: [name, value] }) => ({
      ...changeGameForm(s, ds.questionnaireForContext, p, name, value),
      isEdited: true,
    }),

    onSetCompetitions: ({ s, args: [competition] }) => ({ ...setCompetition(s, competition), isEdited: true }),

    // Can change the other side as well: setting the away team as home team leaves the away side
    // empty.
    onSetTeam: ({ s, ds, args: [key, team] }) => ({
      ...setGameTeam(s, ds.questionnaireForContext, key, team),
      isEdited: true,
    }),

    // The same two teams still play, so owner and questionnaire stay. A side waiting for a created
    // team is forgotten, since the sides have changed their meaning.
    onSwapTeams: ({ s: { informations, homeTeam, awayTeam } }) => ({
      homeTeam: awayTeam,
      awayTeam: homeTeam,
      informations: {
        ...informations,
        homeTeamId: awayTeam?.teamId ?? null,
        awayTeamId: homeTeam?.teamId ?? null,
      },
      creatingTeam: null,
      isEdited: true,
    }),

    onCreatingTeam: {
      // The side is remembered before the other screen opens, as the created team comes back
      // without saying where it belongs. Nothing in the form has changed yet, so `isEdited` is
      // left alone.
      effects: ({ args: [creatingTeam] }) => ({ creatingTeam }),
      sideEffects: ({ p }) => p.onNavigateCreateTeam(),
    },
  },
}
