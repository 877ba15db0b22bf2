/*
 * Describes the assignment form as a list of field descriptors, computed from a single
 * AssignationForm value. The exported function fixes the order of the fields and calls a helper
 * for each part that depends on loading, on the linked game or on the report type. Some fields
 * stay in the list and carry a hide flag, while others are left out of it when they don't apply.
 * Nothing is kept between calls, so the list has to be built again when the form's state changes.
 */
import {
  getAssignmentBookingStatusOptions,
  getAssignmentValidationStatusOptions,
} from '#/club/scouting-events/assignmentStatuses'
import { getReportTypeValues } from '#/club/scouting-events/getReportTypeValues'
import type { FormDescriptor } from '#/forms/FormDescriptor'
import type { SelectOption } from '#/forms/SelectOption'
import { translate, translateScouting } from '#/i18n/toolkit'
import { type PlayersAssignmentMode, ScoutingReportType } from '#/model/enums'
import { Skeleton } from '#/ui/components/Skeleton'
import { TextWithIcon } from '#/ui/components/TextWithIcon'
import { getLevelValues } from './assignationOptions'
import { EventQuestAlreadAnsweredInfo } from './EventQuestAlreadAnsweredInfo'
import type { LoadedOptions, ScoutEventWizardValue } from './ScoutEventWizardContext'

/**
 * The picked members keep the names they have in the wizard's value. The others are worked out by
 * the caller, for instance with the functions of assignationOptions.
 */
export type AssignationForm = Pick<
  ScoutEventWizardValue,
  'scoutsSelect' | 'questionnaireSelect' | 'isReport' | 'isLinkedToGame'
> & {
  /**
   * Locks the scout: he can be chosen for a new assignment but not exchanged afterwards.
   */
  isExistingAssignment: boolean
  /**
   * Sets only the hide flag. The scout's descriptor stays in the list and is still marked as
   * required.
   */
  hideScout: boolean
  /**
   * Stadium adds the booking and address sections, unless the form is for a report.
   */
  reportType?: ScoutingReportType | null
  /**
   * An empty list hides the field.
   */
  playersModeOptions: SelectOption<PlayersAssignmentMode>[]
  onViewAnswers: () => void
  isGameLoading: boolean
  gameTitle?: string | null
  linkedDashboard: ScoutEventWizardValue['questionnaireLinkedDashboard']
  /** Explains that players come with the official game. */
  showSyncHelp: boolean
}

/** Longer lists can be searched. */
const longList = 40

/**
 * Renames a select's loading state to the props that a select field takes. The disabled flag is
 * left out on purpose of the fields themselves: the scout's depends on isExistingAssignment, the
 * questionnaire's on its loading state.
 */
const getLoadingProps = ({ options, loading, error, retryFunc }: LoadedOptions) => ({
  options,
  isLoading: loading,
  loadingError: error,
  loadingErrorRetry: retryFunc,
})

/**
 * Shows gameTitle through renderValue and not a value of the form. The name title occurs a second
 * time in the event section, so a search by name through the top level finds this one.
 */
const describeLinkedGame = ({ isGameLoading, gameTitle }: AssignationForm): FormDescriptor => ({
  type: 'text-value',
  name: 'title',
  label: translateScouting('assignation.linked_fixture'),
  grid: { sm: 12 },
  props: {
    // The skeleton keeps a game that is still loading apart from one without a title, which shows
    // a dash. An empty title counts as none.
    renderValue: () =>
      isGameLoading ? <Skeleton height={20} /> : <TextWithIcon iconName="link-variant" text={gameTitle || '-'} />,
  },
})

const describeQuestionnaire = (form: AssignationForm): FormDescriptor => {
  const { questionnaireSelect, linkedDashboard, onViewAnswers } = form
  const { options, loading, error } = questionnaireSelect
  // The select's own flag counts only once loading has ended well. With disabled and loading both
  // true the result is false, so the field stays enabled and the hint about existing answers
  // doesn't appear yet.
  const disabled = questionnaireSelect.disabled && !loading && !error
  return {
    type: 'select',
    name: 'questionnaireId',
    label: translate('questionnaire.label'),
    // While it loads or after a failure, nobody knows yet that there is nothing to choose.
    hide: options.length === 0 && !loading && !error,
    disabled,
    props: {
      ...getLoadingProps(questionnaireSelect),
      enabledSearch: options.length > longList,
      caption:
        linkedDashboard &&
        translate('perfbi.snapshots.linked_dashboard_template_name', { name: linkedDashboard.label }),
      helperProps: disabled
        ? {
            renderContent: (close: () => void) => (
              <EventQuestAlreadAnsweredInfo
                onPressViewAnswers={() => {
                  // One press does both: it asks for the answers, then closes the helper that
                  // holds the button.
                  onViewAnswers()
                  close()
                }}
              />
            ),
          }
        : undefined,
    },
  }
}

/**
 * The help text names all three modes, even where playersModeOptions leaves Played out.
 */
