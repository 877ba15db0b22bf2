/*
 * Connects the notification token store to its view, handing the callbacks to the store but
 * keeping the navigation one for the view.
 */
import { useLocalStore } from '#/store/useLocalStore'
import { NotificationsDiagnosisView } from './NotificationsDiagnosisView'
import { actionsDiagnosis, getInitialState, type NotificationTokensProps } from './notificationTokensStore'

export type NotificationsDiagnosisProps = NotificationTokensProps & { onNavigateToNotificationDiagnostic: () => void }

export const NotificationsDiagnosis = ({
  onNavigateToNotificationDiagnostic,
  ...callbacks
}: NotificationsDiagnosisProps) => {
  const { state, actions, loadingMap } = useLocalStore(getInitialState, actionsDiagnosis, callbacks, {
    name: 'NotificationsDiagnosis',
    // The two loads don't depend on each other, so they start together. If one fails the joint
    // promise rejects, but the other still runs on.
    onMount: ({ a }) => Promise.all([a.onGetNotifCurrentToken(), a.onGetOldNotifTokens()]),
  })
  return (
    <NotificationsDiagnosisView
      {...state}
      {...actions}
      loadingMap={loadingMap}
      onNavigateToNotificationDiagnostic={onNavigateToNotificationDiagnostic}
    />
  )
}
