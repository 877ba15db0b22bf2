/*
 * Cuts a dashboard definition down to what its visible widgets use, and turns the results of one
 * data source into text for each player. Cleaning has a fixed order: hidden data sets go first,
 * the ids of the remaining ones are then followed through derived values, and colour mappings are
 * looked up last, among the sources that were kept. Cleaning builds new objects and leaves the
 * definition it was given as it was. The text part reads snapshot data alone and has no state in
 * common with the cleaning.
 */
import { DerivedValueLeafType, DeriveValueNodeType, PerformanceDashboardType } from '#/model/enums'
import { getUserId, type SnapshotData } from './snapshotData'

type DerivedValueNode = {
  type: DeriveValueNodeType
  childrenNodes?: DerivedValueNode[] | null
  value?: { type: DerivedValueLeafType; dataSourcePropValue?: { id?: string | null } | null } | null
}
export type DataSource = {
  id: string
  label?: string | null
  indicatorId?: string | null
  derivedValue?: DerivedValueNode | null
  analysisColorMappingId?: string | null
}
type DataSources = Record<string, DataSource | undefined>
type DataSet = {
  hidden?: boolean
  dataSourceId?: string | null
  aggColorMappingId?: string | null
  index?: number
}
type Widget = { dataSets?: DataSet[] | null }

/** How a dashboard is laid out, and what its widgets draw. */
export type DashboardDefinition = {
  id: string
  type?: string | null
  ui?: {
    widgets?: Widget[] | null
    dataSources?: DataSources | null
    customColorMappings?: Record<string, unknown> | null
  } | null
}

/** Adds the data sources from which a value is worked out. */
export const collectDerivedUsedDataSource = (node: DerivedValueNode, ids: Set<string>): void => {
  // Only a leaf can name a data source, so other nodes are just walked through; null or missing
  // children count as none.
  if (node.type !== DeriveValueNodeType.Leaf) {
    for (const child of node.childrenNodes ?? []) collectDerivedUsedDataSource(child, ids)
    return
  }
  const id = node.value?.dataSourcePropValue?.id
  if (node.value?.type === DerivedValueLeafType.DataSourceId && id) ids.add(id)
}

/** A set grows while it is walked through, and takes every id once: loops end. */
export const collectUsedDataSourcesFromDataSets = (
  dataSources: DataSources,
  dataSets: DataSet[] | null | undefined,
): Set<string> => {
  // flatMap flattens an empty array to nothing, which drops null, missing and empty ids.
  const used = new Set((dataSets ?? []).flatMap(({ dataSourceId }) => dataSourceId || []))
  // With a data set on a, a derived from b and b from a, the walk visits a, adds b, visits b and
  // finds a already there: the result is a and b. An id without a data source stays in the set but
  // leads no further.
  for (const id of used) {
    const derivedValue = dataSources[id]?.derivedValue
    if (derivedValue) collectDerivedUsedDataSource(derivedValue, used)
  }
  return used
}

const getDataSets = (widgets: Widget[]) => widgets.flatMap(({ dataSets }) => dataSets ?? [])

export const collectUsedDataSources = (dataSources: DataSources, widgets: Widget[]): Set<string> =>
  collectUsedDataSourcesFromDataSets(dataSources, getDataSets(widgets))

/**
 * Takes the colours of all the data sources it is given, used or not, so the caller has to narrow
 * them first.
 */
export const collectUsedColorMappings = (dataSources: DataSources, widgets: Widget[]): Set<string> =>
  new Set([
    ...Object.values(dataSources).flatMap((dataSource) => dataSource?.analysisColorMappingId || []),
    ...getDataSets(widgets).flatMap(({ aggColorMappingId }) => aggColorMappingId || []),
  ])

/**
 * Goes by the entries of the map, so an id that has none adds no empty key.
 */
const pick = <Value>(map: Record<string, Value>, ids: Set<string>): Record<string, Value> =>
  Object.fromEntries(Object.entries(map).filter(([id]) => ids.has(id)))

/** Leaves out what no visible widget draws. */
export const cleanDashboardDefinition = <Definition extends DashboardDefinition>(
  definition: Definition | null,
): Definition | null => {
  // A composite dashboard comes back as the very same object, with its hidden data sets and unused
  // sources still in it.
  if (!definition || definition.type === PerformanceDashboardType.Composite) return definition
  // Numbering comes after the filter, so that indexes have no gaps: of three data sets with the
  // second hidden, the others get 0 and 1.
  const widgets = (definition.ui?.widgets ?? []).map((widget) => ({
    ...widget,
    dataSets: (widget.dataSets ?? []).filter(({ hidden }) => !hidden).map((dataSet, index) => ({ ...dataSet, index })),
  }))
  const allSources = definition.ui?.dataSources ?? {}
  const dataSources = pick(allSources, collectUsedDataSources(allSources, widgets))
  const colors = definition.ui?.customColorMappings ?? {}
  // Needs the narrowed sources; with all of them, the colours of dropped sources would be kept
  // too.
  const customColorMappings = pick(colors, collectUsedColorMappings(dataSources, widgets))
  return { ...definition, ui: { ...definition.ui, widgets, dataSources, customColorMappings } }
}

const longestValue = 300

/** What a data source says of each player, by user id. */
export const computeUserDataSourceMap = (
  data: SnapshotData | null,
  dataSourceId: string | null,
): Record<string, string | null> => {
  const { results, textResults } = data?.snapshotData ?? {}
  const describe = (userId: string) => {
    const result = results?.[dataSourceId ?? '']?.[userId]
    // A session value of 0 or an empty string still wins over the text, since only null and
    // undefined fall through. Of several texts the first is taken.
    const value = result?.sessionValue ?? textResults?.[dataSourceId ?? '']?.[userId]?.[0]?.text
    if (value === null || value === undefined) return null
    const text = String(value)
    const answer = data?.answerTextMap?.[result?.answerId ?? '']?.text
    // A text of 300 characters stays whole; one of 301 loses its last character and gets an
    // ellipsis.
    const shown = text.length > longestValue ? `${text.slice(0, longestValue)}…` : `${text} `
    return answer ? `${shown} - ${answer}` : shown
  }
  // Each player gets a key, with null when there is nothing to say; without data the map is empty.
  return Object.fromEntries((data?.allPlayers ?? []).map(getUserId).map((userId) => [userId, describe(userId)]))
}
