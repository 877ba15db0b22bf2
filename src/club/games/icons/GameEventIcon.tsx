/*
 * Picks the icon for an event that has happened in a game. The event's type chooses the drawing,
 * and the colour helpers derive its colour from the card, the line-up or the side that it belongs
 * to.
 */
import type { LegacyGameEvent } from '#/api/helpers/gameEvents'
import { GameEventType } from '#/model/enums'
import { Icon } from '#/ui/components/Icon'
import { SvgIcon } from '#/ui/components/SvgIcon'
import { kvColor } from '#/ui/theme/kvColor'
import { retrieveBallColor, retrieveCardColorFromType, retriveLineupDefinitionColor } from './gameEventColors'
import { GameEventSvgs } from './gameEventSvgs'
import { defaultSize } from './gameRoleIcons'

export type GameEventIconProps = {
  event: Pick<LegacyGameEvent, 'type' | 'typeDefinition' | 'cardColorId' | 'teamId'>
  size?: number
  /** The own side, whose goals and shots are green. */
  teamId?: string | null
}

/**
 * Used where a helper answers null, as for a goal when the own team isn't known or a card without
 * a known colour.
 */
const uncolored = '#000000'

export const GameEventIcon = ({ event, size, teamId }: GameEventIconProps) => {
  // `||` rather than `??`, so a size of 0 also becomes the default.
  const drawn = size || defaultSize
  const draw = (name: keyof typeof GameEventSvgs, color: string | null) => (
    <SvgIcon xml={GameEventSvgs[name]} size={drawn} color={color ?? uncolored} />
  )
  switch (event.type) {
    case GameEventType.DECISIVE_STOPS:
      return draw('DecisiveStop', kvColor.red.main)
    case GameEventType.CARDS:
      return draw('Card', retrieveCardColorFromType(event.cardColorId))
    case GameEventType.LINEUPS:
      return draw('Lineup', retriveLineupDefinitionColor(event))
    case GameEventType.SUBSTITUTION:
      return <Icon name="swap-vertical-bold" size={drawn} />
    case GameEventType.GOALS:
      return draw('Goal', retrieveBallColor(teamId, event))
    case GameEventType.SHOTS:
      return draw('Shot', retrieveBallColor(teamId, event))
    default:
      // Event types without a case above, such as tries, draw nothing.
      return null
  }
}
