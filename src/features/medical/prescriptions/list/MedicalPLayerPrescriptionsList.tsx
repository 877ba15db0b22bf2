/*
 * Shows a player's prescriptions in a list that can be pulled down to reload, with a button to add
 * one for those with the medical right. The local store loads and deletes, while opening, creating
 * and editing are left to the callbacks of the parent. A press on a card opens it; a long press
 * leads through a choice of edit or delete, and deletion asks once more before the store is
 * called.
 */
import { StyleSheet } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { useNavigatorContext } from '#/navigation/NavigatorContext'
import { alert } from '#/platform/alert'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { VirtualList } from '#/ui/components/VirtualList'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { FloatingAddButton, ROOM_FOR_BUTTON } from '../../FloatingAddButton'
import { askToDeletePrescription } from '../askToDeletePrescription'
import { PrescriptionCard } from './PrescriptionCard'
import { prescriptionsListConfig } from './prescriptionListStore'

type Props = {
  userId: string
  /**
   * Decides on the add button and the long press, and is handed on to the cards for their
   * comments.
   */
  hasMedicalPermissions: boolean
  onViewPrescription: (prescriptionId: string) => void
  /** Without a prescription a new one is created. */
  onCreateEditPrescription: (prescriptionId?: string) => void
}

/** What has been prescribed to a player. */
export const MedicalPLayerPrescriptionsList = ({ userId, hasMedicalPermissions, ...props }: Props) => {
  const { onViewPrescription, onCreateEditPrescription } = props
  const { dao, accountSubscriptionId, connectedUserId } = useSdk()
  // Another screen changes this value after it has altered a prescription, as the store of a
  // single prescription does on deletion. The list store watches it and loads again.
  const { reloadPrescriptions } = useNavigatorContext()
  const { state, actions, loadingMap, errorMap } = useLocalStore(prescriptionsListConfig, {
    dao,
    accountSubscriptionId,
    userId,
    reloadPrescriptions,
  })
  // Reached by a long press, which a card gets only if the user has the medical right and created
  // that prescription. For others the handler is undefined.
  const askWhatToDo = (id: string) =>
    alert(
      translate('medical.prescription'),
      translate('medical.prescription_delete_edit'),
      [
        { text: translate('cancel'), style: 'cancel' },
        { text: translate('edit'), onPress: () => onCreateEditPrescription(id) },
        {
          text: translate('delete'),
          // The second question comes after this one is answered, and the store's action runs from
          // its `onDelete`, so two answers are needed before anything is deleted.
          onPress: () => askToDeletePrescription(() => actions.onDeletePrescription(id)),
        },
      ],
      { cancelable: true },
    )
  // The wrapper follows the load alone: a failed deletion doesn't replace the list by the error
  // view. The add button sits inside it too.
  return (
    <ViewWrapper
      disabledPadding
      isLoading={Boolean(loadingMap.onGetPrescriptions)}
      showError={Boolean(errorMap.onGetPrescriptions)}
      errorProps={{
        message: translate('medical.e_get_prescriptions'),
        // Repeats the same load as the first one and as pulling the list down.
        onReload: () => actions.onGetPrescriptions(),
      }}
    >
      <VirtualList
        data={state.prescriptions}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => (
          <PrescriptionCard
            prescription={item}
            hasMedicalPermissions={hasMedicalPermissions}
            onPress={() => onViewPrescription(item.id)}
            onLongPress={
              hasMedicalPermissions && item.createdBy?.id === connectedUserId ? () => askWhatToDo(item.id) : undefined
            }
          />
        )}
        onRefresh={() => actions.onGetPrescriptions()}
        ListEmptyComponent={<EmptyComponent title={translate('medical.no_prescriptions_found')} />}
        contentContainerStyle={state.prescriptions.length > 0 ? styles.list : styles.empty}
      />
      {hasMedicalPermissions && (
        <FloatingAddButton label={translate('medical.add_prescription')} onPress={() => onCreateEditPrescription()} />
      )}
    </ViewWrapper>
  )
}

/**
 * The bottom padding of `list` keeps the last card clear of the floating button. In `empty`,
 * growing to the full height is what lets the message sit in the middle.
 */
const styles = StyleSheet.create({
  list: { gap: VIEW_SPACING, padding: VIEW_SPACING, paddingBottom: ROOM_FOR_BUTTON },
  /** Like the empty tabs beside it, but it can still be pulled down. */
  empty: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: VIEW_SPACING },
})
