/*
 * Passes on the record types of the scouting service and tells whether a record has certified
 * users.
 */
import type { ScoutingPlayerRecord } from '#/api/services/scouting'
import type { Maybe } from '#/model/Maybe'

export type { CareerLeague, ClubCareer, ScoutingContract, ScoutingPlayerRecord } from '#/api/services/scouting'

export const isOfficialPlayer = (player: Maybe<ScoutingPlayerRecord>) => Boolean(player?.certifiedUsers?.length)
