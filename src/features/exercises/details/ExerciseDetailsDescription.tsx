/*
 * Lists the written parts of an exercise as titled cards. A table built for the product and
 * organization gives the order, titles and icons, and each row is then looked up in the exercise's
 * exerciseOption. Rows without text are dropped, so the result may be an empty container.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import type { Exercise, ExerciseField } from '#/club/exercises/exerciseRecords'
import { translateExercise } from '#/i18n/toolkit'
import { Products } from '#/model/enums'
import { Typography } from '#/ui/components/Typography'
import { THEME_SPACING_2, VIEW_SPACING } from '#/ui/theme/spacing'
import { ExerciseDetailsSection } from './ExerciseDetailsSection'
import {
  getAdviceTranslationKey,
  getChecklistTranslationKey,
  getCriteriaTranslationKey,
  getExerciseDescriptionTranslationKey,
  getInstallationTranslationKey,
  getObjectiveTranslationKey,
} from './sectionTitles'

type Props = {
  exercise?: Exercise | null
  organizationId?: string | null
  product?: string | null
  style?: StyleProp<ViewStyle>
}

/**
 * The field serves both as the key into exerciseOption and as the React key, so it may appear only
 * once in the list.
 */
type Section = [field: ExerciseField, titleKey: string, iconName: string]

/**
 * Array order is display order. The pedagogic method is spread in for one product only, just
 * before the purpose; for others the spread adds an empty array and leaves no gap.
 */
const getSections = (product?: string | null, organizationId?: string | null): Section[] => [
  ['objective', getObjectiveTranslationKey(product), 'album'],
  ['exerciseDescription', getExerciseDescriptionTranslationKey(organizationId), 'cog'],
  ['advice', getAdviceTranslationKey(product), 'check-circle'],
  ['criteria', getCriteriaTranslationKey(product, organizationId), 'key'],
  ['variable', 'label.variant', 'call-split'],
  ['checklist', getChecklistTranslationKey(organizationId), 'cog'],
  ['installation', getInstallationTranslationKey(product, organizationId), 'clipboard-text'],
  ...(product === Products.ZerudiZoDIR ? [['pedagogicMethod', 'label.pedagogic_method', 'eye'] satisfies Section] : []),
  ['purpose', 'label.purpose', 'alert-circle'],
]

/** What the exercise is about and how it is done, in words. */
export const ExerciseDetailsDescription = ({ exercise, organizationId, product, style }: Props) => (
  <View style={[styles.sections, style]}>
    {getSections(product, organizationId).map(([field, titleKey, iconName]) => {
      // A missing exercise or exerciseOption gives undefined here, which counts as no text.
      const text = exercise?.exerciseOption?.[field]
      // The title goes with the text: a purpose of '' shows no "purpose" card at all.
      return text ? (
        <ExerciseDetailsSection key={field} title={translateExercise(titleKey)} iconName={iconName}>
          <Typography>{text}</Typography>
        </ExerciseDetailsSection>
      ) : null
    })}
  </View>
)

const styles = StyleSheet.create({ sections: { gap: THEME_SPACING_2, marginBottom: VIEW_SPACING } })
