import { translateScouting } from '#/i18n/toolkit'
import { compareNames } from '#/model/compareTexts'
import { TeamType } from '#/model/enums'

type NamedTeam = { name?: string | null; type?: TeamType | null }

const typeOrder: TeamType[] = [TeamType.Default, TeamType.Youth, TeamType.Women]

const getAge = (name: string | null | undefined) => {
  const age = /(?:U|Under )(\d+)/i.exec(name ?? '')?.[1]
  return age ? Number(age) : Number.POSITIVE_INFINITY
}

/** A women's team carries the first letter of its kind. */
export const computeTeamName = (team: NamedTeam | null | undefined): string => {
  const name = team?.name ?? ''
  const letter = name && team?.type === TeamType.Women ? translateScouting('teamType.woman').charAt(0) : ''
  return letter ? `${name} (${letter})` : name
}

/** First teams by name, then youth and women's teams, each from the oldest to the youngest. */
export const sortByTeamTypeAndName = (one: NamedTeam, other: NamedTeam): number => {
  const getOrder = ({ type }: NamedTeam) => typeOrder.indexOf(type ?? TeamType.Default)
  if (getOrder(one) !== getOrder(other)) return getOrder(one) - getOrder(other)
  if (getOrder(one) === 0) return compareNames(one.name, other.name)
  const [age, otherAge] = [getAge(one.name), getAge(other.name)]
  return age === otherAge ? 0 : otherAge - age
}
