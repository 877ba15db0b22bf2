/*
 * Lets the user choose one colour from a row of round swatches that acts as a radio group. A
 * leading null swatch takes the colour away, unless the field is required. Each press hands that
 * swatch's colour, or null, straight to `onChange`; nothing is kept here, so the ring moves only
 * when the owner passes a new `value`.
 */
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { Icon } from '#/ui/components/Icon'
import { Touchable } from '#/ui/components/Touchable'
import { getTouchMargin } from '#/ui/components/touchArea'
import { getContrastColor } from '#/ui/theme/colors'
import { kvColor } from '#/ui/theme/kvColor'
import { useTheme } from '#/ui/theme/useTheme'
import { FormControlWrapper } from './FieldFrame'
import type { FormFieldProps } from './fieldProps'

export type ColorPickerProps = FormFieldProps & {
  value?: string | null
  onChange: (color: string | null) => void
  /** In place of the default colours. */
  colors?: readonly string[]
  isSmall?: boolean
  /** Fills the swatch that takes the colour away. */
  backgroundColor?: string
}

const defaultColors = [
  kvColor.blue.light,
  kvColor.green.light,
  kvColor.red.light,
  kvColor.orange.light,
  kvColor.yellow.light,
  kvColor.grey.lighter,
  kvColor.blueGrey.lighter,
]

export const ColorPicker = ({
  value,
  onChange,
  colors = defaultColors,
  isSmall,
  backgroundColor,
  label,
  ...frame
}: ColorPickerProps) => {
  const { background, readable, getSpacing } = useTheme()
  const name = label ?? translate('color_picker')
  const resetColor = backgroundColor ?? background.paper
  // Taken from `resetColor` because it also colours the icon in the empty swatch, which has to
  // stand out from that fill.
  const plainRing = getContrastColor(resetColor)
  const size = isSmall ? 30 : 40
  // Half of the gap goes to the `hitSlop` on each side, so the touch areas of two neighbours in a
  // row meet in the middle without overlapping.
  const gap = getSpacing()
  const touchMargin = getTouchMargin(size)
  const swatches = frame.isRequired ? colors : [null, ...colors]
  return (
    <FormControlWrapper {...frame} label={name}>
      <View role="radiogroup" aria-label={name} style={[styles.swatches, { gap }]}>
        {swatches.map((color) => {
          // An unset value selects the null swatch. Colours are compared as plain strings, so a
          // value written in another way, such as '#FFF' where the list has '#ffffff', selects no
          // swatch.
          const isSelected = color ? value === color : !value
          return (
            <Touchable
              key={color}
              role="radio"
              aria-checked={isSelected}
              aria-label={color ?? translate('none')}
              disabled={frame.disabled}
              onPress={() => onChange(color)}
              hitSlop={{ top: touchMargin, right: gap / 2, bottom: touchMargin, left: gap / 2 }}
              style={[
                styles.swatch,
                {
                  width: size,
                  height: size,
                  borderRadius: size / 2,
                  backgroundColor: color ?? resetColor,
                  borderWidth: isSelected ? 2 : 1,
                  borderColor: isSelected ? readable.primary : plainRing,
                },
              ]}
            >
              {!color && <Icon name="water-off-outline" size={size / 2} color={plainRing} />}
            </Touchable>
          )
        })}
      </View>
    </FormControlWrapper>
  )
}

const styles = StyleSheet.create({
  swatches: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' },
  swatch: { alignItems: 'center', justifyContent: 'center' },
})
