/*
 * Offers one chip for each context a game exists in and reports the chosen one to the parent. The
 * component keeps no state: the selected chip follows currentContext, so it moves only when the
 * parent passes another value.
 */
import { StyleSheet, View } from 'react-native'
import { translateGameContext } from '#/i18n/labels'
import { compareLabels } from '#/model/compareTexts'
import { GameContext } from '#/model/enums'
import { Chip } from '#/ui/components/Chip'
import { THEME_SPACING } from '#/ui/theme/spacing'

export type GameContextChipsProps = {
  /** Where the game exists. */
  contexts?: GameContext[]
  currentContext: GameContext
  isDisabled?: boolean
  onPressContext: (context: GameContext) => void
}

/** Switches between the copies of a game. */
export const GameContextChips = ({ contexts, currentContext, isDisabled, onPressContext }: GameContextChipsProps) => {
  // With a single context there is nothing to switch to, so the row appears from two contexts on.
  if (!contexts || contexts.length < 2) return null
  // Official sorts first because its flag counts as 1: compared with another chip it gives 0 - 1 =
  // -1. Two other chips give 0 and fall through to the label order. The sort works on the array
  // made by map, so the contexts prop keeps its order.
  const chips = contexts
    .map((context) => ({ context, label: translateGameContext(context), isFirst: context === GameContext.Official }))
    .sort((one, other) => Number(other.isFirst) - Number(one.isFirst) || compareLabels(one, other))
  return (
    <View style={styles.row}>
      {chips.map(({ context, label }) => {
        // The current chip stays pressable in appearance, but its press is swallowed and does not
        // reach onPressContext.
        const isCurrent = context === currentContext
        return (
          <Chip
            key={context}
            variant={isCurrent ? 'contained' : 'outlined'}
            isSelected={isCurrent}
            disabled={isDisabled}
            onPress={() => !isCurrent && onPressContext(context)}
          >
            {label}
          </Chip>
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: THEME_SPACING },
})
