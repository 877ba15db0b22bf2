/*
 * Puts an edit and a delete button into the navigation header. Both are icons only, so the
 * translated accessibility labels are what a screen reader announces.
 */
import { translate } from '#/i18n/toolkit'
import { NavigationHeaderWrapper } from '#/navigation/views/NavigationHeaderWrapper'
import { IconButton } from '#/ui/components/IconButton'

/**
 * disabled blocks both buttons together. onDelete runs straight from the press, so any
 * confirmation is up to the caller.
 */
type Props = { onEdit: () => void; onDelete: () => void; disabled?: boolean }

export const HeaderEditDelete = ({ onEdit, onDelete, disabled }: Props) => (
  <NavigationHeaderWrapper numberMaxOfButtons={2}>
    <IconButton
      variant="ghost"
      iconName="pencil-outline"
      accessibilityLabel={translate('edit')}
      disabled={disabled}
      onPress={onEdit}
    />
    <IconButton
      variant="ghost"
      iconName="delete-outline"
      accessibilityLabel={translate('delete')}
      disabled={disabled}
      onPress={onDelete}
    />
  </NavigationHeaderWrapper>
)
