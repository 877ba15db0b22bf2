import { compareBy } from '#/model/compareTexts'
import { AclModule } from '#/model/enums'
import type { ProcessedProfile } from '#/session/profile/processProfile'
import type { TrainingTemplate } from '../trainingRecords'

export type TemplateAuthor = { id: string; firstName?: string | null; lastName?: string | null }

/** A ready-made training, or a ready-made session that a player records for himself. */
export type SessionTemplateRecord = TrainingTemplate & {
  accountSubscriptionId?: string | null
  isActive?: boolean
  createdBy?: TemplateAuthor | null
}

/** Ids. An empty list lets everything pass. */
export type TemplateFilters = { types: string[]; teamIds: string[]; authorIds: string[] }

export const NO_TEMPLATE_FILTERS: TemplateFilters = { types: [], teamIds: [], authorIds: [] }

type ModulesByTeam = Record<string, Partial<ProcessedProfile['allTeamsPermissionsMap'][string]> | undefined>

/** Those from which the user may start a session. */
export const filterSessionTemplates = (
  templates: SessionTemplateRecord[],
  allTeamsPermissionsMap: ModulesByTeam,
  teamsMap: Record<string, unknown>,
): SessionTemplateRecord[] =>
  templates
    .filter(({ isActive, isPlayerSession, teamIds }) => {
      const module = isPlayerSession ? AclModule.PlayerSession : AclModule.Training
      return isActive && teamIds?.some((teamId) => teamsMap[teamId] && allTeamsPermissionsMap[teamId]?.[module])
    })
    .sort(compareBy<SessionTemplateRecord>(({ theme }) => theme))

const index = <Value>(values: Value[], getId: (value: Value) => string | null | undefined): Record<string, Value> =>
  Object.fromEntries(values.flatMap((value) => (getId(value) ? [[getId(value), value]] : [])))

const itself = (id: string) => id

/** What the templates can be told apart by. Ids that are whole numbers come first, rising, as in every record. */
export const getTemplatesMaps = (templates: SessionTemplateRecord[]) => {
  const typesMap = index(
    templates.flatMap(({ type }) => type ?? []),
    itself,
  )
  const teamsMap = index(
    templates.flatMap(({ teamIds }) => teamIds ?? []),
    itself,
  )
  const authorsMap = index(
    templates.flatMap(({ createdBy }) => createdBy ?? []),
    ({ id }) => id,
  )
  return {
    typesMap,
    teamsMap,
    authorsMap,
    typesCount: Object.keys(typesMap).length,
    teamsCount: Object.keys(teamsMap).length,
    authorsCount: Object.keys(authorsMap).length,
  }
}

type Stored = Partial<TemplateFilters> | null | undefined

/** Leaves out what none of the templates has. */
export const convertPreferenceToFilters = (preference: Stored, templates: SessionTemplateRecord[]): TemplateFilters => {
  const { typesMap, teamsMap, authorsMap } = getTemplatesMaps(templates)
  const keepKnown = (ids: string[] | undefined, known: Record<string, unknown>) =>
    (ids ?? []).filter((id) => Object.hasOwn(known, id))
  return {
    types: keepKnown(preference?.types, typesMap),
    teamIds: keepKnown(preference?.teamIds, teamsMap),
    authorIds: keepKnown(preference?.authorIds, authorsMap),
  }
}

/** What these templates offer no choice of stays as it was chosen among others. */
export const convertFilterToPreference = (
  preference: Stored,
  filters: Partial<TemplateFilters>,
  templates: SessionTemplateRecord[],
): TemplateFilters => {
  const { typesCount, teamsCount, authorsCount } = getTemplatesMaps(templates)
  const stored = { ...NO_TEMPLATE_FILTERS, ...preference }
  return {
    types: typesCount ? (filters.types ?? []) : stored.types,
    teamIds: teamsCount ? (filters.teamIds ?? []) : stored.teamIds,
    authorIds: authorsCount ? (filters.authorIds ?? []) : stored.authorIds,
  }
}

/** A template passes a filter for which it has no value. */
const passes = (values: (string | null | undefined)[] | null | undefined, selected: string[]) => {
  const known = (values ?? []).filter((value) => value)
  return known.length === 0 || selected.length === 0 || known.some((value) => selected.includes(value as string))
}

export const filterTemplates = (
  templates: SessionTemplateRecord[] | null | undefined,
  { types, teamIds, authorIds }: TemplateFilters,
): SessionTemplateRecord[] =>
  (templates ?? []).filter(
    (template) =>
      passes([template.type], types) &&
      passes([template.createdBy?.id], authorIds) &&
      passes(template.teamIds, teamIds),
  )

export const shouldDisplayDotFilter = ({ types, teamIds, authorIds }: TemplateFilters): boolean =>
  types.length + teamIds.length + authorIds.length > 0

/** There is something to choose from. */
export const shouldDisplayTemplateFilter = (templates: SessionTemplateRecord[]): boolean => {
  const { typesCount, teamsCount, authorsCount } = getTemplatesMaps(templates)
  return typesCount > 1 || teamsCount > 1 || authorsCount > 1
}
