/*
 * Describes the fields of the club form and the team form for the form generator. The field names
 * double as keys: the form reads its data by them and reports changes under them, so they have to
 * match the entries in the wizard store. Labels are translated on each call and not once at
 * import.
 */
import type { Country } from '#/api/services/scouting'
import { getCountryLabelWithEmoji } from '#/club/people/personLabels'
import type { FormDescriptor } from '#/forms/FormDescriptor'
import { translateGender, translateScoutingAgeCategory, translateScoutingCompetition } from '#/i18n/labels'
import { translate, translateScouting } from '#/i18n/toolkit'
import { compareLabels } from '#/model/compareTexts'
import { Gender, TeamAgeCategory, TeamCompetitionType } from '#/model/enums'

/**
 * How loading the countries stands, passed on so that the country field itself can show progress,
 * an error and a retry.
 */
type Loading = { isLoading: boolean; hasFailed: boolean; retry: () => void }

/**
 * Only the logo is optional. The country options follow the given list, so an empty one leaves
 * nothing to choose while the other fields remain usable.
 */
export const getClubFormDescriptors = (
  countries: Country[],
  { isLoading, hasFailed, retry }: Loading,
): FormDescriptor[] => [
  {
    type: 'file',
    name: 'logo',
    label: translateScouting('club.logo'),
    grid: { xs: 12 },
    props: { type: 'image', disabledCamera: true, imageContainerStyle: { width: 100, height: 100, borderRadius: 5 } },
  },
  { type: 'text', name: 'name', label: translateScouting('club.name'), required: true },
  {
    type: 'select',
    name: 'countryCode',
    label: translateScouting('entities.country'),
    required: true,
    props: {
      options: countries.map((country) => ({ value: country.code, label: getCountryLabelWithEmoji(country) })),
      enabledSearch: true,
      isLoading,
      loadingError: hasFailed,
      loadingErrorRetry: retry,
    },
  },
]

/**
 * The options come from enums and need no loading. Competitions and genders are sorted by their
 * translated labels, while age categories keep the reversed order of the enum, so reordering that
 * enum changes what the user sees. A competition or age category without a translation shows its
 * raw value. Sorting and reversing act on the new arrays made by map.
 */
export const getTeamFormDescriptors = (): FormDescriptor[] => [
  { type: 'text', name: 'name', label: translateScouting('team.team_name'), required: true },
  {
    type: 'select',
    name: 'competitionType',
    label: translateScouting('entities.competition'),
    required: true,
    props: {
      options: Object.values(TeamCompetitionType)
        .map((value) => ({ value, label: translateScoutingCompetition(value) ?? value }))
        .sort(compareLabels),
    },
  },
  {
    type: 'select',
    name: 'ageCategory',
    label: translateScouting('age_category.label'),
    required: true,
    props: {
      // The oldest first.
      options: Object.values(TeamAgeCategory)
        .map((value) => ({ value, label: translateScoutingAgeCategory(value) ?? value }))
        .reverse(),
    },
  },
  {
    type: 'select',
    name: 'gender',
    label: translate('gender.label'),
    required: true,
    props: {
      options: Object.values(Gender)
        .map((value) => ({ value, label: translateGender(value) }))
        .sort(compareLabels),
    },
  },
]
