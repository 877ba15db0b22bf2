/*
 * Offers the users from the scouting context's view_calendar permission list as a multiple choice,
 * and turns the chosen ids into staff records for the caller to save. It reads that list but asks
 * for it only on a retry, so the first load has to be started elsewhere. Loading, failure and an
 * empty list each end the render early; isInitial decides whether they fill the space or stay
 * small or invisible. The select's trigger comes from the caller through renderSelect.
 */
import type { ReactNode } from 'react'
import type { GameStaff, GameStaffInput } from '#/club/games/gameRecords'
import { type ScoutingUser, useScouting } from '#/club/scouting/ScoutingContext'
import { Select } from '#/forms/Select'
import { translateUserName } from '#/i18n/labels'
import { translate, translateScouting } from '#/i18n/toolkit'
import { compareNames } from '#/model/compareTexts'
import { GameStaffRole } from '#/model/enums'
import { noOp } from '#/session/PreferenceManager'
import { useSdk } from '#/session/SdkContext'
import { Skeleton } from '#/ui/components/Skeleton'
import { Typography } from '#/ui/components/Typography'
import { UserAvatar } from '#/ui/components/UserAvatar'
import { ErrorGetScouts } from './ErrorGetScouts'

export type UpdateScouts = (scouts: GameStaffInput[], isSilent?: boolean) => void

type Props = {
  /** Stands alone in an empty list. */
  isInitial?: boolean
  selectedScouts: GameStaff[]
  connectedUserId?: string | null
  isSaving: boolean
  onUpdateScoutsAssignation: UpdateScouts
  renderSelect: (open: () => void) => ReactNode
}

/**
 * These ids both group the options and tell getSectionTitle which heading to show.
 */
const [MYSELF, SCOUTS] = ['myself', 'scouts']

/**
 * Puts the connected user first and sorts the others by name in the given locale. If Zoe is
 * connected, the users Ben, Zoe and Ana come out as Zoe, Ana, Ben, since group order 0 beats 1
 * before names are compared. Users that aren't loaded give an empty list.
 */
const listScouts = (users: ScoutingUser[] | undefined, connectedUserId: string | null | undefined, locale: string) =>
  (users ?? [])
    .map((user) => {
      const isMyself = user.id === connectedUserId
      const label = translateUserName(user)
      return {
        value: user.id,
        label,
        groupId: isMyself ? MYSELF : SCOUTS,
        groupOrder: isMyself ? 0 : 1,
        icon: <UserAvatar userId={user.id} name={label} avatarProps={{ size: 'xs' }} />,
      }
    })
    .sort((one, other) => one.groupOrder - other.groupOrder || compareNames(one.label, other.label, locale))

/** Whoever stays keeps the kind of report. */
export const toScoutInputs = (userIds: string[], selectedScouts: GameStaff[]): GameStaffInput[] =>
  userIds.map((userId) => ({
    userId,
    role: GameStaffRole.Scout,
    reportType: selectedScouts.find(({ participant }) => participant.userInfo.id === userId)?.reportType,
  }))

/** Chooses who watches a game. */
export const ScoutAssignationEditBtn = ({ isInitial, selectedScouts, connectedUserId, isSaving, ...props }: Props) => {
  const { locale } = useSdk()
  const { users, isLoading, hasFailed, onGetUserCalendarPermissions } = useScouting((scouting) => ({
    users: scouting.calendarUserPermissions?.permissions.view_calendar,
    isLoading: Boolean(scouting.loadingMap.onGetUserCalendarPermissions),
    hasFailed: Boolean(scouting.errorMap.onGetUserCalendarPermissions),
    onGetUserCalendarPermissions: scouting.onGetUserCalendarPermissions,
  }))
  // Beside an existing list nothing is drawn while users load; alone, a skeleton holds the place.
  if (isLoading) return isInitial ? <Skeleton /> : null
  if (hasFailed) {
    // A repeated failure is caught here, and the error view then follows from the store's
    // errorMap.
    const retry = () => onGetUserCalendarPermissions().catch(noOp)
    return <ErrorGetScouts isSmall={!isInitial} isLoading={isSaving} onRetry={retry} />
  }
  const options = listScouts(users, connectedUserId, locale)
  if (options.length === 0) return isInitial ? <Typography>{translate('game.empty_scout_list')}</Typography> : null
  // The selected scouts are looked up again on each change, because the select returns bare ids
  // and the kind of report would otherwise be lost. Clearing the choice passes on an empty array.
  return (
    <Select
      multiple
      enabledSearch
      enabledCheckAll
      isLoading={isSaving}
      options={options}
      value={selectedScouts.map(({ participant }) => participant.userInfo.id)}
      getSectionTitle={(groupId) => (groupId === MYSELF ? translate('myself') : translateScouting('scouts'))}
      onChange={(userIds) => props.onUpdateScoutsAssignation(toScoutInputs(userIds, selectedScouts))}
      renderSelect={props.renderSelect}
    />
  )
}
