/*
 * Lists the scouts of a game and lets them be added, changed or given another report type. Nothing
 * is edited in place: a change builds the full new staff list and hands it to
 * onUpdateScoutsAssignation, and the display follows when the parent passes new staffs. The
 * scouting store tells who can be a scout. The only local state is the user whose report type is
 * being chosen.
 */
import { useState } from 'react'
import type { GameStaff } from '#/club/games/gameRecords'
import { getUserId } from '#/club/games/teamSheets'
import { useScouting } from '#/club/scouting/ScoutingContext'
import { getReportTypeValues } from '#/club/scouting-events/getReportTypeValues'
import { translate } from '#/i18n/toolkit'
import { GameStaffRole, type ScoutingReportType } from '#/model/enums'
import { Button } from '#/ui/components/Button'
import { IconButton } from '#/ui/components/IconButton'
import { SlideActions } from '#/ui/components/SlideActions'
import { Stack } from '#/ui/components/Stack'
import { GameLinkedStaff } from '../assignments/GameLinkedStaff'
import { convertGameStaffsToGameStaffInput } from '../gameParticipants'
import { ScoutAssignationEditBtn, type UpdateScouts } from './ScoutAssignationEditBtn'

type GameScoutsProps = {
  /** The scouts of the game. */
  staffs: GameStaff[]
  connectedUserId?: string | null
  canEditGame: boolean
  isSaving: boolean
  /** Takes all scouts of the game. */
  onUpdateScoutsAssignation: UpdateScouts
  disabledCard?: boolean
  disabledPadding?: boolean
}

/** Who watches a game, from where, and the means to change it. */
export const GameScouts = (props: GameScoutsProps) => {
  // What remains in display are the two layout flags, which go on to GameLinkedStaff untouched.
  const { staffs, connectedUserId, canEditGame, isSaving, onUpdateScoutsAssignation, ...display } = props
  // Empty while the permissions are not loaded, and then nobody counts as a possible scout.
  const scouts = useScouting(({ calendarUserPermissions }) => calendarUserPermissions?.permissions.view_calendar) ?? []
  const [pressedUserId, setPressedUserId] = useState<string | null>(null)
  const canScout = scouts.some(({ id }) => id === connectedUserId)
  // True when the connected user is the only possible scout. Choosing from a list of one makes no
  // sense, so the empty state then drops the button for adding scouts and leaves the direct one.
  const isAlone = canScout && scouts.length === 1
  const isAssigned = staffs.some((staff) => getUserId(staff) === connectedUserId)
  const isEmpty = staffs.length === 0

  const assignMe = () => {
    // Without a user id there is nobody to assign, so no update is sent.
    if (!connectedUserId) return
    const me = { userId: connectedUserId, role: GameStaffRole.Scout }
    // The present staff has to go along, since the callback takes the full list and not an
    // addition. Two scouts plus the user make a list of three.
    onUpdateScoutsAssignation([...convertGameStaffsToGameStaffInput(staffs), me])
  }
  const chooseReportType = (reportType: ScoutingReportType) => {
    // Copies the pressed scout with the new type and leaves the others as they are, in the same
    // order. The staffs prop is not modified, so the old type stays visible until the parent
    // delivers the change.
    const changed = staffs.map((staff) => (getUserId(staff) === pressedUserId ? { ...staff, reportType } : staff))
    onUpdateScoutsAssignation(convertGameStaffsToGameStaffInput(changed), true)
  }

  // False once the user is assigned, which keeps him from being added twice. The same element
  // serves the empty state and the footer; the footer checks isEmpty so that it does not appear in
  // both.
  const assignMeButton = !isAssigned && canScout && (
    <Button isSmall variant="ghost" startIconName="account-plus" loading={isSaving} onPress={assignMe}>
      {translate('game.assign_me')}
    </Button>
  )
  // Shared by the two edit buttons, the pencil beside a filled list and the larger one in the
  // empty state, so both start from the same selection.
  const select = { selectedScouts: staffs, connectedUserId, isSaving, onUpdateScoutsAssignation }
  // While a save is running, or without the right to edit, onPressUser is undefined and the report
  // type sheet cannot be opened from the list. This avoids building a second change on a staff
  // list that is about to be replaced.
  return (
    <>
      <GameLinkedStaff
        staffs={staffs}
        connectedUserId={connectedUserId}
        {...display}
        onPressUser={canEditGame && !isSaving ? setPressedUserId : undefined}
        renderAction={
          canEditGame && (
            <ScoutAssignationEditBtn
              {...select}
              renderSelect={(open) => (
                <IconButton isSmall variant="ghost" iconName="pencil" loading={isSaving} onPress={open} />
              )}
            />
          )
        }
        renderEmpty={
          canEditGame && (
            <Stack>
              {!isAlone && (
                <ScoutAssignationEditBtn
                  {...select}
                  isInitial
                  renderSelect={(open) => (
                    <Button borderRadius="full" loading={isSaving} onPress={open}>
                      {translate('game.add_scouts')}
                    </Button>
                  )}
                />
              )}
              {assignMeButton}
            </Stack>
          )
        }
        renderFooter={!isEmpty && assignMeButton}
      />
      <SlideActions
        isOpen={Boolean(pressedUserId)}
        onClose={() => setPressedUserId(null)}
        options={getReportTypeValues().map(({ value, label, icon }) => ({
          id: value,
          text: label,
          icon,
          selected: staffs.some((staff) => getUserId(staff) === pressedUserId && staff.reportType === value),
          // Reads pressedUserId to find the scout, so the sheet must still have its user when the
          // action runs.
          action: () => chooseReportType(value),
        }))}
      />
    </>
  )
}
