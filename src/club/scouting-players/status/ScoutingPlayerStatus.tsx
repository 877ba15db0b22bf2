/*
 * Chooses what to show for one player from the shared store: nothing without the right to view, a
 * fetch button while he isn't loaded or his own request has failed, a spinner while a list loads
 * him, and otherwise his status or a chip to add one. The picker opens from that chip and saves
 * through the store, whose new state then redraws the chip.
 */
import { useState } from 'react'
import { noOp } from '#/session/PreferenceManager'
import { useSdk } from '#/session/SdkContext'
import { useScoutingUserData } from '../ScoutingUserDataManagerContext'
import { AddUserStatusChip, CurrentUserStatusChip, LoadingStatusChip, SyncUserStatusButton } from './StatusChips'
import { StatusPickerSlide } from './StatusPickerSlide'

type Props = { userId: string; isSmall?: boolean }

/** A player's scouting status; whoever may change it presses it to choose another. */
export const ScoutingPlayerStatus = ({ userId, isSmall }: Props) => {
  const { featureAccess } = useSdk()
  const [isOpen, setIsOpen] = useState(false)
  const { status, isInBatch, isFetching, isSaving, hasFailed, isOutOfDate, ...data } = useScoutingUserData((store) => ({
    status: store.userStatusMap[userId],
    isInBatch: Boolean(store.userStatusLoadingMap[userId]),
    isFetching: Boolean(store.loadingParallelMap.onGetUserStatus[userId]),
    isSaving: Boolean(store.loadingParallelMap.onChangeUserStatus[userId]),
    hasFailed: Boolean(store.errorParallelMap.onGetUserStatus[userId]),
    isOutOfDate: Boolean(store.userStatusErrorMap[userId]),
    onGetUserStatus: store.onGetUserStatus,
    onChangeUserStatus: store.onChangeUserStatus,
  }))
  const { view_status, actions } = featureAccess.scouting
  if (!view_status) return null
  // A player without a status has an empty object here, which is truthy, so he gets past this
  // check. A failed request of his own counts even while a list is loading him.
  if ((!status && !isInBatch) || hasFailed) {
    return (
      <SyncUserStatusButton
        isSmall={isSmall}
        hasFailed={Boolean(status) && hasFailed}
        loading={isFetching}
        onPress={() => data.onGetUserStatus(userId)}
      />
    )
  }
  if (isInBatch) return <LoadingStatusChip isSmall={isSmall} />

  // After a failed list load an earlier status is still shown, but it can't be changed until a
  // load succeeds.
  const canChange = actions.change_status && !isOutOfDate
  const open = () => setIsOpen(true)
  // Choosing the current status just closes the sheet. When saving fails, the await throws before
  // the sheet is closed.
  const choose = async (statusId: string) => {
    if (statusId !== status?.id) await data.onChangeUserStatus(userId, statusId)
    setIsOpen(false)
  }
  return (
    <>
      {status?.id && <CurrentUserStatusChip status={status} isSmall={isSmall} onPress={canChange ? open : undefined} />}
      {!status?.id && canChange && <AddUserStatusChip isSmall={isSmall} onPress={open} />}
      {canChange && isOpen && (
        <StatusPickerSlide
          currentStatusId={status?.id}
          isSaving={isSaving}
          // A failure has its own message, and the sheet stays.
          onChoose={(statusId) => choose(statusId).catch(noOp)}
          onClose={() => setIsOpen(false)}
        />
      )}
    </>
  )
}

export default ScoutingPlayerStatus
