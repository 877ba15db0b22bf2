/*
 * Draws the position in the wizard as a row of bars, the active one opaque and the others faded.
 * Screen readers get the row as a single progress bar with the panel's title as its name.
 */
import { useContext } from 'react'
import { StyleSheet, View } from 'react-native'
import { useTheme } from '#/ui/theme/useTheme'
import { WizardContext } from './WizardContext'

/** One bar for each panel. */
export const WizardStepper = () => {
  const { visiblePanels, activePanelIndex } = useContext(WizardContext)
  const { readable } = useTheme()
  // A single panel has no progress to show, and none at all would give a range from 1 to 0.
  if (visiblePanels.length <= 1) return null
  // Positions count from 0 and the told values from 1: position 1 of three panels becomes "2 / 3".
  return (
    <View
      style={styles.row}
      accessible
      role="progressbar"
      aria-label={visiblePanels[activePanelIndex]?.title ?? undefined}
      aria-valuemin={1}
      aria-valuemax={visiblePanels.length}
      aria-valuenow={activePanelIndex + 1}
      // Else phones tell a share of a hundred.
      aria-valuetext={`${activePanelIndex + 1} / ${visiblePanels.length}`}
    >
      {visiblePanels.map(({ id }, index) => (
        <View
          key={id}
          style={[
            styles.bar,
            {
              borderColor: readable.primary,
              backgroundColor: readable.primary,
              opacity: index === activePanelIndex ? 1 : 0.4,
            },
          ]}
        />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignSelf: 'stretch', gap: 4, marginBottom: 16, marginHorizontal: 8 },
  bar: { flex: 1, height: 8, borderWidth: 1, borderRadius: 4 },
})
