/*
 * Lists the exercises chosen for a session, adds up their durations and offers the total as the
 * session's length. Each row receives its entry, the exercise found for it in the map, and
 * callbacks bound to its index. The footer sets the total, counted in seconds, beside the
 * session's length, which arrives in minutes. Nothing is kept in state here, so rows move or
 * disappear only when new props arrive.
 */
import { Fragment } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import type { ExerciseMap } from '#/club/exercises/exerciseRecords'
import { getDurationFormattedLabel } from '#/club/exercises/getDurationFormattedLabel'
import { translate, translateExercise } from '#/i18n/toolkit'
import { Card } from '#/ui/components/Card'
import { Divider } from '#/ui/components/Divider'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { Icon } from '#/ui/components/Icon'
import { IconButton } from '#/ui/components/IconButton'
import { removeOnce } from '#/ui/components/removeOnce'
import { Switch } from '#/ui/components/Switch'
import { Typography } from '#/ui/components/Typography'
import { SB_ROW } from '#/ui/theme/layout'
import { THEME_SPACING, THEME_SPACING_2 } from '#/ui/theme/spacing'
import { convertSelectedExerciseToExercise } from '../exerciseConverters'
import type { ExerciseListProps } from '../list/exerciseListProps'
import type { ExerciseListActions } from '../list/exerciseListStore'
import { ExerciseItem } from './ExerciseItem'

/**
 * Taken from the props and actions of the exercise list, so the types follow changes made there.
 * selectedExercises is required here because the rows, the total and the limits of the arrows are
 * all worked out from it.
 */
export type ExerciseSelectionProps = Pick<
  ExerciseListProps,
  | 'entityTotalDuration'
  | 'onChangeEntityDuration'
  | 'disabledCards'
  | 'loading'
  | 'onPressExercise'
  | 'exerciseVisibleToPlayers'
  | 'onExerciseVisibleToPlayersChange'
  | 'displayExerciseVisibleToPlayers'
> &
  Required<Pick<ExerciseListProps, 'selectedExercises'>> &
  Pick<ExerciseListActions, 'onRemoveExercise' | 'onChangeExerciseOrder' | 'onSetIndexModalParameters'> & {
    /**
     * By exercise id. An entry whose exercise is not in it is listed all the same.
     */
    exerciseMap: ExerciseMap
  }

/** The exercises chosen for a session. One may be there twice, so each goes by its position. */
export const ExerciseSelection = (props: ExerciseSelectionProps) => {
  const { selectedExercises, exerciseMap, loading, onChangeExerciseOrder } = props
  // In seconds. An entry without a duration adds 0, so 600, 270 and null make 870.
  const total = selectedExercises.reduce((sum, { duration }) => sum + (duration ?? 0), 0)
  return (
    <Card disabledBackground={props.disabledCards} style={styles.card}>
      <ScrollView style={styles.list}>
        {selectedExercises.length === 0 && <EmptyComponent title={translateExercise('no_exercise_selected')} />}
        {selectedExercises.map((entry, index) => {
          const exercise = exerciseMap[entry.id]
          // The key includes the index because an id that is chosen twice would give two rows the
          // same key. The first row cannot go up and the last cannot go down, so index - 1 and
          // index + 1 stay within the list. After a removal the later entries move down by one,
          // and a quick second tap on index 1 would hit what was at index 2; removeOnce is there
          // to hold that tap back.
          return (
            <Fragment key={`${entry.id}-${index}`}>
              <ExerciseItem
                exercise={exercise ?? convertSelectedExerciseToExercise(entry)}
                exerciseParams={entry}
                loading={loading}
                upDisabled={index === 0}
                downDisabled={index === selectedExercises.length - 1}
                onRemoveExercise={() => removeOnce(() => props.onRemoveExercise(index))}
                onPressUp={() => onChangeExerciseOrder(index, index - 1)}
                onPressDown={() => onChangeExerciseOrder(index, index + 1)}
                onPressParameters={() => props.onSetIndexModalParameters(index)}
                onPressExercise={() => exercise && props.onPressExercise?.(exercise, index, entry)}
              />
              <Divider style={styles.faint} />
            </Fragment>
          )
        })}
      </ScrollView>
      <Divider />
      <View style={styles.total}>
        <Typography fontSize="2xl">{getDurationFormattedLabel(total)}</Typography>
        <Icon name="timer-sand" />
      </View>
      <View style={styles.footer}>
        {props.displayExerciseVisibleToPlayers && (
          <Switch
            label={translateExercise('visible_to_players')}
            value={props.exerciseVisibleToPlayers}
            onPress={props.onExerciseVisibleToPlayersChange}
          />
        )}
        <SessionDuration {...props} total={total} />
      </View>
    </Card>
  )
}

/**
 * In minutes. A total of 14 cannot be taken over as the session's length, 15 can.
 */
const shortestSync = 15

/**
 * The text and the button appear independently: the text needs a length above 0, the button needs
 * a callback.
 */
const SessionDuration = (props: ExerciseSelectionProps & { total: number }) => {
  const { total, entityTotalDuration, onChangeEntityDuration, loading } = props
  // Minutes to seconds, to be comparable with the total: 10 becomes 600. A missing length becomes
  // 0, which hides the text.
  const duration = (entityTotalDuration ?? 0) * 60
  // The session's length is set in whole minutes, rounded up so that the exercises fit in: 870
  // seconds give 15. The button's label is built from the rounded number and so names what a press
  // will set.
  const minutes = Math.ceil(total / 60)
  return (
    <View style={styles.session}>
      {duration > 0 && (
        <Typography style={styles.sessionText}>
          {`${translate('session.title')}: `}
          <Typography color={total > duration && total > 15 ? '#ef4444' : undefined}>
            {getDurationFormattedLabel(duration)}
          </Typography>
        </Typography>
      )}
      {onChangeEntityDuration && (
        <IconButton
          isSmall
          variant="ghost"
          iconName="sync"
          accessibilityLabel={`${translate('session.title')}: ${getDurationFormattedLabel(minutes * 60)}`}
          disabled={loading || duration === total || minutes < shortestSync}
          onPress={() => onChangeEntityDuration(minutes)}
        />
      )}
    </View>
  )
}

/**
 * The automatic left margin keeps the session's length at the right end even when the visibility
 * switch is not shown. Its text may shrink, which leaves room for the button beside it.
 */
const styles = StyleSheet.create({
  card: { flex: 1 },
  list: { flex: 1 },
  faint: { opacity: 0.5 },
  total: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: THEME_SPACING,
    paddingTop: THEME_SPACING_2,
  },
  footer: { ...SB_ROW, flexWrap: 'wrap', columnGap: THEME_SPACING_2 },
  session: { flexDirection: 'row', alignItems: 'center', marginLeft: 'auto', gap: THEME_SPACING },
  sessionText: { flexShrink: 1 },
})
