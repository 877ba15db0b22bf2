import type { QuestionViewProps } from '../questions/questionViewProps'

/** After a question about sore muscles, joints are out of place. */
export type AnatomicalProps = QuestionViewProps & { disabledArticulations?: boolean }
