/*
 * Holds the statuses that the demo club can give to players, attendances and reports, and the
 * medical comments written about players. Short tables are expanded into full records when the
 * module loads, with the icons defined at the top shared between them. The comments are joined by
 * last name to the players and by principal to their authors, so the ids in them are those used
 * elsewhere in the demo. Their dates count back from the moment of loading.
 */
import type { AccountAttendanceStatus, GenericStatus } from '#/club/account/AccountGenericStatusesContext'
import { AttendanceStatus, CommentType, GenericEventType, GenericStatusType, PlayerStatus } from '#/model/enums'
import { people } from './club'
import { players } from './players'
import { listTranslations } from './translations'

/**
 * Icons are drawn on a grid of 24 by 24. With the even-odd rule, an area that two outlines enclose
 * comes out as a hole.
 */
const svg = (path: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 24 24"><path fill-rule="evenodd" d="${path}"/></svg>`

const tick = svg('M9 19 3 13 5.5 10.5 9 14 18.5 4.5 21 7Z')
/**
 * The first outline is a full disc of radius 10, the second the right half of a disc of radius 7.
 * The second becomes a hole, so the left half looks filled.
 */
const half = svg('M12 2A10 10 0 1 1 12 22A10 10 0 1 1 12 2ZM12 5V19A7 7 0 0 0 12 5Z')
const mark = svg('M10 3H14V15H10ZM10 17H14V21H10Z')
const plus = svg('M9.5 3H14.5V9.5H21V14.5H14.5V21H9.5V14.5H3V9.5H9.5Z')
const arrow = svg('M4 10H13V4L22 12 13 20V14H4Z')
const cross = svg('M5 2.5 12 9.5 19 2.5 21.5 5 14.5 12 21.5 19 19 21.5 12 14.5 5 21.5 2.5 19 9.5 12 2.5 5Z')
const flag = svg('M4 2H7V3H20L17 8 20 13H7V22H4Z')

/** Status, label, colour, icon. */
const rows: [PlayerStatus, string, string, string][] = [
  [PlayerStatus.Ok, 'Fit', '#22c55e', tick],
  [PlayerStatus.Adapt, 'Adapted', '#65a30d', half],
  [PlayerStatus.AdaptedTeam, 'Adapted, with the team', '#65a30d', half],
  [PlayerStatus.AdaptedIndividual, 'Adapted, individual', '#4d7c0f', half],
  [PlayerStatus.Partial, 'Partly available', '#eab308', half],
  [PlayerStatus.ToCheck, 'To check', '#f97316', mark],
  [PlayerStatus.Injured, 'Injured', '#dc2626', plus],
  [PlayerStatus.Care, 'In treatment', '#be123c', plus],
  [PlayerStatus.Rehabilitation, 'Rehabilitation', '#c2410c', arrow],
  [PlayerStatus.Reathletisation, 'Reconditioning', '#c2410c', arrow],
  [PlayerStatus.ReathletisationIndoor, 'Reconditioning, indoors', '#c2410c', arrow],
  [PlayerStatus.ReathletisationPitch, 'Reconditioning, on the pitch', '#ea580c', arrow],
  [PlayerStatus.Recovery, 'Recovery', '#7c3aed', arrow],
  [PlayerStatus.Sick, 'Sick', '#475569', plus],
  [PlayerStatus.Absent, 'Absent', '#404040', cross],
  [PlayerStatus.Selection, 'With the national team', '#2563eb', flag],
  [PlayerStatus.Excused, 'Excused', '#737373', cross],
]
/** The account distinguishes where players recondition, no longer that they do. */
const notOffered: PlayerStatus[] = [PlayerStatus.Reathletisation, PlayerStatus.Adapt]

/**
 * The order follows the place in the table, from 1, so a row inserted in the middle moves all rows
 * after it. Statuses that aren't offered stay in the list with activeInAccount false: Adapt keeps
 * order 2, and a player who still has it can be shown with label and colour.
 */
export const formTypes = rows.map(([id, label, color, icon], index) => ({
  id,
  label,
  color,
  defaultColor: color,
  svg: icon,
  order: index + 1,
  activeInAccount: !notOffered.includes(id),
}))

/**
 * Icon and colour come as a pair because they are chosen together. Without details, disabled and
 * eventTypes stay undefined.
 */
const attendanceStatus = (
  id: string,
  label: string,
  group: AttendanceStatus,
  [icon, color]: [string, string],
  details: { eventTypes?: GenericEventType[]; disabled?: boolean } = {},
): AccountAttendanceStatus => ({
  id,
  label,
  translations: listTranslations(label),
  icon,
  color,
  disabled: details.disabled,
  attendanceStatusInformation: { attendanceStatus: group, eventTypes: details.eventTypes },
})

/**
 * Has to stand before attendanceStatuses, which reads these three as soon as the module loads.
 */
const { Present, JustifiedAbsence, UnjustifiedAbsence } = AttendanceStatus

/**
 * The group decides how a status counts: somebody late or watching is still present. "Watching" is
 * tied to trainings, and "Travelling" is there as an example of a disabled status.
 */
export const attendanceStatuses = [
  attendanceStatus('as-late', 'Late', Present, [half, '#fde68a']),
  attendanceStatus('as-watching', 'Watching', Present, [mark, '#ddd6fe'], { eventTypes: [GenericEventType.Training] }),
  attendanceStatus('as-school', 'School', JustifiedAbsence, [flag, '#bae6fd']),
  attendanceStatus('as-travel', 'Travelling', JustifiedAbsence, [arrow, '#c7d2fe'], { disabled: true }),
  attendanceStatus('as-overslept', 'Overslept', UnjustifiedAbsence, [cross, '#fecaca']),
]

/**
 * Both report types get the same two ids, "status-draft" and "status-done". An id therefore
 * identifies a status only together with its type. The records are built anew on each call, so the
 * types don't share objects.
 */
const reportStatuses = (type: GenericStatusType): GenericStatus[] =>
  [
    { id: 'status-draft', label: 'In progress', color: '#f97316', icon: half, iconId: 'i-half' },
    { id: 'status-done', label: 'Validated', color: '#16a34a', icon: tick, iconId: 'i-tick' },
  ].map((status) => ({ ...status, type, translations: listTranslations(status.label) }))

export const genericStatuses = {
  [GenericStatusType.SnapshotHpt]: reportStatuses(GenericStatusType.SnapshotHpt),
  [GenericStatusType.SnapshotScouting]: reportStatuses(GenericStatusType.SnapshotScouting),
}

/** What staff write about somebody. */
export type StoredComment = {
  /**
   * "co-" and the place of the note in the table, from 1.
   */
  id: string
  /** Whom it is about. */
  userId: string
  content: string
  tagIds: string[]
  /**
   * ISO time in UTC.
   */
  date: string
  /**
   * Id and names of the author are copied from the person when the module loads, so that a comment
   * can be shown without a lookup.
   */
  authorUserId: string
  authorFirstName: string
  authorLastName: string
}

const hour = 60 * 60 * 1000
/**
 * Either is undefined if nobody in people has that principal; the comments by that author are then
 * left out.
 */
const [coach, doctor] = ['coach@demo.club', 'doctor@demo.club'].map((principal) =>
  people.find((person) => person.principal === principal),
)

/** Last name, author, hours ago, text. */
const notes: [string, typeof doctor, number, string][] = [
  ['Watanabe', doctor, 20, 'Tight left calf after the last session. Check before he trains with the team.'],
  ['Watanabe', coach, 70, 'Says that the calf pulls when he sprints.'],
  ['Boateng', doctor, 45, 'Back after an ankle sprain: no contact, 45 minutes at most.'],
  ['Diallo', doctor, 120, 'Hamstring, grade 2. Next scan in two weeks.'],
]

/**
 * flatMap lets a note vanish by returning an empty list when its player or author isn't found. The
 * index counts such notes too, so the ids of the others don't move. A note from 70 hours ago is
 * dated two days and 22 hours before loading. The result keeps the order of the table, which isn't
 * sorted by date.
 */
export const comments = notes.flatMap(([lastName, author, hoursAgo, content], index): StoredComment[] => {
  // Last names have to match to the letter, accents included, and the first match wins.
  const player = players.find((candidate) => candidate.lastName === lastName)
  if (!player || !author) return []
  return [
    {
      id: `co-${index + 1}`,
      userId: player.userId,
      content,
      tagIds: [CommentType.MEDICAL],
      date: new Date(Date.now() - hoursAgo * hour).toISOString(),
      authorUserId: author.id,
      authorFirstName: author.firstName,
      authorLastName: author.lastName,
    },
  ]
})
