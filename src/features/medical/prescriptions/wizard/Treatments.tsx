/*
 * Shows the prescribed items with a search for medications above and two buttons below. It holds
 * no state: each action is reported through a callback, and the owner passes new items in. The
 * buttons wrap their callbacks in arrow functions, which keeps the press event from being taken
 * for a medication.
 */
import { StyleSheet, View } from 'react-native'
import type { Medication } from '#/api/services/medical'
import { SearchFormInput } from '#/forms/SearchFormInput'
import type { SearchPromise } from '#/forms/searchFormInputStore'
import { translate } from '#/i18n/toolkit'
import { askToDelete } from '#/ui/components/askToDelete'
import { Button } from '#/ui/components/Button'
import { Grid } from '#/ui/components/Grid'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'
import type { PrescriptionItem } from '../prescriptionRecords'
import { TreatmentList } from '../TreatmentList'

export type TreatmentsProps = {
  items: PrescriptionItem[]
  /**
   * Only passed on to the list; adding and searching do not depend on it here.
   */
  hasMedicalPermissions: boolean
  onSearchMedications: SearchPromise
  /** Without a medication the treatment has none. */
  onAddTreatmentItem: (medication?: Medication) => void
  /**
   * The index is the position in items and the only link back to the entry, as the item itself may
   * have no medication.
   */
  onEditTreatment: (item: PrescriptionItem, index: number) => void
  /**
   * Called only after the question has been confirmed, so the receiver need not ask again.
   */
  onDeleteTreatmentItem: (index: number) => void
  onNavigateToCreateMedication: () => void
}

/** What is prescribed. */
export const Treatments = ({ items, hasMedicalPermissions, onSearchMedications, ...actions }: TreatmentsProps) => (
  <View style={styles.blocks}>
    <SearchFormInput
      info
      accessibilityLabel={translate('medical.medications.medication')}
      promise={onSearchMedications}
      onChange={(medication) => actions.onAddTreatmentItem(medication as Medication)}
    />
    <TreatmentList
      disabledCardBackground
      items={items}
      hasMedicalPermissions={hasMedicalPermissions}
      onEditTreatment={actions.onEditTreatment}
      onDeleteTreatment={(index) =>
        askToDelete({
          title: translate('warning'),
          message: translate('medical.delete_treatment_confirm'),
          answer: translate('delete'),
          // The index is captured when the question opens and used once it is answered, so it
          // relies on the items keeping their order meanwhile.
          onDelete: () => actions.onDeleteTreatmentItem(index),
        })
      }
    />
    <Grid container spacing={8}>
      <Grid item xs={12} lg={6}>
        <Button isSmall variant="outlined" onPress={() => actions.onAddTreatmentItem()}>
          {translate('medical.prescriptions.add_treatment_without_medication')}
        </Button>
      </Grid>
      <Grid item xs={12} lg={6}>
        <Button isSmall variant="outlined" onPress={() => actions.onNavigateToCreateMedication()}>
          {translate('medical.prescriptions.create_new_medication')}
        </Button>
      </Grid>
    </Grid>
  </View>
)

const styles = StyleSheet.create({ blocks: { gap: THEME_SPACING_2 } })
