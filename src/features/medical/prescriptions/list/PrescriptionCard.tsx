/*
 * Sums up one prescription as a card: its date, who prescribed it, its comments, the number of
 * treatments and a chip for each named medication. Treatments without a medication share one chip
 * with their count. It holds no state and leaves both kinds of press to the list.
 */
import dayjs from 'dayjs'
import { StyleSheet, View } from 'react-native'
import { translateUserName } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { Card } from '#/ui/components/Card'
import { Chip } from '#/ui/components/Chip'
import { TextWithTitle } from '#/ui/components/TextWithTitle'
import { Typography } from '#/ui/components/Typography'
import { THEME_SPACING } from '#/ui/theme/spacing'
import { CommentSummaries } from '../../CommentSummaries'
import type { Prescription } from '../prescriptionRecords'

type Props = {
  prescription: Prescription
  hasMedicalPermissions: boolean
  onPress: () => void
  /**
   * Left out when the user may not edit or delete this prescription.
   */
  onLongPress?: () => void
}

export const PrescriptionCard = ({ prescription, hasMedicalPermissions, onPress, onLongPress }: Props) => {
  const { prescriptionDate, createdBy } = prescription
  // Items may be null or absent; both count as no treatments, which the card says in italics
  // without any chips.
  const items = prescription.items ?? []
  // `flatMap` drops the items without a medication, as an empty array adds nothing to the result.
  const medications = items.flatMap(({ medication }) => medication ?? [])
  // With three items of which one has no medication, this is 3 - 2 = 1: two chips with names and
  // one that counts 1. At 0 the last chip is left out.
  const othersCount = items.length - medications.length
  // The chips are keyed by position because the same medication may be prescribed twice, and its
  // id or name would then give a key twice.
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
      <CommentSummaries
        record={prescription}
        hasMedicalPermissions={hasMedicalPermissions}
        sharedTitle={translate('medical.label.shared_comment')}
      />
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

const styles = StyleSheet.create({
  card: { gap: THEME_SPACING },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: THEME_SPACING },
})
