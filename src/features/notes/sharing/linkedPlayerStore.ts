/*
 * Describes a local store that fetches one scouting player on mount and keeps it in the shape the
 * card needs. onGetPlayer does the request, its effects store the converted record, and its side
 * effects then start three extra loads whose failures are ignored.
 */
import type { APIClient } from '#/api/APIClient'
import type { ScoutingPlayerRecord } from '#/api/services/scouting'
import { onGetAccountPlayerCareer } from '#/api/services/scouting'
import type { CardPlayer } from '#/club/scouting-players/card/ScoutingPlayerCard'
import { noOp } from '#/session/PreferenceManager'
import type { StoreConfig } from '#/store/useLocalStore'

type State = { playerCard: CardPlayer | null }
type Props = {
  userId: string
  dao: APIClient
  accountSubscriptionId: string | null
  onLazyGetCountries: () => Promise<unknown>
  onLazyGetScoutingPlayerStatuses: () => Promise<unknown>
  onGetUserStatus: (userId: string) => Promise<unknown>
}
type Actions = { onGetPlayer: () => ScoutingPlayerRecord }

/**
 * The card needs a first name, so a missing one becomes an empty string, and position is filled
 * from positionGroupId. No record gives null, which the view reads as a player who does not exist.
 */
export const transformPlayerCarreerToCard = (player?: ScoutingPlayerRecord | null): CardPlayer | null =>
  player ? { ...player, firstName: player.firstName ?? '', position: player.positionGroupId } : null

export const scoutingPlayerHookDecorator: StoreConfig<State, Props, Actions> = {
  getInitialState: () => ({ playerCard: null }),
  initialActionsMarkedLoading: ['onGetPlayer'],
  onMountDeferred: ({ a }) => a.onGetPlayer(),
  actions: {
    onGetPlayer: {
      isErrorManaged: true,
      getPromise: ({ p }) => onGetAccountPlayerCareer(p.dao, p.accountSubscriptionId, p.userId),
      effects: ({ res }) => ({ playerCard: transformPlayerCarreerToCard(res) }),
      // The card shows these when they are there.
      sideEffects: ({ p, res }) => {
        // Uses the id from the response, so it has to wait for the player. None of the three calls
        // is awaited, and each has its own catch, so one failure neither stops the others nor
        // fails onGetPlayer.
        p.onGetUserStatus(res.korvelUserId).catch(noOp)
        p.onLazyGetCountries().catch(noOp)
        p.onLazyGetScoutingPlayerStatuses().catch(noOp)
      },
    },
  },
}