const describePlayersMode = ({ playersModeOptions, showSyncHelp }: AssignationForm): FormDescriptor => ({
  type: 'select',
  name: 'playersAssignmentMode',
  label: translate('game.assignments.players_to_obs'),
  hide: playersModeOptions.length === 0,
  props: {
    options: playersModeOptions,
    helperProps: showSyncHelp
      ? {
          text: translate('game.assignments.players_to_obs_desc', {
            all: translate('game.assignments.all'),
            played: translate('game.assignments.played'),
            custom: translate('game.assignments.custom'),
          }),
        }
      : undefined,
  },
})

/**
 * Used in two places: directly in the form, or inside a collapsed section when the assignment
 * belongs to a game.
 */
const describeEvent = (): FormDescriptor[] => [
  { type: 'text', name: 'title', label: translateScouting('assignation.title'), required: true },
  { type: 'datetime', name: 'startDate', label: translate('start_date'), required: true },
  { type: 'datetime', name: 'endDate', label: translate('end_date'), required: true },
  { type: 'select', name: 'level', label: translate('level.label'), props: { options: getLevelValues() } },
]

/**
 * The kind is part of both field names and of the translation key: ticket gives ticketStatus,
 * ticketInformations and game.assignments.ticket. Renaming a kind therefore renames form values as
 * well.
 */
const describeBookingOf = (kind: 'ticket' | 'accommodation' | 'travel', iconName: string): FormDescriptor[] => [
  { type: 'title', isSubTitle: true, label: translate(`game.assignments.${kind}`) },
  {
    type: 'select',
    name: `${kind}Status`,
    label: translate('game.assignments.booking_status.label'),
    grid: { md: 12, lg: 6 },
    props: { options: getAssignmentBookingStatusOptions(true, iconName) },
  },
  { type: 'textarea', name: `${kind}Informations`, label: translate('informations'), grid: { xs: 12 } },
]

/**
 * Both sections start collapsed. Parking is a text alone, without the booking status that the
 * three kinds above it have.
 */
const describeStadiumVisit = (): FormDescriptor[] => {
  // The entry is spread last so that it can override the defaults: addressGmapLink turns from a
  // text into a link this way, and the city and zip code get their share of the row.
  const address = (name: string, key: string, entry?: Partial<FormDescriptor<'text' | 'link'>>): FormDescriptor => ({
    type: 'text',
    name,
    label: translateScouting(`assignation.address.${key}`),
    ...entry,
  })
  return [
    {
      type: 'section-collapse',
      id: 'booking',
      label: translate('game.assignments.booking'),
      isCollaspedByDefault: true,
      descriptors: [
        ...describeBookingOf('ticket', 'ticket'),
        ...describeBookingOf('accommodation', 'bed'),
        ...describeBookingOf('travel', 'airplane-takeoff'),
        { type: 'textarea', name: 'parking', label: translate('game.assignments.parking'), grid: { xs: 12 } },
      ],
    },
    {
      type: 'section-collapse',
      id: 'location',
      label: translateScouting('assignation.address.title'),
      isCollaspedByDefault: true,
      descriptors: [
        { type: 'autocomplete-address', name: 'placeSearch', grid: { xs: 12 } },
        address('addressStreetName', 'streetName'),
        address('addressComplement', 'complement'),
        address('addressCity', 'city', { grid: { sm: 7, xl: 6 } }),
        address('addressZipCode', 'zipCode', { grid: { sm: 5, xl: 6 } }),
        address('addressCountry', 'country'),
        address('addressGmapLink', 'gmapLink', { type: 'link' }),
      ],
    },
  ]
}

/** The form of a scout's assignment. */
export const getAssignationInformationDescriptors = (form: AssignationForm): FormDescriptor[] => {
  const { isLinkedToGame, isReport } = form
  // Built once and placed in one of two spots. For a game it goes into the collapsed section,
  // which a report hides; without a game the fields stand in the list itself and stay visible in a
  // report too.
  const event = describeEvent()
  return [
    ...(isLinkedToGame ? [describeLinkedGame(form)] : []),
    {
      type: 'select',
      name: 'validationStatus',
      label: translate('game.assignments.validation_status.label'),
      props: { options: getAssignmentValidationStatusOptions(true) },
    },
    {
      type: 'select',
      name: 'scoutId',
      label: translateScouting('scout'),
      required: true,
      hide: form.hideScout,
      disabled: form.isExistingAssignment,
      props: { ...getLoadingProps(form.scoutsSelect), enabledSearch: true },
    },
    describeQuestionnaire(form),
    describePlayersMode(form),
    {
      type: 'select-buttons',
      name: 'reportType',
      label: translateScouting('assignation.reportType.title'),
      required: true,
      props: { options: getReportTypeValues() },
    },
    ...(isLinkedToGame
      ? [
          {
            type: 'section-collapse' as const,
            id: 'event',
            label: translateScouting('assignation.event'),
            isCollaspedByDefault: true,
            hide: isReport,
            descriptors: event,
          },
        ]
      : event),
    ...(form.reportType === ScoutingReportType.Stadium && !isReport ? describeStadiumVisit() : []),
  ]
}
