/*
 * Turns the wizard's settings into the ordered list of descriptors that make up the game form. The
 * exported function frames two groups of fields with titles and takes the first fields from
 * getIdentity, which tells them as plain values for an official game and as inputs otherwise. Each
 * field's name is a key of LegacyGameForm, so what is entered lands in the form that the store
 * keeps. Nothing is remembered between calls: options, loading states and labels all come from the
 * settings passed in.
 */
import dayjs from 'dayjs'
import { getGamePitchSurfaceOptions, getGameSideOptions, getGameWeatherOptions } from '#/club/games/gameConditions'
import { EventCrudQuestHelperContent } from '#/club/questionnaires/EventCrudQuestHelperContent'
import type { FormDescriptor, FormDescriptors } from '#/forms/FormDescriptor'
import type { SelectOption } from '#/forms/SelectOption'
import { translate } from '#/i18n/toolkit'
import type { Season } from '#/session/profile/seasons'
import { GameInfoOfficialField } from './GameInfoOfficialField'
import type { LegacyGameForm } from './legacyGameInput'

type Options = SelectOption<string>[]
/** Options that are fetched. */
type Fetched = { options: Options; isLoading: boolean; loadingError?: unknown; loadingErrorRetry: () => void }

export type LegacyGameFormSettings = {
  form: LegacyGameForm
  sportId: string | null
  /**
   * With null, both bounds of the date field become undefined, so the season doesn't limit the
   * date.
   */
  season: Pick<Season, 'extendedStartDate' | 'extendedEndDate'> | null
  competitions: Fetched
  questionnaires: Fetched
  lineupDefinitions: Fetched
  teams: Options
  isEdition: boolean
  isOfficialGame: boolean
  questionnaireHaveAnswers: boolean
}

/**
 * In minutes, like the duration itself, so five hours. It bounds the input only; the conversion to
 * the API's input doesn't check it again.
 */
const longestGame = 300

/**
 * Typing the name as a key of the form makes a misspelt field fail to compile. The others are
 * spread last and so win over the translated label. The cast is needed because TypeScript can't
 * match a spread partial to the descriptor of a generic type.
 */
const field = <Type extends FormDescriptor['type']>(
  name: keyof LegacyGameForm,
  type: Type,
  label: string,
  others: Partial<FormDescriptor<Type>> = {},
) => ({ name, type, label: translate(label), ...others }) as FormDescriptor<Type>

/**
 * Compares strictly and gives undefined without a match, for instance while the options are still
 * being fetched.
 */
const findLabel = (options: readonly SelectOption[], value: unknown) =>
  options.find((option) => option.value === value)?.label

const getIdentity = (settings: LegacyGameFormSettings): FormDescriptor[] => {
  const { form, season, competitions, teams, isEdition } = settings
  const sides = getGameSideOptions()
  if (settings.isOfficialGame) {
    const { isLoading, loadingError, loadingErrorRetry } = competitions
    // The state is passed for the competition alone, since its label depends on a fetched list.
    // The other values are known at once.
    const told = (name: keyof LegacyGameForm, label: string, text?: string | null, state = {}) =>
      field(name, 'custom-value', label, { render: () => <GameInfoOfficialField label={text} {...state} /> })
    return [
      told('date', 'date', dayjs(form.date).format('ll')),
      told('competitionId', 'game.competition', findLabel(competitions.options, form.competitionId), {
        loading: isLoading,
        loadingError,
        loadingErrorRetry,
      }),
      told('teamId', 'team', findLabel(teams, form.teamId)),
      told('adversaryTeamName', 'game.adversary', form.adversaryTeamName),
      told('side', 'game.side', findLabel(sides, form.side)),
    ]
  }
  // The team can be chosen for a new game only. An edition shows it as text, because the store
  // reads and saves the game under the team it was opened with.
  return [
    field('date', 'datetime', 'date', {
      required: true,
      props: { minimumDate: season?.extendedStartDate.toDate(), maximumDate: season?.extendedEndDate.toDate() },
    }),
    field('competitionId', 'select', 'game.competition', { required: true, props: competitions }),
    isEdition
      ? field('teamId', 'text-value', 'team', {
          props: { renderValue: undefined, value: findLabel(teams, form.teamId) },
        })
      : field('teamId', 'select', 'team', { required: true, props: { options: teams } }),
    field('adversaryTeamName', 'text', 'game.adversary', { required: true }),
    field('side', 'select', 'game.side', { required: true, props: { options: sides } }),
  ]
}

export const getGameWizardDescriptors = (settings: LegacyGameFormSettings): FormDescriptors => {
  const { sportId, questionnaires, lineupDefinitions } = settings
  // The order here is the order of the form. The questionnaire is left out when there is none to
  // choose, and locked once players have answered it, so that their answers don't lose their
  // questions.
  return [
    { type: 'title', label: translate('game.wizard.game_information.main_information') },
    ...getIdentity(settings),
    field('duration', 'number', 'duration', { required: true, props: { min: 0, max: longestGame, step: 5 } }),
    field('effectivePlayTime', 'number', 'game.effective_playtime'),
    field('adversaryLineupDefinitionId', 'select', 'game.adversary_lineup_definition', {
      props: { ...lineupDefinitions, enabledSearch: true },
    }),
    field('questionnaireId', 'select', 'questionnaire.label', {
      hide: questionnaires.options.length === 0,
      disabled: settings.questionnaireHaveAnswers,
      props: { ...questionnaires, helperProps: { content: <EventCrudQuestHelperContent /> } },
    }),
    field('visibleToPlayers', 'switch', 'visibleToPlayers', {
      props: { helperProps: { text: translate('visible_to_players_game_desc') } },
    }),
    { type: 'title', label: translate('game.wizard.game_information.additional_information') },
    field('refereeName', 'text', 'game.referee_name'),
    field('weatherId', 'select', 'game.weather', { props: { options: getGameWeatherOptions() } }),
    field('comment', 'textarea', 'coach_comment'),
    field('playerInstructions', 'textarea', 'session.playerInstructions'),
    field('locationName', 'text', 'location'),
    field('pitchSurfaceId', 'select', 'game.pitch_surface', {
      props: { options: getGamePitchSurfaceOptions(sportId) },
    }),
  ]
}
