import { ScoutingEvaluationType, ScoutingReportType } from '#/model/enums'
import { Icon } from '#/ui/components/Icon'

const assessmentIcons: Record<ScoutingEvaluationType, string> = {
  [ScoutingEvaluationType.Player]: 'account',
  [ScoutingEvaluationType.Team]: 'account-group',
}

const reportIcons: Record<ScoutingReportType, string> = {
  [ScoutingReportType.Stadium]: 'stadium',
  [ScoutingReportType.Video]: 'play-circle-outline',
  [ScoutingReportType.Live]: 'television-play',
}

const createIcon = (name: string | undefined) => (name ? <Icon name={name} /> : null)

export const getAssessmentTypeIcon = (type: string | null | undefined) =>
  createIcon(assessmentIcons[type as ScoutingEvaluationType])

export const getAssignationReportTypeIcon = (type: string | null | undefined) =>
  createIcon(reportIcons[type as ScoutingReportType])
