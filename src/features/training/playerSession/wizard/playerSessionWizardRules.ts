/*
 * Decides which teams the form offers, which type it falls back to and what else changes when one
 * field does. The wizard's store applies these rules to its first state, to newly loaded types and
 * to each form change. It passes in the account of the team, so that account must already belong
 * to the new team when the team changes.
 */
import type { AccountQuestionnaire } from '#/api/services/questionnaires'
import type { EventTypesState } from '#/club/events/EventTypesContext'
import { EMPTY_QUESTIONNAIRE } from '#/club/questionnaires/gameQuestionnaires'
import type { TrainingInformations } from '#/club/training/trainingRecords'
import { AclModule } from '#/model/enums'
import { getPlayerVisibleTeamsByAcl } from '#/session/profile/getPlayerVisibleTeamsByAcl'
import type { SdkContextValue } from '#/session/SdkContext'
import { retrieveAccountPlayerSessionTypeMap, retrieveDefaultAccountPlayerSessionType } from '../../playerSessionForm'

type Id = string | null | undefined
export type TypesByAccount = EventTypesState['playerSessionTypesAccountMap']

/** Of these teams, the ones for which the player may record sessions. */
export const getPlayerSessionTeamIds = (
  teamIds: string[] | null | undefined,
  permissions: SdkContextValue['allTeamsPermissionsMap'],
) => getPlayerVisibleTeamsByAcl(teamIds, permissions, AclModule.PlayerSession)

/** The first of the wanted types that the account uses, else its usual one. */
export const choosePlayerSessionType = (wantedTypes: Id[], accountSubscriptionId: Id, types: TypesByAccount) => {
  // With the wanted types [null, 'gym'] the null is skipped and 'gym' wins if the account has it
  // active. If none is active, the result is 'individual' or null.
  const sessionTypesMap = retrieveAccountPlayerSessionTypeMap(accountSubscriptionId, types)
  return (
    wantedTypes.find((type) => type && sessionTypesMap?.[type]?.activeInAccount) ??
    retrieveDefaultAccountPlayerSessionType(accountSubscriptionId, types)
  )
}

type Surroundings = {
  /** Of the chosen team. */
  accountSubscriptionId: Id
  questionnaires: AccountQuestionnaire[]
  types: TypesByAccount
}

export const changePlayerSessionForm = (
  informations: TrainingInformations,
  name: string,
  value: unknown,
  { accountSubscriptionId, questionnaires, types }: Surroundings,
): TrainingInformations => {
  const changed: TrainingInformations = { ...informations, [name]: value }
  // A cleared choice takes the same marker that a loaded session without a questionnaire gets.
  if (name === 'questionnaireId') return { ...changed, questionnaireId: changed.questionnaireId || EMPTY_QUESTIONNAIRE }
  if (name !== 'teamId' || questionnaires.length === 0) return changed
  // A team without an enabled default gets undefined, which also drops the former team's
  // questionnaire.
  const usual = questionnaires.find(
    ({ teamId, isEnabled, isDefault }) => teamId === changed.teamId && isEnabled && isDefault,
  )
  return {
    ...changed,
    questionnaireId: usual?.id,
    type: choosePlayerSessionType([changed.type], accountSubscriptionId, types),
  }
}
