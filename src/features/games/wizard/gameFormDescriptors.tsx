/*
 * Describes the game form as a list of fields, sections and checks that a generic form renders.
 * `getGameFormDescriptors` derives it from the settings that `GameInfoPanel` works out, so
 * visibility, required marks and options follow the current context and rights. Teams and
 * competition are custom fields whose buttons talk to the wizard store directly; the other fields
 * change through the form.
 */
import { getGamePitchSurfaceOptions, getGameWeatherOptions } from '#/club/games/gameConditions'
import { EventCrudQuestHelperContent } from '#/club/questionnaires/EventCrudQuestHelperContent'
import type { FormDescriptor, FormDescriptors, Translate, Validation } from '#/forms/FormDescriptor'
import type { SelectOption } from '#/forms/SelectOption'
import { isNumber, isNumberInRange } from '#/forms/validation'
import { translate } from '#/i18n/toolkit'
import { GameContext, type SportId } from '#/model/enums'
import type { GameFormData } from '../gameForm'
import { GameCompetSearchBtn } from './GameCompetSearchBtn'
import { GameSwapTeamButtons } from './GameSwapTeamButtons'
import { GameTeamSearchBtn } from './GameTeamSearchBtn'
import type { GameWizardValue } from './GameWizardContext'
import { GAME_WIZARD_AWAY_TEAM_KEY, GAME_WIZARD_HOME_TEAM_KEY } from './gameWizardRules'

type Options = SelectOption<string>[]

/**
 * The two choice lists keep the shape they have in the wizard's value, including loading, error
 * and retry.
 */
export type GameFormSettings = Pick<GameWizardValue, 'questionnairesStatus' | 'teamsStatus'> & {
  sportId: SportId | null
  /**
   * While undefined, the form is treated as neither Analysis nor Performance: the general owner
   * texts are used and the additional information section is hidden.
   */
  context: GameContext | undefined
  /** The teams and the competition of a game stay. */
  isReadOnly: boolean
  /**
   * Empty when there is nothing to choose, because the context was injected or fewer than two are
   * available. The context field is hidden then.
   */
  contextOptions: Options
  /** One of the account's teams is chosen for it. */
  needsOwner: boolean
  /**
   * Needed but not sufficient: the questionnaire field also stays hidden while there are no
   * options.
   */
  canHaveQuestionnaire: boolean
  /** A game in booked places has its address from them. */
  hasAddress: boolean
}

const fullRow = { xs: 12 }
/**
 * Bounds for the duration, checked next to `isNumber`: 10 and 301 both fall outside.
 */
const [minDuration, maxDuration] = [15, 300]

/**
 * Expects a label that is translated already. Typing `name` as a key of the form data makes a
 * misspelt field fail to compile.
 */
const text = (name: keyof GameFormData, label: string): FormDescriptor => ({ name, type: 'text', label })

/**
 * Returns the error text, or undefined when the teams are acceptable. It looks at both sides
 * together, so it is its own entry in the form and not a check on one team field.
 */
export const onValidateGameWizardTeam = (
  { context, homeTeamId, awayTeamId }: GameFormData,
  translateText: Translate,
  ownTeamOptions: Options,
) => {
  // With own teams a and b, a game of x against b passes and x against y doesn't. Two empty sides
  // match no option and count as having no own team.
  const hasOwnTeam = ownTeamOptions.some(({ value }) => value === homeTeamId || value === awayTeamId)
  // Other contexts accept games between outside teams, so the rule applies to Performance alone.
  return context === GameContext.Performance && !hasOwnTeam
    ? translateText('game.wizard.validation.should_have_hpt_team')
    : undefined
}

/**
 * Builds the list anew from the settings on each call and keeps nothing between calls. Conditional
 * entries mostly use `hide`; the address section is instead replaced by `false` when the game has
 * no address of its own.
 */
