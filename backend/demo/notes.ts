/*
 * Writes the notes of the scouts, with their sharing, tags and links. Small builders make the rich
 * text and the links, and write turns a draft into a stored note by adding defaults and dates and
 * encoding the content. The imported notes are made once, when the module loads; createNotes makes
 * the other four on each call, because one of them links to the last game in the season it is
 * given.
 */
import type { NoteRecord } from '#/club/notes/noteRecords'
import { NoteContext, NoteEntityType, SharingRole } from '#/model/enums'
import { encodeRichText, type RichTextElement, type RichTextLeaf } from '#/ui/richtext/codec'
import { scoutingAccount } from './club'
import { accountCompetitions } from './clubDatabase'
import type { ClubEvent } from './clubEvents'
import { opponents, scoutedPlayers } from './opponents'

/** A note as the club keeps it. */
export type ClubNote = Pick<NoteRecord, 'id' | 'title' | 'content' | 'tags' | 'links' | 'context' | 'legacyId'> & {
  accountSubscriptionId: string
  ownerId: string
  users: { userId: string; role: SharingRole }[]
  groups: { groupId: string; role: SharingRole }[]
  /** Nothing is known of its sharing yet. */
  wasNeverShared?: boolean
  /** Everybody has pins of his own. */
  pinnedBy: string[]
  createdAt: string
  lastUpdatedAt: string
  lastUpdatedById: string
}

/**
 * The user u-500 is in both groups, so groups can overlap. Notes refer to a group by its id.
 */
export const scoutingGroups = [
  { id: 'sg-youth', name: 'Youth scouts', accountSubscriptionId: scoutingAccount, userIds: ['u-300', 'u-500'] },
  { id: 'sg-abroad', name: 'Scouts abroad', accountSubscriptionId: scoutingAccount, userIds: ['u-500'] },
]

const [ines, katarzyna] = ['u-300', 'u-500']

const block = (type: RichTextElement['type'], ...children: RichTextElement['children']): RichTextElement => ({
  type,
  children,
})
/**
 * The words come after the look, and the type keeps text out of it, so a style can't replace them.
 */
const text = (words: string, look: Omit<RichTextLeaf, 'text'> = {}) => ({ ...look, text: words })
const tag = (label: string): RichTextElement => ({ type: 'tag', label, children: [text('')] })
/**
 * Wraps each string in an item of its own: two strings make a list with two li blocks.
 */
const list = (type: 'ul' | 'cl', ...items: string[]) => block(type, ...items.map((item) => block('li', text(item))))

/**
 * The index must exist in scoutedPlayers, because taking fields from undefined throws. A team
 * fills 18 places in a row, so index 5 is a player of the first team.
 */
const linkTo = (index: number) => {
  const { id, firstName, lastName } = scoutedPlayers[index]
  return { type: NoteEntityType.Player, id, label: `${lastName} ${firstName}` }
}

const linkToTeam = (index: number) => {
  const { teamId, name } = opponents[index]
  return { type: NoteEntityType.Team, id: teamId, label: name }
}
const linkToCompetition = ({ id, name }: (typeof accountCompetitions)[number]) => ({
  type: NoteEntityType.CompetitionV2,
  id,
  label: name,
})
/** Where the scouts were last: the game and what they did there. */
const linkToLastGame = (season: ClubEvent[]) => {
  // Both sides of the comparison below are text. That works as long as endDate has the same ISO
  // form in UTC, where the order of the letters is the order of time.
  const now = new Date().toISOString()
  // Takes the last match in the array, which is the latest game only if the season is sorted by
  // time.
  const last = season.findLast(({ assignment, endDate }) => assignment?.parent && endDate < now)
  const game = last?.assignment?.parent
  // An empty list lets the caller spread the result, and the note simply gets no such links.
  if (!last || !game) return []
  return [
    { type: NoteEntityType.ScoutingGameV2, id: game.groupingId, label: game.label },
    { type: NoteEntityType.ScoutingEvent, id: last.id, label: last.label },
  ]
}

