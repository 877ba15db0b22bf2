/*
 * Maps the definition of an event to a ready icon of the default size. Unlike an event that has
 * happened, a definition already says which side it concerns, so the colours are fixed here and no
 * team id is needed.
 */
import type { ReactNode } from 'react'
import { GameEventTypeDefinition as Definition } from '#/model/enums'
import { SvgIcon } from '#/ui/components/SvgIcon'
import { kvColor } from '#/ui/theme/kvColor'
import { DecisiveStop, Goal, Lineup, Shot } from './gameEventSvgs'
import { defaultSize, RedCard, SubsitutionIcon, YellowCard } from './gameRoleIcons'

const draw = (xml: string, color: string) => <SvgIcon xml={xml} size={defaultSize} color={color} />

/**
 * The elements are built once, when the module loads, and reused by later renders. Keys are
 * optional, so a definition may be left out, and the component then renders null.
 */
const icons: { [definition in Definition]?: ReactNode } = {
  [Definition.RED_CARDS]: <RedCard />,
  [Definition.YELLOW_CARDS]: <YellowCard />,
  [Definition.SUBSTITUTION]: <SubsitutionIcon />,
  [Definition.GOAL_CONCEDED]: draw(Goal, kvColor.red.main),
  [Definition.GOALS]: draw(Goal, kvColor.green.main),
  [Definition.SHOT_CONCEDED]: draw(Shot, kvColor.red.main),
  [Definition.SHOT]: draw(Shot, kvColor.green.main),
  [Definition.DECISIVE_STOPS]: draw(DecisiveStop, kvColor.red.main),
  [Definition.OPP_LINEUPS]: draw(Lineup, kvColor.red.main),
}

/** What an event is, in the menu of events to add. */
export const GameEventsDefinitionIcon = ({ def }: { def: Definition }) => icons[def] ?? null
