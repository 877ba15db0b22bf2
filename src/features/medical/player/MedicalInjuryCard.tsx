/*
 * Shows one consultation as a card: date, facts, comments and a row of chips. The facts are first
 * gathered as pairs of title and text, and those without a text are left out when drawn. What the
 * user may see comes in through `permissions`, and labels are looked up by id in `medicalDataMap`.
 * The card keeps no state of its own and hands presses on to its parent.
 */
import { StyleSheet, View } from 'react-native'
import type { MedicalDataMap } from '#/club/medical/MedicalContext'
import type { Injury } from '#/club/medical/medicalRecords'
import {
  type ConsultationUserPermissions,
  countFiltesLinkedToConsultation,
  formatMedicalDay,
  medicalConsultationReasonWithoutEndDate,
} from '#/club/medical/medicalRules'
import { translateLaterality } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { Card } from '#/ui/components/Card'
import { Grid } from '#/ui/components/Grid'
import { TextWithIcon } from '#/ui/components/TextWithIcon'
import { TextWithTitle } from '#/ui/components/TextWithTitle'
import { ROW_FLOW } from '#/ui/theme/layout'
import { THEME_SPACING } from '#/ui/theme/spacing'
import { ConsultationReasonChip } from '../ConsultationReasonChip'
import { MedicalProviderSyncConsultation } from '../consultation/MedicalProviderSyncConsultation'
import { MedicalChip } from '../MedicalChip'
import { MedicalComment } from '../MedicalComment'

type Props = {
  consultation: Injury
  /**
   * Has to be computed for this consultation's reason; `documents` and `displayMedicalComment` are
   * read from it here.
   */
  permissions: ConsultationUserPermissions
  medicalDataMap: MedicalDataMap
  /**
   * May be missing; the chip then shows 0 days.
   */
  daysAway: number | null | undefined
  onPress: () => void
  /**
   * Separate from `onPress`, since the chip for documents leads straight to them.
   */
  onPressDocuments: () => void
  /**
   * Left out where the user may not manage the consultation.
   */
  onLongPress?: () => void
}

/** A consultation among others of the player. */
export const MedicalInjuryCard = ({ consultation, permissions, medicalDataMap, daysAway, ...actions }: Props) => {
  const { diagnosticId, localisationId, laterality, consultationReasonId } = consultation
  // One answer for three places: both end dates and the chip with the days away appear or vanish
  // together.
  const hasEndDates = medicalConsultationReasonWithoutEndDate(consultationReasonId)
  // Without the right to documents the count is 0, which also hides their chip.
  const documentsCount = permissions.documents ? countFiltesLinkedToConsultation(consultation) : 0
  // The app's own label comes first, the one the record brings along second. Where end dates
  // apply, a missing one reads 'N/A' and stays visible, while the other facts vanish when empty.
  // `title` also serves as the key, so two facts must not share one.
  const facts = [
    {
      title: translate('medical.label.diagnostic'),
      text: medicalDataMap.diagnosisMap[diagnosticId ?? '']?.label ?? consultation.orchardOsiics?.label,
    },
    {
      title: translate('medical.label.localisation_short'),
      text: medicalDataMap.localizationsMap[localisationId ?? '']?.label ?? consultation.orchardRegion?.label,
    },
    { title: translate('medical.label.laterality'), text: laterality && translateLaterality(laterality) },
    {
      title: translate('medical.label.estimated_end_date_short'),
      text: hasEndDates && (formatMedicalDay(consultation.estimatedEndDate) ?? 'N/A'),
    },
    {
      title: translate('medical.label.real_end_date_short'),
      text: hasEndDates && (formatMedicalDay(consultation.realEndDate) ?? 'N/A'),
    },
  ]
  // The medical comment needs a permission, the shared comment does not. The documents chip shows
  // a bare number, so its accessibility label puts the title in front to say what is counted.
  return (
    <Card role="button" style={styles.card} onPress={actions.onPress} onLongPress={actions.onLongPress}>
      <TextWithIcon iconName="calendar" text={formatMedicalDay(consultation.startDate)} />
      <Grid container>
        {facts.map(
          ({ title, text }) =>
            text && (
              <Grid item lg={6} key={title}>
                <TextWithTitle title={title} text={text} />
              </Grid>
            ),
        )}
      </Grid>
      {permissions.displayMedicalComment && (
        <MedicalComment
          isSummary
          iconName="text-account"
          title={translate('medical.label.medical_comment')}
          text={consultation.medicalComment}
        />
      )}
      <MedicalComment
        isSummary
        iconName="text"
        title={translate('medical.label.shared_comment')}
        text={consultation.comment}
      />
      <View style={ROW_FLOW}>
        <ConsultationReasonChip
          reason={consultationReasonId}
          consultationReasonsMap={medicalDataMap.consultationReasonsMap}
        />
        {hasEndDates && (
          <MedicalChip startIconName="hospital">{translate('count_day', { count: daysAway ?? 0 })}</MedicalChip>
        )}
        {documentsCount > 0 && (
          <MedicalChip
            startIconName="file-document-multiple-outline"
            accessibilityLabel={`${translate('documents.title')}: ${documentsCount}`}
            onPress={actions.onPressDocuments}
          >
            {String(documentsCount)}
          </MedicalChip>
        )}
      </View>
      <MedicalProviderSyncConsultation injury={consultation} hideResync />
    </Card>
  )
}

const styles = StyleSheet.create({ card: { gap: THEME_SPACING } })
