/*
 * Finds the icon for a question's category. The table is written by icon, because several
 * categories share one, and is turned round once, when the module loads, into a map from category
 * to icon name that every lookup reads.
 */
import { QuestionCategory } from '#/model/enums'
import { Icon, type IconSize } from '#/ui/components/Icon'

/**
 * A category belongs under one icon only: if it stood under two, the later entry would win in the
 * map below.
 */
const icons: Record<string, QuestionCategory[]> = {
  'heart-outline': [
    QuestionCategory.Personal_life,
    QuestionCategory.Pleasure,
    QuestionCategory.Pleasure_1,
    QuestionCategory.Pleasure_2,
  ],
  'clipboard-check-outline': [QuestionCategory.Performance],
  'gender-female': [QuestionCategory.Menstrual, QuestionCategory.Menstrual_2],
  'emoticon-happy-outline': [QuestionCategory.Stress, QuestionCategory.Mood],
  'head-heart-outline': [QuestionCategory.Feeling, QuestionCategory.Feeling_2],
  'silverware-fork-knife': [QuestionCategory.Food],
  'heart-pulse': [
    QuestionCategory.Recovery,
    QuestionCategory.Injury_1,
    QuestionCategory.Injury_2,
    QuestionCategory.Injury_3,
    QuestionCategory.Injury_4,
    QuestionCategory.Pain,
    QuestionCategory.Douleur,
    QuestionCategory.Sick,
  ],
  'bed-outline': [
    QuestionCategory.Sleep,
    QuestionCategory.Sleep_2,
    QuestionCategory.Fatigue,
    QuestionCategory.Fatigue_2,
  ],
  'arm-flex-outline': [
    QuestionCategory.Condition,
    QuestionCategory.Confiance,
    QuestionCategory.Fitness,
    QuestionCategory.Fitness_1,
    QuestionCategory.Fitness_2,
  ],
  'transit-connection-horizontal': [QuestionCategory.Intensity_1],
  'trending-up': [QuestionCategory.Intensity_2],
  'chart-gantt': [QuestionCategory.AnalysisVar],
}
/**
 * The entry for silverware-fork-knife with Food becomes the pair Food, silverware-fork-knife. The
 * keys are typed as plain strings so that any category string can be looked up.
 */
const iconOfCategory = new Map<string, string>(
  Object.entries(icons).flatMap(([name, categories]) => categories.map((category) => [category, name] as const)),
)

/**
 * A category that the table doesn't list gets the general checkbox icon instead of none, so a new
 * category works before it has an entry. Null and undefined are looked up as an empty string.
 */
export const extractQuestionCategoryIcon = (category: string | null | undefined) =>
  iconOfCategory.get(category ?? '') ?? 'checkbox-marked-outline'

type Props = { category?: string | null; size?: IconSize; color?: string }

/** What a question is about. */
export const QuestionCategoryIcon = ({ category, size = 16, color }: Props) => (
  <Icon name={extractQuestionCategoryIcon(category)} size={size} color={color} />
)
