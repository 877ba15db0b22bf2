import { onNavigateToScoutingEntity, ScoutingEntityType } from '#/club/scouting/onNavigateToScoutingEntity'
import type { ShortlistEntry } from '#/club/shortlists/shortlistRecords'
import { translatePlayer } from '#/i18n/labels'

export const openPlayer = ({ player }: ShortlistEntry) =>
  onNavigateToScoutingEntity(ScoutingEntityType.Player, { id: player.korvelUserId, label: translatePlayer(player) })
