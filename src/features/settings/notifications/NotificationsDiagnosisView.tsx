/*
 * Shows the current push token and the number of old ones, with buttons to copy, resynchronise or
 * remove them and one that leads to the full diagnostic. What appears depends on the tokens:
 * resynchronising needs a current one, and the parts about old tokens are left out when there are
 * none. Nothing is kept here, as state, loading flags and actions come in as props.
 */
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { onCopyToClipboard } from '#/platform/clipboard'
import type { BoundActions, StoreView } from '#/store/useLocalStore'
import { Button } from '#/ui/components/Button'
import { Card } from '#/ui/components/Card'
import { IconButton } from '#/ui/components/IconButton'
import { Typography } from '#/ui/components/Typography'
import { describeCurrentToken, describeOldTokens } from './describeTokens'
import type { NotificationTokensActions, NotificationTokensState } from './notificationTokensStore'
import { scramblePushToken } from './scramblePushToken'

/**
 * State and actions arrive side by side as plain props. Of the store's maps only loadingMap is
 * taken, so a failed action shows no message in this view.
 */
type Props = NotificationTokensState &
  BoundActions<NotificationTokensActions> &
  Pick<StoreView<NotificationTokensState, NotificationTokensActions>, 'loadingMap'> & {
    onNavigateToNotificationDiagnostic: () => void
  }

/**
 * The rest props hold the actions and the navigation callback. They are called inside arrow
 * functions, which keeps the press event from reaching them as an argument. Once
 * tokenNotificationRefreshed is true, the resynchronise button shows a check mark and stays
 * disabled.
 */
export const NotificationsDiagnosisView = ({
  currentNotificationToken: current,
  oldNotificationTokens,
  tokenNotificationRefreshed,
  loadingMap,
  ...props
}: Props) => {
  // A missing list counts as empty, so the length checks below work before the tokens have loaded.
  // Three old tokens give a row with count 3 and a remove button; an empty list gives neither.
  const oldTokens = oldNotificationTokens ?? []
  // May be missing even when current is set; the row then says there is no token and its copy
  // button is disabled. The screen shows the token only in scrambled form, while copying passes
  // the whole current object to describeCurrentToken.
  const pushToken = current?.pushToken
  return (
    <View style={styles.blocks}>
      <Button
        variant="half-contained"
        borderRadius="full"
        startIconName="progress-wrench"
        onPress={() => props.onNavigateToNotificationDiagnostic()}
      >
        {translate('profile.diagnosis.notifications_issue_resolver')}
      </Button>
      <Card>
        <TokenRow
          title={translate('profile.diagnosis.current_notification_token')}
          text={pushToken ? scramblePushToken(pushToken) : translate('profile.diagnosis.no_notification_token')}
          loading={loadingMap.onGetNotifCurrentToken}
          disabled={!pushToken}
          onCopy={() => current && onCopyToClipboard(describeCurrentToken(current))}
        />
        {oldTokens.length > 0 && (
          <TokenRow
            title={translate('profile.diagnosis.old_notifications_tokens')}
            text={translate('profile.diagnosis.x_old_notifications_tokens', { count: oldTokens.length })}
            loading={loadingMap.onGetOldNotifTokens}
            onCopy={() => onCopyToClipboard(describeOldTokens(oldTokens))}
          />
        )}
      </Card>
      {pushToken && (
        <Button
          variant="underline"
          isSmall
          startIconName={tokenNotificationRefreshed ? 'check-circle' : 'sync'}
          disabled={tokenNotificationRefreshed}
          loading={loadingMap.onRefreshTokenNotification}
          onPress={() => props.onRefreshTokenNotification()}
        >
          {translate('profile.diagnosis.resynch_notification_token')}
        </Button>
      )}
      {oldTokens.length > 0 && (
        <Button
          variant="underline"
          isSmall
          startIconName="delete"
          loading={loadingMap.onRemoveOldTokens}
          onPress={() => props.onRemoveOldTokens()}
        >
          {translate('profile.diagnosis.unregister_old_notifications_tokens')}
        </Button>
      )}
    </View>
  )
}

/**
 * The row for old tokens leaves out disabled, since it is only drawn when there is something to
 * copy.
 */
type RowProps = { title: string; text: string; loading?: boolean; disabled?: boolean; onCopy: () => void }

/**
 * The title is part of the button's accessibility label, so a screen reader can tell the two copy
 * buttons apart.
 */
const TokenRow = ({ title, text, loading, disabled, onCopy }: RowProps) => (
  <View style={styles.row}>
    <View style={styles.texts}>
      <Typography>{title}</Typography>
      <Typography sub isTruncated>
        {text}
      </Typography>
    </View>
    <IconButton
      variant="ghost"
      iconName="content-copy"
      accessibilityLabel={`${translate('copy')}: ${title}`}
      loading={loading}
      disabled={disabled}
      onPress={() => onCopy()}
    />
  </View>
)

const styles = StyleSheet.create({
  blocks: { gap: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  texts: { flex: 1 },
})
