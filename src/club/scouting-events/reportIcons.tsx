/*
 * Looks up icons for report types and for what an assessment is about, giving null where there is
 * none to draw.
 */
import { ScoutingEvaluationType, ScoutingReportType } from '#/model/enums'
import { Icon } from '#/ui/components/Icon'

/**
 * The Record type makes the compiler ask for an icon as soon as the enum gains a member.
 */
const reportIcons: Record<ScoutingReportType, string> = {
  [ScoutingReportType.Stadium]: 'stadium',
  [ScoutingReportType.Video]: 'play-circle-outline',
  [ScoutingReportType.Live]: 'television-play',
}

/**
 * Accepts raw strings from records: the cast only satisfies the compiler, and null, undefined or
 * an unknown type finds no name and so draws nothing.
 */
export const getAssignationReportTypeIcon = (type: string | null | undefined) => {
  const name = reportIcons[type as ScoutingReportType]
  return name ? <Icon name={name} size={18} /> : null
}

const assessmentIcons: Record<ScoutingEvaluationType, string> = {
  [ScoutingEvaluationType.Player]: 'account',
  [ScoutingEvaluationType.Team]: 'account-group',
}

export const getAssessmentTypeIcon = (evaluationType: string | null | undefined) => {
  // Same lookup as for report types, but the icon keeps its default size.
  const name = assessmentIcons[evaluationType as ScoutingEvaluationType]
  return name ? <Icon name={name} /> : null
}
