import { GameContext, ParameterType } from '#/model/enums'
import { isValueInEnum } from '#/model/isValueInEnum'

/** What a label names: a player, a game ... */
export type EntityLink = {
  type: ParameterType
  id: string | null
  label?: string
  params?: Record<string, string>
  /** The link is to a game of scouts, for the sake of something in it. */
  childId?: string | null
  childType?: ParameterType
}
export type LabelPart = string | EntityLink

const targetWithId = /^kvpro:\/\/(?<type>[^/?]*)\/(?<id>[^?]*)(?:\?(?<query>.*))?$/s
const targetWithoutId = /^kvpro:\/\/(?<type>[^/?]*)(?:\?(?<query>.*))?$/s
const piece = /\[(.*?)\]\((.*?)\)/g

const parseKvProUrlImpl = (url: string, target: RegExp): EntityLink | null => {
  const { type, id, query = '' }: Partial<Record<string, string>> = url.match(target)?.groups ?? {}
  if (!isValueInEnum(ParameterType, type)) return null
  const values = Object.fromEntries(new URLSearchParams(query))
  const { parent_group_id: parentId, context, ...others } = values
  const isInScoutedGame = Boolean(parentId) && context === GameContext.Scouting
  const params = isInScoutedGame ? others : values
  return {
    ...(isInScoutedGame
      ? { type: ParameterType.GameV2Scouting, id: parentId, childId: id || null, childType: type }
      : { type, id: id || null }),
    ...(Object.keys(params).length > 0 && { params }),
  }
}

/** Null for whatever isn't a link to something in the app. */
export const parseKvProUrl = (url: string): EntityLink | null =>
  parseKvProUrlImpl(url, targetWithId) ?? parseKvProUrlImpl(url, targetWithoutId)

/** "[Ana](kvpro://scouting_user/12) was seen" gives the link and the text after it. */
export const convertActivityLabel = (label: string): LabelPart[] => {
  const parts: LabelPart[] = []
  let end = 0
  for (const { index, 0: whole, 1: text, 2: url } of label.matchAll(piece)) {
    const link = parseKvProUrl(url)
    parts.push(label.slice(end, index), link ? { ...link, label: text } : text)
    end = index + whole.length
  }
  return [...parts, label.slice(end)].filter((part) => part !== '')
}
