/*
 * Draws a ghost icon button whose press deletes nothing by itself: it hands a translated question
 * to `askToDelete`, together with the caller's `onDelete`. While `isLoading` is set, the button is
 * disabled.
 */
import { translate as translateApp } from '#/i18n/app'
import { askToDelete } from './askToDelete'
import { IconButton } from './IconButton'

type Props = {
  onDelete: () => void
  /** It is being deleted. */
  isLoading?: boolean
}

export const HeaderDeleteButton = ({ onDelete, isLoading }: Props) => {
  const ask = () =>
    askToDelete({
      title: translateApp('confirmation'),
      message: translateApp('extra_event.d_confirm_content'),
      answer: translateApp('delete'),
      onDelete,
    })
  return <IconButton variant="ghost" iconName="delete-outline" disabled={isLoading} onPress={ask} />
}
