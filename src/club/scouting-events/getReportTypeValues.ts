/*
 * Builds the choices of report type, each with its value, label and icon, translating the labels
 * at each call and not at module load.
 */
import { translateScouting } from '#/i18n/toolkit'
import { ScoutingReportType } from '#/model/enums'
import { getAssignationReportTypeIcon } from './reportIcons'

/**
 * The order here is the order of the choices. A new enum member has to be added by hand, as the
 * compiler doesn't check this list for completeness.
 */
const reportTypes = [ScoutingReportType.Stadium, ScoutingReportType.Video, ScoutingReportType.Live]

/** From where a scout watches. */
export const getReportTypeValues = () =>
  reportTypes.map((value) => ({
    value,
    label: translateScouting(`assignation.reportType.${value}`),
    icon: getAssignationReportTypeIcon(value),
  }))
