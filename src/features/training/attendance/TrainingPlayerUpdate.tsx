/*
 * Lets a coach edit one player's attendance, minutes and rating in a modal. The local store holds
 * the draft, FormGenerator draws it from the descriptors, and each change goes back to the store
 * through onFormChange. Submitting runs onUpdatePlayerData, which sends the differences, reports
 * them to onPlayerDataChange and then closes the modal through onClose. The parent decides on
 * opening and closing by mounting and unmounting the component.
 */
import { StyleSheet, View } from 'react-native'
import { useAccountGenericStatuses } from '#/club/account/AccountGenericStatusesContext'
import type { TrainingPlayer } from '#/club/training/trainingRecords'
import { FormGenerator } from '#/forms/FormGenerator'
import { translateUserName } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { GenericEventType } from '#/model/enums'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { Button } from '#/ui/components/Button'
import { Modal } from '#/ui/components/Modal'
import { Typography } from '#/ui/components/Typography'
import { UserAvatar } from '#/ui/components/UserAvatar'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { filterAttendanceStatusByEventType } from './attendanceStatuses'
import { editablePlayerDescriptors } from './editablePlayerDescriptors'
import { trainingPlayerUpdateActions } from './trainingPlayerUpdateStore'
import { useAttendanceOptions } from './useAttendanceOptions'

/**
 * What the parent gives. The store gets the same props except trainingDuration, which only the
 * form needs, and in addition the dao and the statuses.
 */
export type TrainingPlayerUpdateProps = {
  player: TrainingPlayer
  trainingId: string
  teamId: string
  /** In minutes. */
  trainingDuration?: number | null
  /** Takes over what was changed. */
  onPlayerDataChange: (player: TrainingPlayer) => void
  /**
   * Must unmount the component, since the modal below is open unconditionally. It is called on
   * dismissal as well as after saving.
   */
  onClose: () => void
}

/** The form for what a player did in a training, open as long as it is mounted. */
export const TrainingPlayerUpdate = ({ trainingDuration, ...props }: TrainingPlayerUpdateProps) => {
  const { player, teamId, onClose } = props
  const { dao } = useSdk()
  const attendanceStatuses = useAccountGenericStatuses((statuses) => statuses.attendanceStatuses)
  // The statuses are filtered by event type but not by being in use. A player may still have one
  // that was disabled since, and the store has to be able to resolve its id.
  const { state, actions, loadingMap } = useLocalStore(trainingPlayerUpdateActions, {
    ...props,
    dao,
    filteredAttendancedStatuses: filterAttendanceStatusByEventType(attendanceStatuses, GenericEventType.Training),
  })
  // The draft, which differs from player as soon as something is entered. The heading keeps to
  // player.
  const { editablePlayer } = state
  // The loading map is keyed by the name of the action, so renaming onUpdatePlayerData has to be
  // followed here.
  const isSaving = Boolean(loadingMap.onUpdatePlayerData)
  // Takes the id from the draft and not from the player, so that the options are worked out for
  // the status that is selected now.
  const options = useAttendanceOptions(GenericEventType.Training, null, editablePlayer.statusId)
  return (
    <Modal isOpen avoidKeyboard allowClickAwayDismiss isLoading={isSaving} onClose={onClose} style={styles.dialog}>
      <View style={styles.person}>
        <UserAvatar playerId={player.playerId} teamId={teamId} name={player.lastName} avatarProps={{ size: 'xl' }} />
        <Typography bold textAlign="center" role="heading">
          {translateUserName(player)}
        </Typography>
      </View>
      <FormGenerator
        disabledKeyboardAware
        disabledPadding
        hideError
        descriptors={editablePlayerDescriptors(options, trainingDuration, player.status?.status)}
        data={editablePlayer}
        onFormChange={actions.onFormChange}
        onDone={actions.onUpdatePlayerData}
        renderFooter={(onSubmit) => (
          <Button borderRadius="full" loading={isSaving} onPress={onSubmit} style={styles.save}>
            {translate('save')}
          </Button>
        )}
      />
    </Modal>
  )
}

const styles = StyleSheet.create({
  dialog: { width: '100%', maxWidth: 500 },
  person: { alignItems: 'center', gap: VIEW_SPACING, marginBottom: VIEW_SPACING },
  save: { marginTop: VIEW_SPACING * 2 },
})
