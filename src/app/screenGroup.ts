/**
 * Picks one of four sets of screens from the session's status, user id and recorded errors. The
 * signed-in and signed-out sets need a settled status and no failed profile step; other cases fall
 * through to the account choice or the splash.
 */
export type ScreenGroup = 'signedOut' | 'signedIn' | 'accountSelection' | 'splash'

type Session = {
  accountStatus: string | null
  connectedUserId: string | null
  errorMap: Record<string, unknown>
}

export const hasProfileFailed = ({ errorMap }: Pick<Session, 'errorMap'>) =>
  Boolean(
    errorMap.onGetProfile || errorMap.onInitProfile || errorMap.onProcessProfile || errorMap.onProcessAfterProfile,
  )

/** Each state of the session has its own set of screens. */
export const chooseScreenGroup = (session: Session): ScreenGroup => {
  const { accountStatus, connectedUserId } = session
  const isSettled = accountStatus === 'connected' || accountStatus === 'logout'
  // With 'connected', 'u-1' and an error under onProcessAfterProfile this line is passed over, and
  // the result is 'splash'.
  if (isSettled && !hasProfileFailed(session)) return connectedUserId === null ? 'signedOut' : 'signedIn'
  return accountStatus === 'account-selection' ? 'accountSelection' : 'splash'
}
