import { StyleSheet, View } from 'react-native'
import { type AnsweredQuestion, extractUserAnswerText, isCommentQuestionType } from '#/api/helpers/questionnaireAnswers'
import { translate } from '#/i18n/toolkit'
import { Typography } from '#/ui/components/Typography'
import type { AnswersFilters } from './answersFilters'
import {
  type AnalysisMap,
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
export const AnswerCell = ({ question, userId, filters, reference, analysisVarUserMap }: AnswerCellProps) => {
  const text = extractUserAnswerText(userId, question, filters.useShortLabel)
  const isCompared = reference === 'player'
  if (!isCompared && isCommentQuestionType(question)) return <Typography>{text}</Typography>
  const analysis = isCompared ? analysisVarUserMap[userId]?.[question.indicatorCategoryId ?? ''] : undefined
  const { backgroundColor, color } = isCompared
    ? extractUserAnswerStyleFromAnalysis(analysis)
    : extractUserAnswerColor(userId, question, filters.onlyDisplayAlertColor)
  return (
    <View style={styles.cell}>
      <View style={[styles.box, backgroundColor ? [styles.filled, { backgroundColor }] : null]}>
        <Typography textAlign="right" color={color}>
          {text}
        </Typography>
      </View>
      {analysis && (
        <Typography sub textAlign="right">
          {translate('questionnaire.computed_value', { x: formatDifference(analysis.difference) })}
        </Typography>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  cell: { alignItems: 'flex-end' },
  box: { borderRadius: 5 },
  filled: { paddingHorizontal: 8, paddingVertical: 2 },
})
