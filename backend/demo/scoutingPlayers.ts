/*
 * Supplies demo data for scouting: the statuses a player can be given, who has which one,
 * background facts about a player, and shortlists with their folders. The constants are built once
 * when the module loads, so dates made by daysAgo count back from that moment;
 * describeScoutedPlayer works on demand. Records point at each other by plain ids: a given status
 * names an entry of playerStatuses, and a folderId or parentId names an entry of shortlistFolders.
 * Varied facts come from choose, with a key made of a word and the player's id, so that each fact
 * is drawn on its own.
 */
import type { ScoutingStatusDefinition } from '#/club/scouting-players/status/playerStatuses'
import type { ShortlistCategory } from '#/club/shortlists/shortlistRecords'
import { SharingRole } from '#/model/enums'
import { draw } from '#/ui/icons/draw'
import { scoutingAccount } from './club'
import { choose } from './clubEvents'
import { opponents, type ScoutedPlayer, scoutedPlayers } from './opponents'
import { players } from './players'
import { listTranslations } from './translations'

/**
 * The English label doubles as the key for listTranslations, and a locale without an entry for it
 * falls back to the English text. Rewording a label therefore needs the same change in the text
 * files.
 */
const createStatus = (id: string, label: string, color: string, path: string): ScoutingStatusDefinition => ({
  id,
  label,
  translations: listTranslations(label),
  color,
  icon: draw('24 24', path),
  disabled: false,
})

/**
 * The ids are what givenStatuses stores, so renaming one means changing both. In that map the
 * entries written out by hand come after the drawn ones and win for the same user. The signed
 * status sets disabled after the spread, because createStatus has already put false there.
 */
export const playerStatuses = [
  createStatus(
    'ps-watch',
    'To watch',
    '#1565c0',
    'M12 5C7 5 2.7 8 1 12c1.7 4 6 7 11 7s9.3-3 11-7c-1.7-4-6-7-11-7zm0 11a4 4 0 1 1 0-8 4 4 0 0 1 0 8z',
  ),
  createStatus(
    'ps-recommended',
    'Recommended',
    '#2e7d32',
    'M12 2l3 7 7 .6-5.3 4.6L18.4 21 12 17l-6.4 4 1.7-6.8L2 9.6 9 9z',
  ),
  createStatus('ps-negotiation', 'In negotiation', '#ef6c00', 'M4 4h16v12H8l-4 4z'),
  createStatus(
    'ps-rejected',
    'Not for us',
    '#b71c1c',
    'M19 6.4L17.6 5 12 10.6 6.4 5 5 6.4 10.6 12 5 17.6 6.4 19 12 13.4 17.6 19 19 17.6 13.4 12z',
  ),
  {
    ...createStatus('ps-signed', 'Signed elsewhere', '#616161', 'M6 2h12v20l-6-4-6 4z'),
    disabled: true,
  },
]

/** Whom the scouts have judged already, by user id. */
export const givenStatuses: Record<string, string> = {
  ...Object.fromEntries(
    scoutedPlayers
      .filter(({ id }) => choose(`judged${id}`, 2) === 1)
      .map(({ id }, index) => [id, ['ps-watch', 'ps-recommended', 'ps-negotiation', 'ps-rejected'][index % 4]]),
  ),
  'u-30110': 'ps-watch',
  'u-30211': 'ps-recommended',
  'u-30303': 'ps-rejected',
  'u-30411': 'ps-signed',
  'u-30508': 'ps-watch',
  'u-30610': 'ps-negotiation',
  'u-39901': 'ps-watch',
}

/**
 * Keyed by nationality code. A code that is absent here leads to an empty list and so to an
 * undefined birthPlace.
 */
const birthPlaces: Record<string, string[]> = {
  GB: ['Leeds', 'Bristol', 'Cardiff'],
  IE: ['Cork', 'Dublin'],
  FR: ['Lille', 'Nantes', 'Lyon'],
  NL: ['Utrecht', 'Breda'],
  DE: ['Bremen', 'Mainz'],
}

/**
 * User ids of both the scouted players and the club's own squads. It is a set because
 * describeScoutedPlayer asks it on each call, and an id found in both sources counts once.
 */
const demoIds = new Set([...scoutedPlayers.map(({ id }) => id), ...players.map(({ userId }) => userId)])

/** What an account knows of a player beside the squad list: of one whom somebody entered, what he entered. */
export const describeScoutedPlayer = ({ id, nationalityCountryCode, teamId, positionId }: ScoutedPlayer) => {
  // A player whose id is not among the demo ones, or who has no team, gets an empty object, so no
  // invented facts are mixed with what somebody entered.
  if (!demoIds.has(id) || !teamId) return {}
  const year = new Date().getFullYear()
  // Without a nationality the key is the empty string, which has no entry either. The count handed
  // to choose below is then 1 instead of 0, and indexing the empty list gives undefined.
  const places = birthPlaces[nationalityCountryCode ?? ''] ?? []
  const team = opponents.find((opponent) => opponent.teamId === teamId)
  // The year in which the contract ends, always later than the current one. In 2030 a draw of 0
  // gives 2031, hence a contract from 2028-07-01 to 2031-06-30. If no opponent has the player's
  // teamId, the history stays empty.
  const lastYear = year + 1 + choose(`end${id}`, 3)
  return {
    gender: 'M',
    birthPlace: places[choose(`place${id}`, places.length || 1)],
    height: 172 + choose(`height${id}`, 22),
    weight: 66 + choose(`weight${id}`, 20),
    laterality: ['right', 'right', 'left', 'both'][choose(`foot${id}`, 4)],
    additionalPositions: positionId ? [positionId] : [],
    additionalNationalities: choose(`second${id}`, 5) === 0 ? ['IE'] : [],
    certifiedUsers: [],
    contractHistory: team
      ? [{ clubName: `${team.name} FC`, startDate: `${lastYear - 3}-07-01`, endDate: `${lastYear}-06-30` }]
      : [],
  }
}

