/*
 * Renders the allergies it is given, already searched and filtered, as a virtual list of cards.
 * Pressing a card's edit or delete control opens a choice, and deleting needs a second
 * confirmation before the caller's action runs. It loads and deletes nothing by itself.
 */
import { StyleSheet } from 'react-native'
import type { Allergy } from '#/api/services/medical'
import { translate } from '#/i18n/toolkit'
import { alert } from '#/platform/alert'
import { askToDelete } from '#/ui/components/askToDelete'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { VirtualList } from '#/ui/components/VirtualList'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { ROOM_FOR_BUTTON } from '../FloatingAddButton'
import { AllergyDetails } from './AllergyDetails'

type Props = {
  allergies: Allergy[]
  hasMedicalPermissions: boolean
  onViewAllergy: (allergyId: string, label?: string) => void
  onCreateEditAllergy: (allergyId?: string) => void
  onGetUserAllergies: () => void
  onDeleteUserAllergy: (allergyId: string) => void
}

/**
 * Shared with the header of the allergy's own screen, so both places ask with the same words.
 * Nothing waits for onDelete, so the caller has to deal with a failure of its deletion, as both
 * callers do by catching it.
 */
export const askToDeleteAllergy = (onDelete: () => void, isModal?: boolean) =>
  askToDelete({
    title: translate('medical.delete_allergy'),
    message: translate('medical.delete_allergy_confirm'),
    answer: translate('delete'),
    onDelete,
    isModal,
  })

export const MedicalPlayerAllergyListView = ({
  allergies,
  hasMedicalPermissions,
  onViewAllergy,
  ...actions
}: Props) => {
  // Takes the id alone, since both editing and deleting need no more of the allergy.
  const askWhatToDo = (id: string) =>
    alert(
      translate('medical.allergy'),
      translate('medical.allergy_delete_edit'),
      [
        { text: translate('cancel'), style: 'cancel' },
        { text: translate('edit'), onPress: () => actions.onCreateEditAllergy(id) },
        {
          text: translate('delete'),
          onPress: () => askToDeleteAllergy(() => actions.onDeleteUserAllergy(id), true),
        },
      ],
      { cancelable: true },
    )
  return (
    <VirtualList
      data={allergies}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => (
        <AllergyDetails
          allergy={item}
          hasMedicalPermissions={hasMedicalPermissions}
          onViewAllergy={onViewAllergy}
          onEditOrDelete={askWhatToDo}
        />
      )}
      onRefresh={() => actions.onGetUserAllergies()}
      ListEmptyComponent={<EmptyComponent title={translate('medical.no_allergy_matching_filter')} />}
      contentContainerStyle={styles.list}
    />
  )
}

/**
 * The specific paddingBottom overrides the general padding at that side, so the last card can be
 * scrolled clear of the floating button.
 */
const styles = StyleSheet.create({
  list: { gap: VIEW_SPACING, padding: VIEW_SPACING, paddingBottom: ROOM_FOR_BUTTON },
})
