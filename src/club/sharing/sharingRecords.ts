import type { SharingRole } from '#/model/enums'

export type SharingPerson = { id: string; firstName?: string | null; lastName?: string | null }

/** Who may see or change a note, a shortlist, a folder or a report. */
export type EntitySharing = {
  owner?: SharingPerson | null
  users?: { user: SharingPerson; role: SharingRole }[] | null
  groups?: { group: { id: string; name: string }; role: SharingRole }[] | null
  /** What the signed-in user may do. */
  connectedUserRole?: SharingRole | null
}
