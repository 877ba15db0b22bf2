import dayjs from 'dayjs'
import { StyleSheet, View } from 'react-native'
import { TextWithTitle } from '#/features/games/events/TextWithTitle'
import { translateUserName } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { Card } from '#/ui/components/Card'
import { Chip } from '#/ui/components/Chip'
import { Grid } from '#/ui/components/Grid'
import { Typography } from '#/ui/components/Typography'
import { THEME_SPACING } from '#/ui/theme/spacing'
import { MedicalComment } from '../../MedicalComment'
import type { Prescription } from '../prescriptionRecords'

type Props = {
  prescription: Prescription
  hasMedicalPermissions: boolean
  onPress: () => void
  onLongPress?: () => void
}

export const PrescriptionCard = ({ prescription, hasMedicalPermissions, onPress, onLongPress }: Props) => {
  const { prescriptionDate, createdBy } = prescription
  const items = prescription.items ?? []
  const medications = items.flatMap(({ medication }) => medication ?? [])
  const othersCount = items.length - medications.length
  return (
    <Card role="button" style={styles.card} onPress={onPress} onLongPress={onLongPress}>
      <TextWithTitle
        title={translate('medical.prescriptions.prescription_date')}
        text={prescriptionDate && dayjs(prescriptionDate).format('LLL')}
      />
      <TextWithTitle
        title={translate('medical.prescriptions.prescribed_by')}
        text={createdBy && translateUserName(createdBy)}
      />
      <Comments prescription={prescription} hasMedicalPermissions={hasMedicalPermissions} />
      <Typography bold={items.length > 0} italic={items.length === 0}>
        {translate('medical.prescriptions.treatments', { count: items.length })}
      </Typography>
      {items.length > 0 && (
        <View style={styles.chips}>
          {[...medications.entries()].map(([index, { name }]) => (
            <Chip key={index} size="xs">
              {name}
            </Chip>
          ))}
          {othersCount > 0 && (
            <Chip size="xs">
              {translate('medical.prescriptions.x_treatment_without_medication', { count: othersCount })}
            </Chip>
          )}
        </View>
      )}
    </Card>
  )
}

const Comments = ({ prescription, hasMedicalPermissions }: Pick<Props, 'prescription' | 'hasMedicalPermissions'>) => {
  const medicalComment = hasMedicalPermissions ? prescription.medicalComment : null
  const { additionalComment } = prescription
  const span = { lg: medicalComment && additionalComment ? 6 : 12 }
  return (
    <Grid container spacing={THEME_SPACING}>
      {medicalComment && (
        <Grid item {...span}>
          <MedicalComment
            isSummary
            iconName="text-account"
            title={translate('medical.label.medical_comment')}
            text={medicalComment}
          />
        </Grid>
      )}
      {additionalComment && (
        <Grid item {...span}>
          <MedicalComment
            isSummary
            iconName="text"
            title={translate('medical.label.shared_comment')}
            text={additionalComment}
          />
        </Grid>
      )}
    </Grid>
  )
}

const styles = StyleSheet.create({
  card: { gap: THEME_SPACING },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: THEME_SPACING },
})
