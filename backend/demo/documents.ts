/*
 * Makes up the documents of a demo club together with the small files they point to. The pictures,
 * PDF pages and XML are put together as strings when the module loads and gathered in demoFiles; a
 * document carries a key of that record as its fileId and, apart from the hotel picture, takes its
 * mimeType from there. createDocuments joins two fixed documents with those derived from the
 * events passed in. Dates are reckoned from the current time or from an event, so the set changes
 * as time passes.
 */
import type { DocumentRecord } from '#/club/documents/documentRecords'
import {
  Assignment,
  CalendarEventTypes,
  FileContext,
  FileRole,
  FileType,
  VisibilityCalendarEventFile,
} from '#/model/enums'
import { firstTeamId, footballAccount, scoutingAccount } from './club'
import type { ClubEvent } from './clubEvents'

/** A document as the club keeps it. */
export type ClubDocument = Omit<DocumentRecord, 'url' | 'user'> & {
  /**
   * Takes the place of the user field that Omit removes. Camp documents copy the owner's id from
   * the event and fall back to an empty string when it names none.
   */
  authorId: string
  accountSubscriptionId: string
  /** The stored file. */
  fileId: string
}

/**
 * One unit of the viewBox is 100 pixels, as 12 by 8 fills 1200 by 800. The shapes are joined with
 * nothing between them, so a group may open in one argument and close in the next, as in pitch.
 * Later shapes cover earlier ones.
 */
const draw = (...shapes: string[]) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="1200" height="800" viewBox="0 0 12 8">${shapes.join('')}</svg>`

const hotel = draw(
  '<rect width="12" height="8" fill="#bfe3f7"/><path d="M0 5l3-3 2 2 3-3 4 4v3H0z" fill="#6f9a7b"/>',
  '<rect y="5.6" width="12" height="2.4" fill="#4a8fb8"/><path d="M4 5.7V3.6L6 2.4l2 1.2v2.1z" fill="#f6efe2"/>',
  '<path d="M3.7 3.8L6 2.3l2.3 1.5" fill="none" stroke="#9b4a3a" stroke-width=".25"/>',
  '<path d="M4.5 4h.6v.6h-.6zm1.2 0h.6v.6h-.6zm1.2 0h.6v.6h-.6zM5.7 5h.6v.7h-.6z" fill="#54708a"/>',
)

const pitch = draw(
  '<rect width="12" height="8" fill="#3f8f4f"/><g fill="none" stroke="#fff" stroke-width=".08">',
  '<path d="M.6.6h10.8v6.8H.6zM6 .6v6.8M.6 2.2h1.8v3.6H.6M11.4 2.2H9.6v3.6h1.8"/><circle cx="6" cy="4" r="1"/></g>',
)

/** One page of large text. */
const print = (lines: string[]) => {
  // Starts 60 points from the left and 760 from the bottom, then drops 30 for each line. Lines go
  // in unescaped and are not wrapped, so they must be short and hold no backslash or unpaired
  // parenthesis.
  const text = `BT /F1 20 Tf 60 760 Td 30 TL ${lines.map((line) => `(${line}) Tj T*`).join(' ')} ET`
  // The position in this list is the object's number: references such as 4 0 R count from one, so
  // moving an entry breaks them.
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    '<< /Type /Pages /Kids [3 0 R] /Count 1 >>',
    '<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents 4 0 R /Resources << /Font << /F1 5 0 R >> >> >>',
    `<< /Length ${text.length} >>\nstream\n${text}\nendstream`,
    '<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica >>',
  ]
  let page = '%PDF-1.4\n'
  // The xref table needs the byte at which each object starts, so the offset is taken before the
  // object is appended. The header is 9 characters long, which gives 0000000009 for the first
  // object and 0000000058 for the second. Characters count as bytes only while the text stays
  // ASCII. Each entry has to be exactly 20 bytes, hence the space before the line break.
  const offsets = objects.map((object, index) => {
    const offset = page.length
    page += `${index + 1} 0 obj\n${object}\nendobj\n`
    return `${String(offset).padStart(10, '0')} 00000 n \n`
  })
  // Both sixes are the five objects plus the free entry 0; another object means raising both.
  const table = `xref\n0 6\n0000000000 65535 f \n${offsets.join('')}trailer\n<< /Size 6 /Root 1 0 R >>`
  // The table is not part of page yet, so the length of page is the very position where xref
  // begins, as startxref demands.
  return `${page}${table}\nstartxref\n${page.length}\n%%EOF\n`
}

const programme = print([
  'Training camp',
  '',
  'Monday: arrival, evening run',
  'Tuesday: two sessions',
  'Wednesday: test game',
])

const recovery = print([
  'After the training',
  '',
  'Drink half a litre of water',
  'Ten minutes of stretching',
  'Eight hours of sleep',
])

/** What every older report of a scout holds. */
const scoutingReport = print([
  'Scouting report',
  '',
  'First touch: 4 of 5',
  'Passing: 3 of 5',
  'Duels: 4 of 5',
  '',
  'Quick in narrow spaces. Watch again.',
])

/**
 * Repeats the marks and the remark of scoutingReport by hand, so a change to one belongs in the
 * other too. The XML declaration must be the very first characters, with no line break before it.
 */
const scoutingMarks = `<?xml version="1.0" encoding="UTF-8"?>
<report>
  <mark topic="First touch">4</mark>
  <mark topic="Passing">3</mark>
  <mark topic="Duels">4</mark>
  <comment>Quick in narrow spaces. Watch again.</comment>
