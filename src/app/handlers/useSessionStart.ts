/*
 * Decides how the app begins: it checks the version, takes the link that opened the app, and then
 * either signs in with the link's tokens or starts the session. Links that arrive later take the
 * same path and wait for the same check. A link that isn't a sign-in is kept until the session is
 * connected, then noted as a breadcrumb and dropped.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { ApplicationUpdateStatus } from '#/model/enums'
import { readSignInLink } from '#/navigation/parseLink'
import { leaveBreadcrumb } from '#/platform/crashReporting'
import { links } from '#/platform/links'
import { useAppContext } from '#/session/AppContext'
import { useParseContext } from '#/session/ParseContext'
import { settings } from '#/settings'

/** Starts the session, or signs in with the link that opened the app. A forced update keeps the user on its alert. */
export const useSessionStart = (preventConsentsAlert: () => void) => {
  const { accountStatus, onValidateAppVersion, onInitApplication, onConnectMe } = useAppContext()
  const { applicationStatus } = useParseContext()
  const [pendingLink, setPendingLink] = useState<string | null>(null)
  const [openingLink, setOpeningLink] = useState<string | null>(null)

  // A check that fails gives null, which differs from HardUpdate, so the app still starts.
  const checkVersion = useEffectEvent(() => onValidateAppVersion().catch(() => null))
  const startSession = useEffectEvent(() => onInitApplication())
  const open = useEffectEvent((link: string) => {
    const signIn = readSignInLink(link)
    if (signIn) {
      // The update may also have become due while the app runs.
      if (applicationStatus !== ApplicationUpdateStatus.HardUpdate) {
        onConnectMe(signIn.token, signIn.refreshToken, signIn.env)
      }
      return
    }
    setPendingLink(link)
    if (!link.startsWith(settings.developmentScheme)) preventConsentsAlert()
  })

  useEffect(() => {
    // One promise serves the start and all links, so the version is checked once per mount here.
    const isUsable = checkVersion().then((status) => status !== ApplicationUpdateStatus.HardUpdate)
    let isSigningIn = false
    const take = async (link: string) => {
      // Set before the wait, so a sign-in link that arrives during the check is already known when
      // `start` goes on; the session start would otherwise compete with the sign-in.
      isSigningIn ||= readSignInLink(link) !== null
      if (await isUsable) open(link)
    }
    const start = async () => {
      if (!(await isUsable)) return
      const link = isSigningIn ? null : await links.getOpening().catch(() => null)
      setOpeningLink(link)
      // Awaited so that `open` has run, and has prevented the alert where needed, before the
      // session starts.
      if (link) await take(link)
      if (!isSigningIn) startSession()
    }
    start()
    return links.follow(take)
  }, [])

  useEffect(() => {
    if (accountStatus !== 'connected' || pendingLink === null) return
    leaveBreadcrumb('deeplink', `DeepLink: ${pendingLink}`)
    setPendingLink(null)
  }, [accountStatus, pendingLink])

  // Whoever tapped it without reception can tap it again.
  useEffect(() => {
    if (accountStatus === 'connected' && openingLink !== null) links.finishOpening(openingLink)
  }, [accountStatus, openingLink])
}
