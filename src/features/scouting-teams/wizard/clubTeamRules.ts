/*
 * Turns clubs and teams from one shape into another: records read from the back end, entries
 * edited on screen, and inputs sent to save. A record becomes a form or an entry on loading, an
 * entry becomes an input on saving, and the answer is wrapped as a SavedTeamOrClub for the screen
 * that asked. Nothing here keeps state.
 */
import { guid } from '#/api/guid'
import type { Club, ClubInput, ClubTeam, ClubTeamInput } from '#/api/services/clubDatabase'
import { convertImageToPlayerInput } from '#/forms/convertImageToPlayerInput'
import type { StoredFile } from '#/forms/FileInput'
import type { PickedFile } from '#/forms/filePickers'
import type { SportId } from '#/model/enums'
import type { Maybe } from '#/model/Maybe'

/**
 * onAddTeam refuses an eleventh entry; teams loaded from an existing club are not cut to this
 * number.
 */
export const SCOUTING_WIZARD_CLUB_MAX_TEAMS = 10

/** A team as it is entered. A new one has an id for the wizard alone. */
export type TeamEntry = ClubTeamInput & { id: string }

export type ClubForm = {
  name: string
  logo: PickedFile | StoredFile | null
  countryCode: string | null
}

/** What a save hands back to the screen that asked for a team or club. */
export type SavedTeamOrClub = { teamIds: string[]; logoUrl?: string | null } & (
  | { type: 'team'; clubId: null; data: ClubTeam }
  | { type: 'club'; clubId: string; data: Club }
)

export const createTeamEntry = (sportId: SportId | null): TeamEntry => ({
  id: guid(),
  name: '',
  competitionType: null,
  ageCategory: null,
  gender: null,
  sportId,
})

export const toTeamEntry = ({ id, name, competitionType, ageCategory, gender, sportId }: ClubTeam): TeamEntry => ({
  id,
  name: name ?? '',
  competitionType,
  ageCategory,
  gender,
  sportId,
})

export const toClubForm = ({ name, logo, countryCode }: Club): ClubForm => ({
  name: name ?? '',
  logo: logo ? { url: logo } : null,
  countryCode: countryCode ?? null,
})

/**
 * Drops the id, which for a new team means nothing outside the wizard and for an edited one
 * travels as a separate argument.
 */
export const toTeamInput = ({ id: _id, ...team }: TeamEntry): ClubTeamInput => team

/**
 * The teams are passed as they come, so the caller decides about their ids: creating a club strips
 * them, editing keeps them.
 */
export const toClubInput = ({ name, countryCode, logo }: ClubForm, teams: ClubInput['teams']): ClubInput => ({
  name,
  countryCode,
  logo: convertImageToPlayerInput(logo) ?? { attachment: null },
  teams,
})

export const listTeams = ({ teams }: Club): ClubTeam[] => teams ?? []

/** A team with its club's logo. */
export const extractTeamDetailsFromClub = (club: Maybe<Club>, teamId: Maybe<string>) => {
  // A missing club or an unknown id ends in null, not in an error.
  const team = club && listTeams(club).find(({ id }) => id === teamId)
  return team ? { ...team, isNew: false, logoUrl: club.logo } : null
}

/** What the back end holds, as it would be sent. */
export const toStoredInput = (club: Club) => toClubInput(toClubForm(club), listTeams(club).map(toTeamEntry))

export const findTeamInput = (club: Club | null, teamId: Maybe<string>) => {
  const team = extractTeamDetailsFromClub(club, teamId)
  return team && toTeamInput(toTeamEntry(team))
}

/**
 * clubId stays null even when the club is given; the club lends only its logo.
 */
export const toSavedTeam = (data: ClubTeam, club: Club | null): SavedTeamOrClub => ({
  type: 'team',
  clubId: null,
  teamIds: [data.id],
  data,
  logoUrl: club?.logo,
})

export const toSavedClub = (data: Club): SavedTeamOrClub => ({
  type: 'club',
  clubId: data.id,
  teamIds: listTeams(data).map(({ id }) => id),
  data,
  logoUrl: data.logo,
})
