/*
 * Opens the scouting page of a shortlist entry's player, by korvelUserId and with the name from
 * translatePlayer as label.
 */
import { translatePlayer } from '#/i18n/labels'
import { onNavigateToScoutingEntity, ScoutingEntityType } from '../../onNavigateToScoutingEntity'
import type { ShortlistEntry } from '../shortlistRecords'

export const openPlayer = ({ player }: ShortlistEntry) =>
  onNavigateToScoutingEntity(ScoutingEntityType.Player, { id: player.korvelUserId, label: translatePlayer(player) })
