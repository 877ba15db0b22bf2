/*
 * Tells whether a player's record names at least one certified user.
 */
import type { ScoutingPlayerRecord } from '#/api/services/scouting'
import type { Maybe } from '#/model/Maybe'

export const isOfficialPlayer = (player: Maybe<ScoutingPlayerRecord>) => Boolean(player?.certifiedUsers?.length)
