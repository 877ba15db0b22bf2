/*
 * Holds the state behind a hidden way into the debug panel: taps are counted, then a code is asked
 * for, then the panel opens. Reaching the tap count opens nothing by itself; onClickDebug does
 * that, and picks the code form or the panel by isVerified.
 */
import { settings } from '#/settings'
import type { ConfigActions, StoreConfig } from '#/store/useLocalStore'

/** So many taps on the version reveal the way into the debug panel. */
export const TAPS_TO_REVEAL = 10

export type DebugButtonVersionState = {
  showModalDebug: boolean
  showModalVerification: boolean
  /** The access code was entered. */
  isVerified: boolean
  countPress: number
  code: string
}

export type DebugButtonVersionActions = {
  onClickVersion: () => void
  onCodeChange: (text: string) => void
  onVerifyCode: (text: string) => void
  onClickDebug: () => void
  onHideModals: () => void
}

export const getInitialState = (): DebugButtonVersionState => ({
  showModalDebug: false,
  showModalVerification: false,
  isVerified: false,
  countPress: 0,
  code: '',
})

/** Without a proper code in the settings, none is right. */
const isAccessCode = (text: string) => /^\d{4}$/.test(text) && text === settings.debugAccessCode

export const actionsDebugButtonVersion: ConfigActions<DebugButtonVersionState, object, DebugButtonVersionActions> = {
  // Stops at 10: the tenth tap gives 10 and an eleventh leaves it there.
  onClickVersion: ({ s }) => ({ countPress: Math.min(s.countPress + 1, TAPS_TO_REVEAL) }),
  onCodeChange: {
    effects: ({ args: [code] }) => ({ code }),
    // Every non-empty change is tried as the code, so the last right digit opens the panel without
    // a press on Done. A partial or wrong code gets null from onVerifyCode.
    sideEffects: ({ a, args: [code] }) => (code ? a.onVerifyCode(code) : null),
  },
  onVerifyCode: ({ args: [text] }) =>
    isAccessCode(text) ? { isVerified: true, showModalDebug: true, showModalVerification: false } : null,
  onClickDebug: ({ s }) => {
    if (s.countPress < TAPS_TO_REVEAL) return null
    return s.isVerified ? { showModalDebug: true } : { showModalVerification: true }
  },
  // isVerified stays true, so the next onClickDebug opens the panel without asking for the code
  // again.
  onHideModals: () => ({ showModalDebug: false, showModalVerification: false }),
}

export const debugButtonVersionStore: StoreConfig<DebugButtonVersionState, object, DebugButtonVersionActions> = {
  name: 'DebugButtonVersion',
  getInitialState,
  actions: actionsDebugButtonVersion,
}
