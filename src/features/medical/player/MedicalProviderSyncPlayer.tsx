/*
 * Asks once on mount which players the medical-records provider knows, then draws a strip for one
 * of them. The answer, the loading flag and the error live in the shared medical context, so this
 * component keeps no state of its own. Access, loading, failure and an unknown player are tested
 * in that order, and the first that applies decides what is shown.
 */
import { useEffect, useEffectEvent } from 'react'
import { StyleSheet, View } from 'react-native'
import { useMedical } from '#/club/medical/MedicalContext'
import { translate } from '#/i18n/toolkit'
import { MedicalProviders } from '#/model/enums'
import { noOp } from '#/session/PreferenceManager'
import { Icon } from '#/ui/components/Icon'
import { Skeleton } from '#/ui/components/Skeleton'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { getContrastColor } from '#/ui/theme/colors'
import { kvColor } from '#/ui/theme/kvColor'
import { CENTER_ROW } from '#/ui/theme/layout'
import { THEME_SPACING, THEME_SPACING_2 } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'
import { MedicalProviderSyncIcon } from '../consultation/MedicalProviderSyncIcon'
import { getMedicalProviderName } from '../consultation/providerSync'

const provider = MedicalProviders.Askamon

/** Tells that the outside medical-records provider knows the player. */
export const MedicalProviderSyncPlayer = ({ userId }: { userId: string }) => {
  const { primary } = useTheme()
  // The loading and error flags belong to the action and not to this player, whereas isKnown is
  // looked up by userId. A player without an entry counts as unknown.
  const { havePartnerAccess, isKnown, isLoading, hasFailed, onLazyGetProviderSync } = useMedical((medical) => ({
    havePartnerAccess: medical.havePartnerAccess,
    isKnown: Boolean(medical.usersProviderSyncMap[userId]),
    isLoading: Boolean(medical.loadingMap.onLazyGetProviderSync),
    hasFailed: Boolean(medical.errorMap.onLazyGetProviderSync),
    onLazyGetProviderSync: medical.onLazyGetProviderSync,
  }))
  const check = useEffectEvent(() => {
    // A rejection needs no handling here, as errorMap turns it into the orange strip.
    onLazyGetProviderSync().catch(noOp)
  })
  useEffect(() => check(), [])

  // The hooks above run before this return, as React needs the same hooks in each render.
  if (!havePartnerAccess) return null
  if (isLoading) return <Skeleton height={24} width="100%" />
  // Must come before the isKnown test: after a failed first check the player has no entry, and the
  // strip with its retry would never appear.
  if (hasFailed) {
    const color = getContrastColor(kvColor.orange.main)
    return (
      <Touchable onPress={check} style={[CENTER_ROW, styles.strip, { backgroundColor: kvColor.orange.main }]}>
        <Typography color={color} style={styles.text}>
          {translate('medical.provider_sync.error_provider_status')}
        </Typography>
        <Icon name="sync" color={color} />
      </Touchable>
    )
  }
  if (!isKnown) return null
  const color = getContrastColor(primary)
  return (
    <View style={[CENTER_ROW, styles.strip, { backgroundColor: primary }]}>
      <MedicalProviderSyncIcon provider={provider} size={20} color={color} />
      <Typography color={color} style={styles.text}>
        {`${getMedicalProviderName(provider)}: ${translate('medical.provider_sync.synchronized')}`}
      </Typography>
      <Icon name="check-circle" color={color} />
    </View>
  )
}

const styles = StyleSheet.create({
  strip: { alignSelf: 'stretch', gap: THEME_SPACING_2, padding: THEME_SPACING, borderRadius: THEME_SPACING_2 },
  text: { flex: 1 },
})
