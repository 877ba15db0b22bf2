/*
 * Shows exercise tags as a row of chips, named by the taxonomies from the context. While these
 * load, a skeleton takes the place of the row; an id without a taxonomy is shown as it is.
 */
import { StyleSheet, View } from 'react-native'
import { useTaxonomies } from '#/club/exercises/TaxonomiesContext'
import { Chip } from '#/ui/components/Chip'
import { Skeleton } from '#/ui/components/Skeleton'
import { THEME_SPACING } from '#/ui/theme/spacing'

type Props = { tags: string[]; maxTags?: number }

export const ExerciseTags = ({ tags, maxTags = tags.length }: Props) => {
  const { taxonomyMap, isLoading } = useTaxonomies(({ taxonomyMap, loadingMap }) => ({
    taxonomyMap,
    isLoading: loadingMap.onGetTaxonomies,
  }))
  if (isLoading) return <Skeleton width={100} height={24} />
  // Three tags with a limit of 2 leave 1, shown as "+1". Without a limit this is 0 and the extra
  // chip is left out.
  const hiddenCount = tags.length - maxTags
  return (
    <View style={styles.row}>
      {tags.slice(0, maxTags).map((id) => (
        <Chip key={id} variant="outlined" style={styles.tag}>
          {taxonomyMap[id]?.value ?? id}
        </Chip>
      ))}
      {hiddenCount > 0 && <Chip variant="outlined">{`+${hiddenCount}`}</Chip>}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: THEME_SPACING },
  tag: { flexShrink: 1 },
})
