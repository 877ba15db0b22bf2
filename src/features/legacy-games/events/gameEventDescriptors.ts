/*
 * Builds the field descriptions from which the event form is generated. The definition of the
 * event picks a builder, the sport decides which fields and options it includes, and the current
 * values remove choices that contradict each other. Time fields come first and the comment last,
 * with the specific fields between them. Builders may leave false in their lists where a field
 * doesn't apply. The field names must match the properties of the editable event, since changes
 * are stored under them.
 */
import {
  getCardReasonsValuesBySport,
  getGoalAreaTypeOptionBySport,
  getGoalChanceTypeOptionBySport,
  getSportiveDataOptions,
} from '#/api/helpers/games'
import type { FormDescriptor, FormDescriptors, Validation } from '#/forms/FormDescriptor'
import type { SelectOption } from '#/forms/SelectOption'
import { isNumber, isNumberInRange } from '#/forms/validation'
import { translate } from '#/i18n/toolkit'
import {
  CardReasonType,
  GameEventTypeDefinition as Definition,
  GameLineupReason,
  GoalBodyArea,
  GoalChanceType,
  SportId,
  SubstitutionReason,
} from '#/model/enums'
import { extractEnumValue } from '#/model/extractEnumValue'
import { type EditableGameEvent, retrieveCardTypeFromDefinition } from './gameEventInput'

type Sport = string | null | undefined
type Options = SelectOption<string>[]

/**
 * Passed whole to the builders, so that they share one signature and take what they need.
 */
type Settings = {
  formValues: EditableGameEvent | null
  definition: Definition
  sportId: Sport
  playerOptions: Options
  lineupOptions: Options
}

const textPrefix = 'game.events'
const latestMinute = 300
/**
 * Limits both the slider and the validation of the period, which therefore can't drift apart.
 */
const lastPeriod = 5
/**
 * Half of twelve columns, which puts minute and period side by side.
 */
const halfRow = { xs: 6 }
const fullRow = { xs: 12 }

/**
 * A missing sport matches none of the lists, so the optional fields drop out.
 */
const isOneOf = (sportId: Sport, sports: string[]) => sports.includes(sportId ?? '')
const ballSports = [SportId.Football, SportId.Futsal]
const sportsWithReasons = [SportId.Football, SportId.Rugby, SportId.Futsal]

/**
 * The name is appended to the prefix, so a name "foul" would be looked up as "game.events.foul".
 */
export const translateCardReason = (name: string | null | undefined) => translate(`${textPrefix}.${name}`)

/**
 * The label is made from what extractEnumValue finds for the value, while the value itself is what
 * the form stores.
 */
export const getCardReasons = (sportId: Sport): Options =>
  getCardReasonsValuesBySport(sportId).map((value) => ({
    value,
    label: translateCardReason(extractEnumValue(CardReasonType, value)),
  }))

/**
 * A function instead of a constant, so the labels are translated when the form is built and not
 * when the module is loaded.
 */
const timeDescriptors = (): FormDescriptor[] => [
  {
    name: 'minute',
    type: 'number',
    label: translate('game.minute'),
    required: true,
    grid: halfRow,
    validations: [isNumber as Validation, (value) => isNumberInRange(value, 0, latestMinute)],
  },
  {
    name: 'period',
    type: 'number',
    label: translate('game.period'),
    required: true,
    grid: halfRow,
    props: { numberSlide: true, step: 1, min: 1, max: lastPeriod },
    validations: [isNumber as Validation, (value) => isNumberInRange(value, 1, lastPeriod)],
  },
]

/**
 * Takes the label as a translation key and translates it here; callers must not pass finished
 * text.
 */
const select = (
  name: string,
  label: string,
  options: readonly SelectOption[],
  required = false,
): FormDescriptor<'select'> => ({
  name,
  type: 'select',
  label: translate(label),
  required,
  props: { options, enabledSearch: true },
})

/**
 * For enum tables whose options don't depend on the sport; the others have their own option
 * helpers.
 */
const selectMember = (name: string, label: string, table: Readonly<Record<string, string>>) =>
  select(name, label, getSportiveDataOptions(table, textPrefix, translate))

/** Nobody has two parts in one event. */
const playerSelectDescriptor = (
  name: string,
  label: string,
  { playerOptions }: Settings,
  otherId?: unknown,
  required = true,
) =>
  select(
    name,
    label,
    playerOptions.filter(({ value }) => !otherId || value !== otherId),
    required,
  )

/**
 * Optional, because a card or substitution need not change the captain. The other id is that of a
 * player who can't take over.
 */
const captainDescriptor = (settings: Settings, otherId?: unknown) =>
  playerSelectDescriptor('captainId', 'game.new_captain', settings, otherId, false)

const retrieveCardDescriptor = (settings: Settings): FormDescriptors => {
  const { definition, sportId, formValues } = settings
  const isRed = definition === Definition.RED_CARDS
  // A red card offers a new captain in football and rugby, other cards in rugby alone: a yellow
  // card in football has no captain field.
  const hasCaptain = isOneOf(sportId, isRed ? [SportId.Football, SportId.Rugby] : [SportId.Rugby])
  // After a red card the carded player is left out of the captains. For other cards null is
  // passed, which filters nobody.
  return [
    playerSelectDescriptor('playerId', 'player.title', settings),
    isOneOf(sportId, sportsWithReasons) &&
      select('cardReasonId', 'game.descriptors.reason_type', getCardReasons(sportId)),
    hasCaptain && captainDescriptor(settings, isRed ? formValues?.playerId : null),
  ]
}

