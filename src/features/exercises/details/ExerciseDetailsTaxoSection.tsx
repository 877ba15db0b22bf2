/*
 * Draws one configured row of sheet entries as a card. Group ids without an entry in
 * associationMap are filtered out first, and a row left with none draws no card.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { Card } from '#/ui/components/Card'
import { Typography } from '#/ui/components/Typography'
import { THEME_SPACING } from '#/ui/theme/spacing'
import type { SheetSection, SheetSections } from '../exerciseSheet'

type Props = {
  /** Taxonomy groups and fields. */
  groupIds: string[]
  /**
   * Keyed by the same ids that groupIds holds.
   */
  associationMap: SheetSections
  style?: StyleProp<ViewStyle>
}

/** One row of the exercise's sheet, in two columns when it has several places. */
export const ExerciseDetailsTaxoSection = ({ groupIds, associationMap, style }: Props) => {
  const shownIds = groupIds.filter((id) => associationMap[id])
  if (shownIds.length === 0) return null
  // The width depends on the configured ids, not on those shown: if one of a pair is missing, the
  // other still takes 50%.
  return (
    <Card style={[styles.card, style]}>
      {shownIds.map((id) => (
        <ExerciseModalSection key={id} {...associationMap[id]} width={groupIds.length > 1 ? '50%' : '100%'} />
      ))}
    </Card>
  )
}

type SectionProps = Partial<SheetSection> & { width?: `${number}%` }

export const ExerciseModalSection = ({ title, content, width }: SectionProps) => (
  <View style={[styles.section, { width }]}>
    <Typography color="primary">{title}</Typography>
    {content ? <Typography>{Array.isArray(content) ? writeList(content) : content}</Typography> : null}
  </View>
)

/**
 * An empty array is truthy and so reaches this function, which writes the "no data" text; an empty
 * string or missing content shows the title alone.
 */
const writeList = (lines: string[]) => (lines.length > 0 ? lines.join('\n') : translate('no_data'))

const styles = StyleSheet.create({
  card: { flexDirection: 'row', flexWrap: 'wrap', rowGap: THEME_SPACING },
  section: { paddingRight: THEME_SPACING },
})
