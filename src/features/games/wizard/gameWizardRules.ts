/*
 * Holds the rules that keep the fields of a game consistent when one of them changes.
 * `changeGameForm` handles form fields, `setGameTeam` handles the two sides, and both return the
 * changed parts for the caller to merge instead of altering their input. Context, teams, owner and
 * questionnaire depend on each other, so a change to one may reset or recompute another.
 */
import type { GameTeamInfo } from '#/club/games/gameRecords'
import {
  EMPTY_QUESTIONNAIRE,
  findGameTargetTeamId,
  findValidQuestionnaireIdForTeam,
  type Questionnaires,
} from '#/club/questionnaires/gameQuestionnaires'
import { AclModule, GameContext } from '#/model/enums'
import { getVisibleTeamsByAcl, type ProfileAcl } from '#/session/profile/permissions'
import type { GameFormData } from '../gameForm'

/** The side of a team, and the key under which the search hands back the team picked for it. */
export const GAME_WIZARD_HOME_TEAM_KEY = 'gw-home-teamId'
export const GAME_WIZARD_AWAY_TEAM_KEY = 'gw-away-teamId'
export const GAME_WIZARD_COMPETITION_KEY = 'gw-competition'
export type GameWizardTeamKey = typeof GAME_WIZARD_HOME_TEAM_KEY | typeof GAME_WIZARD_AWAY_TEAM_KEY

export type GameWizardAccount = {
  visibleTeamIds: string[]
  acls: ProfileAcl[]
  accountSubscriptionId: string | null
}

/** What the rules tie together. */
export type GameEntry = {
  informations: GameFormData
  homeTeam: GameTeamInfo | null
  awayTeam: GameTeamInfo | null
  /** The user's own teams in the form's context. */
  hptTeamIds: string[]
  /**
   * While false, changes of owner or team leave the questionnaire as it is.
   */
  canChangeQuestionnaire: boolean
}

export const getOwnTeamIds = (
  { visibleTeamIds, acls, accountSubscriptionId }: GameWizardAccount,
  context: GameContext | undefined,
): string[] => {
  // Without a context there is no module to check rights against, so no team counts as own.
  if (!context) return []
  // Analysis has its own access module; the other contexts share the one for games.
  const module = context === GameContext.Analysis ? AclModule.AdversaryAnalysis : AclModule.GameV2
  return getVisibleTeamsByAcl(visibleTeamIds, acls, accountSubscriptionId, module)
}

const placeFields = ['address', 'additionalAddress', 'city', 'zipCode', 'mapsLink', 'country'] as const

const takePlace = (informations: GameFormData, placeSearch: unknown): GameFormData => {
  // A cleared search counts as an empty place and blanks the address fields. A place with just
  // name 'Arena' and city 'Lyon' sets `stadium` and `city` and empties the other five, so no part
  // of an earlier address remains.
  const place = (placeSearch ?? {}) as Record<string, string | undefined>
  return {
    ...informations,
    ...Object.fromEntries(placeFields.map((field) => [field, place[field] ?? ''])),
    stadium: place.name ?? '',
    placeSearch,
  }
}

export const changeGameForm = (
  { informations, canChangeQuestionnaire }: Pick<GameEntry, 'informations' | 'canChangeQuestionnaire'>,
  questionnaires: Questionnaires,
  account: GameWizardAccount,
  name: string,
  value: unknown,
): Pick<GameEntry, 'informations'> & Partial<Pick<GameEntry, 'hptTeamIds'>> => {
  // A copy, so `informations` still holds the old values for the comparison of contexts below.
  const changed: GameFormData = { ...informations, [name]: value }
  const withQuestionnaire = (questionnaireId: string | null) => ({ informations: { ...changed, questionnaireId } })
  switch (name) {
    case 'placeSearch':
      return { informations: takePlace(informations, value) }
    case 'context':
      // Choosing the same context again keeps the questionnaire. A real change drops it and
      // recomputes the own teams, as both depend on the context.
      return changed.context === informations.context
        ? { informations: changed }
        : { ...withQuestionnaire(null), hptTeamIds: getOwnTeamIds(account, changed.context) }
    case 'questionnaireId':
      // A cleared choice is stored as `EMPTY_QUESTIONNAIRE`, which keeps it distinct from the null
      // set on a change of context.
      return withQuestionnaire(changed.questionnaireId || EMPTY_QUESTIONNAIRE)
    case 'owningTeamId':
      // The questionnaire is checked against the new owner, whose id is already in `changed`.
      return canChangeQuestionnaire
        ? withQuestionnaire(
            findValidQuestionnaireIdForTeam(questionnaires, changed.owningTeamId, changed.questionnaireId),
          )
        : { informations: changed }
    default:
      return { informations: changed }
  }
}

/** Puts a team on a side, or empties it. A team never plays on both. */
export const setGameTeam = (
  { informations, hptTeamIds, canChangeQuestionnaire, ...teams }: GameEntry,
  questionnaires: Questionnaires,
  key: GameWizardTeamKey,
  team: GameTeamInfo | null,
): Pick<GameEntry, 'informations' | 'homeTeam' | 'awayTeam'> => {
  const isHome = key === GAME_WIZARD_HOME_TEAM_KEY
  // With A at home and B away, putting B at home empties the away side. Emptying a side passes
  // null, which leaves the other side alone.
  const unlessSame = (other: GameTeamInfo | null) => (team && other?.teamId === team.teamId ? null : other)
  const homeTeam = isHome ? team : unlessSame(teams.homeTeam)
  const awayTeam = isHome ? unlessSame(teams.awayTeam) : team
  const [homeTeamId, awayTeamId] = [homeTeam?.teamId ?? null, awayTeam?.teamId ?? null]

  const { context, questionnaireId } = informations
  // In Performance the owner has to be one of the two teams, so replacing that team clears it.
  // Other contexts keep the owner.
  const isOwnerGone =
    context === GameContext.Performance && ![homeTeamId, awayTeamId].includes(informations.owningTeamId ?? null)
  const owningTeamId = isOwnerGone ? null : informations.owningTeamId
  const changed = { ...informations, homeTeamId, awayTeamId, owningTeamId }
  // Scouting games get no questionnaire lookup, and a locked questionnaire stays as it was.
  if (!canChangeQuestionnaire || context === GameContext.Scouting) return { homeTeam, awayTeam, informations: changed }

  // Uses the new sides and the new owner; the old ones could point to a team that has just left
  // the game.
  const targetTeamId = findGameTargetTeamId(homeTeamId, awayTeamId, owningTeamId, hptTeamIds)
  return {
    homeTeam,
    awayTeam,
    informations: {
      ...changed,
      questionnaireId: findValidQuestionnaireIdForTeam(questionnaires, targetTeamId, questionnaireId),
    },
  }
}
