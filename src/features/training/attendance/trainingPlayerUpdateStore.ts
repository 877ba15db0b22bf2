/*
 * Keeps the draft of one player's training data and saves what differs from the player as given.
 * onFormChange writes a field and, for a new absence, asks whether the minutes should go.
 * onUpdatePlayerData turns the typed texts into numbers, compares them with the player, patches
 * the differences and hands the same differences to the list. The draft holds the attendance as
 * one id, which becomes a stored attendance only on saving.
 */
import type { APIClient } from '#/api/APIClient'
import { convertStringToNumber, isStringValidNumber, roundNumber } from '#/api/helpers/conversions'
import { onPatchTrainingPlayer } from '#/api/services/trainings'
import type { AccountAttendanceStatus } from '#/club/account/AccountGenericStatusesContext'
import type { TrainingPlayer } from '#/club/training/trainingRecords'
import { translate } from '#/i18n/toolkit'
import { AttendanceStatus } from '#/model/enums'
import type { Maybe } from '#/model/Maybe'
import { alert } from '#/platform/alert'
import type { BoundActions, StoreConfig } from '#/store/useLocalStore'
import { computeAttendanceForInput, getAttendanceId } from './attendanceStatuses'

/** Number fields give a text, or null for none. */
type Typed = number | string | null

/**
 * Starts with the stored numbers and takes texts as fields are edited, so both forms occur until
 * saving.
 */
export type EditablePlayer = { statusId?: string; duration?: Typed; rating?: Typed }
type State = { editablePlayer: EditablePlayer }

export type TrainingPlayerUpdateProps = {
  dao: APIClient
  player: TrainingPlayer
  trainingId: string
  teamId: string
  /** Of the account, for trainings. */
  filteredAttendancedStatuses: AccountAttendanceStatus[]
  /** Receives what was changed. */
  onPlayerDataChange: (player: TrainingPlayer) => void
  onClose: () => void
}

type Actions = {
  onFormChange: (field: string, value: unknown) => void
  onUpdatePlayerData: () => void
}

/**
 * Stored numbers, null and undefined pass unchanged, which keeps undefined apart from a cleared
 * field. A text that isn't a valid number becomes null.
 */
const convertDurationToNumber = (duration: Typed | undefined) => {
  if (typeof duration !== 'string') return duration
  return isStringValidNumber(duration) ? convertStringToNumber(duration) : null
}

const convertRatingToNumber = (rating: Typed | undefined) => {
  if (rating === undefined || rating === null) return rating
  // parseFloat reads as far as the text is a number, and the result is rounded: 3.456 is saved as
  // 3.46.
  const number = Number.parseFloat(String(rating))
  return Number.isNaN(number) ? null : roundNumber(number)
}

/** Nothing entered and nothing stored are the same. */
const isSame = (one: Maybe<number>, other: Maybe<number>) => (one ?? null) === (other ?? null)

/**
 * Yes writes undefined rather than null, so that the request carries no duration and the back end
 * drops it by itself. The nested onFormChange doesn't ask again, since its field isn't statusId.
 */
const askToResetDuration = (a: BoundActions<Actions>) =>
  alert(translate('warning'), translate('ask_attendance_reset_duration_confirmation'), [
    { text: translate('no'), style: 'cancel' },
    { text: translate('yes'), onPress: () => a.onFormChange('duration', undefined) },
  ])

export const trainingPlayerUpdateActions: StoreConfig<State, TrainingPlayerUpdateProps, Actions> = {
  name: 'TrainingPlayerUpdate',
  getInitialState: ({ player: { status, duration, rating } }) => ({
    editablePlayer: { statusId: getAttendanceId(status), duration, rating },
  }),
  actions: {
    onFormChange: {
      effects: ({ s, args: [field, value] }) => ({ editablePlayer: { ...s.editablePlayer, [field]: value } }),
      // Sees the state after the effects, so statusId is already the new one.
      sideEffects: ({ s, p, a, args: [field] }) => {
        // Asks only if there are minutes to lose. Number gives NaN for undefined and 0 for null,
        // and neither is above 0.
        if (field !== 'statusId' || !(Number(s.editablePlayer.duration) > 0)) return
        const attendance = computeAttendanceForInput(s.editablePlayer.statusId, p.filteredAttendancedStatuses)
        if (attendance && attendance.status !== AttendanceStatus.Present) askToResetDuration(a)
      },
    },

    onUpdatePlayerData: {
      getErrorMessage: () => translate('errors.put'),
      getSuccessMessage: () => translate('success.put'),
      // Ids are compared before the lookup. A stored status that the account no longer knows would
      // otherwise resolve to null and be erased by a mere change of rating. Undefined therefore
      // means unchanged, while null is a change to be sent.
      getPromise: async ({ s: { editablePlayer }, p }) => {
        const { dao, player, trainingId, teamId, filteredAttendancedStatuses } = p
        const { statusId } = editablePlayer
        const duration = convertDurationToNumber(editablePlayer.duration)
        const rating = convertRatingToNumber(editablePlayer.rating)
        const status =
          statusId === getAttendanceId(player.status)
            ? undefined
            : computeAttendanceForInput(statusId, filteredAttendancedStatuses)
        // With an absence the back end forgets the duration, unless it is told to keep it.
        const isAbsent = Boolean(status && status.status !== AttendanceStatus.Present)
        // Holds a key for each thing to be sent. The text 80 on stored 45 gives a duration of 80,
        // and a cleared field gives an explicit null. For a new absence the duration is included
        // even if it equals the stored one, because 45 kept on purpose has to be told, while
        // undefined stays undefined.
        const changes: Partial<TrainingPlayer> = {
          ...(status !== undefined && { status }),
          ...((isAbsent || !isSame(duration, player.duration)) && {
            duration: isAbsent ? duration : (duration ?? null),
          }),
          ...(!isSame(rating, player.rating) && { rating }),
        }
        // What isn't sent stays as colleagues have entered it.
        if (Object.keys(changes).length > 0) {
          // The request calls the status attendanceStatus, while the list knows it as status. A
          // rejected request leaves the function here, so the list isn't told of changes that
          // weren't saved.
          const { status: attendanceStatus, ...figures } = changes
          await onPatchTrainingPlayer(dao, teamId, player.playerId, trainingId, { attendanceStatus, ...figures })
        }
        // The list follows in any case.
        p.onPlayerDataChange({ playerId: player.playerId, ...changes })
      },
      // Closes the form once the saving is done, also when there was nothing to send.
      sideEffects: ({ p }) => p.onClose(),
    },
  },
}
