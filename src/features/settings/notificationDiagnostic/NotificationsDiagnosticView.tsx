/*
 * Presents a diagnostic run: the overall result on top, then the preliminary checks, the test
 * steps, a report to share and the launch button. The look of each step is computed afresh from
 * the props, so the view keeps no state itself. Runs start through the action of the parent, while
 * a press on the failed permission step opens the system settings; coming back from there lets the
 * parent run the diagnostic again.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { pushService } from '#/platform/pushService'
import type { BoundActions, StoreView } from '#/store/useLocalStore'
import { Divider } from '#/ui/components/Divider'
import { Heading } from '#/ui/components/Heading'
import { Icon } from '#/ui/components/Icon'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { getShareIconName } from '../ShareButton'
import { getDiagNotifStatusIcon } from './getDiagNotifStatusIcon'
import { LaunchButton } from './LaunchButton'
import type { NotifDiagnosticActions, NotifDiagnosticProps, NotifDiagnosticState } from './notifActions'
import { onHitReportButton } from './onHitReportButton'
import { Step } from './Step'
import { computeGlobalDiagnResult, computeStepStatus } from './status'

type Props = NotifDiagnosticState &
  Pick<NotifDiagnosticProps, 'isDeviceCompatible' | 'isNetworkConnected' | 'connectedUserId'> &
  Pick<StoreView<NotifDiagnosticState, NotifDiagnosticActions>, 'loadingMap' | 'errorMap'> &
  Pick<BoundActions<NotifDiagnosticActions>, 'onLaunchDiagnostic' | 'onSetLastDiagnosticDate'> & {
    /** The test notification is on its way. */
    isWaiting: boolean
  }

const text = (key: string) => translate(`profile.diagnosis.${key}`)

export const NotificationsDiagnosticView = (props: Props) => {
  const { isDeviceCompatible, isNetworkConnected, loadingMap, isWaiting } = props
  // The launch action alone is not the whole run: the wait for the test message can outlast it,
  // and the button has to stay busy and the result pending until that ends, too.
  const isBusy = Boolean(loadingMap.onLaunchDiagnostic) || isWaiting
  // Changes just the subtitle of the tests; their steps are drawn either way.
  const canTest = isDeviceCompatible && isNetworkConnected
  // Computed ahead because the step needs it twice: for its look, and to become pressable only
  // when the check has failed.
  const permission = computeStepStatus(loadingMap.onCheckGrantedPermission, props.hasGrantedPermissions)

  // The arguments are told apart by position alone, and several are flags of the same kind, so two
  // that are swapped can go unnoticed by the compiler and falsify the report.
  const share = () =>
    onHitReportButton(
      props.connectedUserId,
      props.hasGrantedPermissions,
      props.pushToken,
      props.hasResynchedNotificationToken,
      props.hasSentTestNotifications,
      props.hasReceiveTestNotifications,
      isNetworkConnected,
      props.errorMap,
    )

  // The preliminary steps follow device and network directly and know only success or error. The
  // later ones combine an outcome with the loading flag of their own action, except the last:
  // reception is an incoming message rather than a request, so isWaiting takes that part. When the
  // lock of the launch button ends, the date of the last run is set to null, and that same date is
  // what the button bases its timer on.
  return (
    <View style={styles.blocks}>
      <Result {...props} isBusy={isBusy} />
      <Section title={text('preliminary_tests')}>
        <Step
          title={text('check_device_compatibilty')}
          errorMessage={text('must_use_physical_device')}
          status={isDeviceCompatible ? 'success' : 'error'}
        />
        <Step
          title={text('check_connexion')}
          errorMessage={text('instable_connexion')}
          status={isNetworkConnected ? 'success' : 'error'}
        />
      </Section>
      <Section title={text('tests')} subtitle={canTest ? null : text('tests_did_not_perform')}>
        <Step
          title={text('check_permissions_granted')}
          errorMessage={text('permissions_denied')}
          status={permission}
          {...(permission === 'error' && {
            subtitle: translate('open_app_settings'),
            onPress: pushService.openSettings,
          })}
        />
        <Step
          title={text('check_device_notification_token')}
          errorMessage={text('parameter_incorrect')}
          status={computeStepStatus(loadingMap.onRetrievePushToken, props.hasRetreivedPushToken)}
        />
        <Step
          title={text('resynching_token_notification')}
          status={computeStepStatus(loadingMap.onResynchNotificationToken, props.hasResynchedNotificationToken)}
        />
        <Step
          title={text('attempt_to_send_notification')}
          errorMessage={text(
            props.tooManyRequests ? 'diagnostic_too_many_attempts' : 'attempt_to_send_notifcation_failed',
          )}
          status={computeStepStatus(loadingMap.onTriggerTestNotification, props.hasSentTestNotifications)}
        />
        <Step
          title={text('check_notification_received')}
          status={computeStepStatus(isWaiting, props.hasReceiveTestNotifications)}
        />
      </Section>
      <Divider style={styles.divider} />
      <View>
        <Typography bold>{text('still_have_issue')}</Typography>
        <Touchable role="button" onPress={share} style={styles.share}>
          <Typography>{text('share_report')}</Typography>
          <Icon name={getShareIconName()} size="md" />
        </Touchable>
      </View>
      <LaunchButton
        isBusy={isBusy}
        lastDiagnosticDate={props.lastDiagnosticDate}
        onLaunch={props.onLaunchDiagnostic}
        onUnlock={() => props.onSetLastDiagnosticDate(null)}
      />
    </View>
  )
}

/**
 * Any result but success and error leaves the text line empty, for instance while a run gives no
 * verdict yet; the icon is drawn in each case. The role makes assistive technology announce the
 * verdict when it appears.
 */
const Result = ({ isBusy, ...props }: Props & { isBusy: boolean }) => {
  // The outcome of the token resynchronisation is not passed in, so it cannot change the verdict
  // by itself; it shows in its own step and in the shared report. The order of the flags matters
  // here as well.
  const result = computeGlobalDiagnResult(
    isBusy,
    props.isDeviceCompatible,
    props.isNetworkConnected,
    props.hasGrantedPermissions,
    props.hasRetreivedPushToken,
    props.hasSentTestNotifications,
    props.hasReceiveTestNotifications,
  )
  return (
    <View style={styles.result}>
      {getDiagNotifStatusIcon(result, 32)}
      <Heading textAlign="center">{text('title')}</Heading>
      <Typography textAlign="center" role="status" style={styles.resultText}>
        {result === 'success' && text('diagnostic_done')}
        {result === 'error' && text('diagnostic_done_fail')}
      </Typography>
    </View>
  )
}

type SectionProps = { title: string; subtitle?: string | null; children: ReactNode }

/**
 * A null subtitle, as passed while the tests can run, takes up no line under the heading.
 */
const Section = ({ title, subtitle, children }: SectionProps) => (
  <View style={styles.section}>
    <View>
      <Heading>{title}</Heading>
      {subtitle ? <Typography sub>{subtitle}</Typography> : null}
    </View>
    {children}
  </View>
)

const styles = StyleSheet.create({
  blocks: { width: '100%', maxWidth: 800, alignSelf: 'center', gap: 24, paddingBottom: 16 },
  result: { alignItems: 'center', gap: 4 },
  // Keeps its line free for the result.
  resultText: { minHeight: 21 },
  section: { gap: 16 },
  divider: { opacity: 0.5 },
  share: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 44 },
})