/**
 * A draft has its age in days instead of a date, and its content as elements, not yet encoded.
 * What Partial covers may be left out.
 */
type Draft = Pick<ClubNote, 'id' | 'title' | 'tags' | 'links' | 'ownerId'> &
  Partial<Omit<ClubNote, 'content'>> & { daysAgo: number; content: RichTextElement[] }

/**
 * Takes daysAgo out of the draft, so it doesn't end up in the stored note.
 */
const write = ({ daysAgo, content, ...note }: Draft): ClubNote => {
  const createdAt = new Date(Date.now() - daysAgo * 24 * 60 * 60 * 1000).toISOString()
  // The defaults stand before the draft's own fields and give way to them: note-2 names another
  // last editor than its owner.
  return {
    accountSubscriptionId: scoutingAccount,
    context: NoteContext.Scouting,
    users: [],
    groups: [],
    pinnedBy: [],
    createdAt,
    lastUpdatedAt: createdAt,
    lastUpdatedById: note.ownerId,
    ...note,
    content: encodeRichText(content),
  }
}

/** More than a list loads at once. They come from the platform that the scouts used before. */
const importedNotes = scoutedPlayers.slice(40, 65).map(({ lastName, firstName, shirtNumber }, index) =>
  write({
    id: `note-imported-${index + 1}`,
    legacyId: 7001 + index,
    title: `${lastName} ${firstName}, no. ${shirtNumber}`,
    daysAgo: 60 + 7 * index,
    ownerId: ines,
    tags: [],
    links: [linkTo(40 + index)],
    content: [block('p', text('Seen on video. Watch him again in a stadium.'))],
  }),
)

/**
 * The imported notes at the end are the same 25 objects in each result, so a change to one shows
 * up in later calls too. They are 60 to 228 days old, a week apart, and so come after the four
 * above in age as well as in order.
 */
export const createNotes = (season: ClubEvent[]): ClubNote[] => [
  write({
    id: 'note-1',
    title: 'Full-backs for the summer',
    daysAgo: 1,
    ownerId: ines,
    tags: ['shortlist', 'defence'],
    links: [linkTo(2)],
    pinnedBy: [ines],
    groups: [{ groupId: 'sg-youth', role: SharingRole.Viewer }],
    content: [
      block('h2', text('What we look for')),
      list('ul', 'Quick over the first ten metres', 'Calm under pressure', 'Two good feet'),
      block('p', text('See him once more away from home. '), tag('shortlist'), text(' '), tag('defence')),
    ],
  }),
  write({
    id: 'note-2',
    title: 'Northshore under pressure',
    daysAgo: 3,
    ownerId: katarzyna,
    lastUpdatedById: ines,
    tags: ['pressing'],
    links: [linkTo(5), linkToTeam(0), ...linkToLastGame(season)],
    users: [{ userId: ines, role: SharingRole.Editor }],
    content: [
      block('p', text('They play long '), text('as soon as two men press', { bold: true }), text('.')),
      list('cl', 'Ask for the full recording', 'Compare with the home game'),
      block('p', tag('pressing')),
    ],
  }),
  write({
    id: 'note-3',
    title: 'Goalkeepers born after 2004',
    daysAgo: 9,
    ownerId: katarzyna,
    tags: ['goalkeeper', 'shortlist'],
    links: [linkToCompetition(accountCompetitions[0])],
    groups: [{ groupId: 'sg-youth', role: SharingRole.Viewer }],
    content: [block('p', text('Three names so far, one of them out of contract. ')), block('p', tag('goalkeeper'))],
  }),
  write({
    id: 'note-4',
    title: 'Travel in spring',
    daysAgo: 16,
    ownerId: ines,
    wasNeverShared: true,
    tags: [],
    links: [],
    content: [],
  }),
  ...importedNotes,
]
