/*
 * Translates who may see a file and whom it concerns between the stored record, the flat data that
 * a form edits, and the input for the back end. The entity's type is looked up in one table, and
 * each switch here branches on the resulting kind. A stored record becomes extra data, the
 * descriptors and the reducer work on that while it is edited, and convertExtraDataToInput leads
 * back. Reading and writing have to mirror each other, so a new kind needs a branch in each
 * switch.
 */
import type { FileDetails } from '#/api/services/notes'
import type { FormDescriptors } from '#/forms/FormDescriptor'
import { translatePlayer } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { Assignment, FileContext, FileRole, FileType, VisibilityCalendarEventFile } from '#/model/enums'
import type {
  DocumentEntity,
  DocumentInput,
  DocumentPlayer,
  DocumentRecord,
  FileEdition,
  FileExtraData,
  LocalFile,
  UploadedDocument,
} from './documentRecords'

type ExtraDataKind = 'calendar' | 'team' | 'personal'

/** Who may see a file is a matter of the entity that it belongs to, whatever the file's own type. */
const kinds: Partial<Record<FileType, ExtraDataKind>> = {
  [FileType.CalendarEvent]: 'calendar',
  [FileType.Training]: 'team',
  [FileType.Game]: 'team',
  [FileType.GameV2Perf]: 'team',
  [FileType.Player]: 'personal',
  [FileType.Medical]: 'personal',
  [FileType.Allergy]: 'personal',
}

/**
 * The team default concerns all players but is visible to none of them: convertExtraDataToInput
 * makes AssignedToAllPlayers of it. Types that the table doesn't list have no extra data and give
 * undefined.
 */
export const getDefaultFileExtraData = ({ type }: DocumentEntity): FileExtraData | undefined => {
  switch (kinds[type]) {
    case 'calendar':
      return { fileVisibility: VisibilityCalendarEventFile.Owner }
    case 'team':
      return {
        automaticPlayersAssociation: true,
        usersVisibility: [],
        usersAssociation: [],
        usersVisibilityAsBool: false,
      }
    case 'personal':
      return { usersVisibilityAsBool: false }
  }
}

export const getFileVisibilitySelectValues = () =>
  [VisibilityCalendarEventFile.All, VisibilityCalendarEventFile.Owner].map((value) => ({
    value,
    label: translate(`documents.visibility.${value}`),
  }))

/**
 * Null or undefined gives an empty list, which disables both player selects of a team file.
 */
export const getPlayersAttribution = (users: DocumentPlayer[] | null | undefined) =>
  (users ?? []).map((user) => ({ value: user.userId, label: translatePlayer(user) }))

/** The fields under the file's name. */
export const getDocumentEditionExtraDescriptor = (
  { type }: DocumentEntity,
  data: FileExtraData,
  users?: DocumentPlayer[] | null,
): FormDescriptors => {
  switch (kinds[type]) {
    case 'calendar':
      return [
        {
          name: 'fileVisibility',
          type: 'select',
          label: translate('documents.visibility.label'),
          required: true,
          props: { options: getFileVisibilitySelectValues() },
        },
      ]
    // The value is undefined when getExtraData has returned {} for a file that is assigned to all
    // players. The switch is then hidden, as it could only speak for one player.
    case 'personal':
      return [
        {
          name: 'usersVisibilityAsBool',
          type: 'switch',
          label: translate('documents.visible_to_player'),
          hide: data.usersVisibilityAsBool === undefined,
        },
      ]
    case 'team':
      return getTeamDescriptors(data, getPlayersAttribution(users))
    default:
      return []
  }
}

/**
 * The first switch chooses between two modes. When it is on, one more switch decides for all
 * players together; when it is off, two selects name the players one by one. The visibility select
 * offers only associated players, so it stays disabled until somebody is associated.
 */
