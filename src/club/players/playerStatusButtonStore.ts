import { translate } from '#/i18n/toolkit'
import { notifyError, notifySuccess } from '#/navigation/toasts'
import type { StoreConfig } from '#/store/useLocalStore'
import type { FormTypesValue } from './FormTypesContext'
import type { PlayersValue } from './PlayersContext'

export type PlayerStatusButtonState = {
  currentStatus: string | null
  /** The sheet that tells what the badge means. */
  showInfo: boolean
}

export type PlayerStatusButtonInputs = {
  playerId: string
  /** The player's status as others know it. */
  status?: string | null
  /** The form types are there already. */
  disabledInit?: boolean
}
export type PlayerStatusButtonProps = PlayerStatusButtonInputs &
  Pick<PlayersValue, 'onUpdatePlayerStatus'> &
  Pick<FormTypesValue, 'onLazyGetFormTypes'>

export type PlayerStatusButtonActions = {
  onInit: () => void
  onChangePlayerStatus: (newStatus: string) => void
  onPressShowInfo: () => void
  onPressHideInfo: () => void
}

/** A new status may move the player, and with him this store, out of the screen before the answer is dealt with. */
const tellOutcome = async (update: Promise<unknown>) => {
  try {
    await update
    notifySuccess(translate('player_status.s_update'))
  } catch (failure) {
    notifyError(translate('player_status.e_update'))
    throw failure
  }
}

export const configPlayerStatusButton: StoreConfig<
  PlayerStatusButtonState,
  PlayerStatusButtonProps,
  PlayerStatusButtonActions
> = {
  name: 'PlayerStatusButton',
  isErrorManaged: true,
  getInitialState: ({ status = null }) => ({ currentStatus: status, showInfo: false }),
  onMount: ({ p: { disabledInit }, a }) => {
    if (!disabledInit) a.onInit()
  },
  onPropsChange: {
    getDeps: ({ status }) => [status],
    effects: ({ p: { status = null } }) => ({ currentStatus: status }),
  },
  actions: {
    onInit: { getPromise: ({ p }) => p.onLazyGetFormTypes() },
    onChangePlayerStatus: {
      getPromise: ({ p, args: [newStatus] }) => tellOutcome(p.onUpdatePlayerStatus(p.playerId, newStatus)),
      effects: ({ args: [newStatus] }) => ({ currentStatus: newStatus }),
    },
    onPressShowInfo: () => ({ showInfo: true }),
    onPressHideInfo: () => ({ showInfo: false }),
  },
}
