import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { CENTER_ROW } from '#/ui/theme/layout'
import { THEME_SPACING_2, THEME_SPACING_4 } from '#/ui/theme/spacing'
import { Checkbox } from './Checkbox'
import { Touchable } from './Touchable'

type Props = {
  /** What a screen reader calls the box. */
  label: string
  isChecked: boolean
  onToggle: () => void
  /** Only the end of the row reacts to a press. */
  disabledLine?: boolean
  /** In place of the box. */
  renderEnd?: ReactNode
  children: ReactNode
}

const boxSize = 18

/** Somebody or something to choose from a list. */
export const CheckboxRow = ({ label, isChecked, onToggle, disabledLine, renderEnd, children }: Props) => (
  <View style={[CENTER_ROW, styles.row]}>
    {/* Screen readers and keyboards find the end of the row alone. */}
    <Touchable
      role="none"
      accessible={false}
      focusable={false}
      disabled={disabledLine}
      onPress={onToggle}
      style={[CENTER_ROW, styles.line]}
    >
      {children}
    </Touchable>
    {renderEnd || (
      <View style={styles.box}>
        <Checkbox size={boxSize} checked={isChecked} onValueChange={onToggle} accessibilityLabel={label} />
      </View>
    )}
  </View>
)

const styles = StyleSheet.create({
  row: { gap: THEME_SPACING_2, paddingHorizontal: THEME_SPACING_4 },
  line: { flex: 1, gap: THEME_SPACING_2, minHeight: 48 },
  box: { width: boxSize, height: boxSize },
})
