/*
 * Offers the people in usersMap as a searchable multiple choice sorted by label. The choice itself
 * is held by the parent, which gets the new ids through onSelectUsersChange.
 */
import { Select } from '#/forms/Select'
import { translateUserName } from '#/i18n/labels'
import { compareLabels } from '#/model/compareTexts'
import { type SelectedUsersProps, UserCalendarsRenderSelectUsers } from './UserCalendarsRenderSelectUsers'

type Props = SelectedUsersProps & { onSelectUsersChange: (userIds: string[]) => void }

const maxUsers = 50

/** Chooses the users whose calendars are shown. */
export const UsersCalendarExtraHeader = ({ onSelectUsersChange, ...props }: Props) => {
  // Entries without a user are dropped. flatMap builds a new array, so sorting in place is
  // harmless here.
  const options = Object.values(props.usersMap)
    .flatMap((user) => (user ? [{ value: user.id, label: translateUserName(user) }] : []))
    .sort(compareLabels)
  return (
    <Select<string>
      multiple
      enabledSearch
      maxItemsSelected={maxUsers}
      options={options}
      value={props.userIds}
      onChange={onSelectUsersChange}
      renderSelect={(open) => <UserCalendarsRenderSelectUsers {...props} onPress={open} />}
    />
  )
}
