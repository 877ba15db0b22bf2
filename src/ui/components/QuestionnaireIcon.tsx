/*
 * Binds the questionnaire drawing to `SvgIcon`, passing all other props on.
 */
import { questionnaire } from '#/ui/icons/drawings'
import { type DrawingProps, SvgIcon } from './SvgIcon'

export const QuestionnaireIcon = (props: DrawingProps) => <SvgIcon {...props} xml={questionnaire} />