const getTeamDescriptors = (
  { automaticPlayersAssociation, usersAssociation = [] }: FileExtraData,
  players: ReturnType<typeof getPlayersAttribution>,
): FormDescriptors => [
  { name: 'automaticPlayersAssociation', type: 'switch', label: translate('documents.players_auto_assign') },
  {
    name: 'usersVisibilityAsBool',
    type: 'switch',
    label: translate('documents.visible_to_players'),
    hide: !automaticPlayersAssociation,
  },
  {
    name: 'usersAssociation',
    type: 'select',
    label: translate('documents.players_association'),
    required: true,
    disabled: players.length === 0,
    hide: automaticPlayersAssociation,
    props: { multiple: true, options: players },
  },
  {
    name: 'usersVisibility',
    type: 'select',
    label: translate('documents.players_visibility'),
    disabled: players.length === 0 || usersAssociation.length === 0,
    hide: automaticPlayersAssociation,
    props: { multiple: true, options: players.filter(({ value }) => usersAssociation.includes(value)) },
  },
]

/** Whoever is no longer associated can't see the file either. */
export const getExtraFormChangeReducer = <Data extends FileExtraData>(
  data: Data,
  name: string,
  value: unknown,
): Data => {
  // Any other field is simply replaced. Only a new association has consequences for the rest of
  // the data.
  if (name !== 'usersAssociation') return { ...data, [name]: value }
  const usersAssociation = (value ?? []) as string[]
  // With a and b associated and b able to see the file, choosing only a leaves usersVisibility
  // empty. A player who is associated again later therefore doesn't regain visibility by himself.
  const usersVisibility = data.usersVisibility?.filter((userId) => usersAssociation.includes(userId)) ?? []
  return { ...data, usersAssociation, usersVisibility, usersVisibilityAsBool: false }
}

const assignmentsToAll: (Assignment | null | undefined)[] = [
  Assignment.AssignedToAllPlayers,
  Assignment.AssignedAndVisibleToAllPlayers,
]

/**
 * Reads the stored assignment back into form data, the reverse of convertExtraDataToInput.
 */
const getExtraData = (
  document: DocumentRecord,
  { type, userId: ownerId }: DocumentEntity,
): FileExtraData | undefined => {
  const { visibility, assignment, userIds } = document
  const userIdsWithVisibility = document.userIdsWithVisibility ?? []
  switch (kinds[type]) {
    case 'calendar':
      return { fileVisibility: visibility }
    case 'team': {
      const automaticPlayersAssociation = assignmentsToAll.includes(assignment)
      // In the automatic mode the individual entries are left out, so both selects start empty if
      // the user turns that mode off.
      const associated = automaticPlayersAssociation ? [] : userIdsWithVisibility
      return {
        automaticPlayersAssociation,
        usersVisibility: associated.filter(({ canSee }) => canSee).map(({ userId }) => userId),
        usersAssociation: associated.map(({ userId }) => userId),
        usersVisibilityAsBool: assignment === Assignment.AssignedAndVisibleToAllPlayers,
      }
    }
    case 'personal':
      // Whether all players see a file is no matter of one of them.
      if (assignmentsToAll.includes(assignment)) return {}
      // The player in question is the entity's user or, without one, the first of the record's
      // userIds. If neither exists, no entry matches and the switch is off.
      return {
        usersVisibilityAsBool: userIdsWithVisibility.some(
          ({ userId, canSee }) => canSee && userId === (ownerId ?? userIds?.[0]),
        ),
      }
  }
}

export const convertDocumentToUploaded = (document: DocumentRecord, entity: DocumentEntity): UploadedDocument => ({
  id: document.id,
  url: document.url,
  mimeType: document.mimeType,
  name: document.title,
  extraData: getExtraData(document, entity),
})

/** The oldest first. */
export const convertDocumentsToUploaded = (
  documents: DocumentRecord[] | null | undefined,
  entity: DocumentEntity,
): UploadedDocument[] => {
  // Dates are compared as text, which follows time only if they share a sortable format such as
  // ISO 8601. A missing date counts as '' and comes first.
  const getDate = ({ date = '' }: DocumentRecord) => date
  // Sorting works in place, so a copy protects the caller's array.
  return [...(documents ?? [])]
    .sort((one, other) => (getDate(one) < getDate(other) ? -1 : Number(getDate(one) > getDate(other))))
    .map((document) => convertDocumentToUploaded(document, entity))
}

