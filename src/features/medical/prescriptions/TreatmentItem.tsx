/*
 * Draws one treatment of a prescription as a card, either to read or to edit. The presence of
 * onEdit picks the mode: with it the details become a shortened summary that opens the editor when
 * pressed, above a bar with edit and delete buttons. The details are built once and used by both
 * modes, and each part of them disappears when its data is missing.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { formatMedicalDay } from '#/club/medical/medicalRules'
import { DaysInput } from '#/forms/DaysInput'
import { translateDosageUnit } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { Button } from '#/ui/components/Button'
import { Card } from '#/ui/components/Card'
import { Image } from '#/ui/components/Image'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { CENTER_ROW } from '#/ui/theme/layout'
import { CARD_PADDING, THEME_SPACING, THEME_SPACING_2 } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'
import { getTreatmentDoses, isTreatmentEmpty } from './doseTexts'
import type { PrescriptionItem, Treatment } from './prescriptionRecords'

type Props = {
  item: PrescriptionItem
  hasMedicalPermissions: boolean
  background?: string
  /** Without them the card is only read. */
  onEdit?: () => void
  /**
   * Has an effect only together with onEdit, because the bar with the delete button is not drawn
   * on a read-only card.
   */
  onDelete?: () => void
}

/** What is taken, and how. */
export const TreatmentItem = ({ item, hasMedicalPermissions, background, onEdit, onDelete }: Props) => {
  // Renamed because the background prop, the card's own colour, already uses that name.
  const { background: colors } = useTheme()
  const details = <TreatmentDetails item={item} hasMedicalPermissions={hasMedicalPermissions} isSummary={!!onEdit} />
  if (!onEdit) return <Card backgroundColor={background}>{details}</Card>
  // The card's own padding is turned off so that the bar can reach its edges; the pressable
  // content brings its padding back through styles.content.
  return (
    <Card disabledPadding backgroundColor={background}>
      {/* Screen readers and keyboards find the picture here, and the button below. */}
      <Touchable role="none" accessible={false} focusable={false} onPress={() => onEdit()} style={styles.content}>
        {details}
      </Touchable>
      <View style={[styles.bar, { backgroundColor: colors.paperHighlight }]}>
        <Button isSmall variant="ghost" color="text" endIconName="pencil" onPress={() => onEdit()}>
          {translate('edit')}
        </Button>
        <Button isSmall variant="ghost" color="text" endIconName="delete" onPress={() => onDelete?.()}>
          {translate('delete')}
        </Button>
      </View>
    </Card>
  )
}

type DetailsProps = Pick<Props, 'item' | 'hasMedicalPermissions'> & { isSummary: boolean }

/**
 * Gathers the texts first and then draws only those that exist. Medical comments need the
 * permission, shared ones do not.
 */
const TreatmentDetails = ({ item: { treatment, medication }, hasMedicalPermissions, isSummary }: DetailsProps) => {
  // Treatment and schedule may both be absent. The fallback object lets the lines below read
  // undefined dates and an empty list of days instead of throwing.
  const { schedule } = treatment ?? {}
  const days = schedule?.recurrence?.byday ?? []
  const doses = getTreatmentDoses(treatment)
  const start = formatMedicalDay(schedule?.startDate)
  const end = formatMedicalDay(schedule?.endDate)
  // Ends up in the translation key, so an editable card without details asks for
  // medical.prescriptions.empty_treatment_details and a read-only one for
  // medical.prescriptions.empty_prescriptions_medications. Renaming either value needs the
  // matching translation.
  const emptyText = isSummary ? 'empty_treatment_details' : 'empty_prescriptions_medications'
  // The bold heading depends on the medication: when there is one, its name already stands above
  // and the heading reads as the dosage; otherwise the heading is the word for treatments with a
  // count of 1. The dosage strength sits beside the medication's name, so it is not shown for a
  // treatment without medication.
  return (
    <View style={styles.lines}>
      {medication && (
        <View style={[CENTER_ROW, styles.medication]}>
          {medication.image && (
            <Image
              source={{ uri: medication.image }}
              fallbackIcon="image-outline"
              allowGalleryClick
              contentFit="contain"
              style={styles.picture}
            />
          )}
          <View style={styles.names}>
            <Typography bold>{medication.name}</Typography>
            <TreatmenItemtDosage dosage={treatment?.dosage} />
          </View>
        </View>
      )}
      <Typography bold>
        {medication
          ? translate('medical.prescriptions.dosage')
          : translate('medical.prescriptions.treatments', { count: 1 })}
      </Typography>
      {doses ? <Typography fontSize="xs">{doses}</Typography> : null}
      {days.length > 0 && <DaysInput readOnly hideSubText buttonSize={24} value={days} />}
      {start && <Typography fontSize="xs">{translate('medical.prescriptions.start', { date: start })}</Typography>}
      {end && <Typography fontSize="xs">{translate('medical.prescriptions.end', { date: end })}</Typography>}
      {isTreatmentEmpty(treatment, medication) && (
        <Typography sub>{translate(`medical.prescriptions.${emptyText}`)}</Typography>
      )}
      {hasMedicalPermissions && (
        <Comment title={translate('medical.label.medical_comment')} isSummary={isSummary}>
          {treatment?.medicalComment}
        </Comment>
      )}
      <Comment title={translate('medical.label.shared_comment')} isSummary={isSummary}>
        {treatment?.additionalComment}
      </Comment>
    </View>
  )
}

/**
 * Either part is enough to show the line: a unit without strength gives an empty dosage text next
 * to the unit. A strength of 0 counts as missing, so 0 without a unit shows nothing.
 */
const TreatmenItemtDosage = ({ dosage }: Pick<Treatment, 'dosage'>) =>
  dosage?.strength || dosage?.unit ? (
    <Typography>
      {translate('medical.prescriptions.dosage_value', {
        dosage: dosage.strength ?? '',
        unit: translateDosageUnit(dosage.unit, true),
      })}
    </Typography>
  ) : null

/**
 * An empty or absent comment takes its title away with it. In a summary the text is small and cut
 * after 3 lines; on a read-only card it is shown in full.
 */
const Comment = ({ title, isSummary, children }: { title: string; isSummary: boolean; children: ReactNode }) =>
  children ? (
    <View>
      <Typography bold>{title}</Typography>
      <Typography fontSize={isSummary ? 'xs' : undefined} numberOfLines={isSummary ? 3 : undefined}>
        {children}
      </Typography>
    </View>
  ) : null

/**
 * names takes the width left beside the 50 by 50 picture, so a long medication name wraps instead
 * of pushing out of the row.
 */
const styles = StyleSheet.create({
  content: { padding: CARD_PADDING },
  bar: { flexDirection: 'row', justifyContent: 'flex-end', gap: THEME_SPACING_2, padding: THEME_SPACING },
  lines: { gap: THEME_SPACING },
  medication: { gap: THEME_SPACING_2 },
  picture: { width: 50, height: 50, borderRadius: 10 },
  names: { flex: 1 },
})
