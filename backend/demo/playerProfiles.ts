/*
 * Makes up a personal profile for each player of the squad. The squad list runs once through
 * createProfile when the module loads, so the profiles stand in the same order as the players and
 * share their ids. Details come from three sources: the player's own record, the table of origins
 * looked up by country, and values that choose picks with ids and names as keys. The position in
 * the list also feeds the phone number, the postcode and the time of the last login.
 */
import { type PlayerLaterality, PlayerPreferredFoot } from '#/model/enums'
import { choose } from './clubEvents'
import { type Player, players } from './players'

/** What the club knows of a player beside the place in the squad. */
export type PlayerProfile = {
  /** The player's. */
  id: string
  /** What the player signs in with. */
  principal: string
  nickname?: string | null
  email?: string | null
  mobileTel?: string | null
  landlineTel?: string | null
  address?: string | null
  city?: string | null
  zipCode?: string | null
  birthplace?: string | null
  citizenship?: string | null
  gender?: string | null
  /** In centimetres. */
  height?: number
  licenceNumber?: string | null
  previousClub?: string | null
  transferredClub?: string | null
  preferredFoot?: PlayerPreferredFoot | null
  laterality?: PlayerLaterality | null
  international?: boolean
  /** One that somebody has uploaded, in base64. */
  picture?: { content: string; mimeType?: string }
  lastLogin?: string | null
}

/** Citizenship, birthplace and former club by country. */
const origins: Record<string, [string, string, string]> = {
  AR: ['Argentina', 'Rosario', 'Ríos del Sur'],
  BR: ['Brazil', 'Recife', 'Praia Nova'],
  CH: ['Switzerland', 'Thun', 'Seeblick'],
  CZ: ['Czechia', 'Olomouc', 'Modrá Hvězda'],
  DE: ['Germany', 'Lübeck', 'Hansehafen'],
  EG: ['Egypt', 'Alexandria', 'Delta Youth'],
  FR: ['France', 'Brest', 'Rade Océane'],
  GB: ['United Kingdom', 'Harbour Town', 'Quayside Juniors'],
  GH: ['Ghana', 'Kumasi', 'Golden Coast'],
  GR: ['Greece', 'Volos', 'Argonauts'],
  HR: ['Croatia', 'Zadar', 'Jadran Bay'],
  IE: ['Ireland', 'Cork', 'Lee Rovers'],
  IN: ['India', 'Kochi', 'Backwater'],
  IT: ['Italy', 'Ancona', 'Riviera Verde'],
  JP: ['Japan', 'Kobe', 'Port Wing'],
  KR: ['South Korea', 'Busan', 'East Gulls'],
  MA: ['Morocco', 'Rabat', 'Atlas Youth'],
  NG: ['Nigeria', 'Enugu', 'Coal Stars'],
  NL: ['Netherlands', 'Zwolle', 'Oude Haven'],
  NO: ['Norway', 'Tromsø', 'Nordlys'],
  PL: ['Poland', 'Gdynia', 'Bałtyk'],
  RS: ['Serbia', 'Novi Sad', 'Dunav'],
  SE: ['Sweden', 'Kalmar', 'Östersjö'],
  SN: ['Senegal', 'Dakar', 'Teranga'],
  TR: ['Türkiye', 'İzmir', 'Körfez'],
  VN: ['Vietnam', 'Huế', 'Perfume River'],
}

/**
 * createProfile uses the result of choose as an index here, so it relies on whole numbers from 0
 * to one below the count.
 */
const streets = ['Quayside Road', 'Lighthouse Lane', 'Ropewalk', 'Station Road', 'Mill Street']
const goalkeeperGroup = '1'

/** Letters that consist of no others. */
const otherLetters: Record<string, string> = { ø: 'o', æ: 'ae', đ: 'd', ı: 'i', ł: 'l' }

/**
 * Lower case comes first because both later replacements know lower-case letters alone. NFD splits
 * "ś" into "s" and a combining mark, which is then dropped; "ø" or "ł" don't split and need the
 * table. Whatever is left outside a to z becomes one hyphen per run: "Sæther" gives "saether",
 * "O'Sullivan" gives "o-sullivan".
 */
const toPlainLetters = (name: string) =>
  name
    .toLowerCase()
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .replace(/[øæđıł]/g, (letter) => otherLetters[letter])
    .replace(/[^a-z]+/g, '-')

const createProfile = (player: Player, index: number): PlayerProfile => {
  const { playerId, userId, firstName, nationalityCountryCode } = player
  // Thiago has no last name. The empty string is filtered out below, so the principal is "thiago"
  // without a trailing dot.
  const lastName = player.lastName ?? ''
  // A country that isn't in the table, such as RO or US, leaves all three undefined.
  const [citizenship, birthplace, previousClub] = origins[nationalityCountryCode] ?? []
  const principal = [firstName, lastName].filter(Boolean).map(toPlainLetters).join('.')
  const isGoalkeeper = player.positionGroupId === goalkeeperGroup
  // Heights start at 186 for goalkeepers, up to 195, and at 170 for the others, up to 191. The
  // last login steps back by 26 hours over six players and starts again: index 0 was there 20
  // minutes ago, index 5 130 hours and 20 minutes ago.
  return {
    id: playerId,
    principal,
    email: `${principal}@harbour-town.example`,
    mobileTel: `+44 7700 9${String(index).padStart(2, '0')} ${100 + choose(userId, 900)}`,
    address: `${1 + choose(lastName, 90)} ${streets[choose(firstName, streets.length)]}`,
    city: 'Harbour Town',
    zipCode: `HT${1 + (index % 4)} ${1 + choose(userId, 9)}QR`,
    birthplace,
    citizenship,
    gender: 'M',
    height: (isGoalkeeper ? 186 : 170) + choose(lastName + firstName, isGoalkeeper ? 10 : 22),
    licenceNumber: String(4_100_000 + choose(playerId, 99_999)),
    previousClub,
    preferredFoot: choose(firstName + userId, 4) === 0 ? PlayerPreferredFoot.Left : PlayerPreferredFoot.Right,
    international: choose(userId + lastName, 5) === 0,
    lastLogin: new Date(Date.now() - (index % 6) * 26 * 60 * 60 * 1000 - 20 * 60 * 1000).toISOString(),
  }
}

export const playerProfiles = players.map(createProfile)
