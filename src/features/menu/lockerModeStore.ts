/*
 * Configures the store behind the dialog that sets or removes the locker code. Opening the dialog
 * empties the fields and loads the stored code into the state; after typing, onConfirm runs
 * removeCode or storeCode, depending on lockModeEnabled. Both resolve to an error text or to null,
 * and only null leads to onDone.
 */
import dayjs from 'dayjs'
import { translate } from '#/i18n/toolkit'
import { LocalStorage } from '#/session/storage/LocalStorage'
import type { StoreConfig } from '#/store/useLocalStore'
import { hashLockerCode, isHashedLockerCode, isLockerCode, LOCKER_CODE_MIN_LENGTH } from './lockerModeCode'
import { forgetTries, startTry } from './lockerModeTries'

/** Whatever is stored here switches the locker mode on at the next start; signing out deletes it. */
export const LOCKER_CODE_KEY = 'lockerModeCode'

export type LockerModeState = {
  /**
   * What the last load gave: a hashed code, a plain one if it could not be rewritten, or null when
   * nothing is stored or loaded yet.
   */
  storageCode: string | null
  pin: string
  confirmPin: string
  errorMessage: string | null
}

export type LockerModeActions = {
  onLoadFromStorage: () => string | null
  onSetPin: (pin: string) => void
  onSetConfirmPin: (confirmPin: string) => void
  /** Gives what is wrong, or nothing. */
  onConfirm: () => string | null
}

export type LockerModeProps = {
  isOpen: boolean
  /** The mode is on: the code is asked for and removed, not chosen. */
  lockModeEnabled: boolean
  onDone: () => void
}

const loadCode = async () => {
  const stored = await LocalStorage.getString(LOCKER_CODE_KEY)
  if (!stored || isHashedLockerCode(stored)) return stored || null
  // If the rewrite yields null, the plain code is used as it is, which isLockerCode can compare as
  // well.
  return (await LocalStorage.setString(LOCKER_CODE_KEY, await hashLockerCode(stored))) ?? stored
}

const removeCode = async ({ pin, storageCode }: LockerModeState) => {
  // Has to come before the comparison, because it counts this try. During a wait the right code is
  // refused too, without being looked at.
  const nextTry = await startTry()
  if (nextTry !== null) return translate('locker_mode.wait', { time: dayjs(nextTry).format('LTS') })
  if (!(await isLockerCode(pin, storageCode))) return translate('locker_mode.invalid_pin')
  // Without this, old failures would count against the next removal.
  await forgetTries()
  await LocalStorage.deleteValue(LOCKER_CODE_KEY)
  return null
}

const storeCode = async ({ pin, confirmPin }: LockerModeState) => {
  if (pin.length < LOCKER_CODE_MIN_LENGTH) return translate('locker_mode.too_short', { min: LOCKER_CODE_MIN_LENGTH })
  if (pin !== confirmPin) return translate('locker_mode.pin_not_match')
  const stored = await LocalStorage.setString(LOCKER_CODE_KEY, await hashLockerCode(pin))
  // Without a stored code nothing could switch the mode off again.
  return stored ? null : translate('errors.generic')
}

/**
 * Leaves out storageCode, which keeps its value until the next load replaces it.
 */
const emptyFields = { pin: '', confirmPin: '', errorMessage: null }

export const configLockerModeCodeModal: StoreConfig<LockerModeState, LockerModeProps, LockerModeActions> = {
  name: 'LockerModeCodeModal',
  isErrorManaged: true,
  getInitialState: () => ({ storageCode: null, ...emptyFields }),
  onPropsChange: {
    getDeps: ({ isOpen }) => [isOpen],
    // Doesn't look at isOpen, so typed codes are cleared on closing as well as on opening.
    effects: () => emptyFields,
    sideEffects: ({ p, a }) => {
      if (p.isOpen) a.onLoadFromStorage()
    },
  },
  actions: {
    onLoadFromStorage: { getPromise: loadCode, effects: ({ res }) => ({ storageCode: res }) },
    // Outer spaces count neither towards the minimum length nor in the comparison with the second
    // field.
    onSetPin: ({ args: [pin] }) => ({ pin: pin.trim() }),
    onSetConfirmPin: ({ args: [confirmPin] }) => ({ confirmPin: confirmPin.trim() }),
    onConfirm: {
      preEffects: () => ({ errorMessage: null }),
      getPromise: ({ s, p }) => (p.lockModeEnabled ? removeCode(s) : storeCode(s)),
      effects: ({ res }) => ({ errorMessage: res }),
      sideEffects: ({ p, res }) => {
        if (res === null) p.onDone()
      },
      // Reached when storage or hashing rejects; onDone is not called here, so the dialog isn't
      // reported as finished.
      errorEffects: () => ({ errorMessage: translate('errors.generic') }),
    },
  },
}
