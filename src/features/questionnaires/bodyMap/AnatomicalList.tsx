/*
 * Shows the options as one column for each body type, each a multiple-choice list in the colour of
 * its type. A type without options gets no column, so the remaining one takes the full width.
 */
import { StyleSheet, View } from 'react-native'
import type { AnswerOption } from '#/club/questionnaires/questionnaireRecords'
import { translate } from '#/i18n/toolkit'
import { Typography } from '#/ui/components/Typography'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { List } from '../questions/List'
import type { AnatomicalProps } from './anatomicalProps'
import { buttonColors } from './bodyColors'
import { anatimicalBodyTypes, BodyType } from './bodyParts'

/**
 * The option's own category decides when there is one, otherwise its number does: 16 is a muscle
 * and 3 a joint. A missing number becomes 0, which no part has, so such an option lands in neither
 * column.
 */
const isOfType = ({ category, numericalValue }: AnswerOption, type: BodyType) =>
  category ? category === type : anatimicalBodyTypes[type].includes(numericalValue ?? 0)

/** Muscles beside joints. */
export const AnatomicalList = ({ question, disabledArticulations, ...props }: AnatomicalProps) => {
  const types = disabledArticulations ? [BodyType.Muscle] : [BodyType.Muscle, BodyType.Joint]
  return (
    <View style={styles.columns}>
      {types.map((type) => {
        // Works on copies, so the colour is not written into the question's own options.
        const answers = question.answers
          .filter((option) => isOfType(option, type))
          .map((option) => ({ ...option, color: buttonColors[type] }))
        return answers.length > 0 ? (
          <View key={type} style={styles.column}>
            <Typography bold textAlign="center">
              {translate(`questionnaire.body_type.${type}`)}
            </Typography>
            <List {...props} question={{ ...question, answers }} isMultiple />
          </View>
        ) : null
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  columns: { flexDirection: 'row', gap: VIEW_SPACING },
  column: { flex: 1, gap: VIEW_SPACING },
})
