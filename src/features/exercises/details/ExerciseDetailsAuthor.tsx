/*
 * Draws the credit line of an exercise. The source in base is checked first: a federal one gives a
 * badge and label, anything else an avatar with the person's name and, where known, the club.
 */
import { StyleSheet, View } from 'react-native'
import type { Exercise } from '#/club/exercises/exerciseRecords'
import { translateExercise } from '#/i18n/toolkit'
import { Avatar } from '#/ui/components/Avatar'
import { Icon } from '#/ui/components/Icon'
import { Typography } from '#/ui/components/Typography'
import { CENTER_ROW } from '#/ui/theme/layout'
import { THEME_SPACING, THEME_SPACING_2 } from '#/ui/theme/spacing'
import { getLabelFederalExerciseSource, isFederalExerciseSource } from '../federalSources'

type Props = {
  exercise: Exercise
  /** Smaller avatar and name. */
  xsSize?: boolean
  /**
   * Hides the club line under a person's name; the federal variant has no such line.
   */
  disabledClub?: boolean
  /**
   * Leaves out the "proposed by" line above the credit.
   */
  disabledTitle?: boolean
}

/** Who stands behind the exercise: a federation or a person; nothing where nobody is known. */
export const ExerciseDetailsAuthor = ({ exercise, xsSize, disabledClub, disabledTitle }: Props) => {
  const { authorInfos, author, base } = exercise
  const isFederal = isFederalExerciseSource(base.source)
  // The presence of authorInfos is what counts, so an empty object is enough to go on, while the
  // author string alone is not.
  if (!authorInfos && !isFederal) return null
  // The name in authorInfos wins over the plain author string. With authorInfos {} and author
  // 'A.Lopez' the name is 'A.Lopez' and the avatar's letter 'A'; with neither, the avatar gets
  // null instead of an empty string.
  const name = authorInfos?.name || author || ''
  return (
    <View style={styles.block}>
      {!disabledTitle && <Typography>{translateExercise('info.proposed_by')}</Typography>}
      {isFederal ? (
        <View style={styles.row}>
          <Icon name="check-decagram" />
          <Typography>{getLabelFederalExerciseSource(base.source)}</Typography>
        </View>
      ) : (
        <View style={styles.row}>
          <Avatar size={xsSize ? 'xs' : 'sm'} source={{ uri: authorInfos?.imageUrl }}>
            {name.charAt(0).toUpperCase() || null}
          </Avatar>
          <View style={styles.names}>
            <Typography isTruncated fontSize={xsSize ? 'xs' : 'sm'}>
              {name}
            </Typography>
            {!disabledClub && authorInfos?.clubName ? (
              <Typography isTruncated fontSize="xs">
                {authorInfos.clubName}
              </Typography>
            ) : null}
          </View>
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  block: { gap: THEME_SPACING },
  row: { ...CENTER_ROW, gap: THEME_SPACING_2 },
  names: { flexShrink: 1 },
})
