/*
 * Converts a scouted player between the stored record, the editable form and the input for saving.
 * Loading fills gaps and gives the form the types it works with; saving trims names, formats dates
 * and drops unfinished contracts. Creating builds on the update and adds the status. The contract
 * check stands apart and is applied while a contract is edited.
 */
import dayjs from 'dayjs'
import type { ScoutingContract, ScoutingPlayerRecord } from '#/api/services/scouting'
import { convertImageToPlayerInput } from '#/forms/convertImageToPlayerInput'
import type { StoredFile } from '#/forms/FileInput'
import type { PickedFile } from '#/forms/filePickers'
import { formatDateOnly } from '#/model/calendarDates'

type DateValue = Date | string | null

export type EditableContract = Omit<ScoutingContract, 'startDate' | 'endDate'> & {
  startDate?: DateValue
  endDate?: DateValue
}

/** A scouted player while somebody edits him. */
export type EditablePlayer = Partial<
  Omit<
    ScoutingPlayerRecord,
    | 'korvelUserId'
    | 'certifiedUsers'
    | 'career'
    | 'team'
    | 'birthDate'
    | 'pictureUrl'
    | 'height'
    | 'weight'
    | 'contractHistory'
  >
> & {
  birthDate?: DateValue
  pictureUrl?: PickedFile | StoredFile | null
  height?: string | number | null
  weight?: string | number | null
  contractHistory?: EditableContract[]
}

const emptyPlayer: EditablePlayer = {
  lastName: '',
  statusId: null,
  additionalPositions: [],
  additionalNationalities: [],
  contractHistory: [],
}

/**
 * The copy is shallow, so its arrays are shared by all new players. Change a list by replacing it,
 * never by pushing into it.
 */
export const getEmptyPlayer = (): EditablePlayer => ({ ...emptyPlayer })

/**
 * Compares the dates as text, which works for year-first dates; a contract without an end sorts
 * last.
 */
const compareEnds = (one: ScoutingContract, other: ScoutingContract) =>
  (other.endDate ?? '') > (one.endDate ?? '') ? 1 : -1

export const transformScoutingPlayerToEditable = (player: ScoutingPlayerRecord | null | undefined): EditablePlayer => {
  if (!player) return getEmptyPlayer()
  const { korvelUserId: _userId, certifiedUsers: _links, career: _career, team: _team, ...fields } = player
  // A height or weight of 0 counts as unknown and becomes null. The contract list is copied before
  // sorting so that the record stays as received.
  return {
    ...fields,
    birthDate: player.birthDate ? dayjs(player.birthDate).toDate() : null,
    additionalPositions: player.additionalPositions ?? [],
    additionalNationalities: player.additionalNationalities ?? [],
    contractHistory: [...(player.contractHistory ?? [])].sort(compareEnds),
    pictureUrl: player.pictureUrl ? ({ url: player.pictureUrl } as StoredFile) : null,
    // A status is changed by itself, not with the player.
    statusId: null,
    height: player.height ? String(player.height) : null,
    weight: player.weight ? String(player.weight) : null,
  }
}

/**
 * parseInt keeps the leading whole number of a text: '181.5' gives 181, and an empty or missing
 * value gives null.
 */
const toWholeNumber = (value: string | number | null | undefined) => {
  if (typeof value === 'number') return value
  const number = Number.parseInt(value ?? '', 10)
  return Number.isNaN(number) ? null : number
}

const trim = (text: string | null | undefined) => (text ? text.trim() : text)

/** What is sent as it was entered. */
const plainFields = [
  'nickName',
  'birthPlace',
  'positionGroupId',
  'nationalityCountryCode',
  'laterality',
  'gender',
  'shirtNumber',
  'additionalPositions',
  'additionalNationalities',
] as const

/** What updates a player. */
export const transformScoutingPlayerToUpdate = (player: EditablePlayer) => {
  const { pictureUrl, contractHistory } = player
  // A field that was emptied is sent, or the player would keep its old value.
  const fields = plainFields.flatMap((name) => (name in player ? [[name, player[name] ?? null]] : []))
  const picture = convertImageToPlayerInput(pictureUrl)
  // A contract needs an end date and a club name that is not blank; others are left out, which
  // lets a half-filled draft stay in the form.
  return {
    ...Object.fromEntries(fields),
    firstName: trim(player.firstName),
    lastName: trim(player.lastName),
    ...(picture && { pictureUrl: picture }),
    height: toWholeNumber(player.height),
    weight: toWholeNumber(player.weight),
    birthDate: formatDateOnly(player.birthDate),
    contractHistory: (contractHistory ?? [])
      .filter(({ clubName, endDate }) => endDate && clubName?.trim())
      .map(({ clubName, startDate, endDate }) => ({
        clubName,
        endDate: formatDateOnly(endDate),
        ...(startDate && { startDate: formatDateOnly(startDate) }),
      })),
  }
}

/** What creates a player: with his first status. */
export const transformScoutingPlayerToInput = (player: EditablePlayer) => ({
  ...transformScoutingPlayerToUpdate(player),
  statusId: player.statusId,
})

/**
 * Two missing dates are the same; one missing and one set are not.
 */
const isSameDate = (one: DateValue | undefined, other: DateValue | undefined) =>
  one && other ? dayjs(one).isSame(other) : !one && !other

/** Keeps the start before the end: whichever date was not changed moves a year away from the other. */
export const validateScoutingContract = (contract: EditableContract, previous: EditableContract): EditableContract => {
  const { startDate, endDate } = contract
  // Equal dates pass, and so does a contract with either date missing.
  if (!startDate || !endDate || !dayjs(endDate).isBefore(startDate)) return contract
  // The end is tested first, so when both changed the start gives way: an end of 2020-03-01 yields
  // a start of 2019-03-01.
  if (!isSameDate(endDate, previous.endDate)) {
    return { ...contract, startDate: formatDateOnly(dayjs(endDate).subtract(1, 'year').toDate()) }
  }
  if (!isSameDate(startDate, previous.startDate)) {
    return { ...contract, endDate: formatDateOnly(dayjs(startDate).add(1, 'year').toDate()) }
  }
  // Neither date changed, so the dates stay as they were, for instance while only the club name is
  // edited.
  return contract
}
