import type { EntitySharing } from '#/club/sharing/sharingRecords'

export type { EntitySharing }

export const isShared = (sharing: EntitySharing | null | undefined) =>
  Boolean(sharing?.users?.length || sharing?.groups?.length)

/** A player as other services name him. */
export type ShortlistedPlayer = {
  korvelUserId: string
  firstName?: string | null
  lastName?: string | null
  nickName?: string | null
  birthDate?: string | null
  laterality?: string | null
  nationalityCountryCode?: string | null
  gender?: string | null
  shirtNumber?: number | null
  position?: string | null
  pictureUrl?: string | null
  team?: { id?: string; name?: string | null; logoUrl?: string | null } | null
}

/** A player's place in one category; he may have several. */
export type ShortlistEntry = { id: string; player: ShortlistedPlayer; color?: string | null }

export type ShortlistCategory<Entry = ShortlistEntry> = {
  id: string
  label: string
  color?: string | null
  /** The category stands for a position of the lineup. */
  positionId?: string | null
  players?: Entry[] | null
}

export type Shortlist = {
  id: string
  label: string
  sharing?: EntitySharing | null
  /** The formation that it fills. */
  lineupDefinitionId?: string | null
  categories?: ShortlistCategory[] | null
}

/** A shortlist as the tree of folders names it. */
export type ShortlistSummary = {
  id: string
  label: string
  playerCount?: number | null
  creationDate?: string | null
  lastUpdateDate?: string | null
  sharing?: EntitySharing | null
  categories?: Omit<ShortlistCategory, 'players'>[] | null
}

export type ShortlistFolder = {
  id: string
  /** The root has none. */
  label: string | null
  sharing: EntitySharing | null
  shortLists: ShortlistSummary[]
  subFolders: ShortlistFolder[]
}
