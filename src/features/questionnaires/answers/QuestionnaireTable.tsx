/*
 * Maps the chosen cell and font sizes to the shared table and lets the column descriptors be
 * computed from the full props, including the dates of the answers; the rows keep the order of the
 * users.
 */
import { Table } from '#/ui/components/Table'
import type { AnswerListProps } from './answerListProps'
import { computeQuestionnaireDescriptors } from './computeQuestionnaireDescriptors'
import { computeCellWidth, computeFontSize } from './tableSizes'

type Props = AnswerListProps & { userAnswersCreatedAtMap: Record<string, Date | null> }

/** A row for each person, a column for each question. */
export const QuestionnaireTable = (props: Props) => {
  const { users, filters } = props
  return (
    <Table
      data={users}
      columns={computeQuestionnaireDescriptors(props)}
      defaultCellWidth={computeCellWidth(filters.tableCellWidth)}
      defaultFontSize={computeFontSize(filters.tableFontSize)}
      haveGutterBottom
    />
  )
}
