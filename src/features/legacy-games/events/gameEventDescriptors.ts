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

export type EventFormSettings = {
  values: EditableGameEvent | null
  definition: Definition
  sportId: Sport
  players: Options
  lineupDefinitions: Options
}

const textPrefix = 'game.events'
const latestMinute = 300
const lastPeriod = 5
const halfRow = { xs: 6 }
const fullRow = { xs: 12 }

const isOneOf = (sportId: Sport, sports: string[]) => sports.includes(sportId ?? '')
const ballSports = [SportId.Football, SportId.Futsal]
const sportsWithReasons = [SportId.Football, SportId.Rugby, SportId.Futsal]

export const translateCardReason = (name: string | null | undefined) => translate(`${textPrefix}.${name}`)

export const getCardReasons = (sportId: Sport): Options =>
  getCardReasonsValuesBySport(sportId).map((value) => ({
    value,
    label: translateCardReason(extractEnumValue(CardReasonType, value)),
  }))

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

const select = (name: string, label: string, options: readonly SelectOption[], required = false): FormDescriptor => ({
  name,
  type: 'select',
  label: translate(label),
  required,
  props: { options, enabledSearch: true },
})

const selectMember = (name: string, label: string, table: Readonly<Record<string, string>>) =>
  select(name, label, getSportiveDataOptions(table, textPrefix, translate))

/** Nobody has two parts in one event. */
const selectPlayer = (
  name: string,
  label: string,
  { players }: EventFormSettings,
  otherId?: unknown,
  required = true,
) =>
  select(
    name,
    label,
    players.filter(({ value }) => !otherId || value !== otherId),
    required,
  )

const selectCaptain = (settings: EventFormSettings, otherId?: unknown) =>
  selectPlayer('captainId', 'game.new_captain', settings, otherId, false)

const describeCard = (settings: EventFormSettings): FormDescriptors => {
  const { definition, sportId, values } = settings
  const isRed = definition === Definition.RED_CARDS
  const hasCaptain = isOneOf(sportId, isRed ? [SportId.Football, SportId.Rugby] : [SportId.Rugby])
  return [
    selectPlayer('playerId', 'player.title', settings),
    isOneOf(sportId, sportsWithReasons) &&
      select('cardReasonId', 'game.descriptors.reason_type', getCardReasons(sportId)),
    hasCaptain && selectCaptain(settings, isRed ? values?.playerId : null),
  ]
}

const describeGoal = (settings: EventFormSettings): FormDescriptors => {
  const { definition, sportId, values } = settings
  const isOwn = definition === Definition.GOALS
  const hasDetails = isOneOf(sportId, ballSports)
  const isPenalty = values?.goalChanceTypeId === GoalChanceType.Penalty
  return [
    isOwn && selectPlayer('playerScorerId', 'game.descriptors.scorer', settings, values?.playerAssistingId),
    hasDetails &&
      !isPenalty && {
        name: 'isOwnGoal',
        type: 'switch',
        label: translate('game.descriptors.own_goal'),
        grid: fullRow,
      },
    hasDetails &&
      isOwn &&
      selectPlayer('playerAssistingId', 'game.descriptors.assisting', settings, values?.playerScorerId, false),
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

const describeShot = (settings: EventFormSettings): FormDescriptors => {
  const { definition, sportId } = settings
  const player = definition === Definition.SHOT && selectPlayer('playerId', 'player.title', settings)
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

const describeSubstitution = (settings: EventFormSettings): FormDescriptors => {
  const { sportId, values } = settings
  const hasReasons = isOneOf(sportId, sportsWithReasons)
  return [
    selectPlayer('playerOutId', 'game.descriptors.player_out', settings, values?.playerInId),
    selectPlayer('playerInId', 'game.descriptors.player_in', settings, values?.playerOutId),
    hasReasons && selectMember('subReasonId', 'game.descriptors.reason_type', SubstitutionReason),
    hasReasons && selectCaptain(settings, values?.playerOutId),
  ]
}

const buildSpecificEventDescriptor = (settings: EventFormSettings): FormDescriptors => {
  const { definition, lineupDefinitions } = settings
  if (retrieveCardTypeFromDefinition(definition)) return describeCard(settings)
  switch (definition) {
    case Definition.GOALS:
    case Definition.GOAL_CONCEDED:
      return describeGoal(settings)
    case Definition.SHOT:
    case Definition.SHOT_CONCEDED:
      return describeShot(settings)
    case Definition.SUBSTITUTION:
      return describeSubstitution(settings)
    case Definition.DECISIVE_STOPS:
      return [selectPlayer('playerId', 'player.title', settings)]
    case Definition.OPP_LINEUPS: {
      const system = select('lineupDefinitionId', 'game.lineup.label', lineupDefinitions, true)
      const getSectionTitle = (size: string) => translate('x_players', { count: Number(size) })
      return [
        { ...system, props: { ...system.props, getSectionTitle } },
        selectMember('reasonId', 'game.descriptors.reason_type', GameLineupReason),
      ]
    }
    default:
      return []
  }
}

export const eventFormDescriptors = (settings: EventFormSettings): FormDescriptors => [
  ...timeDescriptors(),
  ...buildSpecificEventDescriptor(settings),
  { name: 'comment', type: 'textarea', label: translate('comment'), grid: fullRow },
]