/**
 * A shortlist as the demo stores it. Players appear by user id only, so names and other facts have
 * to be looked up elsewhere.
 */
export type ShortlistRecord = {
  id: string
  accountSubscriptionId: string
  /** Absent at the top level. */
  folderId?: string
  label: string
  ownerId: string
  /**
   * In the demo lists the owner stands in ownerId alone and is not repeated here.
   */
  members: { userId: string; role: SharingRole }[]
  groups?: { groupId: string; role: SharingRole }[]
  /**
   * Set on the one demo list whose categories carry a positionId.
   */
  lineupDefinitionId?: string
  creationDate: string
  lastUpdateDate?: string
  /**
   * The players of ShortlistCategory are replaced by a slimmer entry. Its own id marks the place
   * in the category, while userId tells who the player is.
   */
  categories: (Omit<ShortlistCategory, 'players'> & { players: { id: string; userId: string; color?: string }[] })[]
}

/**
 * Milliseconds in a day: 86,400,000.
 */
const day = 24 * 60 * 60 * 1000
const daysAgo = (days: number) => new Date(Date.now() - days * day).toISOString()
const [scoutId, otherScoutId] = ['u-300', 'u-500']

/**
 * Takes the user ids as one string separated by spaces. Splitting an empty string gives one empty
 * entry, which filter(Boolean) drops, so the category "Seen" ends up with no players. The entry id
 * joins category and user, as in "sl-month-1-u-30110"; the same player can thus stand in several
 * categories under different ids.
 */
const createCategory = (id: string, label: string, color: string, userIds: string, positionId?: string) => ({
  id,
  label,
  color,
  positionId,
  players: userIds
    .split(' ')
    .filter(Boolean)
    .map((userId) => ({ id: `${id}-${userId}`, userId })),
})

/**
 * The changes are spread last and override the defaults: owned by scoutId, no members, created 60
 * days ago and updated 3 days ago. "Loan targets" swaps the owner this way, and "Watch this month"
 * moves its update to one day ago.
 */
const createShortlist = (
  id: string,
  label: string,
  categories: ShortlistRecord['categories'],
  changes: Partial<ShortlistRecord> = {},
): ShortlistRecord => ({
  id,
  accountSubscriptionId: scoutingAccount,
  label,
  ownerId: scoutId,
  members: [],
  creationDate: daysAgo(60),
  lastUpdateDate: daysAgo(3),
  categories,
  ...changes,
})

/**
 * Shares its fields with the shortlist, so a change to the members or groups there reaches folders
 * too. A folder without parentId lies at the top level.
 */
export type ShortlistFolderRecord = Pick<
  ShortlistRecord,
  'id' | 'accountSubscriptionId' | 'label' | 'ownerId' | 'members' | 'groups'
> & { parentId?: string }

/**
 * The account is added to every folder in the closing map. "Under 23" lies inside "Summer window"
 * through its parentId.
 */
export const shortlistFolders: ShortlistFolderRecord[] = [
  {
    id: 'sf-summer',
    label: 'Summer window',
    ownerId: scoutId,
    members: [{ userId: otherScoutId, role: SharingRole.Editor }],
  },
  { id: 'sf-youth', label: 'Under 23', parentId: 'sf-summer', ownerId: scoutId, members: [] },
  { id: 'sf-loans', label: 'Loans', ownerId: otherScoutId, members: [{ userId: scoutId, role: SharingRole.Viewer }] },
].map((folder) => ({ accountSubscriptionId: scoutingAccount, ...folder }))

/**
 * Between them the lists cover a top-level one, one in a folder, one in a nested folder, and one
 * owned by the other scout in which scoutId is only a viewer.
 */
export const shortlists = [
  createShortlist(
    'sl-month',
    'Watch this month',
    [
      createCategory('sl-month-1', 'Priority', '#c62828', 'u-30110 u-30211'),
      createCategory('sl-month-2', 'If there is time', '#1565c0', 'u-30508'),
      createCategory('sl-month-3', 'Seen', '#9e9e9e', ''),
    ],
    { lastUpdateDate: daysAgo(1) },
  ),
  createShortlist(
    'sl-eleven',
    'Eleven of the league',
    [
      createCategory('sl-eleven-1', 'Goalkeeper', '#f9a825', 'u-30101 u-30412', '1'),
      createCategory('sl-eleven-2', 'Centre backs', '#2e7d32', 'u-30203 u-30604', '5'),
      createCategory('sl-eleven-3', 'Centre forward', '#6a1b9a', 'u-30110 u-30811', '24'),
    ],
    {
      folderId: 'sf-summer',
      lineupDefinitionId: 'ld-433',
      members: [{ userId: otherScoutId, role: SharingRole.Editor }],
    },
  ),
  createShortlist(
    'sl-talents',
    'Talents of the coast',
    // The last one has been deleted since.
    [createCategory('sl-talents-1', 'Born after 2001', '#00838f', 'u-30710 u-30809 u-39901 u-39900')],
    {
      folderId: 'sf-youth',
      lastUpdateDate: daysAgo(20),
    },
  ),
  createShortlist('sl-loans', 'Loan targets', [createCategory('sl-loans-1', 'Wingers', '#ef6c00', 'u-30609 u-30508')], {
    folderId: 'sf-loans',
    ownerId: otherScoutId,
    members: [{ userId: scoutId, role: SharingRole.Viewer }],
  }),
]
