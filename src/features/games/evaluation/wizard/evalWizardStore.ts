/*
 * Keeps the wizard's players, the selected one and the values entered for each. Edits gather in
 * usersData and nothing is sent until a save, which compares them with the values the players came
 * with and submits the differences. After a success the same differences are published for the
 * game's tab, the navigator's params are cleared and the wizard is left. After a failure the edits
 * remain.
 */
import type { APIClient } from '#/api/APIClient'
import { onPatchUsersGameEvaluation } from '#/api/services/games'
import type { GamePlayer } from '#/club/games/gameRecords'
import { getUserId } from '#/club/games/teamSheets'
import { translate } from '#/i18n/toolkit'
import { GameContext } from '#/model/enums'
import type { NavigatorContextValue } from '#/navigation/NavigatorContext'
import { PubSub, PubSubMessageType } from '#/navigation/PubSub'
import { alert } from '#/platform/alert'
import type { StoreConfig } from '#/store/useLocalStore'
import {
  computeEvaluationInput,
  type EvaluationsByUser,
  fillUserDataEvaluation,
  type GameEvalWizardParams,
  hasUnsavedEvalChanges,
  isSameValue,
  retrieveAllGamePlayers,
  submitEvaluationUpdateToView,
} from './evaluationValues'

export type EvalWizardState = {
  players: GamePlayer[]
  selectedUserId: string | undefined
  usersData: EvaluationsByUser
}

export type EvalWizardInputs = { userId?: string; onLeave: () => void }

export type EvalWizardProps = EvalWizardInputs & {
  dao: APIClient
  accountSubscriptionId: string | null
  gameEvalWizardParams: GameEvalWizardParams | null
} & Pick<NavigatorContextValue, 'onSetGameEvalWizardState'>

export type EvalWizardActions = {
  onSetSelectedUserId: (userId: string) => void
  onSelectNextUser: () => void
  onSelectPreviousUser: () => void
  onFormChange: (name: string, value: unknown) => void
  onSaveUserEvaluation: () => void
  /** Leaves; what would be lost is asked about first. */
  onAskToLeave: () => void
}

/**
 * A given user id wins over the first player. With neither, the selection stays undefined.
 */
const getInitialState = ({ gameEvalWizardParams, userId }: EvalWizardProps): EvalWizardState => {
  const players = retrieveAllGamePlayers(gameEvalWizardParams)
  return {
    players,
    selectedUserId: userId ?? players.map(getUserId)[0],
    usersData: fillUserDataEvaluation(players),
  }
}

/**
 * Gives -1 when nobody in the list has the selected id; both moves below allow for that.
 */
const findSelected = ({ players, selectedUserId }: EvalWizardState) =>
  players.findIndex((player) => getUserId(player) === selectedUserId)

export const evalWizardConfig: StoreConfig<EvalWizardState, EvalWizardProps, EvalWizardActions> = {
  name: 'GameEvaluationWizard',
  getInitialState,
  onPropsChange: {
    // New params rebuild the whole state, so the selection and any edits start over.
    getDeps: ({ gameEvalWizardParams }) => [gameEvalWizardParams],
    // Once saved, the players stay on the screen while it goes.
    effects: ({ p }) => (p.gameEvalWizardParams ? getInitialState(p) : null),
  },
  actions: {
    onSetSelectedUserId: ({ args: [selectedUserId] }) => ({ selectedUserId }),
    onSelectNextUser: ({ s }) => {
      // With four players, index 3 leads to (3 + 1) % 4 = 0, and an unknown selection at -1 also
      // leads to 0. Without players the remainder is NaN, at() finds nothing and the selection
      // stays.
      const next = s.players.at((findSelected(s) + 1) % s.players.length)
      return next && { selectedUserId: getUserId(next) }
    },
    onSelectPreviousUser: ({ s }) => {
      // Index 0 becomes -1, which at() reads as the last player. An unknown selection is raised
      // from -1 to 0 first; otherwise -2 would pick the last but one.
      const previous = s.players.at(Math.max(findSelected(s), 0) - 1)
      return previous && { selectedUserId: getUserId(previous) }
    },

    onFormChange: ({ s, args: [name, value] }) => {
      const values = s.usersData[s.selectedUserId ?? '']
      // Without a selected user, or with the value already held, the state is left alone, so such
      // a call does not mark the entry as edited.
      if (!s.selectedUserId || isSameValue(values?.[name as keyof typeof values], value)) return null
      // The mark stays even if a value is changed back later. The save does not rely on it alone:
      // it compares with the opening values, so such a field is not sent.
      return { usersData: { ...s.usersData, [s.selectedUserId]: { ...values, [name]: value, isEdited: true } } }
    },

    onSaveUserEvaluation: {
      getSuccessMessage: () => translate('game.s_save_review'),
      getErrorMessage: () => translate('game.e_save_review'),
      getPromise: async ({ s, p }) => {
        const { dao, accountSubscriptionId, gameEvalWizardParams } = p
        // The players in the state are not touched by edits, so the opening values can be worked
        // out from them again.
        const opened = fillUserDataEvaluation(s.players)
        await onPatchUsersGameEvaluation(
          dao,
          accountSubscriptionId,
          GameContext.Performance,
          gameEvalWizardParams?.gameId,
          computeEvaluationInput(s.usersData, opened),
        )
        if (!gameEvalWizardParams) return
        // The game's tab learns of it in any case.
        const { gameId, context } = gameEvalWizardParams
        // Reached only once the request has succeeded. It uses the same two sets of values as the
        // request.
        const value = submitEvaluationUpdateToView(s.usersData, opened)
        PubSub.notify(PubSubMessageType.UpdateGameEval, { eventId: gameId, context, value })
      },
      // Runs after a successful save. The cleared params do not empty the screen, since
      // onPropsChange ignores null.
      sideEffects: ({ p }) => {
        p.onSetGameEvalWizardState()
        p.onLeave()
      },
    },

    onAskToLeave: {
      sideEffects: ({ s, p, a }) => {
        if (!hasUnsavedEvalChanges(s.usersData)) return p.onLeave()
        // Cancel stays in the wizard with the edits kept. Save runs the same action as the
        // footer's button, which leaves by itself once it succeeds, and the last choice leaves
        // without sending anything.
        alert(translate('warning'), translate('note.unsaved_changes'), [
          { text: translate('cancel'), style: 'cancel' },
          { text: translate('save'), onPress: () => a.onSaveUserEvaluation() },
          { text: translate('leave'), onPress: p.onLeave },
        ])
      },
    },
  },
}
