/*
 * Stacks categories in one card, with a line between neighbours.
 */
import { StyleSheet, View } from 'react-native'
import type { MediaCategory } from '#/api/services/notes'
import { Card } from '#/ui/components/Card'
import { Divider } from '#/ui/components/Divider'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'
import { CategoryFolder } from './CategoryFolder'
import type { OnPressSeeAll } from './MediaCenter'

type Props = { categories: MediaCategory[]; onPressSeeAll: OnPressSeeAll }

/**
 * The divider belongs to the row below it and is left out for the first, so three categories get
 * two dividers and none hangs at an edge. Ids have to be unique, as they are the keys.
 */
export const CategoryFolders = ({ categories, onPressSeeAll }: Props) => (
  <Card style={styles.rows}>
    {categories.map((category, index) => (
      <View key={category.id} style={styles.rows}>
        {index > 0 && <Divider style={styles.divider} />}
        <CategoryFolder category={category} onPressSeeAll={onPressSeeAll} />
      </View>
    ))}
  </Card>
)

const styles = StyleSheet.create({ rows: { gap: THEME_SPACING_2 }, divider: { opacity: 0.5 } })
