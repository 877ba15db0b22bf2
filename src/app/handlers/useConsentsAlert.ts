import { useContext, useEffect, useEffectEvent, useRef } from 'react'
import { AdministrativeDocumentsContext } from '#/club/administrative-documents/AdministrativeDocumentsContext'
import { translate } from '#/i18n/toolkit'
import { Navigation } from '#/navigation/Navigation'
import { alert } from '#/platform/alert'
import { useAppContext } from '#/session/AppContext'

const alertDelay = 100

export const invokeAlertForAdministrativeDocuments = () =>
  setTimeout(() => {
    const buttons = [
      { text: translate('consent.accept_later'), style: 'cancel' as const },
      { text: translate('consent.accept'), onPress: () => Navigation.onNavigate('MyAdministrativeDocuments') },
    ]
    alert(translate('consent.consents'), translate('consent.consents_to_accept'), buttons, { cancelable: true })
  }, alertDelay)

/** Asks once for what is to be accepted. Returns the function that prevents it: who opened the app for something else isn't asked. */
export const useConsentsAlert = () => {
  const { accountStatus, lockerModeEnabled } = useAppContext()
  const { count } = useContext(AdministrativeDocumentsContext).consentsToSign
  const mayAsk = useRef(true)
  const ask = useEffectEvent(() => {
    // A locked device may be in other hands, and "Accept" leads to the user's documents.
    if (accountStatus !== 'connected' || lockerModeEnabled || !mayAsk.current) return
    mayAsk.current = false
    invokeAlertForAdministrativeDocuments()
  })
  useEffect(() => {
    if (count > 0) ask()
  }, [count, lockerModeEnabled])
  return () => {
    mayAsk.current = false
  }
}
