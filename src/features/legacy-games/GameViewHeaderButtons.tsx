/*
 * Renders the edit and delete buttons for a game's header, where deletion goes through a
 * confirmation first.
 */
import { translate } from '#/i18n/toolkit'
import { NavigationHeaderWrapper } from '#/navigation/views/NavigationHeaderWrapper'
import { askToDelete } from '#/ui/components/askToDelete'
import { IconButton } from '#/ui/components/IconButton'

type Props = {
  onNavigateEdit: () => void
  onDeleteGame: () => void
  /**
   * Disables both buttons but keeps them in place, whereas `disabledDelete` removes the delete
   * button altogether.
   */
  disabledButtons?: boolean
  /** A federation's game stays. */
  disabledDelete?: boolean
}

export const GameViewHeaderButtons = ({ onNavigateEdit, onDeleteGame, disabledButtons, disabledDelete }: Props) => {
  // `onDeleteGame` is handed to the dialog as its delete callback and isn't called here, so a
  // press on the icon alone deletes nothing.
  const ask = () =>
    askToDelete({
      title: translate('game.delete.title'),
      message: translate('game.delete.description'),
      onDelete: onDeleteGame,
    })
  return (
    <NavigationHeaderWrapper numberMaxOfButtons={2}>
      <IconButton
        variant="ghost"
        iconName="pencil-outline"
        accessibilityLabel={translate('edit')}
        disabled={disabledButtons}
        onPress={onNavigateEdit}
      />
      {!disabledDelete && (
        <IconButton
          variant="ghost"
          iconName="delete-outline"
          accessibilityLabel={translate('delete')}
          disabled={disabledButtons}
          onPress={ask}
        />
      )}
    </NavigationHeaderWrapper>
  )
}
