/*
 * Defines the state, ownership and actions of the store for an account's slowly changing data. A
 * lazy action looks at the state first and sends a request when the matching part is empty or the
 * caller forces it; the effects then store the answer along with the lookup maps derived from it.
 * Empty therefore means "not loaded", and an account that really has none of something is asked
 * about again on each call. A new owner starts from the initial state.
 */
import type { APIClient } from '#/api/APIClient'
import { NotFoundError } from '#/api/errors'
import { onGetLocations } from '#/api/services/calendar'
import { getGameEventDescriptors, onGetLineupDefinitions } from '#/api/services/games'
import { onGetAccountFilters, onGetCommunityGroups } from '#/api/services/players'
import { onGetQuestionnaireList } from '#/api/services/questionnaires'
import type { SportGameDescriptor } from '#/club/games/gameEventRecords'
import {
  EMPTY_QUEST_BY_AUDIENCE_MAP,
  fillQuestionnairesAudienceMap,
} from '#/club/questionnaires/questionnaireAudiences'
import type { SportId } from '#/model/enums'
import type { AppConfiguration } from '#/session/profile/featureAccess'
import type { ProfileAcl } from '#/session/profile/permissions'
import type { StoreActions, StoreOptions } from '#/store/useLocalStore'
import type { AccountActions, AccountFilters, AccountState, LineupDefinition } from './AccountContext'
import { buildLocationTree, type Location } from './buildLocationTree'

/**
 * What the actions take from the session. They read it at the time of the call, so these values
 * may be null while nobody is signed in.
 */
export type AccountProps = {
  dao: APIClient
  sportId: SportId | null
  locale: string
  accountSubscriptionId: string | null
  featureAccess: Pick<AppConfiguration, 'questionnaire'>
  seasonId: string | null
  /**
   * Tells one owner from another; no request here carries it.
   */
  connectedUserId: string | null
  teamIds: string[] | null | undefined
  acls: ProfileAcl[]
}

/**
 * A function, so that each store gets its own lists. The audience map is the exception: it is a
 * shared constant and must be replaced, never filled in place.
 */
export const getInitialState = (): AccountState => ({
  lineupDefinitions: [],
  lineupDefinitionMap: {},
  accountQuestionnaires: [],
  questionnairesByAudienceMap: EMPTY_QUEST_BY_AUDIENCE_MAP,
  groups: [],
  groupMap: {},
  rawLocations: [],
  locations: buildLocationTree([]),
  sportGameDescriptor: null,
  accountFilters: { status: [], teams: [], groups: [], positionGroups: [] },
})

export const options: StoreOptions<AccountState, AccountProps, AccountActions> = {
  name: 'AccountContext',
  // Groups and questionnaires are those of the season's teams.
  getOwner: ({ connectedUserId, accountSubscriptionId, sportId, seasonId }) => [
    connectedUserId,
    accountSubscriptionId,
    sportId,
    seasonId,
  ],
}

/**
 * Of two items with the same id the later one stays in the map, while the list keeps both.
 */
const mapById = <Item extends { id: string }>(items: Item[]) => Object.fromEntries(items.map((item) => [item.id, item]))

/**
 * One entry in one of the lists is enough: teams alone make the filters count as loaded.
 */
const hasFilters = (filters: AccountFilters) => Object.values(filters).some((choices) => choices.length > 0)

/** A sport may have no game events. */
const getDescriptor = (dao: APIClient, sportId: string) =>
  getGameEventDescriptors<SportGameDescriptor>(dao, sportId as SportId, 1).catch((error) => {
    // "Not found" becomes null, an ordinary result. Other errors are thrown again, so that the
    // action still rejects.
    if (error instanceof NotFoundError) return null
    throw error
  })

/** The screens show their own error. */
const common = { isErrorManaged: true, rejectPromiseOnError: true }

