/*
 * Translates between a competition as the service returns it, the data the wizard edits and the
 * input that is sent back. The logo is the one field whose shape differs between them: a url when
 * read, a picked or stored file in the form, an image input when sent. The grouping of country
 * options for the form stands here too.
 */
import type { AccountCompetition } from '#/api/services/clubDatabase'
import { convertImageToPlayerInput, type ImageInput } from '#/forms/convertImageToPlayerInput'
import type { StoredFile } from '#/forms/FileInput'
import type { PickedFile } from '#/forms/filePickers'
import type { SelectOption } from '#/forms/SelectOption'
import { CompetitionFormat, CompetitionType, Confederation, ParticipantType, SportId } from '#/model/enums'

export type CompetitionData = Partial<
  Pick<
    AccountCompetition,
    | 'name'
    | 'participantType'
    | 'competitionType'
    | 'competitionFormat'
    | 'isFriendly'
    | 'confederation'
    | 'countryId'
    | 'sportId'
  >
> & { logo: PickedFile | StoredFile | null }

export type CompetitionInput = Omit<CompetitionData, 'logo'> & { logo: ImageInput }

/**
 * Football starts without a confederation, so that one is chosen; any other sport, or none, starts
 * with Other.
 */
export const getNewCompetition = (sportId: SportId | null): CompetitionData => ({
  logo: null,
  name: '',
  participantType: ParticipantType.Men,
  competitionType: CompetitionType.International,
  competitionFormat: CompetitionFormat.Cup,
  isFriendly: false,
  confederation: sportId === SportId.Football ? null : Confederation.Other,
  countryId: null,
  sportId,
})

/**
 * Lists the fields one by one, so that ids, links and seasons of the loaded competition don't get
 * into the form. An empty sport falls back to the current one.
 */
export const fillWizardDataWithCompetitionOutput = (
  { logoUrl, ...competition }: AccountCompetition,
  sportId: SportId | null,
): CompetitionData => ({
  name: competition.name,
  countryId: competition.countryId,
  participantType: competition.participantType,
  competitionType: competition.competitionType,
  competitionFormat: competition.competitionFormat,
  isFriendly: competition.isFriendly,
  confederation: competition.confederation,
  sportId: competition.sportId || sportId,
  logo: logoUrl ? { url: logoUrl } : null,
})

/**
 * A logo that converts to nothing is sent as a null attachment, so the field is present in either
 * case.
 */
export const onTransformCompetitionDataToUpdate = ({ logo, ...data }: CompetitionData): CompetitionInput => ({
  ...data,
  logo: convertImageToPlayerInput(logo) ?? { attachment: null },
})

/**
 * A new competition starts with an empty list of seasons; an update leaves that field out.
 */
export const onTransformCompetitionDataToInput = (data: CompetitionData) => ({
  ...onTransformCompetitionDataToUpdate(data),
  tournaments: [],
})

/** The countries of the chosen confederation come first. */
export const groupCountryOptions = (
  options: SelectOption<string>[],
  confederationCountries: readonly string[] | undefined,
): SelectOption<string>[] => {
  if (!confederationCountries?.length) return options
  const grouped = options.map((option) => {
    const isOfConfederation = confederationCountries.includes(option.value)
    return { ...option, groupId: isOfConfederation ? 'confederation' : 'other', groupOrder: isOfConfederation ? 0 : 1 }
  })
  // The sort is stable and works on the mapped copy: A, B, C with B and C in the confederation
  // gives B, C, A, and the given list keeps its order.
  return grouped.sort((one, other) => one.groupOrder - other.groupOrder)
}
