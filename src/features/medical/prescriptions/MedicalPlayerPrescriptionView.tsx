/*
 * Lays out a loaded prescription from top to bottom: date and author, the comments, then the
 * treatments. It fetches nothing and works from its two props alone. The permission flag decides
 * whether the medical comment appears, and is passed on so that each treatment follows the same
 * rule.
 */
import dayjs from 'dayjs'
import { StyleSheet, View } from 'react-native'
import { translateUserName } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { Card } from '#/ui/components/Card'
import { Heading } from '#/ui/components/Heading'
import { Icon } from '#/ui/components/Icon'
import { TextWithTitle } from '#/ui/components/TextWithTitle'
import { CENTER_ROW } from '#/ui/theme/layout'
import { THEME_SPACING, VIEW_SPACING } from '#/ui/theme/spacing'
import { MedicalComment } from '../MedicalComment'
import type { Prescription } from './prescriptionRecords'
import { TreatmentList } from './TreatmentList'

type Props = { prescription: Prescription; hasMedicalPermissions: boolean }

export const MedicalPlayerPrescriptionView = ({ prescription, hasMedicalPermissions }: Props) => {
  const { prescriptionDate, createdBy, medicalComment, additionalComment } = prescription
  // A prescription without items is treated like one with an empty list, and the whole treatments
  // block, heading included, is dropped.
  const items = prescription.items ?? []
  // The date is tested before it is formatted because dayjs(undefined) means the present moment,
  // and a missing date would show as today. An author without a first name gives null instead of a
  // partial name. The shared comment, unlike the medical one, is passed on whatever the
  // permission.
  return (
    <View style={styles.blocks}>
      <Card style={styles.block}>
        <TextWithTitle
          title={translate('medical.prescriptions.prescription_date')}
          text={prescriptionDate && dayjs(prescriptionDate).format('lll')}
        />
        <TextWithTitle
          title={translate('medical.prescriptions.prescribed_by')}
          text={createdBy?.firstName ? translateUserName(createdBy) : null}
        />
      </Card>
      {hasMedicalPermissions && (
        <MedicalComment
          iconName="text-account"
          title={translate('medical.label.medical_comment')}
          text={medicalComment}
        />
      )}
      <MedicalComment iconName="text" title={translate('medical.label.shared_comment')} text={additionalComment} />
      {items.length > 0 && (
        <View style={styles.block}>
          <View style={[CENTER_ROW, styles.block]}>
            <Icon name="pill" size="md" />
            <Heading>{translate('medical.prescriptions.treatments', { count: items.length })}</Heading>
          </View>
          <TreatmentList items={items} hasMedicalPermissions={hasMedicalPermissions} />
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  blocks: { gap: 2 * VIEW_SPACING },
  block: { gap: THEME_SPACING },
})
