/*
 * Keeps which entities a scout follows and how many past and future games to show, and turns
 * changes of these into game searches. The games themselves stay in the game search, whose
 * function comes in as a prop. A change updates the state and raises invalidFixtures if the games
 * no longer fit; a shared follow-up then reloads if need be and saves the preference. A finished
 * load lowers the flag again.
 */
import type { GameSearchItem } from '#/club/games/gameSearchRecords'
import type { SearchValue } from '#/club/search/SearchContext'
import type { SearchGamesValue } from '#/club/search/SearchGamesContext'
import type { FullTextUnifiedDataType } from '#/model/enums'
import { noOp, userPreferences } from '#/session/PreferenceManager'
import { ConflictPolicy, type StoreConfig } from '#/store/useLocalStore'

export const SCOUTING_ENTITY_FIXTURES_MAX_COUNT = 5
/** Past and future games together. */
export const SCOUTING_ENTITY_FIXTURES_PAST_FUTURE = 6
/** Under this key the search hands over what the user picks. */
export const ENTITY_SELECTION_ID = 'widget-scouting-entity-games'

export type FollowedEntity = {
  id: string
  type: FullTextUnifiedDataType
  label: string
  /** Its games are shown. */
  isActive?: boolean
}

export type EntityGamesState = {
  futureCount: number
  pastCount: number
  /** In the order in which they were added. */
  entities: FollowedEntity[]
  /** The games shown are no longer those that are wanted. */
  invalidFixtures: boolean
}

type Props = Pick<SearchGamesValue, 'onLazySearchAllGames'> & Pick<SearchValue, 'onRemoveSelectionInMap'>

export type EntityGamesActions = {
  onGetEntityFixtures: () => GameSearchItem[] | undefined
  onRefresh: () => void
  onChangeEntity: (entityId: string) => void
  onRemoveEntity: (entityId: string) => void
  onSetFutureCount: (futureCount: number) => void
  onAddEntity: (selection: FollowedEntity) => void
}

const PREFERENCE = 'mobile.app.dashboard.widgets.scouting_entity_fixtures_v2'
const sliderDelay = 1000

/**
 * Without a flag the first entity counts as current. An empty list gives undefined, which callers
 * have to handle.
 */
export const getCurrentEntity = (entities: FollowedEntity[]): FollowedEntity | undefined =>
  entities.find(({ isActive }) => isActive) ?? entities[0]

/**
 * Rebuilds the entries without their old flags, so that just the one with activeId carries it.
 * Fields beyond id, type and label are dropped.
 */
const activate = (entities: FollowedEntity[], activeId: string): FollowedEntity[] =>
  entities.map(({ id, type, label }) => ({ id, type, label, ...(id === activeId && { isActive: true }) }))

const getInitialState = (): EntityGamesState => {
  const stored = userPreferences.get<Partial<EntityGamesState> | null>(PREFERENCE)
  const futureCount = stored?.futureCount ?? Math.floor(SCOUTING_ENTITY_FIXTURES_PAST_FUTURE / 2)
  // The || also takes a stored past count of 0 for missing, yet a split that adds up to six
  // survives: with 6 future games, 6 - 6 gives 0 again. With nothing stored the split is 3 and 3.
  // The flag starts raised because no games have been loaded.
  return {
    futureCount,
    pastCount: stored?.pastCount || SCOUTING_ENTITY_FIXTURES_PAST_FUTURE - futureCount,
    entities: stored?.entities ?? [],
    invalidFixtures: true,
  }
}

/**
 * Runs as a side effect, so it reads the flag and the lists as the change has left them.
 */
const afterChange = ({ s, a }: { s: EntityGamesState; a: { onGetEntityFixtures: () => unknown } }) => {
  if (s.invalidFixtures) a.onGetEntityFixtures()
  const { pastCount, futureCount, entities } = s
  // The flag is not saved, since a new start has to load anyway. A failed save is swallowed: the
  // change still holds in the state.
  userPreferences.set(PREFERENCE, { pastCount, futureCount, entities }).catch(noOp)
}

export const configEntityGamesWidgetWidget: StoreConfig<EntityGamesState, Props, EntityGamesActions> = {
  name: 'EntityGamesWidget',
  getInitialState,
  onMount: ({ a }) => a.onGetEntityFixtures(),
  actions: {
    onGetEntityFixtures: {
      isErrorManaged: true,
      conflictPolicy: ConflictPolicy.KEEP_LAST,
      getPromise: ({ s: { entities, pastCount, futureCount }, p }) => {
        const entity = getCurrentEntity(entities)
        // With nothing followed, the && yields undefined and no search starts.
        return entity && p.onLazySearchAllGames(true, entity.id, entity.type, pastCount, futureCount)
      },
      // The result is not copied into this state, as the widget reads the games from the search
      // context.
      effects: () => ({ invalidFixtures: false }),
    },
    onRefresh: { sideEffects: ({ a }) => void a.onGetEntityFixtures() },
    onChangeEntity: {
      effects: ({ s, args: [entityId] }) => ({ entities: activate(s.entities, entityId), invalidFixtures: true }),
      sideEffects: afterChange,
    },
    onRemoveEntity: {
      effects: ({ s, args: [entityId] }) => {
        // Asked of the old list, because the entity is gone from the filtered one.
        const wasCurrent = getCurrentEntity(s.entities)?.id === entityId
        const entities = s.entities.filter(({ id }) => id !== entityId)
        // If the current entity goes, the first one left takes over: reds and an active blues,
        // without blues, become an active reds and a reload. Removing another entity, or the last
        // one, leaves the flag as it was.
        return wasCurrent && entities.length > 0
          ? { entities: activate(entities, entities[0].id), invalidFixtures: true }
          : { entities }
      },
      sideEffects: afterChange,
    },
    onSetFutureCount: {
      // The counts move at once with the slider, while search and save wait for a second. Five
      // future games leave one past game, so the two still make six.
      effects: ({ args: [futureCount] }) => ({
        futureCount,
        pastCount: SCOUTING_ENTITY_FIXTURES_PAST_FUTURE - futureCount,
        invalidFixtures: true,
      }),
      // The user may still be looking for the right place on the slider.
      debounceSideEffectsTimeout: sliderDelay,
      sideEffects: afterChange,
    },
    onAddEntity: {
      // Filtering first prevents duplicates, so an entity added again moves to the end. Three
      // fields are picked out because the caller hands over a whole search result, and the rest
      // would otherwise end up in the preferences.
      effects: ({ s, args: [{ id, type, label }] }) => ({
        entities: activate([...s.entities.filter((entity) => entity.id !== id), { id, type, label }], id),
        invalidFixtures: true,
      }),
      sideEffects: (context) => {
        afterChange(context)
        // Once the pick is cleared, choosing the same entity later counts as a change again and
        // reaches the widget's effect.
        context.p.onRemoveSelectionInMap(ENTITY_SELECTION_ID)
      },
    },
  },
}
