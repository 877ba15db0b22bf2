import { LogBox } from 'react-native'
import { initTranslator } from '#/i18n/app'
import { getDeviceLocale } from '#/i18n/locales'
import { translate } from '#/i18n/toolkit'
import { notifyError, notifySuccess, notifyWarning } from '#/navigation/toasts'
import { retriveSentryDSNFromConstants } from '#/platform/appIdentity'
import { reportCrash, startCrashReporting } from '#/platform/crashReporting'
import { clearTransferFiles } from '#/platform/transferFiles'
import { type GlobalConfig, setGlobalConfig } from '#/store/globalConfig'
import { optimisticActions } from '#/store/optimisticActions'
import { EffectError } from '#/store/protocol'

/** A step that throws is a fault of the app; a failed request is not. */
const reportFailedStep: GlobalConfig['asyncErrorHandler'] = (failure, _state, _args, _props, actionName) => {
  if (failure instanceof EffectError) reportCrash(failure.source ?? failure, { actionName })
}

/** Readies what the whole program shares. Gives the device's locale. */
export const startServices = () => {
  const locale = getDeviceLocale() ?? 'en-GB'
  initTranslator(locale)
  try {
    startCrashReporting(retriveSentryDSNFromConstants())
  } catch {
    // The app is worth more than its reports.
  }
  clearTransferFiles().catch(() => undefined)
  setGlobalConfig({
    notifySuccess,
    notifyError,
    notifyWarning,
    defaultMiddlewares: [optimisticActions()],
    getErrorMessage: () => translate('errors.generic'),
    asyncErrorHandler: reportFailedStep,
  })
  LogBox.ignoreAllLogs()
  return locale
}
