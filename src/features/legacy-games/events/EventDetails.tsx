/*
 * Renders the lines below an event's title, chosen by the event's type. EventDetails passes raw
 * ids to Choices, which turns them into translated names, and hands captains and line-ups to their
 * own components, which look the ids up in the maps from the props. Whatever is missing renders
 * nothing, so a sparsely filled event simply has fewer lines.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import type { LineupDefinition } from '#/club/account/AccountContext'
import { CaptainIcon } from '#/club/games/icons/CaptainIcon'
import { translateEnumValue, translateUserName } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import {
  CardReasonType,
  GameEventType,
  GameLineupReason,
  GoalAreaType,
  GoalBodyArea,
  GoalChanceType,
  GoalZone,
  SubstitutionReason,
} from '#/model/enums'
import { Typography } from '#/ui/components/Typography'
import { CENTER_ROW } from '#/ui/theme/layout'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'
import type { LegacyLineupPlayersMap } from '../legacyComposition'
import type { ListedGameEvent } from '../legacyGameRecords'
import { findPreviousLineupDefinition } from './gameEventSections'

export type EventDetailsProps = {
  event: ListedGameEvent
  /**
   * Needed for the new captain, of whom the event is read by id alone; the assisting and outgoing
   * players bring their own user info.
   */
  gamePlayersMap: LegacyLineupPlayersMap
  lineupDefinitionMap: Record<string, LineupDefinition | undefined>
  /** Of the whole game, the start included. */
  lineupDefinitionEvents: ListedGameEvent[]
}

/**
 * An id from the event, paired with the enum table in which its name is found.
 */
type Choice = [value: string | null | undefined, table: Readonly<Record<string, string>>]

/**
 * Empty children give null instead of an empty text, so callers can write "value && text" without
 * leaving a blank line.
 */
const Line = ({ children }: { children: ReactNode }) => (children ? <Typography>{children}</Typography> : null)

/** The names of what was chosen, a line each. */
const Choices = ({ choices }: { choices: Choice[] }) =>
  choices.map(([value, table], index) => (
    <Line key={index}>{value && translateEnumValue('game.events', value, table)}</Line>
  ))

const EventNewCaptain = ({ event, gamePlayersMap }: EventDetailsProps) => {
  // An event without a captain, or with one who is not in the map, finds no entry and shows
  // nothing.
  const captain = gamePlayersMap[event.captainId ?? '']
  return captain ? (
    <View style={[CENTER_ROW, styles.captain]}>
      <Typography>{translateUserName(captain.userInfo)}</Typography>
      <CaptainIcon />
    </View>
  ) : null
}

const LineupDetails = ({ event, lineupDefinitionMap, lineupDefinitionEvents }: EventDetailsProps) => {
  // The event's own team goes into the search, so that a team's change is compared with that
  // team's earlier system.
  const previous = findPreviousLineupDefinition(event.id, lineupDefinitionEvents, event.teamId)
  const nameOf = (id: string | null | undefined) => lineupDefinitionMap[id ?? '']?.name
  // The old system stands above the new one. If no name is found for one of them, its line is left
  // out: a first line-up with no predecessor shows just the new system. The "as const" keeps the
  // titles as literal translation keys.
  const systems = [
    ['game.old_lineup', nameOf(previous?.lineupDefinitionId)],
    ['game.new_lineup', nameOf(event.lineupDefinitionId)],
  ] as const
  return (
    <>
      {systems.map(
        ([title, name]) =>
          name && (
            <Typography key={title}>
              {translate(title)} <Typography bold>{name}</Typography>
            </Typography>
          ),
      )}
      <Choices choices={[[event.reasonId, GameLineupReason]]} />
    </>
  )
}

/** What is known of an event besides its title. */
export const EventDetails = (props: EventDetailsProps) => {
  const { event } = props
  switch (event.type) {
    // A card can cost a team its captain, so a successor may be named here as well as in a
    // substitution.
    case GameEventType.CARDS:
      return (
        <>
          <Choices choices={[[event.cardReasonId, CardReasonType]]} />
          <EventNewCaptain {...props} />
        </>
      )
    case GameEventType.GOALS:
      return (
        <>
          <Line>
            {event.playerAssistingId &&
              translate('game.player_assisting', { name: translateUserName(event.userAssistingInfo) })}
          </Line>
          <Choices
            choices={[
              [event.bodyPartScoredFromId, GoalBodyArea],
              [event.areaScoreFromId, GoalAreaType],
              [event.goalChanceTypeId, GoalChanceType],
              [event.goalZoneId, GoalZone],
            ]}
          />
        </>
      )
    case GameEventType.LINEUPS:
      return <LineupDetails {...props} />
    // Shots keep the same kinds of facts as goals under other field names, such as areaShotFromId
    // for areaScoreFromId, but share the enum tables.
    case GameEventType.SHOTS:
      return (
        <>
          <Line>{event.onTarget && translate('game.shot_on_target')}</Line>
          <Choices
            choices={[
              [event.bodyPartShotFromId, GoalBodyArea],
              [event.areaShotFromId, GoalAreaType],
              [event.chanceTypeId, GoalChanceType],
              [event.goalZoneId, GoalZone],
            ]}
          />
        </>
      )
    case GameEventType.SUBSTITUTION:
      return (
        <>
          <Line>{event.playerOutId && translate('game.sub_out', { name: translateUserName(event.userOutInfo) })}</Line>
          <Choices choices={[[event.subReasonId, SubstitutionReason]]} />
          <EventNewCaptain {...props} />
        </>
      )
    // Types without a case add no details; the row around them still shows title and comment.
    default:
      return null
  }
}

const styles = StyleSheet.create({ captain: { gap: THEME_SPACING_2 } })