export const convertExtraDataToInput = (
  extraData: FileExtraData | null | undefined,
  { type, context, userId }: DocumentEntity,
): Pick<FileDetails, 'visibility' | 'assignment' | 'userIdsWithVisibility'> => {
  const { fileVisibility, automaticPlayersAssociation, usersVisibilityAsBool = false } = extraData ?? {}
  const { usersAssociation = [], usersVisibility = [] } = extraData ?? {}
  switch (kinds[type]) {
    case 'calendar':
      return { visibility: fileVisibility }
    case 'team':
      // The assignment alone speaks for all players here, so the list is emptied and any
      // individual choices are dropped.
      if (automaticPlayersAssociation) {
        const { AssignedToAllPlayers, AssignedAndVisibleToAllPlayers } = Assignment
        const assignment = usersVisibilityAsBool ? AssignedAndVisibleToAllPlayers : AssignedToAllPlayers
        return { assignment, userIdsWithVisibility: [] }
      }
      // With a and b associated and only b in usersVisibility, this gives a with canSee false and
      // b with canSee true. An id that is visible but not associated is left out.
      return {
        assignment: Assignment.AssignedToSpecificPlayers,
        userIdsWithVisibility: usersAssociation.map((id) => ({ userId: id, canSee: usersVisibility.includes(id) })),
      }
    // There is at most one entry, for the entity's user. Without a user the list is empty.
    case 'personal':
      return {
        visibility: null,
        assignment: null,
        userIdsWithVisibility: userId ? [{ userId, canSee: usersVisibilityAsBool }] : [],
      }
    // An empty object means that nothing is to be set: spreading it adds no keys, and
    // convertUploadedDocumentToInput falls back to the stored values. The empty list for a
    // scouting note isn't nullish, so there it replaces the stored one.
    default:
      return type === FileType.Note && context === FileContext.Scouting
        ? { visibility: null, assignment: null, userIdsWithVisibility: [] }
        : {}
  }
}

/**
 * The role follows from the entity, not from the file. The store's upload action sends null in its
 * place when the input has a visibility.
 */
const getRole = ({ type, context, userId }: DocumentEntity) => {
  if (context !== FileContext.Hpt) return null
  return type === FileType.Player && userId ? FileRole.Player : FileRole.Coach
}

/**
 * The local id becomes the uid under which the store tracks the upload and reports its progress.
 */
export const convertLocalFileToInput = (
  { id, name, file, extraData }: LocalFile,
  entity: DocumentEntity,
): DocumentInput => ({
  uid: id,
  title: name,
  file,
  entityId: entity.entityId,
  ...convertExtraDataToInput(extraData, entity),
  role: getRole(entity),
})

type UsersWithVisibility = FileDetails['userIdsWithVisibility']

/** A file may concern team mates too, whose entries are not this player's to change. */
const keepOthers = (stored: UsersWithVisibility = [], own: UsersWithVisibility = []) => [
  ...stored.filter(({ userId }) => own.every((entry) => entry.userId !== userId)),
  ...own,
]

/**
 * Merges an edition into a stored record. The fields taken out of the record here are passed on
 * unchanged, while the title comes from the edition and the context from the entity.
 */
export const convertUploadedDocumentToInput = (
  { type, userIds, linkedEntityId, url, role, ...document }: DocumentRecord,
  { name, ...extraData }: FileEdition,
  entity: DocumentEntity,
) => {
  const converted = convertExtraDataToInput(extraData, entity)
  // A file assigned to all players keeps its stored list, since its empty extra data would
  // otherwise be read as canSee false for this player. In other cases only this player's entry is
  // exchanged: stored entries for a and b with a new one for a give b's old entry followed by a's
  // new one.
  if (kinds[entity.type] === 'personal') {
    converted.userIdsWithVisibility = assignmentsToAll.includes(document.assignment)
      ? document.userIdsWithVisibility
      : keepOthers(document.userIdsWithVisibility, converted.userIdsWithVisibility)
  }
  // Null counts as no change for the last three fields. A personal file converts to a null
  // visibility and assignment, so both keep their stored values.
  return {
    type,
    userIds,
    linkedEntityId,
    url,
    role,
    title: name,
    context: entity.context,
    visibility: converted.visibility ?? document.visibility,
    assignment: converted.assignment ?? document.assignment,
    userIdsWithVisibility: converted.userIdsWithVisibility ?? document.userIdsWithVisibility,
  }
}
