/*
 * Shows the loaded allergy from the context: its details first, then the comments as separate
 * blocks. The details are told to hide the comments, which would otherwise appear twice.
 */
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { noOp } from '#/session/PreferenceManager'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { MedicalComment } from '../MedicalComment'
import { useMedicalRights } from '../useMedicalRights'
import { useAllergy } from './AllergyContext'
import { AllergyDetails } from './AllergyDetails'

/** The tab with all that is known of an allergy. Its loader shows it once there is one. */
export const MedicalPlayerAllergy = () => {
  const { allergy, userId, onGetUserAllergy } = useAllergy(({ allergy, userId, onGetUserAllergy }) => ({
    allergy,
    userId,
    onGetUserAllergy,
  }))
  // Without this right the block of the medical comment is not rendered at all, while the
  // additional comment is shown to everybody who gets here.
  const { hasMedicalPermissions } = useMedicalRights(userId)
  // A refresh runs the store's load again, during which the loader swaps this tab for its spinner.
  // The rejection is swallowed here because the loader already shows the failure from the error
  // map.
  return (
    <ViewWrapper hasScrollView isEmpty={!allergy} onRefresh={() => onGetUserAllergy().catch(noOp)}>
      {allergy && (
        <View style={styles.content}>
          <AllergyDetails hideComments allergy={allergy} hasMedicalPermissions={hasMedicalPermissions} />
          {hasMedicalPermissions && (
            <MedicalComment
              iconName="text-account"
              title={translate('medical.label.medical_comment')}
              text={allergy.medicalComment}
            />
          )}
          <MedicalComment
            iconName="text"
            title={translate('medical.wizard.allergy.additional_comment')}
            text={allergy.additionalComment}
          />
        </View>
      )}
    </ViewWrapper>
  )
}

const styles = StyleSheet.create({ content: { gap: VIEW_SPACING } })
