import { StyleSheet, View } from 'react-native'
import type { ShortlistCategory } from '#/club/shortlists/shortlistRecords'
import { Icon } from '#/ui/components/Icon'
import { getContrastColor } from '#/ui/theme/colors'
import { FULLY_CENTER } from '#/ui/theme/layout'

/** A category in one sign: its colour, and whether it stands for a place on the pitch. */
export const CategoryDot = ({ category }: { category: Pick<ShortlistCategory, 'color' | 'positionId'> }) => {
  const { color, positionId } = category
  return (
    <View style={[styles.dot, color ? { backgroundColor: color } : null]}>
      <Icon
        name={positionId ? 'soccer-field' : 'label-outline'}
        size={12}
        color={color ? getContrastColor(color) : undefined}
      />
    </View>
  )
}

const size = 20

const styles = StyleSheet.create({ dot: { ...FULLY_CENTER, width: size, height: size, borderRadius: size / 2 } })
