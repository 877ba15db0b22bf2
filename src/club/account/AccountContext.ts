import type { CommunityGroup } from '#/api/services/players'
import type { AccountQuestionnaire } from '#/api/services/questionnaires'
import type { SportGameDescriptor } from '#/club/games/gameEventRecords'
import type { QuestionnairesByAudience } from '#/club/questionnaires/questionnaireAudiences'
import type { Maybe } from '#/model/Maybe'
import { createStoreContext, useStoreSlice } from '#/store/storeContext'
import type { StoreValue } from '#/store/useLocalStore'
import type { Location, LocationTree } from './buildLocationTree'

/** A formation. */
export type LineupDefinition = {
  id: string
  name?: Maybe<string>
  sportId?: string
  /** Offsets in percent of the pitch. */
  positions: { positionId: string; offsetX?: number; offsetY?: number }[]
}

export type AccountFilters = {
  status: { formTypeId: string }[]
  teams: { teamId: string; name: string }[]
  groups: { groupId: string; name: string }[]
  positionGroups: { sportId: string; positionGroupId: string; name?: string }[]
}

export type AccountState = {
  /** Those of the current sport. */
  lineupDefinitions: LineupDefinition[]
  lineupDefinitionMap: Record<string, LineupDefinition | undefined>
  accountQuestionnaires: AccountQuestionnaire[]
  questionnairesByAudienceMap: QuestionnairesByAudience
  /** Those of the current season. */
  groups: CommunityGroup[]
  groupMap: Record<string, CommunityGroup | undefined>
  rawLocations: Location[]
  locations: LocationTree
  /** Of the sport last asked for. */
  sportGameDescriptor: SportGameDescriptor | null
  accountFilters: AccountFilters
}

type Force = boolean

/** All reject on failure. Lazy ones load what isn't there, or anew when forced. */
export type AccountActions = {
  onLazyGetLineupDefinitons: (force?: Force) => LineupDefinition[]
  onLazyGetQuestionnaires: (force?: Force, accountSubscriptionId?: string | null) => { items?: AccountQuestionnaire[] }
  onLazyGetCommunityGroups: (force?: Force) => CommunityGroup[]
  onLazyGetLocations: (force?: Force, accountSubscriptionId?: string | null) => Location[]
  onGetAccountFilters: () => AccountFilters
  onLazyGetAccountFilters: (force?: Force) => AccountFilters | undefined
  /** Gives null for a sport without game events. */
  onLazyGetSportGameDescriptor: (sportId: string, force?: Force) => SportGameDescriptor | null
}

export type AccountValue = StoreValue<AccountState, AccountActions>

/** What an account is made of and rarely changes: formations, questionnaires, groups, places. */
export const AccountContext = createStoreContext<AccountValue>()

export const useAccount = <Slice>(select: (account: AccountValue) => Slice): Slice =>
  useStoreSlice(AccountContext, select)
