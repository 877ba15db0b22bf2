/*
 * Renders one person's answer to one question as a coloured table cell that opens the full text
 * when pressed. The text is the same in both references, but the colour comes either from the
 * answer or from the comparison with the player's usual answers. The comparison, if there is one,
 * is added below the text and to the full text in the alert.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import {
  extractQuestionText,
  extractUserAnswerText,
  isQuestionMultilineRendering,
} from '#/api/helpers/questionnaireAnswers'
import { translate } from '#/i18n/toolkit'
import { alert } from '#/platform/alert'
import { Icon } from '#/ui/components/Icon'
import { PressArea } from '#/ui/components/PressArea'
import { Typography } from '#/ui/components/Typography'
import { FULLY_CENTER } from '#/ui/theme/layout'
import { useTheme } from '#/ui/theme/useTheme'
import type { AnswerCellProps } from './AnswerCell'
import { extractUserAnswerColor, extractUserAnswerStyleFromAnalysis, formatDifference } from './answersForView'

/** More answers than that don't fit into a cell. */
const mostShown = 2

/** An answer in the table. */
export const TableAnswer = (props: AnswerCellProps & { fontSize: number }) => {
  const { question, userId, filters, reference, analysisVarUserMap, fontSize } = props
  const text = extractUserAnswerText(userId, question, filters.useShortLabel)
  const isCompared = reference === 'player'
  // A player or indicator without a result gives undefined, which leaves the cell without colour
  // and comparison line.
  const analysis = isCompared ? analysisVarUserMap[userId]?.[question.indicatorCategoryId ?? ''] : undefined
  // Only one source of colour applies: in comparison mode the answer's own colour and the alert
  // colour filter play no part.
  const { backgroundColor, color } = isCompared
    ? extractUserAnswerStyleFromAnalysis(analysis)
    : extractUserAnswerColor(userId, question, filters.onlyDisplayAlertColor)
  // A difference of 1.256 is passed on as 1.26 and a difference of 0 as 0, without decimals.
  const comparison = analysis && translate('questionnaire.computed_value', { x: formatDifference(analysis.difference) })
  // The answer gives up its second line when a comparison needs the space. A null background
  // becomes undefined because a view style does not accept null.
  return (
    <QuestionOverviewWrapper
      question={question}
      userId={userId}
      overview={[text, comparison].filter(Boolean).join('\n')}
      style={{ backgroundColor: backgroundColor ?? undefined }}
    >
      <Typography textAlign="center" numberOfLines={comparison ? 1 : 2} fontSize={fontSize} color={color}>
        {text}
      </Typography>
      {comparison && (
        <Typography sub textAlign="center" color={color}>
          {comparison}
        </Typography>
      )}
    </QuestionOverviewWrapper>
  )
}

type WrapperProps = Pick<AnswerCellProps, 'question' | 'userId'> & {
  /** The answer in full. */
  overview: string
  style: ViewStyle
  children: ReactNode
}

/** A press shows the whole answer. */
const QuestionOverviewWrapper = ({ question, userId, overview, style, children }: WrapperProps) => {
  const { background } = useTheme()
  // Someone without an entry gets an empty list, which disables the press and hides the chevron.
  const answers = question.userAnswers[userId] ?? []
  const showWhole = () =>
    alert(extractQuestionText(question) ?? '', overview, [{ text: translate('ok'), style: 'cancel' }], {
      cancelable: true,
    })
  // The chevron hints at text that may be cut off. The helper is told whether there are more than
  // two answers: two pass false, three pass true.
  return (
    <PressArea
      disabled={answers.length === 0}
      onPress={showWhole}
      style={[StyleSheet.absoluteFill, FULLY_CENTER, styles.cell, style]}
    >
      {children}
      {answers.length > 0 && isQuestionMultilineRendering(question, answers.length > mostShown) && (
        <View style={[styles.more, { backgroundColor: background.paper }]}>
          <Icon name="chevron-down" size="xs" />
        </View>
      )}
    </PressArea>
  )
}

const styles = StyleSheet.create({
  cell: { padding: 2 },
  more: { position: 'absolute', top: 0, right: 0 },
})
