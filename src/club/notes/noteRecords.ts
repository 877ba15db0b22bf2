import type { NoteContext, SharingRole } from '#/model/enums'
import type { NoteLink } from '#/navigation/routes'
import type { SerializedRichText } from '#/ui/richtext/codec'

export type { NoteLink }

export type SharingPerson = { id: string; firstName?: string | null; lastName?: string | null }

/** Who may see or change a note, a shortlist, a folder or a report. */
export type EntitySharing = {
  owner?: SharingPerson | null
  users?: { user: SharingPerson; role: SharingRole }[] | null
  groups?: { group: { id: string; name: string }; role: SharingRole }[] | null
  /** What the signed-in user may do. */
  connectedUserRole?: SharingRole | null
}

export type NoteRecord = {
  id: string
  title: string
  content: SerializedRichText
  tags: string[]
  pinned: boolean
  links: NoteLink[]
  sharing: EntitySharing
  numberOfFiles?: number
  createdAt?: string
  lastUpdatedAt?: string
  lastUpdatedBy?: SharingPerson | null
  /** Only notes imported from the former scouting platform have one. */
  legacyId?: string | number | null
  context: NoteContext
}

export type NoteInput = Pick<NoteRecord, 'context' | 'title' | 'content' | 'tags' | 'links'>

/** The link first, then the others, each entity once. */
export const onSetLinks = (link?: NoteLink | null, additionalLinks: NoteLink[] = []): NoteLink[] =>
  link ? [link, ...additionalLinks.filter(({ id }) => id !== link.id)] : []
