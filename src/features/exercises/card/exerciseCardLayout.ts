/*
 * Computes the height of an exercise card from its data, by adding a fixed amount for each row
 * that will show. `getHeightOfExercise` derives the conditions from the exercise and hands them to
 * `getExerciseCardHeight`. The card uses the result as its own height and takes its row styles
 * from the same numbers. At normal text size, a card with a picture, tags and an author is 16 + 24
 * + 36 + 150 + 38 = 264 high.
 */
import { PixelRatio } from 'react-native'
import type { Exercise, ExerciseVisual } from '#/club/exercises/exerciseRecords'
import type { SelectedExercise } from '#/club/training/trainingRecords'
import { getTruncatedLines } from '#/ui/components/truncatedLines'
import { haveParametersToDisplay } from '../parameters/haveParametersToDisplay'

/** The heights of the card's rows. Lists place their cards by them, without measuring. */
export const cardRows = {
  padding: 8,
  title: 24,
  image: 150,
  otherVisual: 100,
  tags: 30,
  tagsMargin: 8,
  parameters: 62,
  author: 24,
  detailsMargin: 12,
  addButton: 45,
} as const

type VisualKind = 'image' | 'other' | null

/**
 * Sorts a copy, since sorting in place would reorder the visuals of the exercise record itself.
 */
export const sortVisuals = (visuals: ExerciseVisual[] = []) =>
  [...visuals].sort((one, other) => one.order - other.order)

/** The first picture. */
export const getExerciseVisualUrl = (visuals?: ExerciseVisual[]): string | null =>
  sortVisuals(visuals).find(({ mimeType, imageUrl }) => mimeType?.includes('image') && imageUrl)?.imageUrl ?? null

const getVisualKind = ({ visuals }: Exercise): VisualKind => {
  // A usable picture anywhere in the list wins over earlier visuals of other types. An image
  // without a url doesn't count and falls through to 'other'.
  if (getExerciseVisualUrl(visuals)) return 'image'
  return visuals.length > 0 ? 'other' : null
}

/** Only the title's row grows with the device's text size. */
export const getExerciseCardHeight = (
  enabledSelection: boolean,
  hasTags: boolean,
  visualKind: VisualKind,
  showsAuthor: boolean,
  hasParameterValues: boolean,
  verticalPadding = 0,
  fontScale = PixelRatio.getFontScale(),
): number =>
  2 * cardRows.padding +
  cardRows.title * fontScale * getTruncatedLines(fontScale) +
  2 * verticalPadding +
  (hasParameterValues ? cardRows.parameters + cardRows.detailsMargin : 0) +
  (showsAuthor ? cardRows.author + cardRows.detailsMargin : 0) +
  (visualKind === 'image' ? cardRows.image : 0) +
  (visualKind === 'other' ? cardRows.otherVisual : 0) +
  (hasTags ? cardRows.tags + cardRows.tagsMargin : 0) +
  (enabledSelection ? cardRows.addButton : 0)

/** With the values of a training the card shows them in place of the author. */
export const getHeightOfExercise = (
  exercise: Exercise,
  enabledSelection: boolean,
  values?: SelectedExercise | null,
  verticalPadding?: number,
) =>
  getExerciseCardHeight(
    enabledSelection,
    exercise.tags.length > 0,
    getVisualKind(exercise),
    !values,
    haveParametersToDisplay(values),
    verticalPadding,
  )
