/*
 * Opens the page of the player behind a shortlist entry, using the player's user id and not the
 * entry's own id, which counts only within the shortlist.
 */
import type { ScoutingPlayerTab } from '#/club/scouting-players/scoutingPlayerTabs'
import type { ShortlistEntry } from '#/club/shortlists/shortlistRecords'
import { translatePlayer } from '#/i18n/labels'
import { Navigation } from '#/navigation/Navigation'

export const openPlayer = ({ player }: ShortlistEntry, initialRouteName?: ScoutingPlayerTab) =>
  Navigation.onNavigate('ScoutingPlayer', {
    userId: player.korvelUserId,
    label: translatePlayer(player),
    initialRouteName,
  })
