import { translate as translateApp } from '#/i18n/app'
import { alert } from '#/platform/alert'
import { IconButton } from './IconButton'

type Props = {
  onDelete: () => void
  /** It is being deleted. */
  isLoading?: boolean
}

export const HeaderDeleteButton = ({ onDelete, isLoading }: Props) => {
  const ask = () =>
    alert(
      translateApp('confirmation'),
      translateApp('extra_event.d_confirm_content'),
      [
        { text: translateApp('cancel'), style: 'cancel' },
        { text: translateApp('delete'), style: 'destructive', onPress: () => onDelete() },
      ],
      { cancelable: true },
    )
  return <IconButton variant="ghost" iconName="delete-outline" disabled={isLoading} onPress={ask} />
}
