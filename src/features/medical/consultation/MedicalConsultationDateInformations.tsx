/*
 * Draws the card with the main facts of a consultation: its day, its end dates, and chips for the
 * reason, the days away and the number of documents. The end dates and the days away depend on one
 * rule about the reason, so they appear and vanish together. The provider row at the bottom is
 * asked to check the provider's status, which this card doesn't do itself.
 */
import { StyleSheet, View } from 'react-native'
import { useDocuments } from '#/club/documents/DocumentsContext'
import { getDocumentMapKey } from '#/club/documents/documentHelpers'
import type { MedicalMap } from '#/club/medical/MedicalContext'
import type { Injury } from '#/club/medical/medicalRecords'
import {
  countFiltesLinkedToConsultation,
  formatMedicalDay,
  getIndisponibilityDuration,
  medicalConsultationReasonWithoutEndDate,
} from '#/club/medical/medicalRules'
import { translate } from '#/i18n/toolkit'
import { FileType } from '#/model/enums'
import { usePresentMinute } from '#/session/usePresentMinute'
import { TextWithIcon } from '#/ui/components/TextWithIcon'
import { TextWithTitle } from '#/ui/components/TextWithTitle'
import { ROW_FLOW } from '#/ui/theme/layout'
import { ConsultationReasonChip } from '../ConsultationReasonChip'
import { MedicalChip } from '../MedicalChip'
import { TitledCard } from '../TitledCard'
import { MedicalProviderSyncConsultation } from './MedicalProviderSyncConsultation'

type Props = { consultation: Injury; consultationReasonsMap: MedicalMap }

/** When a player was seen and why, and how long he is away. */
export const MedicalConsultationDateInformations = ({ consultation, consultationReasonsMap }: Props) => {
  const { id, userId, consultationReasonId, startDate, estimatedEndDate, realEndDate } = consultation
  const key = getDocumentMapKey({ entityId: id, userId, type: FileType.Medical })
  // Undefined until the documents of this consultation are in the documents store, which is keyed
  // by entity, user and type together.
  const loadedCount = useDocuments(({ documentsMap }) => documentsMap[key]?.documents.length)
  // Falls back on the count taken from the consultation itself. A loaded but empty list gives 0,
  // and ?? keeps that 0, so the chip disappears even if the consultation still counts files.
  const documentsCount = loadedCount ?? countFiltesLinkedToConsultation(consultation)
  // The duration is worked out against this moment, and a duration that can't be told is shown as
  // 0 days.
  const now = usePresentMinute()
  const hasEndDates = medicalConsultationReasonWithoutEndDate(consultationReasonId)
  return (
    <TitledCard title={translate('medical.wizard.information.main_information')}>
      <TextWithIcon iconName="calendar" text={formatMedicalDay(startDate)} />
      {hasEndDates && (
        <>
          <TextWithTitle
            title={translate('medical.label.estimated_end_date_short')}
            text={formatMedicalDay(estimatedEndDate) ?? 'N/A'}
          />
          <TextWithTitle
            title={translate('medical.label.real_end_date_short')}
            text={formatMedicalDay(realEndDate) ?? 'N/A'}
          />
        </>
      )}
      <View style={[ROW_FLOW, styles.chips]}>
        <ConsultationReasonChip reason={consultationReasonId} consultationReasonsMap={consultationReasonsMap} />
        {hasEndDates && (
          <MedicalChip startIconName="hospital">
            {translate('count_day', { count: getIndisponibilityDuration(consultation, now) ?? 0 })}
          </MedicalChip>
        )}
        {documentsCount > 0 && (
          <MedicalChip startIconName="file-document-outline">{String(documentsCount)}</MedicalChip>
        )}
      </View>
      <MedicalProviderSyncConsultation injury={consultation} shouldCheckProvider />
    </TitledCard>
  )
}

const styles = StyleSheet.create({ chips: { justifyContent: 'flex-start' } })
