/*
 * Draws a dashboard or a snapshot as bar charts inside a surrounding app, with which it talks by
 * messages. It asks for a context until one arrives, and fetches figures only after that. Buttons
 * post requests for pickers; the answers come back through receive, which updates the shared
 * range, players, order and view and then draws again. A new context or period also fetches new
 * figures, while the other choices work on the figures already loaded.
 */
import { WindowMessageTypes as Messages } from '#/api/webViewMessages'
import type { Chart } from '../dashboardFigures'
import { changeView, limitRows, listRequests, type ReportActions, view } from './reportChoices'

type AppContext = {
  accountSubscriptionId?: string | null
  baseGatewayUri: string
  sso: string
  theme: string
  locale: string
  readonly: boolean
  defaultParameters?: { date?: string | null }
}
type Figures = {
  title: string
  startDate: string
  endDate: string
  charts: Chart[]
  links: object[]
  actions?: ReportActions
}
type DateRange = { displayPeriod: string; fdow: number; snapToUnit: boolean; startDate: string; endDate: string }
/**
 * The answers of several pickers share this shape, so each message fills only some of its fields.
 */
type Answer = {
  ref?: string
  dateRange?: DateRange
  selectedPlayerIds?: string[]
  sortOrder?: string
  value?: string
  values?: string[] | Record<string, boolean>
}

const find = (selector: string) => document.querySelector(selector) as HTMLElement
/**
 * The leading slash gives an empty first piece, which is skipped: "/snapshots/42" yields the kind
 * "snapshots" and the id "42".
 */
const [, kind, ...path] = location.pathname.split('/')
const isSnapshot = kind === 'snapshots'
const id = path[path.length - 1]
const query = new URLSearchParams(location.search)
document.documentElement.style.colorScheme = query.get('theme') ?? 'light'

const { ReactNativeWebView: app } = window as { ReactNativeWebView?: { postMessage: (text: string) => void } }
const post = (type: string, data?: unknown) => {
  const text = JSON.stringify({ type, data })
  // In a native web view the app's bridge takes the text. In a frame it goes to the parent, and
  // only if that still has the origin of the referrer. With neither, the message is dropped.
  if (app) app.postMessage(text)
  else if (document.referrer) parent.postMessage(text, new URL(document.referrer).origin)
}

const DAY_IN_MS = 24 * 60 * 60 * 1000
/** Four weeks, up to the event that the dashboard was opened from. */
const createRange = (): DateRange => {
  // A date without a time parses as midnight UTC, so a day is added to take in the event's own
  // day. The 29th gives an end at the start of the 30th, and with 28 days taken off a start on the
  // 2nd.
  const end = query.get('date') ? Date.parse(query.get('date') as string) + DAY_IN_MS : Date.now()
  return {
    displayPeriod: 'weeks',
    fdow: 1,
    snapToUnit: false,
    startDate: new Date(end - 28 * DAY_IN_MS).toISOString(),
    endDate: new Date(end).toISOString(),
  }
}

let context: AppContext | null = null
let figures: Figures | null = null
let range = createRange()
/**
 * An empty list means that nobody was singled out, and chooseRows then keeps all people.
 */
let playerIds: string[] = query.get('userIds')?.split(',') ?? []
let sort = { sortOrder: 'descending', value: 'value' }

const load = async ({ baseGatewayUri, accountSubscriptionId, sso }: AppContext) => {
  const search = new URLSearchParams({ startDate: range.startDate, endDate: range.endDate })
  const teamId = query.get('teamId')
  if (teamId) search.set('teamId', teamId)
  // A snapshot is found by its id alone; period and team are sent only for a live dashboard.
  const place = isSnapshot
    ? `/performance/snapshots/${id}/figures`
    : `/performance/account-subscriptions/${accountSubscriptionId}/dashboard/${id}/figures?${search}`
  const response = await fetch(baseGatewayUri + place, { headers: { authorization: `Bearer ${sso}` } })
  // fetch also resolves for error statuses, so they are turned into an exception here, which
  // reload reports to the app.
  if (!response.ok) throw new Error(String(response.status))
  return (await response.json()) as Figures
}

const create = (name: string, ...children: (Node | string)[]) => {
  const element = document.createElement(name)
  element.append(...children)
  return element
}

const listPeople = () => {
  const people = figures?.charts.flatMap(({ rows }) => rows).filter(({ isPerson }) => isPerson) ?? []
  // Someone who appears in several charts is listed once, by id: at the place of the first row,
  // with the data of the last.
  return [...new Map(people.map((person) => [person.id, person])).values()]
}

const chooseRows = ({ rows }: Chart) => {
  const people = rows.filter((row) => row.isPerson && (playerIds.length === 0 || playerIds.includes(row.id)))
  // With no matching person in the chart, the rows that aren't people are shown instead, in the
  // order they came in.
  if (people.length === 0) return rows.filter((row) => !row.isPerson)
  const direction = sort.sortOrder === 'ascending' ? 1 : -1
  // Sorting in place is harmless to the loaded figures, since filter made a new array. Orders
  // other than "ascending" count as descending, and sort values other than "value" sort by label.
  return people.sort(
    (one, other) =>
      direction * (sort.value === 'value' ? one.value - other.value : one.label.localeCompare(other.label)),
  )
}

