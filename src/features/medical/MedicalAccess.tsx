import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { AppFeature } from '#/model/enums'
import { CenterView } from '#/navigation/views/CenterView'
import { FeatureUpdater } from '#/navigation/views/FeatureUpdater'
import { Button } from '#/ui/components/Button'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { useMedicalRights } from './useMedicalRights'

type Props = {
  /** Whose health it is about. */
  userId: string
  /** Prescriptions take the medical right; the rest of the file opens to paramedical staff as well. */
  isPrescription?: boolean
  /** What a user without the right reads. */
  refusal?: string
  /** For screens without a header of their own. */
  onLeave?: () => void
  children: ReactNode
}

/** Draws a medical screen only for those who may see it, so that nothing is asked for on behalf of others. */
export const MedicalAccess = ({ userId, isPrescription, refusal, onLeave, children }: Props) => {
  const { mayRead, mayPrescribe } = useMedicalRights(userId)
  if (isPrescription ? mayPrescribe : mayRead) {
    return (
      <FeatureUpdater featureId={AppFeature.Medical} onLeave={onLeave}>
        {children}
      </FeatureUpdater>
    )
  }
  return (
    <CenterView style={styles.center}>
      <EmptyComponent title={refusal}>
        {onLeave && (
          <Button variant="outlined" borderRadius="full" onPress={() => onLeave()}>
            {translate('leave')}
          </Button>
        )}
      </EmptyComponent>
    </CenterView>
  )
}

const styles = StyleSheet.create({ center: { padding: VIEW_SPACING } })
