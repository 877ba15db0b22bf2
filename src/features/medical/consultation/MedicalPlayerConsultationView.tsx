/*
 * Lays out the facts of a consultation by its reason. The date card is there for every reason, the
 * details for an injury or Covid, and the event for an injury alone. The comments close the page,
 * and the medical one depends on the viewer's permissions.
 */
import { StyleSheet, View } from 'react-native'
import type { MedicalDataMap } from '#/club/medical/MedicalContext'
import { ConsultationReasons, type Injury } from '#/club/medical/medicalRecords'
import { translate } from '#/i18n/toolkit'
import { InjuryEventTarget } from '#/model/enums'
import { Grid } from '#/ui/components/Grid'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { MedicalComment } from '../MedicalComment'
import { MedicalConsultationDateInformations } from './MedicalConsultationDateInformations'
import { MedicalInjuryContext } from './MedicalInjuryContext'
import { MedicalInjuryDetails } from './MedicalInjuryDetails'

/**
 * The permissions are passed in, so this view reads no rights itself.
 */
type Props = { consultation: Injury; medicalDataMap: MedicalDataMap; hasMedicalPermissions: boolean }

export const MedicalPlayerConsultationView = ({ consultation, medicalDataMap, hasMedicalPermissions }: Props) => {
  const { consultationReasonId, eventTarget, medicalComment, comment } = consultation
  // An injury whose eventTarget is Other gets no event card. With another target the card still
  // hides itself if neither a training nor a game is set.
  const isInjury = consultationReasonId === ConsultationReasons.Injury
  // On large screens an injury has its date and detail cards side by side at 6 each. Other reasons
  // use 12, so the two cards of a Covid consultation stand below each other.
  const half = { lg: isInjury ? 6 : 12 }
  return (
    <View style={styles.blocks}>
      <Grid container spacing={VIEW_SPACING}>
        <Grid item {...half}>
          <MedicalConsultationDateInformations
            consultation={consultation}
            consultationReasonsMap={medicalDataMap.consultationReasonsMap}
          />
        </Grid>
        {(isInjury || consultationReasonId === ConsultationReasons.Covid) && (
          <Grid item {...half}>
            <MedicalInjuryDetails consultation={consultation} medicalDataMap={medicalDataMap} />
          </Grid>
        )}
      </Grid>
      {isInjury && eventTarget !== InjuryEventTarget.Other && <MedicalInjuryContext consultation={consultation} />}
      {hasMedicalPermissions && (
        <MedicalComment
          iconName="text-account"
          title={translate('medical.label.medical_comment')}
          text={medicalComment}
        />
      )}
      <MedicalComment iconName="text" title={translate('medical.label.shared_comment')} text={comment} />
    </View>
  )
}

const styles = StyleSheet.create({ blocks: { gap: VIEW_SPACING } })
