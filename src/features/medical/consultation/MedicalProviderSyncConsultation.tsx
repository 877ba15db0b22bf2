/*
 * Shows how a consultation stands with the provider and lets the user send it again. The state
 * comes from the club's medical store, describeProviderSync turns it into what to show, and
 * getProviderSyncText words it. On request the component also asks for the provider's status when
 * it mounts, and offers a retry if that failed.
 */
import { useEffect, useEffectEvent } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { useMedical } from '#/club/medical/MedicalContext'
import type { Injury } from '#/club/medical/medicalRecords'
import { translate } from '#/i18n/toolkit'
import { noOp } from '#/session/PreferenceManager'
import { Icon } from '#/ui/components/Icon'
import { IconButton } from '#/ui/components/IconButton'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { kvColor } from '#/ui/theme/kvColor'
import { CENTER_ROW } from '#/ui/theme/layout'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'
import { MedicalProviderSyncIcon } from './MedicalProviderSyncIcon'
import { describeProviderSync, getMedicalProviderName, getProviderSyncText } from './providerSync'

type Props = {
  injury: Injury
  /** Asks who is known to the provider. */
  shouldCheckProvider?: boolean
  /** Only tells, offers nothing. */
  hideResync?: boolean
  style?: StyleProp<ViewStyle>
}

/** When a consultation was last sent to the outside medical-records provider, and the way to send it again. */
export const MedicalProviderSyncConsultation = ({ injury, shouldCheckProvider, hideResync, style }: Props) => {
  // Loading is looked up by the id of this injury, so sending another consultation doesn't spin
  // this button. The failure concerns the provider's status, which is shared by all consultations.
  const medical = useMedical((store) => ({
    havePartnerAccess: store.havePartnerAccess,
    providerStatus: store.providerStatus,
    usersProviderSyncMap: store.usersProviderSyncMap,
    resynchConsultationDates: store.resynchConsultationDates,
    isSending: Boolean(store.loadingParallelMap.onResyncProviderConsultation?.[injury.id]),
    hasFailed: Boolean(store.errorMap.onLazyGetProviderSync),
    onLazyGetProviderSync: store.onLazyGetProviderSync,
    onResyncProviderConsultation: store.onResyncProviderConsultation,
  }))
  // Used by the effect and by the retry row. The rejection is dropped because the failure already
  // shows through errorMap.
  const check = useEffectEvent(() => {
    medical.onLazyGetProviderSync().catch(noOp)
  })
  // Depends on the flag alone, so a new store value doesn't start another check.
  useEffect(() => {
    if (shouldCheckProvider) check()
  }, [shouldCheckProvider])

  const { isPending, canResync, shown } = describeProviderSync(injury, medical)
  // Comes after the hooks, which must run on every render. With nothing to show, the row about a
  // failed status check is left out too.
  if (!shown) return null
  // May be empty, for example for a consultation that could be sent but never was. Then the
  // provider's name stands alone at its normal size. The text turns red only when success is
  // exactly false and no new request is pending, so an unknown outcome isn't shown as a failure.
  const text = getProviderSyncText(shown, isPending)
  return (
    <View style={style}>
      <View style={[CENTER_ROW, styles.row]}>
        <MedicalProviderSyncIcon provider={shown.provider} />
        <View style={styles.texts}>
          <Typography fontSize={text ? 'xs' : undefined}>{getMedicalProviderName(shown.provider)}</Typography>
          {text ? (
            <Typography color={shown.success === false && !isPending ? kvColor.red.main : undefined}>{text}</Typography>
          ) : null}
        </View>
        {canResync && !hideResync && (
          <IconButton
            isSmall
            variant="ghost"
            iconName="sync"
            loading={medical.isSending}
            onPress={() => medical.onResyncProviderConsultation(injury.id).catch(noOp)}
          />
        )}
      </View>
      {medical.hasFailed && !hideResync && (
        <Touchable style={[CENTER_ROW, styles.row]} onPress={check}>
          <Typography color={kvColor.red.main} style={styles.texts}>
            {translate('medical.provider_sync.error_provider_status')}
          </Typography>
          <Icon name="sync" color={kvColor.red.main} />
        </Touchable>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { gap: THEME_SPACING_2 },
  texts: { flexShrink: 1 },
})
