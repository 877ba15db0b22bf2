/*
 * Shows the notification preferences, or a spinner while they load, or an error with a retry when
 * loading failed. Toggles go to the store's actions, and the new state comes back as props. Saving
 * and its failure are shown above the modules without hiding them, so the user can carry on. A
 * reset is only sent after a confirmation.
 */
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { alert } from '#/platform/alert'
import type { BoundActions, StoreView } from '#/store/useLocalStore'
import { Button } from '#/ui/components/Button'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { Skeleton } from '#/ui/components/Skeleton'
import { Spinner } from '#/ui/components/Spinner'
import { NotificationsPreferencesModule } from './NotificationsPreferencesModule'
import type { UserTeam } from './NotificationsPreferencesTeams'
import type { NotificationPreferencesActions, NotificationPreferencesState } from './notificationPreferencesStore'

type Props = NotificationPreferencesState &
  BoundActions<NotificationPreferencesActions> &
  Pick<StoreView<NotificationPreferencesState, NotificationPreferencesActions>, 'loadingMap' | 'errorMap'> & {
    teams: UserTeam[]
  }

/**
 * The cancel button has no handler, so onConfirm runs from the confirm button alone.
 */
const confirmReset = (onConfirm: () => void) =>
  alert(
    translate('notifications.title'),
    translate('notifications.confirm_reset_preferences'),
    [
      { text: translate('cancel'), style: 'cancel' },
      { text: translate('confirm'), style: 'destructive', onPress: onConfirm },
    ],
    { cancelable: true },
  )

export const NotificationsPreferencesView = ({ modules, modulePreferences, loadingMap, errorMap, ...props }: Props) => {
  // Checked before the error, so a retry shows the spinner even if the earlier error is still set.
  if (loadingMap.onInit) {
    return (
      <View style={styles.loading}>
        <Spinner />
      </View>
    )
  }
  // A failed load replaces the whole view, as there may be no modules to show. A failed update
  // below only adds a message.
  if (errorMap.onInit) {
    return (
      <ErrorComponent isSmall message={translate('notifications.e_get_preferences')} onReload={() => props.onInit()} />
    )
  }
  // Kept apart from isSaving because the reset button shows its loading state for a reset only,
  // while the bar on top appears for updates and resets alike.
  const isResetting = Boolean(loadingMap.onDeleteUserNotificationsPreference)
  const isSaving = loadingMap.onUpdateUserNotificationsPreference || isResetting
  // The strip on top keeps its height when nothing is being saved, so the list doesn't jump when
  // the bar comes and goes. The retry after a failed update passes no arguments, so what is sent
  // has to come from the store. A module without an entry in modulePreferences gets undefined,
  // which counts as on. With no modules there is an empty notice and no reset button.
  return (
    <View>
      <View style={styles.progress}>
        {isSaving && <Skeleton height={styles.progress.height} disabledBorderRadius />}
      </View>
      {Boolean(errorMap.onUpdateUserNotificationsPreference) && (
        <ErrorComponent
          isSmall
          style={styles.failure}
          message={translate('notifications.e_update_preferences')}
          onReload={() => props.onUpdateUserNotificationsPreference()}
        />
      )}
      <View style={styles.modules}>
        {modules.length === 0 && <EmptyComponent title={translate('notifications.no_notification_preference')} />}
        {modules.map((module) => (
          <NotificationsPreferencesModule
            key={module.id}
            module={module}
            preference={modulePreferences?.[module.id]}
            teams={props.teams}
            onToggleModule={props.onToggleModule}
            onToggleCategory={props.onToggleCategory}
            onToggleCategoryTeam={props.onToggleCategoryTeam}
          />
        ))}
      </View>
      {modules.length > 0 && (
        <Button
          variant="underline"
          isSmall
          loading={isResetting}
          style={styles.reset}
          onPress={() => confirmReset(() => props.onDeleteUserNotificationsPreference())}
        >
          {translate('notifications.reset_preferences')}
        </Button>
      )}
    </View>
  )
}

/**
 * The height in progress is also read by the bar inside it, so the two stay equal.
 */
const styles = StyleSheet.create({
  loading: { height: 100, alignItems: 'center', justifyContent: 'center' },
  progress: { height: 2 },
  failure: { marginBottom: 12 },
  modules: { gap: 12 },
  reset: { alignSelf: 'center', marginTop: 12 },
})
