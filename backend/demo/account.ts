/*
 * Holds the fixed settings of the demo account: groups, line-ups, questionnaires, places and the
 * choices for filters. Small builders fill in what the entries of a list have in common.
 * Everything is built once when the module loads, so all importers share the same objects. Teams
 * are referred to by the ids from club.ts.
 */
import { AnswerableBy, LocationType, QuestionnaireAudience, QuestionnaireContext } from '#/model/enums'
import { firstTeamId, youthTeamId } from './club'
import { footballDescriptor } from './footballEvents'

/**
 * The filters at the end of the file are derived from this list, so a group added here appears
 * there too.
 */
export const groups = [
  { id: 'grp-attack', name: 'Attack unit', teamId: firstTeamId },
  { id: 'grp-defence', name: 'Defence unit', teamId: firstTeamId },
]

/** Position ids, from the goal to the attack. */
const formation = (id: string, name: string, positionIds: string[]) => ({
  id,
  name,
  sportId: 'football',
  positions: positionIds.map((positionId) => ({ positionId, offsetX: 0, offsetY: 0 })),
})

/**
 * Each line-up has eleven different position ids in ascending order, starting with 1. The numbers
 * in a name add up to ten, as 4 + 2 + 3 + 1 does, because the goalkeeper is not counted. Nothing
 * compares the name with the ids, so change them together.
 */
export const lineupDefinitions = [
  formation('ld-433', '4-3-3', ['1', '2', '3', '5', '6', '9', '13', '15', '22', '24', '26']),
  formation('ld-442', '4-4-2', ['1', '2', '3', '5', '6', '12', '13', '15', '16', '23', '25']),
  formation('ld-4231', '4-2-3-1', ['1', '2', '3', '5', '6', '8', '10', '17', '19', '21', '24']),
  formation('ld-352', '3-5-2', ['1', '3', '4', '5', '7', '9', '11', '13', '15', '23', '25']),
  formation('ld-343', '3-4-3', ['1', '3', '4', '5', '12', '13', '15', '16', '22', '24', '26']),
  formation('ld-532', '5-3-2', ['1', '2', '3', '4', '5', '6', '13', '14', '15', '23', '25']),
]

/**
 * Starts every questionnaire as enabled, without a team and not a default. Who may answer follows
 * from the audience: Coach gives StaffOnly, any other value gives Anyone.
 */
const questionnaire = (id: string, name: string, context: QuestionnaireContext, audience: QuestionnaireAudience) => ({
  id,
  name,
  teamId: null,
  isEnabled: true,
  isDefault: false,
  context,
  audience,
  answerableBy: audience === QuestionnaireAudience.Coach ? AnswerableBy.StaffOnly : AnswerableBy.Anyone,
})

/**
 * Entries that differ from the builder's values spread its result first and override after it; the
 * other way round, teamId would fall back to null. There is one default for each pair of team and
 * context, so the staff's game analysis has a team but is no default. Those without a team are
 * called without a spread.
 */
export const questionnaires = [
  {
    ...questionnaire('q-wellness', 'Morning check', QuestionnaireContext.Wellness, QuestionnaireAudience.All),
    teamId: firstTeamId,
    isDefault: true,
  },
  {
    ...questionnaire('q-effort', 'Effort after training', QuestionnaireContext.Training, QuestionnaireAudience.All),
    teamId: firstTeamId,
    isDefault: true,
  },
  {
    ...questionnaire('q-game', 'Before and after the game', QuestionnaireContext.Game, QuestionnaireAudience.All),
    teamId: firstTeamId,
    isDefault: true,
  },
  {
    ...questionnaire('q-game-youth', 'Youth game', QuestionnaireContext.Game, QuestionnaireAudience.All),
    teamId: youthTeamId,
    isDefault: true,
  },
  {
    ...questionnaire('q-game-staff', 'Game analysis', QuestionnaireContext.Game, QuestionnaireAudience.Coach),
    teamId: firstTeamId,
  },
  questionnaire(
    'q-scout-stadium',
    'Player report, stadium',
    QuestionnaireContext.Scouting,
    QuestionnaireAudience.Coach,
  ),
  questionnaire('q-scout-video', 'Player report, video', QuestionnaireContext.Scouting, QuestionnaireAudience.Coach),
  questionnaire('q-staff', 'Staff review', QuestionnaireContext.Training, QuestionnaireAudience.Coach),
]

/**
 * A place without a parentId stands at the top level.
 */
const place = (id: string, name: string, type: LocationType, order: number, parentId?: string) => ({
  id,
  name,
  type,
  order,
  parentId,
})

/**
 * The order counts from 1 again under each parent: loc-11 to loc-14 are 1 to 4, and loc-21 starts
 * at 1 once more. A parentId has to match the id of another entry in this list.
 */
export const locations = [
  place('loc-1', 'Harbour Park', LocationType.Training_Center, 1),
  place('loc-11', 'Main pitch', LocationType.Pitch, 1, 'loc-1'),
  place('loc-12', 'Artificial pitch', LocationType.Pitch, 2, 'loc-1'),
  place('loc-13', 'Home locker room', LocationType.Locker_Room, 3, 'loc-1'),
  place('loc-14', 'Gym', LocationType.Sportive_Room, 4, 'loc-1'),
  place('loc-2', 'Youth academy', LocationType.Training_Center, 2),
  place('loc-21', 'Academy pitch', LocationType.Pitch, 1, 'loc-2'),
  place('loc-22', 'Meeting room', LocationType.Meeting_Room, 2, 'loc-2'),
]

/**
 * Filters name their ids by kind, such as groupId instead of id, so the groups are mapped and not
 * passed on. The team names repeat those in club.ts and have to be changed in both places.
 */
export const accountFilters = {
  status: ['apte', 'blesse', 'adapte', 'malade'].map((formTypeId) => ({ formTypeId })),
  teams: [
    { teamId: firstTeamId, name: 'First team' },
    { teamId: youthTeamId, name: 'Under 19' },
  ],
  groups: groups.map(({ id, name }) => ({ groupId: id, name })),
  positionGroups: ['1', '2', '3', '4'].map((positionGroupId) => ({ sportId: 'football', positionGroupId })),
}

export const sportGameDescriptors = [footballDescriptor]
