import type { EntitySharing, SharingPerson } from '#/club/sharing/sharingRecords'
import type { NoteContext } from '#/model/enums'
import type { NoteLink } from '#/navigation/routes'
import type { SerializedRichText } from '#/ui/richtext/codec'

export type { NoteLink }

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