const drawChart = (chart: Chart) => {
  const rows = chooseRows(chart)
  // The 1 keeps the divisor above zero when rows are missing or all zero. Values of 30 and 40 give
  // bars of 75% and 100%. Rows that limitRows cuts off still count, so the bars keep their lengths
  // when fewer are shown.
  const highest = Math.max(...rows.map(({ value }) => value), 1)
  const list = create('ul')
  for (const { label, value, text } of limitRows(rows)) {
    const bar = create('i')
    // Hidden rather than left out, so that the bar keeps its space in the row.
    bar.style.visibility = view.look.bars ? 'visible' : 'hidden'
    bar.style.width = `${(100 * value) / highest}%`
    const number = create('b', text ?? `${value} ${chart.unit}`.trim())
    number.style.visibility = view.look.numbers ? 'visible' : 'hidden'
    list.append(create('li', create('span', label), create('div', bar), number))
  }
  return create('section', create('h2', chart.title), rows.length > 0 ? list : create('p', 'No data in this period'))
}

const addButton = (label: string, onPress: () => void) => {
  const button = create('button', label)
  button.addEventListener('click', onPress)
  find('nav').append(button)
}

const drawButtons = ({ links, charts, actions }: Figures) => {
  find('nav').replaceChildren()
  if (isSnapshot) {
    if (links.length > 0) addButton('Linked entities', () => post(Messages.showPerfBiLinkedEntities, { links }))
    if (actions)
      for (const [label, type, data] of listRequests(charts, actions)) addButton(label, () => post(type, data))
    // Period, players and order are offered only on a live dashboard.
    return
  }
  addButton('Period', () =>
    post(Messages.openPerfBiDateRangePicker, {
      ref: 'period',
      type: 'dual',
      periods: ['days', 'weeks', 'months'],
      sessionTypes: ['gamev2', 'training'],
      dateRange: range,
    }),
  )
  const players = listPeople().map(({ id: playerId, label, positionGroupId }) => {
    // The last word of the label is taken as the first name: "A B C" gives the first name "C" and
    // the last name "A B". The second reverse restores the order of the remaining words.
    const [firstName, ...lastNames] = label.split(' ').reverse()
    return { id: playerId, firstName, lastName: lastNames.reverse().join(' '), positionGroupId }
  })
  if (players.length === 0) return
  addButton('Players', () =>
    post(Messages.openPerfBiPlayerSelect, {
      ref: 'players',
      multiple: true,
      players,
      selectedPlayerIds: playerIds,
    }),
  )
  const options = [
    { value: 'value', label: 'Value' },
    { value: 'name', label: 'Name' },
  ]
  addButton('Order', () => post(Messages.openPerfBiSortSelect, { ref: 'sort', options, ...sort }))
}

const draw = (shown: Figures) => {
  const format = (date: string) => new Date(date).toLocaleDateString(context?.locale, { dateStyle: 'medium' })
  find('h1').textContent = shown.title
  // The set merges two equal days, so a period within one day shows a single date.
  const days = [...new Set([format(shown.startDate), format(shown.endDate)])]
  find('p').textContent = days.join(' – ')
  find('main').replaceChildren(...shown.charts.filter(({ id }) => !view.hiddenCharts.includes(id)).map(drawChart))
  drawButtons(shown)
}

const reload = async () => {
  // A period may arrive before the context; it is kept in range and used by the first load.
  if (!context) return
  try {
    figures = await load(context)
    draw(figures)
    post(Messages.changePerfBiReportStatus, { enabled: true })
  } catch {
    post(Messages.getFatalError)
  }
}

/** All figures as a table, or those of the first chart. */
const sendReport = (reportId?: string) => {
  const charts = figures?.charts.slice(0, reportId === 'report-2' ? 1 : undefined) ?? []
  // The chosen players and their order apply to the table as well, but hidden charts and the row
  // limit of the view don't.
  const lines = charts.flatMap((chart) => [chart.title, ...chooseRows(chart).map((row) => `${row.label};${row.value}`)])
  // btoa takes only characters up to code 255, so the text is first turned into UTF-8 bytes, each
  // of which becomes one character.
  const bytes = new TextEncoder().encode(lines.join('\n'))
  post(Messages.openPerfBiReportFile, {
    filename: `${figures?.title}.csv`,
    content: btoa(String.fromCharCode(...bytes)),
  })
}

const receive = (type: string, data: Answer & { id?: string }) => {
  // An answer without data leaves the context null, so that ask goes on asking.
  if (type === Messages.sendPerfBiCtx && data) {
    context = data as unknown as AppContext
    reload()
  }
  if (type === Messages.sendPerfBiDateRange && data.dateRange) {
    range = data.dateRange
    reload()
  }
  if (type === Messages.sendPerfBiPlayerIds) playerIds = data.selectedPlayerIds ?? []
  if (type === Messages.sendPerfBiSort) sort = { sortOrder: data.sortOrder ?? '', value: data.value ?? '' }
  // Kept in the loaded figures, from which the status button takes its current value at the next
  // draw.
  if (type === Messages.sendGenericStatus && figures?.actions) figures.actions.statusId = data.value
  changeView(type, data ?? {}, figures?.charts ?? [])
  // State has to be updated before this point, because draw reads it. After a reload was started,
  // this still draws the old figures; the new ones follow once they are loaded.
  if (type === Messages.generatePerfBiReport) sendReport(data?.id)
  else if (figures) draw(figures)
}

window.addEventListener('message', ({ data, source }) => {
  // Nobody but the app around the page may speak to it.
  if (source !== parent && source !== window) return
  if (typeof data?.type === 'string') receive(data.type, data.data)
})

/** The app answers with nothing while it still gathers what it knows. */
const ask = () => {
  if (context) return
  post(Messages.getPerfBiCtx)
  setTimeout(ask, 500)
}
ask()
