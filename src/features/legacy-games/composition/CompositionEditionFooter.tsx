/*
 * Draws the reset and save buttons under a composition that is being edited. Saving goes through a
 * confirmation first, while reset calls the parent at once.
 */
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { alert } from '#/platform/alert'
import { Button } from '#/ui/components/Button'
import { VIEW_SPACING } from '#/ui/theme/spacing'

type Props = {
  onSaveLineup: () => void
  onReset: () => void
  isDirty: boolean
  isCreating: boolean
  isLoading: boolean
}

export const CompositionEditionFooter = ({ onSaveLineup, onReset, isDirty, isCreating, isLoading }: Props) => {
  // onSaveLineup hangs on the "yes" button alone, so cancelling leaves the edits as they are.
  const ask = () =>
    alert(
      translate('save'),
      translate('game.lineup.save_confirmation'),
      [
        { text: translate('cancel'), style: 'cancel' },
        { text: translate('yes'), onPress: onSaveLineup },
      ],
      { cancelable: true },
    )
  // Without the reset button, when isCreating is set, save fills the row, as both have flex 1.
  return (
    <View style={styles.row}>
      {!isCreating && (
        <Button flex={1} borderRadius="full" variant="outlined" disabled={isLoading} onPress={onReset}>
          {translate('reset')}
        </Button>
      )}
      <Button flex={1} borderRadius="full" disabled={!isDirty} loading={isLoading} onPress={ask}>
        {translate('save')}
      </Button>
    </View>
  )
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: VIEW_SPACING } })
