/*
 * Decides which of a player's consultations are listed and which diagnoses and localisations can
 * be offered as filters. `onValidateMedicalPlayerFilters` turns stored filters into complete ones,
 * `onFilterConsultations` applies filters, and the two transform functions build options for a
 * season. Listing and options share `validateSeason`, so both agree on what a season holds. The
 * default filters are the common reference: a reset returns them, and
 * `hasMedicalPlayerConsultationsFilter` compares with them. Nothing here holds state; the present
 * time can be passed in as `now`.
 */
import type { MedicalMap } from '#/club/medical/MedicalContext'
import { ConsultationReasons, type Injury } from '#/club/medical/medicalRecords'
import type { SelectOption } from '#/forms/SelectOption'
import { isSameContent } from '#/forms/selection'
import { compareLabels, compareTexts } from '#/model/compareTexts'
import type { InjuryLaterality, InjuryPosition } from '#/model/enums'
import type { Maybe } from '#/model/Maybe'
import type { Season } from '#/session/profile/seasons'

type FilterSeason = Pick<Season, 'id' | 'startDate' | 'endDate'>

/**
 * Shares the field `seasonId` with real ids, so no season may have this text as its id.
 */
export const ALL_SEASONS = 'all'

/** Which consultations of a player are listed. An empty list keeps every value. */
export type ConsultationFilters = {
  /** A season's id, or `ALL_SEASONS`. */
  seasonId: string
  consultationsReasons: string[]
  /** Ids of the app's own lists or of OSIICS. */
  diagnostics: string[]
  localisations: string[]
  /**
   * Null leaves the side open; a set value drops consultations that have none.
   */
  laterality: InjuryLaterality | null
  position: InjuryPosition | null
}

/**
 * One object, handed out by reference on reset and for missing stored filters, so it and its lists
 * must not be changed in place.
 */
export const DEFAULT_CONSULTATION_FILTERS: ConsultationFilters = {
  seasonId: ALL_SEASONS,
  consultationsReasons: [],
  diagnostics: [],
  localisations: [],
  laterality: null,
  position: null,
}

export const onResetFilters = () => DEFAULT_CONSULTATION_FILTERS

/** What begins today belongs to today's season. */
export const validateSeason = (
  seasonId: string,
  season: Maybe<FilterSeason>,
  { startDate }: Pick<Injury, 'startDate'>,
  now = Date.now(),
) => {
  // An id that is not among the seasons arrives here without a season and lets everything through,
  // as `ALL_SEASONS` does.
  if (seasonId === ALL_SEASONS || !season) return true
  // A consultation without a start date counts as starting now.
  const date = startDate || new Date(now).toISOString()
  // `toISOString` writes UTC at a fixed width, so comparing the texts compares the times, provided
  // `startDate` is stored in that form too. Both ends belong to the season.
  return date >= season.startDate.toISOString() && date <= season.endDate.toISOString()
}

/**
 * With nothing chosen even a missing value passes; once something is chosen, a missing value
 * fails.
 */
const isChosen = (chosen: string[], value: Maybe<string>) =>
  chosen.length === 0 || (Boolean(value) && chosen.includes(value as string))

/**
 * The app's own id wins over the OSIICS code, which counts when there is no own id.
 */
const getDiagnosis = ({ diagnosticId, orchardOsiics }: Injury) => diagnosticId || orchardOsiics?.orchardOsiicsId
const getLocalisation = ({ localisationId, orchardRegion }: Injury) => localisationId || orchardRegion?.id

/** The latest first. */
export const onFilterConsultations = (
  filters: Maybe<ConsultationFilters>,
  consultations: Maybe<Injury[]>,
  seasons: FilterSeason[],
  now?: number,
): Injury[] => {
  // Without filters the given array itself comes back, neither filtered nor sorted.
  if (!filters || !consultations?.length) return consultations ?? []
  const { seasonId, consultationsReasons, diagnostics, localisations, laterality, position } = filters
  const season = seasons.find(({ id }) => id === seasonId)
  // `filter` makes a new array, so `sort` does not reorder the caller's. The swapped arguments of
  // `compareTexts` turn the order round.
  return consultations
    .filter(
      (consultation) =>
        validateSeason(seasonId, season, consultation, now) &&
        isChosen(consultationsReasons, consultation.consultationReasonId) &&
        isChosen(diagnostics, getDiagnosis(consultation)) &&
        isChosen(localisations, getLocalisation(consultation)) &&
        (!laterality || laterality === consultation.laterality) &&
        (!position || position === consultation.position),
    )
    .sort((one, other) => compareTexts(other.startDate, one.startDate))
}

