/*
 * Describes the player form as a list of field descriptors, from which the form is drawn. A
 * field's name is the key under which its value is stored in the edited player, so a new field
 * must also be known to the code that transforms the player for sending. What depends on the
 * sport, on editing or on access rights is decided through hide flags and props, while the list
 * itself keeps its order.
 */
import { listSettablePositionGroup } from '#/club/games/listSettablePositionGroup'
import type { FormDescriptor } from '#/forms/FormDescriptor'
import type { SelectProps } from '#/forms/Select'
import type { SelectOption } from '#/forms/SelectOption'
import {
  translateLateralityPicker,
  translateScoutingLaterality,
  translateSportPosition,
  translateSportPositionGroup,
} from '#/i18n/labels'
import { translate, translateScouting } from '#/i18n/toolkit'
import { SportId } from '#/model/enums'
import {
  getPositionGroupOfPosition,
  getSportPositionsBySport,
  isOtherPosition,
  isSubstitutePosition,
} from '#/model/positions'
import { ScoutingPlayerSearchCheck } from './ScoutingPlayerSearchCheck'

type Options = {
  /**
   * True for an existing player, whose picture then gets no delete choice.
   */
  isEditing: boolean
  /** With how loading them goes. */
  countrySelectStatus: Pick<SelectProps, 'options' | 'isLoading' | 'loadingError' | 'loadingErrorRetry'>
  /**
   * An empty list hides the status field even when showStatus is set.
   */
  statusOptions: SelectOption<string>[]
  showSearchCheck: boolean
  showStatus: boolean
  /**
   * When this is null the pitch positions stay hidden, as they are offered for football only.
   */
  sportId: string | null
}

/**
 * From sm up, two of these fill one row of 12; below that each takes the whole row.
 */
const half = { xs: 12, sm: 6 } as const
const whole = { xs: 12 } as const

/**
 * Substitute and other positions are left out. The groupId goes with each option so that the
 * select can gather options under a section title. Football is fixed here because the field that
 * uses this list is hidden for other sports.
 */
const listPositions = () =>
  getSportPositionsBySport(SportId.Football, true)
    .filter((id) => !isSubstitutePosition(id) && !isOtherPosition(id))
    .map((value) => ({
      value,
      label: translateSportPosition(SportId.Football, value),
      groupId: getPositionGroupOfPosition(value),
    }))

export const formDescriptors = (options: Options): FormDescriptor[] => {
  const { isEditing, countrySelectStatus, statusOptions, showSearchCheck, showStatus, sportId } = options
  // When the sport has no groups, the position group field is hidden instead of offering an empty
  // choice.
  const groups = listSettablePositionGroup(sportId)
  // lastName is the only field marked as required. shirtNumber is later sent as entered, whereas
  // height and weight are turned into numbers first.
  return [
    {
      type: 'file',
      name: 'pictureUrl',
      label: translate('player.wizard.profile_picture'),
      grid: whole,
      props: {
        type: 'avatar',
        // A picture can be replaced, not removed.
        hideDelete: isEditing,
        helperMessage: isEditing ? translate('player.wizard.avatar_cache') : undefined,
      },
    },
    {
      type: 'select',
      name: 'statusId',
      label: translateScouting('status'),
      hide: !showStatus || statusOptions.length === 0,
      grid: whole,
      props: { options: statusOptions },
    },
    { type: 'text', name: 'lastName', label: translate('lastname'), required: true },
    { type: 'text', name: 'firstName', label: translate('firstname') },
    {
      type: 'custom-info',
      hide: !showSearchCheck,
      grid: whole,
      component: <ScoutingPlayerSearchCheck />,
    },
    { type: 'date', name: 'birthDate', label: translate('birthDate'), props: { enabledClearable: true } },
    { type: 'text', name: 'birthPlace', label: translate('birthPlace') },
    {
      type: 'select',
      name: 'gender',
      label: translate('gender.label'),
      grid: half,
      props: {
        options: [
          { value: 'F', label: translateScouting('gender.female') },
          { value: 'M', label: translateScouting('gender.male') },
        ],
      },
    },
    {
      type: 'select',
      name: 'nationalityCountryCode',
      label: translate('citizenship'),
      grid: half,
      props: { ...countrySelectStatus, enabledSearch: true },
    },
    {
      type: 'select',
      name: 'additionalNationalities',
      label: translateScouting('player.other_citizenships'),
      grid: whole,
      props: { ...countrySelectStatus, enabledSearch: true, multiple: true },
    },
    { type: 'title', label: translate('sport_info') },
    {
      type: 'number',
      name: 'shirtNumber',
      label: translateScouting('player.shirt_number'),
      grid: half,
      props: { numberAllowKeepZeros: true },
    },
    { type: 'text', name: 'nickName', label: translate('nickname'), grid: { xs: 12, lg: 6 } },
    {
      type: 'select',
      name: 'positionGroupId',
      label: translateScouting('player.position'),
      hide: groups.length === 0,
      props: { options: groups.map((value) => ({ value, label: translateSportPositionGroup(sportId, value) })) },
    },
    {
      type: 'select',
      name: 'additionalPositions',
      label: translate('position_on_pitch'),
      hide: sportId !== SportId.Football,
      props: {
        multiple: true,
        options: listPositions(),
        // Receives the groupId that listPositions gave to the options.
        getSectionTitle: (groupId: string) => translateSportPositionGroup(sportId, groupId),
      },
    },
    {
      type: 'select',
      name: 'laterality',
      label: translateLateralityPicker(sportId),
      props: {
        options: ['right', 'left', 'both'].map((value) => ({ value, label: translateScoutingLaterality(value) })),
      },
    },
    { type: 'number', name: 'height', label: translateScouting('height_cm'), grid: half },
    { type: 'number', name: 'weight', label: translateScouting('weight_kg'), grid: half },
  ]
}
