/*
 * Draws the answer of one person to one question, as used in the cards by person and by question.
 * With the reference 'player', the colour comes from the comparison with that person's usual
 * answers and the difference is written below. Otherwise a comment is shown as plain text, and
 * other answers get a box in their own colour.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { type AnsweredQuestion, extractUserAnswerText, isCommentQuestionType } from '#/api/helpers/questionnaireAnswers'
import { translate } from '#/i18n/toolkit'
import { Typography } from '#/ui/components/Typography'
import type { AnswersFilters } from './answersFilters'
import {
  type AnalysisMap,
  type CellStyle,
  extractUserAnswerColor,
  extractUserAnswerStyleFromAnalysis,
  formatDifference,
} from './answersForView'
import type { AnswersReference } from './answersStore'

export type AnswerCellProps = {
  question: AnsweredQuestion
  userId: string
  filters: AnswersFilters
  reference: AnswersReference
  analysisVarUserMap: AnalysisMap
}

/** What one person answered to one question, in the colour of the answer or of its comparison. */
export const AnswerCell = (props: AnswerCellProps) => {
  const { question, userId, filters } = props
  // Checked first, so with this reference comments, too, go through the box.
  if (props.reference === 'player') return <PlayerReferenceAnswerCell {...props} />
  const text = extractUserAnswerText(userId, question, filters.useShortLabel)
  // Comments are running text, so they get neither a colour nor the right alignment of the box.
  if (isCommentQuestionType(question)) return <Typography>{text}</Typography>
  return <AnswerBox text={text} {...extractUserAnswerColor(userId, question, filters.onlyDisplayAlertColor)} />
}

/** Beside what the person answers usually. */
const PlayerReferenceAnswerCell = ({ question, userId, filters, analysisVarUserMap }: AnswerCellProps) => {
  // Analyses are filed by user and then by the question's indicator category. If there is none,
  // the line with the difference is left out.
  const analysis = analysisVarUserMap[userId]?.[question.indicatorCategoryId ?? '']
  return (
    <AnswerBox
      text={extractUserAnswerText(userId, question, filters.useShortLabel)}
      {...extractUserAnswerStyleFromAnalysis(analysis)}
    >
      {analysis && (
        <Typography sub textAlign="right">
          {translate('questionnaire.computed_value', { x: formatDifference(analysis.difference) })}
        </Typography>
      )}
    </AnswerBox>
  )
}

/**
 * Padding comes with a background colour, so an uncoloured answer sits flush with the right edge.
 */
const AnswerBox = ({ text, backgroundColor, color, children }: CellStyle & { text: string; children?: ReactNode }) => (
  <View style={styles.cell}>
    <View style={[styles.box, backgroundColor ? [styles.filled, { backgroundColor }] : null]}>
      <Typography textAlign="right" color={color}>
        {text}
      </Typography>
    </View>
    {children}
  </View>
)

const styles = StyleSheet.create({
  cell: { alignItems: 'flex-end' },
  box: { borderRadius: 5 },
  filled: { paddingHorizontal: 8, paddingVertical: 2 },
})
