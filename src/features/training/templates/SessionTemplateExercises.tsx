/*
 * Shows a template's exercises read-only inside a card and opens the details screen from a pressed
 * one. The list doesn't scroll by itself, as it sits within the scrolling view of the template.
 * List and details share one sorted array, so the pressed index fits both.
 */
import { StyleSheet } from 'react-native'
import { sortExercises } from '#/club/training/exerciseEntries'
import type { SessionTemplateRecord } from '#/club/training/templates/templateRules'
import { ExerciseList } from '#/features/exercises/list/ExerciseList'
import { translate } from '#/i18n/toolkit'
import { Navigation } from '#/navigation/Navigation'
import { useSdk } from '#/session/SdkContext'
import { Card } from '#/ui/components/Card'
import { Heading } from '#/ui/components/Heading'
import { CARD_PADDING, VIEW_SPACING } from '#/ui/theme/spacing'

type Props = { template: SessionTemplateRecord; accountSubscriptionId?: string | null }

/** What is done in the session, in its order and with the template's values. */
export const SessionTemplateExercises = ({ template: { exercises, teamIds }, accountSubscriptionId }: Props) => {
  // Has to stay above the early return, since hooks must run in the same order on each render.
  const { teamAccountSubscriptionMap } = useSdk()
  // A template without teams shows no exercises either. This also guarantees that `teamIds[0]`
  // exists when a press falls back to the subscription of the first team.
  if (!exercises?.length || !teamIds?.length) return null
  const ordered = sortExercises(exercises)
  // Same order as `ordered`; used to find the position by id when the list passes no index.
  const exerciseIds = ordered.map(({ id }) => id)
  return (
    <Card disabledPadding style={styles.card}>
      <Heading style={styles.heading}>{translate('exercises')}</Heading>
      <ExerciseList
        isLazy
        displaySelectedOnly
        disabledParamsEdition
        disabledCards
        disabledScroll
        accountSubscriptionId={accountSubscriptionId}
        emptyMessage={translate('x_exercises', { count: 0 })}
        selectedExercises={ordered}
        onPressExercise={({ id, base }, index) =>
          Navigation.onNavigate('ExerciseDetails', {
            accountSubscriptionId: accountSubscriptionId || teamAccountSubscriptionMap[teamIds[0]],
            parameters: ordered,
            exerciseIds,
            defaultIndex: index ?? exerciseIds.indexOf(id),
            title: base?.title,
          })
        }
      />
    </Card>
  )
}

const styles = StyleSheet.create({
  card: { paddingVertical: CARD_PADDING, gap: VIEW_SPACING },
  heading: { paddingHorizontal: CARD_PADDING },
})