export const getGameFormDescriptors = (settings: GameFormSettings): FormDescriptors => {
  const { context, isReadOnly, contextOptions, teamsStatus, questionnairesStatus } = settings
  // Analysis swaps the label and the help text of the owning team field for those about an
  // adversary.
  const isAnalysis = context === GameContext.Analysis
  // Performance decides on the questionnaire help and on the section with staff and player
  // instructions.
  const isPerformance = context === GameContext.Performance
  // Without contexts to choose from, a spacer is shown further down and the select is hidden.
  const hasContexts = contextOptions.length > 0
  // What a game lacks and can't be given may not keep it from being saved.
  const canPick = !isReadOnly
  // Competition and both teams are required just while they can be picked. The owner field is
  // handled differently: it stays marked as required but is disabled in read-only mode.
  return [
    { type: 'title', label: translate('game.wizard.game_information.main_information') },
    { name: 'start', type: 'datetime', label: translate('date'), required: true },
    {
      name: 'context',
      type: 'select',
      label: translate('context'),
      required: true,
      hide: !hasContexts || isReadOnly,
      props: { options: contextOptions },
    },
    {
      name: 'duration',
      type: 'number',
      label: translate('duration'),
      required: true,
      validations: [isNumber as Validation, (value) => isNumberInRange(value, minDuration, maxDuration)],
    },
    {
      name: 'competitionId',
      type: 'custom-value',
      label: translate('game.competition'),
      required: canPick,
      // The field name ties the required mark to `competitionId`, while the button reads and
      // writes the store without using the form's value.
      render: () => <GameCompetSearchBtn isReadOnly={isReadOnly} />,
    },
    { type: 'space', hide: hasContexts },
    {
      name: 'homeTeamId',
      type: 'custom-value',
      label: translate('game.home_team'),
      required: canPick,
      // The key decides which side this button shows and changes, so it has to agree with the
      // field's name.
      render: () => <GameTeamSearchBtn selectionId={GAME_WIZARD_HOME_TEAM_KEY} isReadOnly={isReadOnly} />,
    },
    {
      name: 'awayTeamId',
      type: 'custom-value',
      label: translate('game.away_team'),
      required: canPick,
      // Same component as for the home side; the away key makes it read `store.awayTeam`.
      render: () => <GameTeamSearchBtn selectionId={GAME_WIZARD_AWAY_TEAM_KEY} isReadOnly={isReadOnly} />,
    },
    { type: 'custom-info', component: <GameSwapTeamButtons />, grid: fullRow, hide: isReadOnly },
    {
      name: 'owningTeamId',
      type: 'select',
      label: translate(isAnalysis ? 'game.owning_team_adversary' : 'game.owning_team'),
      required: true,
      disabled: isReadOnly,
      hide: !settings.needsOwner,
      props: {
        options: teamsStatus.options,
        helperProps: {
          text: translate(isAnalysis ? 'game.owning_team_adversary_description' : 'game.owning_team_description'),
        },
      },
    },
    {
      type: 'validation',
      id: 'teams-validation',
      grid: fullRow,
      validations: [
        (data, translateText) => onValidateGameWizardTeam(data as GameFormData, translateText, teamsStatus.options),
      ],
    },
    {
      name: 'questionnaireId',
      type: 'select',
      label: translate('questionnaire.label'),
      disabled: questionnairesStatus.disabled,
      hide: !settings.canHaveQuestionnaire || questionnairesStatus.options.length === 0,
      props: {
        options: questionnairesStatus.options,
        enabledSearch: true,
        isLoading: Boolean(questionnairesStatus.loading),
        loadingError: questionnairesStatus.error,
        loadingErrorRetry: questionnairesStatus.retryFunc ?? undefined,
        helperProps: isPerformance ? { content: <EventCrudQuestHelperContent /> } : undefined,
      },
    },
    { type: 'title', label: translate('game.referee') },
    text('refereeName', translate('game.referee_name')),
    {
      type: 'section-collapse',
      id: 'conditions',
      label: translate('game.conditions'),
      isCollaspedByDefault: true,
      descriptors: [
        {
          name: 'pitchSurfaceId',
          type: 'select',
          label: translate('game.pitch_surface'),
          props: { options: getGamePitchSurfaceOptions(settings.sportId) },
        },
        {
          name: 'weatherId',
          type: 'select',
          label: translate('game.weather'),
          props: { options: getGameWeatherOptions() },
        },
      ],
    },
    settings.hasAddress && {
      type: 'section-collapse',
      id: 'location',
      label: translate('game.stadium_address'),
      isCollaspedByDefault: true,
      descriptors: [
        { name: 'placeSearch', type: 'autocomplete-address', grid: fullRow },
        text('stadium', translate('game.stadium_name')),
        text('address', translate('address.label')),
        text('additionalAddress', translate('address.additional_address')),
        text('city', translate('address.city')),
        text('zipCode', translate('address.zipcode')),
        { name: 'mapsLink', type: 'link', label: translate('address.maps_link') },
        text('country', translate('address.country')),
      ],
    },
    {
      type: 'section-collapse',
      id: 'additional-info',
      label: translate('game.additional_information'),
      isCollaspedByDefault: true,
      hide: !isPerformance,
      descriptors: [
        { name: 'staffInstructions', type: 'textarea', label: translate('coach_comment') },
        { name: 'playerInstructions', type: 'textarea', label: translate('session.playerInstructions') },
      ],
    },
    {
      type: 'section-collapse',
      id: 'comment',
      label: translate('game.game_comment_or_description'),
      descriptors: [{ name: 'comment', type: 'textarea', label: translate('comment'), grid: fullRow }],
    },
  ]
}
