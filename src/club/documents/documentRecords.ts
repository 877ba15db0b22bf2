import type { FileDetails, StoredFile } from '#/api/services/notes'
import type { PickedFile } from '#/forms/filePickers'
import type { FileContext, FileType, VisibilityCalendarEventFile } from '#/model/enums'
import type { Maybe } from '#/model/Maybe'
import type { GalleryVisual } from '#/ui/components/GalleryContext'

/** What documents belong to. */
export type DocumentEntity = {
  type: FileType
  context: FileContext
  entityId?: string | null
  userId?: string | null
  teamId?: string | null
  eventType?: string | null
}

export type DocumentPlayer = { userId: string; playerId?: string | null; firstName: string; lastName: string }

/** A stored document, as the back end answers it. */
export type DocumentRecord = StoredFile & {
  /** Its author. */
  user?: { firstName?: string | null; lastName?: string | null } | null
  additionalData?: {
    teamId?: string | null
    linkedEntityLabel?: string | null
    isPlayerSession?: boolean
    /** The game across its contexts. */
    groupingId?: string | null
  } | null
}

/** Who may see a file and whom it concerns, as a form edits it. Which fields there are depends on the entity's type. */
export type FileExtraData = {
  fileVisibility?: VisibilityCalendarEventFile | null
  /** It concerns all players of the game or training. */
  automaticPlayersAssociation?: boolean
  /** Those whom it concerns can see it. */
  usersVisibilityAsBool?: boolean
  usersAssociation?: string[]
  /** Those of the associated players who can see it. */
  usersVisibility?: string[]
}

export type FileEdition = FileExtraData & { name: string }

/** Waits on the device to be sent. */
export type LocalFile = { id: string; name: string; file: PickedFile; extraData?: FileExtraData; order?: number }

/** A stored document while it is edited. */
export type UploadedDocument = {
  id: string
  url?: Maybe<string>
  mimeType?: Maybe<string>
  name: string
  extraData?: FileExtraData
  order?: number
}

/** What is created of a local file. */
export type DocumentInput = Pick<
  FileDetails,
  'title' | 'role' | 'visibility' | 'assignment' | 'userIdsWithVisibility'
> & { uid: string; file: PickedFile; entityId?: string | null }

/** Opens the gallery. */
export type OnNavigateVisuals = (visuals: GalleryVisual[], initialIndex: number) => void