const retrieveGoalDescriptor = (settings: Settings): FormDescriptors => {
  const { definition, sportId, formValues } = settings
  // A conceded goal has neither scorer nor assisting player to choose, as the options hold the own
  // line-up.
  const isOwn = definition === Definition.GOALS
  const hasDetails = isOneOf(sportId, ballSports)
  // Read from the current values, so choosing a penalty hides the own goal switch at once and
  // changes the area options. The wizard's store sets the matching values in the same change.
  const isPenalty = formValues?.goalChanceTypeId === GoalChanceType.Penalty
  // Scorer and assisting player filter each other: with Ana as scorer, Ana is missing from the
  // assisting options, and the other way round. Outside football and futsal just the scorer
  // remains.
  return [
    isOwn &&
      playerSelectDescriptor('playerScorerId', 'game.descriptors.scorer', settings, formValues?.playerAssistingId),
    hasDetails &&
      !isPenalty && {
        name: 'isOwnGoal',
        type: 'switch',
        label: translate('game.descriptors.own_goal'),
        grid: fullRow,
      },
    hasDetails &&
      isOwn &&
      playerSelectDescriptor(
        'playerAssistingId',
        'game.descriptors.assisting',
        settings,
        formValues?.playerScorerId,
        false,
      ),
    ...(hasDetails
      ? [
          select(
            'goalChanceTypeId',
            'game.descriptors.chance_type',
            getGoalChanceTypeOptionBySport(sportId, textPrefix, translate),
          ),
          select(
            'areaScoreFromId',
            'game.descriptors.area_type',
            getGoalAreaTypeOptionBySport(sportId, textPrefix, translate, isPenalty),
          ),
          selectMember('bodyPartScoredFromId', 'game.descriptors.body_type', GoalBodyArea),
        ]
      : []),
  ]
}

const retrieveShotDescriptor = (settings: Settings): FormDescriptors => {
  const { definition, sportId } = settings
  // False for a conceded shot, since the shooter isn't in the own line-up; the false entry stays
  // in the list as an omitted field.
  const player = definition === Definition.SHOT && playerSelectDescriptor('playerId', 'player.title', settings)
  // Other sports record no further facts about a shot, so the form then has time, player and
  // comment.
  if (!isOneOf(sportId, ballSports)) return [player]
  return [
    player,
    { name: 'onTarget', type: 'switch', label: translate('game.descriptors.shot_on_target'), grid: fullRow },
    select(
      'chanceTypeId',
      'game.descriptors.chance_type',
      getGoalChanceTypeOptionBySport(sportId, textPrefix, translate),
    ),
    select(
      'areaShotFromId',
      'game.descriptors.area_type',
      getGoalAreaTypeOptionBySport(sportId, textPrefix, translate),
    ),
    selectMember('bodyPartShotFromId', 'game.descriptors.body_type', GoalBodyArea),
  ]
}

const retrieveSubDescriptor = (settings: Settings): FormDescriptors => {
  const { sportId, formValues } = settings
  const hasReasons = isOneOf(sportId, sportsWithReasons)
  // The two players exclude each other. The new captain excludes only the one going out, so the
  // player coming in may take over.
  return [
    playerSelectDescriptor('playerOutId', 'game.descriptors.player_out', settings, formValues?.playerInId),
    playerSelectDescriptor('playerInId', 'game.descriptors.player_in', settings, formValues?.playerOutId),
    hasReasons && selectMember('subReasonId', 'game.descriptors.reason_type', SubstitutionReason),
    hasReasons && captainDescriptor(settings, formValues?.playerOutId),
  ]
}

const retrieveDSDescriptor = (settings: Settings): FormDescriptors => [
  playerSelectDescriptor('playerId', 'player.title', settings),
]

const retrieveOppoLineupDescriptor = ({ lineupOptions }: Settings): FormDescriptors => {
  // Required, unlike the reason, because the event says nothing without a system.
  const system = select('lineupDefinitionId', 'game.lineup.label', lineupOptions, true)
  // The size is the group id of the options, a text such as "11", and has to become a number again
  // for the translated count.
  const getSectionTitle = (size: string) => translate('x_players', { count: Number(size) })
  return [
    { ...system, props: { ...system.props, getSectionTitle } },
    selectMember('reasonId', 'game.descriptors.reason_type', GameLineupReason),
  ]
}

const commentDescriptor = (): FormDescriptor => ({
  name: 'comment',
  type: 'textarea',
  label: translate('comment'),
  grid: fullRow,
})

const buildSpecificEventDescriptor = (settings: Settings): FormDescriptors => {
  const { definition } = settings
  // Cards are tested before the switch because several definitions share one builder;
  // retrieveCardTypeFromDefinition recognises them.
  if (retrieveCardTypeFromDefinition(definition)) return retrieveCardDescriptor(settings)
  switch (definition) {
    case Definition.GOALS:
    case Definition.GOAL_CONCEDED:
      return retrieveGoalDescriptor(settings)
    case Definition.SHOT:
    case Definition.SHOT_CONCEDED:
      return retrieveShotDescriptor(settings)
    case Definition.SUBSTITUTION:
      return retrieveSubDescriptor(settings)
    case Definition.DECISIVE_STOPS:
      return retrieveDSDescriptor(settings)
    case Definition.OPP_LINEUPS:
      return retrieveOppoLineupDescriptor(settings)
    default:
      // A definition without fields of its own still gets a usable form with time and comment.
      return []
  }
}

/**
 * Has to be called again whenever a value changes, as the filters and hidden fields are worked out
 * from formValues on each call.
 */
export const eventFormDescriptors = (
  formValues: EditableGameEvent | null,
  definition: Definition,
  sportId: Sport,
  playerOptions: Options,
  lineupOptions: Options,
): FormDescriptors => [
  ...timeDescriptors(),
  ...buildSpecificEventDescriptor({ formValues, definition, sportId, playerOptions, lineupOptions }),
  commentDescriptor(),
]
