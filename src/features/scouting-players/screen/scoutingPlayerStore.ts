/*
 * Loads one scouted player and then what depends on him: his status, counts, the list of statuses
 * and the coming games of his team. It loads on mount, when the user id changes and when the
 * reload signal gets a value. The team calendar can only follow the player, since the team id is
 * read from the loaded record. A player who no longer exists is reported in an alert that leads
 * back.
 */
import type { APIClient } from '#/api/APIClient'
import { NotFoundError } from '#/api/errors'
import { onSearchAccountGames } from '#/api/services/games'
import type { ScoutingPlayerRecord } from '#/api/services/scouting'
import { onGetAccountPlayerCareer } from '#/api/services/scouting'
import type { GameSearchItem } from '#/club/games/gameSearchRecords'
import type { PlayerStatusesValue } from '#/club/scouting-players/ScoutingPlayerStatusesContext'
import type { ScoutingUserDataValue } from '#/club/scouting-players/ScoutingUserDataManagerContext'
import { getUpcomingGamesFilters } from '#/club/scouting-players/upcomingGames'
import type { SportId } from '#/model/enums'
import { noOp } from '#/session/PreferenceManager'
import { ConflictPolicy, type StoreConfig } from '#/store/useLocalStore'
import { playerDoesNotExistCatch } from '../playerDoesNotExistCatch'
import type { ScoutingPlayerActions, ScoutingPlayerInputs, ScoutingPlayerState } from './ScoutingPlayerContext'

export type ScoutingPlayerProps = ScoutingPlayerInputs &
  Pick<ScoutingUserDataValue, 'onGetUserStatus' | 'onGetEntityAdditionalData'> &
  Pick<PlayerStatusesValue, 'onLazyGetScoutingPlayerStatuses'> & {
    dao: APIClient
    accountSubscriptionId: string | null
    sportId: SportId | null
    /** Changes after somebody has saved a scouted player. */
    reloadScoutedPlayers: string | null
  }

/**
 * "Not found" means here that the team has no coming games and gives an empty list. Other failures
 * go on to the action.
 */
const getTeamGames = async (
  { dao, accountSubscriptionId, sportId }: ScoutingPlayerProps,
  player: ScoutingPlayerRecord,
  teamId: string,
) => {
  // The current time is taken at each call, so a later reload looks ahead from that later moment.
  const filters = getUpcomingGamesFilters(player, teamId, new Date())
  try {
    return (await onSearchAccountGames<GameSearchItem>(dao, accountSubscriptionId, filters, sportId)).games ?? []
  } catch (failure) {
    if (failure instanceof NotFoundError) return []
    throw failure
  }
}

export const configScoutingPlayer: StoreConfig<ScoutingPlayerState, ScoutingPlayerProps, ScoutingPlayerActions> = {
  name: 'ScoutingPlayer',
  isErrorManaged: true,
  getInitialState: () => ({ rawPlayer: null, upcomingTeamGames: [] }),
  initialActionsMarkedLoading: ['onGetPlayer'],
  onMount: ({ a }) => a.onGetPlayer(),
  onPropsChange: [
    {
      getDeps: ({ userId }) => [userId],
      // The old player and his games are cleared before the new load, so they are not shown under
      // the new user id.
      effects: ({ getInitialState }) => getInitialState(),
      sideEffects: ({ a }) => a.onGetPlayer(),
    },
    {
      getDeps: ({ reloadScoutedPlayers }) => [reloadScoutedPlayers],
      // A signal that is null or empty loads nothing.
      sideEffects: ({ a, p }) => p.reloadScoutedPlayers && a.onGetPlayer(),
    },
  ],
  actions: {
    onGetPlayer: {
      // After a change, an answer from before it must not come last.
      conflictPolicy: ConflictPolicy.KEEP_LAST,
      // The catch shows the alert if the player is gone and then rejects again, so the action
      // still counts as failed and `effects` gets no record.
      getPromise: ({ p: { dao, accountSubscriptionId, userId, onGoBack } }) =>
        onGetAccountPlayerCareer(dao, accountSubscriptionId, userId).catch((failure) =>
          playerDoesNotExistCatch(failure, onGoBack),
        ),
      effects: ({ res }) => ({ rawPlayer: res }),
      // Runs after `rawPlayer` has been set, which the calendar relies on. Without a
      // `korvelUserId` the two requests for user data are left out. The calendar is forced because
      // the team may have changed since the last load.
      sideEffects: ({ a, p, res: { korvelUserId } }) => {
        if (korvelUserId) {
          p.onGetUserStatus(korvelUserId)
          p.onGetEntityAdditionalData(korvelUserId, 'player')
        }
        p.onLazyGetScoutingPlayerStatuses().catch(noOp)
        a.onLazyGetTeamCalendar(true)
      },
    },
    onLazyGetTeamCalendar: {
      // Without a team nothing is requested. With a team, three games held and no `force`, the
      // result is null and no search is sent; with `force` it searches again. An empty list counts
      // as not loaded, so the next call asks once more.
      getPromise: ({ s: { rawPlayer, upcomingTeamGames }, p, args: [force] }) => {
        const teamId = rawPlayer?.team?.id
        const isNeeded = teamId && (force || upcomingTeamGames.length === 0)
        return isNeeded ? getTeamGames(p, rawPlayer, teamId) : null
      },
      effects: ({ res }) => ({ upcomingTeamGames: res }),
    },
  },
}
