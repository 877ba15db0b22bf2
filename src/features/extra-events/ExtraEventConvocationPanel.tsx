/*
 * Puts itself between the invitee list and the store's actions, so that a change of the selection
 * is first reported as an edit and then carried out.
 */
import { useContext } from 'react'
import { FormEditedContext } from '#/forms/formData'
import type { ConvocationUser } from './extraEventRecords'
import { InviteeSelectionList } from './InviteeSelectionList'

export type ExtraEventConvocationPanelProps = {
  users: ConvocationUser[]
  selectedUserMap: Readonly<Record<string, true>>
  onToggleSelectUser: (userId: string) => void
  onToggleAllUsers: (isSelected: boolean) => void
  onRefresh: () => Promise<unknown>
}

export const ExtraEventConvocationPanel = ({
  onToggleSelectUser,
  onToggleAllUsers,
  ...props
}: ExtraEventConvocationPanelProps) => {
  // The context may hold no callback. The optional calls below then do nothing, and the selection
  // changes all the same.
  const onEdited = useContext(FormEditedContext)
  return (
    <InviteeSelectionList
      {...props}
      onToggleSelectUser={(userId) => {
        onEdited?.()
        onToggleSelectUser(userId)
      }}
      onToggleAllUsers={(isSelected) => {
        onEdited?.()
        onToggleAllUsers(isSelected)
      }}
    />
  )
}