</report>
`

/**
 * Keyed by the fileId of a document. The undefined in the type makes callers allow for an unknown
 * key, which then yields no mimeType.
 */
export const demoFiles: Record<string, { mimeType: string; content: string } | undefined> = {
  hotel: { mimeType: 'image/svg+xml', content: hotel },
  pitch: { mimeType: 'image/svg+xml', content: pitch },
  programme: { mimeType: 'application/pdf', content: programme },
  recovery: { mimeType: 'application/pdf', content: recovery },
  'scouting-report': { mimeType: 'application/pdf', content: scoutingReport },
  'scouting-marks': { mimeType: 'text/xml', content: scoutingMarks },
}

/**
 * Keys must exist in demoFiles, and their order sets the dates: programme is dated seven days
 * before the camp, hotel eight, pitch nine. Documents dated in the future are dropped, so a camp
 * eight and a half days away has only its pitch.
 */
const campTitles = { programme: 'Programme of the camp', hotel: 'Lakeside hotel', pitch: 'Training pitch' }

/** What the organiser of a training camp sends round a week before. */
const createCampDocuments = (events: ClubEvent[]): ClubDocument[] =>
  events
    .filter(({ type, label }) => type === CalendarEventTypes.Event && label === 'Training camp')
    .flatMap((event) =>
      Object.entries(campTitles).map(([fileId, title], index) => ({
        id: `${event.id}-${fileId}`,
        title,
        fileId,
        // Some phones don't tell the type of a picture.
        mimeType: fileId === 'hotel' ? null : demoFiles[fileId]?.mimeType,
        date: new Date(Date.parse(event.startDate) - (index + 7) * 86_400_000).toISOString(),
        authorId: event.custom?.ownerId ?? '',
        accountSubscriptionId: footballAccount,
        type: FileType.CalendarEvent,
        context: FileContext.Hpt,
        role: FileRole.Coach,
        visibility: VisibilityCalendarEventFile.All,
        userIds: [],
        linkedEntityId: event.id,
        additionalData: { linkedEntityLabel: event.label },
      })),
    )
    .filter(({ date }) => Date.parse(date) <= Date.now())

/**
 * The length of this list caps how many trainings get a handout. The latest finished training
 * takes the first entry; with only four trainings the last two entries go unused.
 */
const handouts = [
  { title: 'Your runs behind the defence', fileId: 'pitch' },
  { title: 'Recovery after the training', fileId: 'recovery' },
  { title: 'Pressing: who goes first', fileId: 'pitch' },
  { title: 'Set pieces: your position', fileId: 'pitch' },
  { title: 'Stretching at home', fileId: 'recovery' },
  { title: 'Build-up from the goalkeeper', fileId: 'pitch' },
]

/** What the coach hands a player after each of the last trainings. */
const createHandouts = (events: ClubEvent[]): ClubDocument[] =>
  events
    .filter(({ type, teamId, endDate }) => {
      // Filtering also makes a new array, so the sort that follows leaves the caller's events in
      // their order. That sort compares endDate as text, which is chronological only while all
      // dates share one format and time zone.
      return type === CalendarEventTypes.Training && teamId === firstTeamId && Date.parse(endDate) < Date.now()
    })
    .sort((one, other) => other.endDate.localeCompare(one.endDate))
    .slice(0, handouts.length)
    .map((event, index) => ({
      ...handouts[index],
      id: `${event.id}-handout`,
      mimeType: demoFiles[handouts[index].fileId]?.mimeType,
      date: event.endDate,
      authorId: 'u-100',
      accountSubscriptionId: footballAccount,
      type: FileType.Training,
      context: FileContext.Hpt,
      role: FileRole.Coach,
      assignment: Assignment.AssignedToSpecificPlayers,
      userIds: ['u-200'],
      userIdsWithVisibility: [{ userId: 'u-200', canSee: true }],
      linkedEntityId: event.id,
      additionalData: { teamId: event.teamId, linkedEntityLabel: event.label },
    }))

/** What the doctor gave an injured player. */
const medicalAdvice: ClubDocument = {
  id: 'medical-advice',
  title: 'What to do at home',
  fileId: 'recovery',
  mimeType: demoFiles.recovery?.mimeType,
  date: new Date(Date.now() - 7 * 86_400_000).toISOString(),
  authorId: 'u-400',
  accountSubscriptionId: footballAccount,
  type: FileType.Medical,
  context: FileContext.Hpt,
  userIds: ['u-203'],
  userIdsWithVisibility: [{ userId: 'u-203', canSee: true }],
  linkedEntityId: 'consultation-1',
  additionalData: { linkedEntityLabel: 'injury' },
}

/** What a scout put to a note. */
const noteAttachment: ClubDocument = {
  id: 'note-attachment',
  title: 'Sheet from the stadium',
  fileId: 'scouting-report',
  mimeType: demoFiles['scouting-report']?.mimeType,
  date: new Date(Date.now() - 3 * 86_400_000).toISOString(),
  authorId: 'u-500',
  accountSubscriptionId: scoutingAccount,
  type: FileType.Note,
  context: FileContext.Scouting,
  linkedEntityId: 'note-2',
  additionalData: { linkedEntityLabel: 'Northshore under pressure' },
}

/**
 * The two fixed documents come first, even without events, and the list is not sorted by date.
 * They are the same objects on every call, dated when the module loaded, whereas the others are
 * built and checked against the clock anew.
 */
export const createDocuments = (events: ClubEvent[]): ClubDocument[] => [
  medicalAdvice,
  noteAttachment,
  ...createCampDocuments(events),
  ...createHandouts(events),
]
