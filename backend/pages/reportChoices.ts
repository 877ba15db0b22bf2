import { WindowMessageTypes as Messages } from '#/api/webViewMessages'
import type { Chart } from '../dashboardFigures'

/** What a reader can do with a report of a game, beside reading it. */
export type ReportActions = {
  dashboardId: string
  statusId?: string | null
  /** The event whose answers it was made of. */
  answers: object
}

const firstRows = '5'

/** What of the report is shown. */
export const view = {
  hiddenCharts: [] as string[],
  rows: 'all',
  look: { bars: true, numbers: true },
}

export const limitRows = <Row>(rows: Row[]) => (view.rows === 'all' ? rows : rows.slice(0, Number(view.rows)))

type Request = [label: string, type: string, data: object]

/** A button for each, which asks the app for a picker or a screen. */
export const listRequests = (charts: Chart[], { dashboardId, statusId, answers }: ReportActions): Request[] => {
  const options = charts.map(({ id, title }) => ({ value: id, label: title }))
  const shown = charts.flatMap(({ id }) => (view.hiddenCharts.includes(id) ? [] : id))
  const { bars, numbers } = view.look
  return [
    ['Charts', Messages.openGenericSelectMultiple, { ref: 'charts', values: shown, options }],
    [
      'Rows',
      Messages.openGenericSelect,
      {
        ref: 'rows',
        value: view.rows,
        options: [
          { value: 'all', label: 'All rows' },
          { value: firstRows, label: 'The first five' },
        ],
      },
    ],
    [
      'Look',
      Messages.openGenericSelectBool,
      { ref: 'look', values: { bars: { value: bars, label: 'Bars' }, numbers: { value: numbers, label: 'Numbers' } } },
    ],
    ['Status', Messages.openGenericStatusSelect, { ref: 'status', type: 'snapshot_hpt', value: statusId }],
    [
      'Save as table',
      Messages.openPerfBiReportSelect,
      {
        reports: [
          { value: 'report-1', label: 'All figures' },
          { value: 'report-2', label: 'First chart only' },
        ],
      },
    ],
    ['Answers', Messages.showQuestionnaireAnswering, answers],
    ['Season so far', Messages.goToPerfBi, { dashboardId, params: { label: 'Season so far' } }],
  ]
}

type Answer = { value?: string; values?: string[] | Record<string, boolean> }

/** Takes over what the reader has chosen. */
export const changeView = (type: string, { value, values }: Answer, charts: Chart[]) => {
  if (type === Messages.sendGenericSelectValue) view.rows = value ?? 'all'
  if (type === Messages.sendGenericSelectMultipleValues && Array.isArray(values))
    view.hiddenCharts = charts.flatMap(({ id }) => (values.includes(id) ? [] : id))
  if (type === Messages.sendGenericSelectBool) view.look = { ...view.look, ...values }
}