/** Only season and reasons are kept for other players: the rest depends on what one of them has had. */
export const onValidateMedicalPlayerFilters = (
  storedFilters: Maybe<Partial<ConsultationFilters>>,
  currentSeasonId: Maybe<string>,
  seasonsMap: Record<string, boolean | undefined>,
): ConsultationFilters => {
  if (!storedFilters) return DEFAULT_CONSULTATION_FILTERS
  const { seasonId, consultationsReasons } = storedFilters
  // A season that has gone gives way to the current one, or to `ALL_SEASONS` without one: 'gone'
  // becomes 's' while 's' is current, and 'all' when there is none.
  const isKnown = seasonId === ALL_SEASONS || (seasonId && seasonsMap[seasonId])
  return {
    ...DEFAULT_CONSULTATION_FILTERS,
    seasonId: isKnown ? seasonId : currentSeasonId || ALL_SEASONS,
    consultationsReasons: consultationsReasons ?? [],
  }
}

/**
 * Taken from the defaults, so a filter added there is compared too.
 */
const filterNames = Object.keys(DEFAULT_CONSULTATION_FILTERS) as (keyof ConsultationFilters)[]

export const hasMedicalPlayerConsultationsFilter = (filters: Maybe<ConsultationFilters>) =>
  Boolean(filters) && filterNames.some((name) => !isSameContent(filters?.[name], DEFAULT_CONSULTATION_FILTERS[name]))

type Coded = { id: Maybe<string>; label: Maybe<string> }

/** What the injuries of a season have in the app's own lists, and in OSIICS with the labels they bring along. */
const listInjuryOptions = (
  consultations: Maybe<Injury[]>,
  seasons: FilterSeason[],
  seasonId: string,
  now: number | undefined,
  getEntries: (injury: Injury) => Coded[],
): SelectOption<string>[] => {
  const season = seasons.find(({ id }) => id === seasonId)
  const labels = new Map<string, string>()
  for (const consultation of consultations ?? []) {
    // Other reasons may carry a diagnosis too, but it is not offered.
    if (consultation.consultationReasonId !== ConsultationReasons.Injury) continue
    if (!validateSeason(seasonId, season, consultation, now)) continue
    for (const { id, label } of getEntries(consultation)) {
      // The first label found for an id stays. An id without a label is left out, since there
      // would be nothing to show.
      if (id && typeof label === 'string' && !labels.has(id)) labels.set(id, label)
    }
  }
  return [...labels].map(([value, label]) => ({ value, label })).sort(compareLabels)
}

/**
 * An injury can contribute two entries: its own diagnosis, labelled by the map, and its OSIICS
 * code, labelled by the record. The `?? ''` just makes a missing id usable as a key;
 * `listInjuryOptions` drops that entry for its missing id.
 */
export const transformDiagnosticsInSelectOption = (
  consultations: Maybe<Injury[]>,
  seasons: FilterSeason[],
  seasonId: string,
  diagnosisMap: MedicalMap,
  now?: number,
) =>
  listInjuryOptions(consultations, seasons, seasonId, now, ({ diagnosticId, orchardOsiics }) => [
    { id: diagnosticId, label: diagnosisMap[diagnosticId ?? '']?.label },
    { id: orchardOsiics?.orchardOsiicsId, label: orchardOsiics?.label },
  ])

export const transformLocalizationInSelectOption = (
  consultations: Maybe<Injury[]>,
  seasons: FilterSeason[],
  seasonId: string,
  localizationsMap: MedicalMap,
  now?: number,
) =>
  listInjuryOptions(consultations, seasons, seasonId, now, ({ localisationId, orchardRegion }) => [
    { id: localisationId, label: localizationsMap[localisationId ?? '']?.label },
    { id: orchardRegion?.id, label: orchardRegion?.label },
  ])