export const accountActions: StoreActions<AccountState, AccountProps, AccountActions> = {
  onLazyGetLineupDefinitons: {
    ...common,
    // Force is compared strictly with true, so an event object passed on by a press handler
    // doesn't trigger a load. Without an account even a forced call gives the held list.
    getPromise: ({ s: { lineupDefinitions }, p: { dao, accountSubscriptionId, sportId }, args: [force] }) =>
      accountSubscriptionId && (force === true || lineupDefinitions.length === 0)
        ? onGetLineupDefinitions<LineupDefinition[]>(dao, accountSubscriptionId, sportId)
        : Promise.resolve(lineupDefinitions),
    // When nothing was fetched, the result is the very list in the state. Comparing by identity
    // then avoids a new state and a rebuilt map. Otherwise list and map are set together, so they
    // can't disagree.
    effects: ({ s, res }) =>
      res === s.lineupDefinitions ? null : { ...s, lineupDefinitions: res, lineupDefinitionMap: mapById(res) },
  },

  onLazyGetQuestionnaires: {
    ...common,
    // The right to manage comes before force: without it the held list is returned and no request
    // is made. An account id given by the caller takes precedence over the session's; null or
    // undefined falls back to it.
    getPromise: ({ s: { accountQuestionnaires }, p, args: [force, accountSubscriptionId] }) =>
      p.featureAccess.questionnaire.manageQuestionnaire && (force === true || accountQuestionnaires.length === 0)
        ? onGetQuestionnaireList(p.dao, accountSubscriptionId ?? p.accountSubscriptionId, {
            teamIds: p.teamIds ?? [],
            enabled: true,
          })
        : Promise.resolve({ items: accountQuestionnaires }),
    // The answer may lack items, which is stored as an empty list. The map by audience is derived
    // from the same items and replaced with them.
    effects: ({ s, res: { items } }) =>
      items === s.accountQuestionnaires
        ? null
        : {
            ...s,
            accountQuestionnaires: items ?? [],
            questionnairesByAudienceMap: fillQuestionnairesAudienceMap(items),
          },
  },

  onLazyGetCommunityGroups: {
    ...common,
    // Groups depend on the season as well as the account, which is why the season is part of the
    // owner.
    getPromise: ({ s: { groups }, p, args: [force] }) =>
      force === true || groups.length === 0 ? onGetCommunityGroups(p.dao, p.accountSubscriptionId, p.seasonId) : null,
    effects: ({ s, res }) => ({ ...s, groups: res, groupMap: mapById(res) }),
  },

  onLazyGetLocations: {
    ...common,
    // The raw list decides whether places are loaded, not the tree built from it.
    getPromise: ({ s: { rawLocations }, p, args: [force, accountSubscriptionId] }) => {
      if (force !== true && rawLocations.length > 0) return null
      // A user without an account of their own may still ask if they have at least one access
      // rule. With neither, even a forced call sends nothing.
      const mayAsk = p.accountSubscriptionId || p.acls.length > 0
      return mayAsk ? onGetLocations<Location>(p.dao, accountSubscriptionId ?? p.accountSubscriptionId) : null
    },
    // The flat list is kept beside the tree, and both come from the same answer, so they must be
    // replaced together.
    effects: ({ s, res }) => ({ ...s, rawLocations: res, locations: buildLocationTree(res) }),
  },

  onGetAccountFilters: {
    ...common,
    // Asks every time; the check for filters already held is in the lazy action below.
    getPromise: ({ p }) => onGetAccountFilters<AccountFilters>(p.dao, p.accountSubscriptionId),
    effects: ({ s, res }) => ({ ...s, accountFilters: res }),
  },

  onLazyGetAccountFilters: {
    ...common,
    // Passes the work to the plain action, which stores the answer, so there are no effects here.
    // If all lists are empty, the next call asks again.
    getPromise: ({ s, a, args: [force] }) =>
      force === true || !hasFilters(s.accountFilters) ? a.onGetAccountFilters() : null,
  },

  onLazyGetSportGameDescriptor: {
    ...common,
    // One descriptor is held at a time. With football in the state, asking for rugby replaces it,
    // and football must then be fetched again. A held null has no sportId and so never matches.
    getPromise: ({ s: { sportGameDescriptor }, p, args: [sportId, force] }) =>
      sportGameDescriptor?.sportId === sportId && force !== true
        ? Promise.resolve(sportGameDescriptor)
        : getDescriptor(p.dao, sportId),
    effects: ({ s, res }) => ({ ...s, sportGameDescriptor: res }),
  },
}
