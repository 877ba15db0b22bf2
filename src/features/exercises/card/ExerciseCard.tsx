/*
 * Draws an exercise as a card whose height is computed beforehand and not left to its content. The
 * same conditions decide which rows are drawn here and which are summed in `getHeightOfExercise`,
 * so a row added or changed in one place must follow in the other. With training values the card
 * leaves out duration and author and shows the parameters, if there are any to display.
 */
import { StyleSheet, View } from 'react-native'
import type { Exercise } from '#/club/exercises/exerciseRecords'
import { getDurationFormattedLabel } from '#/club/exercises/getDurationFormattedLabel'
import type { SelectedExercise } from '#/club/training/trainingRecords'
import { translate, translateExercise } from '#/i18n/toolkit'
import { Button } from '#/ui/components/Button'
import { Card } from '#/ui/components/Card'
import { Icon } from '#/ui/components/Icon'
import { Typography } from '#/ui/components/Typography'
import { THEME_SPACING } from '#/ui/theme/spacing'
import { ExerciseDetailsAuthor } from '../details/ExerciseDetailsAuthor'
import { ExerciseCardParameters } from '../parameters/ExerciseCardParameters'
import { haveParametersToDisplay } from '../parameters/haveParametersToDisplay'
import { ExerciseCardVisual } from './ExerciseCardVisual'
import { ExerciseTags } from './ExerciseTags'
import { cardRows, getExerciseVisualUrl, getHeightOfExercise, sortVisuals } from './exerciseCardLayout'

type Props = {
  exercise: Exercise
  /** Shows the button that adds the exercise to a training. */
  enabledSelection?: boolean
  /**
   * Without it the button still shows, but disabled, so the height stays the same.
   */
  onAddExercise?: () => void
  /**
   * Ignored for an exercise whose source is 'training', which is marked as unknown and can't be
   * opened.
   */
  onPressExercise?: () => void
  /** Of a training. */
  parameters?: SelectedExercise | null
  disabledParamsEdition?: boolean
  onPressParameters?: () => void
  loadingParams?: boolean
  disabledBackground?: boolean
}

/**
 * The default matters for the height too: the same flag adds the button's row to the sum.
 */
export const ExerciseCard = ({ exercise, enabledSelection = false, parameters, ...props }: Props) => {
  const { base, source, tags, visuals } = exercise
  // A picture also narrows the tag row: with one the card shows a single tag before the "+n" chip,
  // without one it shows two.
  const image = getExerciseVisualUrl(visuals)
  // The first by order, whatever its type. It gives the icon when no picture exists: a visual
  // without a MIME type passes an empty text and still gets a frame, while null means no visual
  // and no frame.
  const [firstVisual] = sortVisuals(visuals)
  // The height gets the same exercise, flag and parameters as the rows below; leaving one out
  // would cut rows off or leave a gap.
  return (
    <Card
      disabledPadding
      disabledBackground={props.disabledBackground}
      onPress={source === 'training' ? undefined : props.onPressExercise}
      style={{ height: getHeightOfExercise(exercise, enabledSelection, parameters) }}
    >
      <ExerciseCardVisual image={image} fallbackType={firstVisual ? (firstVisual.mimeType ?? '') : null} />
      <View style={styles.body}>
        <View style={styles.title}>
          <Typography fontSize="md" flex={1} isTruncated>
            {base.title || '-'}
          </Typography>
          {!parameters && (
            <Typography color="primary" numberOfLines={1}>
              {getDurationFormattedLabel(base.duration)}
            </Typography>
          )}
          {source === 'training' && (
            <>
              <Typography color="sub" numberOfLines={1}>
                {translateExercise('unknown_exercise')}
              </Typography>
              <Icon name="sync-off" color="sub" />
            </>
          )}
        </View>
        {tags.length > 0 && (
          <View style={styles.tags}>
            <ExerciseTags tags={tags} maxTags={image ? 1 : 2} />
          </View>
        )}
        {!parameters && (
          <View style={styles.author}>
            <ExerciseDetailsAuthor exercise={exercise} disabledTitle disabledClub xsSize />
          </View>
        )}
        {parameters && haveParametersToDisplay(parameters) && (
          <View style={styles.parameters}>
            <ExerciseCardParameters
              parameterValues={parameters}
              parameters={exercise.parameters}
              disabledParamsEdition={props.disabledParamsEdition}
              loading={props.loadingParams}
              onPressParameters={props.onPressParameters}
            />
          </View>
        )}
        {enabledSelection && (
          <View style={styles.addRow}>
            <Button
              borderRadius="full"
              endIconName="plus"
              disabled={!props.onAddExercise}
              onPress={props.onAddExercise}
            >
              {translate('add')}
            </Button>
          </View>
        )}
      </View>
    </Card>
  )
}

/**
 * The rows take their heights and margins from `cardRows`, the numbers that the computed height
 * adds up. Tags and author clip what is too high for them instead of pushing later rows down. The
 * title has no fixed height, since it grows with the device's text size.
 */
const styles = StyleSheet.create({
  body: { padding: cardRows.padding },
  title: { flexDirection: 'row', alignItems: 'center', gap: THEME_SPACING },
  tags: { height: cardRows.tags, marginTop: cardRows.tagsMargin, justifyContent: 'center', overflow: 'hidden' },
  author: { height: cardRows.author, marginTop: cardRows.detailsMargin, justifyContent: 'center', overflow: 'hidden' },
  parameters: { height: cardRows.parameters, marginTop: cardRows.detailsMargin },
  addRow: { height: cardRows.addButton, alignItems: 'flex-end', justifyContent: 'flex-end' },
})
