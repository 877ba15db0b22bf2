/*
 * Runs the service functions against a fake API client and checks three things: the request that
 * goes out, the record that comes back, and the refusal of calls that can't become a request. Each
 * test walks a table whose rows hold a service, its arguments and the expected outcome. The fake
 * client logs calls in `sent` and replies with `answer`, two module variables that the tests set
 * and read, so rows run one after the other. The first test also compares the tables with the
 * modules' exports, so that a function added without a row is noticed.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import type { APIClient } from '#/api/APIClient'
import { BadRequestError } from '#/api/errors'
import * as account from './account'
import * as calendar from './calendar'
import * as clubDatabase from './clubDatabase'
import * as exercises from './exercises'
import * as games from './games'
import * as medical from './medical'
import * as notes from './notes'
import * as performance from './performance'
import * as players from './players'
import * as questionnaires from './questionnaires'
import * as scouting from './scouting'
import * as trainings from './trainings'

/**
 * The `never[]` rest parameter lets functions with quite different parameter lists share one table
 * type, because `never` is assignable to whatever type a parameter has. The price is that the
 * arguments in a row are unchecked: a swapped or missing one compiles, and shows up at run time as
 * a wrong address or body.
 */
type Service = (dao: APIClient, ...args: never[]) => Promise<unknown>

/**
 * Holds one pair per request, in sending order: the verb and address joined by a space, then the
 * body. It is replaced by a fresh array and not emptied, which works because `record` looks the
 * variable up at each call.
 */
let sent: unknown[][] = []
/** What the back end gives: a record, a failure, or a function of the address. */
let answer: unknown

/**
 * Fixes the verb first and returns the client method that later takes the address and body. The
 * part before the first `await` of an async function runs at once, so the request is in the log as
 * soon as the service makes the call, even if the service doesn't wait for the reply.
 */
const record = (verb: string) => async (url: string, body?: unknown) => {
  // Logging comes before the reply is worked out, so a request that ends in a failure is recorded
  // too. The pair has two elements even without a body; the second is then `undefined`, and that
  // is what a row with no fourth element expects.
  sent.push([`${verb} ${url}`, body])
  // A function is given the address without the verb, which lets one row reply differently to
  // successive requests. `answer` is read here and not when the client is built, so a change made
  // by a test applies from the next request on.
  const given = typeof answer === 'function' ? answer(url) : answer
  // Inside an async function the throw becomes a rejected promise, which is how a service meets a
  // failed request. The check comes after the function case, so a function may also return an
  // error for one address and a record for another.
  if (given instanceof Error) throw given
  // The reply is handed over by reference, with no copy. Several fixtures below appear in more
  // than one row, or on both the given and the expected side, so they have to stay unmodified for
  // the comparisons to mean anything.
  return given
}
/**
 * The cast through `unknown` is needed because this object has just the members listed here. A
 * service that used a further client member would compile and then fail when run. `del` is logged
 * as DELETE, so expected requests are written with the HTTP verb and not with the method's name.
 */
const dao = {
  baseUri: '',
  get: record('GET'),
  post: record('POST'),
  put: record('PUT'),
  patch: record('PATCH'),
  del: record('DELETE'),
} as unknown as APIClient

/**
 * Puts the fake client in front, so rows list the arguments from the second parameter on. The
 * tests chain `catch` and `then` on the returned promise, so a service has to report trouble by
 * rejecting; an exception thrown before it returns a promise would bypass those handlers and end
 * the test.
 */
const call = (service: Service, args: unknown[]) => service(dao, ...(args as never[]))

// Both variables live at module level, so without this reset the replies and requests of one test
// would carry over to the next. It runs once per test and not once per row; a loop that needs a
// clean log for each row has to clear it itself.
beforeEach(() => {
  sent = []
  // An empty record is the neutral reply: reading a field of it gives `undefined`, where a missing
  // reply would throw at the first field access. The request test keeps this value throughout,
  // while the answer test overwrites it row by row.
  answer = {}
})

/**
 * Passed as the last argument of the calendar services. With both game types listed here, a search
 * for `game` and `training` is expected to go out as `game`, `training`, `gamev2`: the newer type
 * is added at the end when `game` was asked for. A search that names no types gets an empty list
 * and no added type.
 */
const seesGames = { calendar: { types: ['game', 'gamev2'] } }
/**
 * The counterpart without `gamev2`. The same `['game']` argument is expected to give `type=game`
 * with this value and `type=game%2Cgamev2` with the one above, so the pair shows that the addition
 * depends on this argument and not on the requested types alone.
 */
const seesLegacyGames = { calendar: { types: ['game'] } }
/**
 * Expected in the query as percent-encoded JSON with `mode` before `type`, the reverse of the
 * order written here. The difference matters because addresses are compared as plain text, so
 * reordered keys would count as another request.
 */
const modes = [{ type: 'scoutingevent', mode: 'without_parent' }]
/**
 * Spread into the expected body of two `performance` rows, which add `types` and, in one of them,
 * `startDate`. The empty lists are part of the expectation: a body that left them out would not
 * match. In the table below a row holds the service, its arguments without the client, the verb
 * with the address, and the body; leaving out the last element states that no body is sent.
 */
const noFilters = { tagIds: [], pmeTypes: [], trainingTypes: [], competitionIds: [] }

// biome-ignore format: one request a line
const requests: [service: Service, args: unknown[], request: string, body?: unknown][] = [
  [games.onGetGame, ['acc', 'official', 'game', 'fr-FR'], 'GET /game/account-subscriptions/acc/context/official/games/game?locale=fr-FR'],
  [games.onGetGame, ['acc', 'scouting', 'game'], 'GET /game/account-subscriptions/acc/context/scouting/games/game?'],
  [games.onGetGameWithGenericId, ['acc', 'event'], 'GET /game/account-subscriptions/acc/events/event/games?'],
  [games.onCreateGame, ['acc', 'official', 'body'], 'POST /game/account-subscriptions/acc/context/official/games', 'body'],
  [games.onUpdateGame, ['acc', 'official', 'game', 'body'], 'PUT /game/account-subscriptions/acc/context/official/games/game', 'body'],
  [games.onDeleteGame, ['acc', 'official', 'game'], 'DELETE /game/account-subscriptions/acc/context/official/games/game'],
  [games.onSearchAccountGames, ['acc', { sportIds: ['rugby'] }, 'football'], 'POST /game/account-subscriptions/acc/games/search', { sportIds: ['football'] }],
  [games.onSearchAccountGames, ['acc', { sportIds: ['rugby'] }], 'POST /game/account-subscriptions/acc/games/search', { sportIds: ['rugby'] }],
  [games.onForkOfficialGame, ['acc', 'scouting', 'game', 'season'], 'POST /game/account-subscriptions/acc/context/scouting/games/game/fork', { seasonId: 'season' }],
  [games.onResyncOfficialGame, ['acc', 'official', 'game'], 'POST /game/account-subscriptions/acc/context/official/games/game/resync'],
  [games.onPatchGameVisibility, ['acc', 'performance', 'game', false], 'PATCH /game/account-subscriptions/acc/context/performance/games/game/false'],
  [games.onPatchGameAttendanceConfirmation, ['acc', 'performance', 'game', true], 'PATCH /game/account-subscriptions/acc/context/performance/games/game/invite-participants/true', { formats: ['mail'], context: 'pro' }],
  [games.onPatchParticipantsList, ['acc', 'scouting', 'game', 'body'], 'PATCH /game/account-subscriptions/acc/context/scouting/games/game/participants', 'body'],
  [games.onPatchUsersGameEvaluation, ['acc', 'performance', 'game', 'body'], 'PATCH /game/account-subscriptions/acc/context/performance/games/game/players-evaluations', 'body'],
  [games.onGetGamePeriods, ['acc', 'official', 'game'], 'GET /game/account-subscriptions/acc/context/official/games/game/periods'],
  [games.onCreateGamePeriod, ['acc', 'official', 'game', 'body'], 'POST /game/account-subscriptions/acc/context/official/games/game/periods', 'body'],
  [games.onUpdateGamePeriod, ['acc', 'official', 'game', 'period', 'body'], 'PUT /game/account-subscriptions/acc/context/official/games/game/periods/period', 'body'],
  [games.onDeleteGamePeriod, ['acc', 'official', 'game', 'period'], 'DELETE /game/account-subscriptions/acc/context/official/games/game/periods/period'],
  [games.onResyncGamePeriod, ['acc', 'official', 'game', 'period'], 'POST /game/account-subscriptions/acc/context/official/games/game/periods/period/resync'],
  [games.onGetGameLineups, ['acc', 'official', 'game'], 'GET /game/account-subscriptions/acc/context/official/lineups/game/game'],
  [games.onCreateGameLineups, ['acc', 'official', 'period', 'body'], 'POST /game/account-subscriptions/acc/context/official/lineups/period/period', 'body'],
  [games.onUpdateGameLineups, ['acc', 'official', 'period', 'body'], 'PUT /game/account-subscriptions/acc/context/official/lineups/period/period', 'body'],
  [games.onGetLineupDefinitions, ['acc', 'rugby'], 'GET /product/account-subscriptions/acc/lineup-definitions?sportId=rugby'],
  [games.onGetGameEvents, ['acc', 'event'], 'GET /eventactions/account-subscriptions/acc/generic-events/event/cores?'],
  [games.onCreateGenericGameEvent, ['acc', 'event', 'body'], 'POST /eventactions/account-subscriptions/acc/generic-events/event/actions', 'body'],
  [games.onUpdateGenericGameEvent, ['acc', 'event', 'body'], 'PUT /eventactions/account-subscriptions/acc/generic-events/event/actions', 'body'],
  [games.onDeleteGenericGameEvent, ['acc', 'event', 'action'], 'DELETE /eventactions/account-subscriptions/acc/generic-events/event/actions/action'],
  [games.getGameEventDescriptors, ['handball', 1], 'GET /eventactions/sport-game-descriptors/handball?major=1'],
  [games.getGameAnalyticsStatus, ['game'], 'GET /analytics/status/game'],
  [games.onGetLegacyGame, ['game', 'team'], 'GET /product/teams/team/games/game'],
  [games.onCreateLegacyGame, ['team', 'body'], 'POST /product/teams/team/games', 'body'],
  [games.onEditLegacyGame, ['team', 'game', 'body'], 'PUT /product/teams/team/games/game', 'body'],
  [games.onPacthLegacyGame, ['team', 'game', 'body'], 'PATCH /product/teams/team/games/game/infos', 'body'],
  [games.onDeleteLegacyGame, ['team', 'game'], 'DELETE /product/teams/team/games/game'],
  [games.onCreateGameLineup, ['team', 'game', 'body'], 'POST /product/teams/team/games/game/composition', 'body'],
  [games.onCreateGameEvent, ['team', 'game', 'decisiveStops', 'body'], 'POST /product/teams/team/games/game/decisive-stops', 'body'],
  [games.onUpdateGameEvent, ['team', 'game', 'event', 'temporaryExclusions', 'body'], 'PUT /product/teams/team/games/game/temporary-exclusions/event', 'body'],
  [games.onDeleteGameEvent, ['team', 'game', 'event', 'cards'], 'DELETE /product/teams/team/games/game/cards/event'],
  [games.onGetGameLineupPlayTime, ['team', 'game'], 'GET /product/games/game/football/teams/team/lineup'],
  [games.onGetLastGamePlaytime, ['team', '2026-01-31T10:00:00Z'], 'GET /product/football-teams/team/football-games?endDate=2026-01-31T10%3A00%3A00Z&limit=1'],

  [calendar.onGetCalendarEventsForUser, ['user', { eventTypes: ['game', 'training'], seasonId: 'season' }, seesGames], 'POST /search/users/user?', { eventTypes: ['game', 'training', 'gamev2'], seasonId: 'season' }],
  [calendar.onGetCalendarEventsForUser, ['user', { timezone: 'Europe/Paris' }, seesGames], 'POST /search/users/user?', { timezone: 'Europe/Paris', eventTypes: [] }],
  [calendar.onGetCalendarEventsForUsers, ['2026', '2027', ['user'], ['game'], 'UTC', 'season', true, true, ['official', 'scouting'], modes, 'live', true, seesGames], 'POST /search/calendar/users?endDate=2027&gameContexts=official%2Cscouting&invitedEvents=true&modes=%5B%7B%22mode%22%3A%22without_parent%22%2C%22type%22%3A%22scoutingevent%22%7D%5D&reportType=live&season=season&startDate=2026&timeZoneId=UTC&type=game%2Cgamev2&withAnalytics=true&withQuestionnaire=true', { users: ['user'] }],
  [calendar.onGetCalendarEventsForUsers, ['2026', '2027', ['user'], [], null, null, false, false, [], [], null, false, seesGames], 'POST /search/calendar/users?endDate=2027&startDate=2026', { users: ['user'] }],
  [calendar.onGetCalendarEventsForUsers, ['2026', '2027', ['user'], ['game'], '', '', false, false, null, null, null, false, seesLegacyGames], 'POST /search/calendar/users?endDate=2027&startDate=2026&type=game', { users: ['user'] }],
  [calendar.onGetCalendarStaffs, ['acc'], 'GET /search/account-subscriptions/acc/staffs'],
  [calendar.onGetStaffListForEvent, ['acc', 'team', 'training', 'fr-FR'], 'GET /product/account-subscriptions/acc/teamId/team/eventType/training?locale=fr-FR'],
  [calendar.onGetLocations, ['acc'], 'GET /product/account-subscriptions/acc/locations?type=training_center%2Cpitch%2Clocker_room%2Csportive_room%2Cmeeting_room'],
  [calendar.onGetContacts, [], 'GET /search/contacts'],
  [calendar.onGetExtraEvent, ['event'], 'GET /product/calendar-events/event'],
  [calendar.onCreateExtraEvent, ['body'], 'POST /product/calendar-events', 'body'],
  [calendar.onUpdateExtraEvent, ['event', 'body'], 'PUT /product/calendar-events/event', 'body'],
  [calendar.onDeleteCalendarEvent, ['event'], 'DELETE /product/calendar-events/event'],
  [calendar.onEventConvocationAnswer, [null, 'training', 'event', 'player', 'user', 'CONFIRMED'], 'POST /product/convocations/training/event/player/player', { value: 'CONFIRMED' }],
  [calendar.onEventConvocationAnswer, [null, 'game', 'event', 'player', 'user', 'DENIED'], 'POST /product/convocations/game/event/player/player', { value: 'DENIED' }],
  [calendar.onEventConvocationAnswer, [null, 'event', 'event', 'player', 'user', 'PENDING'], 'POST /product/convocations/event/event/users/user', { value: 'PENDING' }],
  [calendar.onEventConvocationAnswer, ['acc', 'gamev2', 'event', 'player', 'user', 'CONFIRMED'], 'GET /game/account-subscriptions/acc/context/performance/games/event/userId/user/confirm/true'],
  [calendar.onEventConvocationAnswer, ['acc', 'gamev2', 'event', 'player', 'user', 'DENIED'], 'GET /game/account-subscriptions/acc/context/performance/games/event/userId/user/confirm/false'],

  [trainings.onGetTrainingSession, ['season', 'training', 'team', 'fr-FR'], 'GET /product/football-teams/team/seasons/season/trainings/training?durationInSeconds=true&locale=fr-FR'],
  [trainings.onGetTrainingSession, ['season', 'training', 'team'], 'GET /product/football-teams/team/seasons/season/trainings/training?durationInSeconds=true'],
  [trainings.onCreateTrainingSession, ['season', 'team', 'acc', { id: 1, accountSubscriptionId: 'old' }], 'POST /product/football-teams/team/seasons/season/trainings?durationInSeconds=true', { id: 1, accountSubscriptionId: 'acc' }],
  [trainings.onUpdateTrainingSession, ['season', 'team', 'training', 'acc', { id: 1 }], 'PUT /product/football-teams/team/seasons/season/trainings/training?durationInSeconds=true', { id: 1, accountSubscriptionId: 'acc' }],
  [trainings.patchTrainingInfo, ['team', 'training', 'season', 'body'], 'PATCH /product/football-teams/team/seasons/season/trainings/training?', 'body'],
  [trainings.onDeleteTraining, ['season', 'training', 'team'], 'DELETE /product/football-teams/team/seasons/season/trainings/training?durationInSeconds=true'],
  [trainings.onDeleteRecurrentTraining, ['season', 'series', 'team'], 'DELETE /product/football-teams/team/seasons/season/recurrent-trainings/series'],
  [trainings.onGetTrainingPeriods, ['acc', 'training'], 'GET /product/account-subscriptions/acc/trainings/training/periods'],
  [trainings.onGetTrainingConvocations, ['training'], 'GET /product/training-sessions/training/convocations'],
  [trainings.onGetTrainingPlayersComment, ['training'], 'GET /product/training-sessions/training/comments'],
  [trainings.onPatchTrainingPlayer, ['team', 'player', 'training', 'body'], 'PATCH /product/football-teams/team/trainings/training/players/player', 'body'],
  [trainings.getTrainingTagRecommendations, ['team', 'season', '2026-01-31'], 'GET /product/football-teams/team/seasons/season/training-tags-recommendation?date=2026-01-31'],
  [trainings.onGetSessionTemplate, ['acc', 'template'], 'GET /product/account-subscriptions/acc/training-templates/template?'],
  [trainings.onGetSessionTemplateList, ['acc'], 'GET /product/account-subscriptions/acc/training-templates?'],
  [trainings.onGetSessionTemplateList, [''], 'GET /product/multi-account-training-templates'],
  [trainings.onGetTrainingTypes, ['acc', 'rugby', 'fr-FR'], 'GET /product/account-subscriptions/acc/training-types?locale=fr-FR&sportId=rugby'],
  [trainings.onGetTrainingTypes, ['', 'rugby', 'fr-FR'], 'GET /product/training-types?locale=fr-FR&sportId=rugby'],
  [trainings.onGetPlayerMonitoringTypes, ['fr-FR'], 'GET /product/monitoring-event-types?locale=fr-FR'],
  [trainings.onGetPlayerMonitoringEvent, ['team', 'season', 'event'], 'GET /product/teams/team/seasons/season/monitoring-events/event'],
  [trainings.onCreatePlayerMonitoringEvent, ['team', 'season', 'acc', { id: 1 }], 'POST /product/teams/team/seasons/season/monitoring-events', { id: 1, accountSubscriptionId: 'acc' }],
  [trainings.onUpdatePlayerMonitoringEvent, ['team', 'season', 'acc', { id: 1 }, 'event'], 'PUT /product/teams/team/seasons/season/monitoring-events/event', { id: 1, accountSubscriptionId: 'acc' }],
  [trainings.patchPmeInfo, ['event', 'team', 'season', 'body'], 'PATCH /product/teams/team/seasons/season/monitoring-events/event', 'body'],
  [trainings.onDeletePme, ['team', 'season', 'event'], 'DELETE /product/teams/team/seasons/season/monitoring-events/event'],
  [trainings.onDeleteRecurrentPme, ['team', 'season', 'series'], 'DELETE /product/teams/team/seasons/season/recurrent-monitoring-events/series'],

  [questionnaires.onGetQuestionnaire, ['game', 'game', 'form', 'acc', 'event'], 'GET /product/questionnaires-v2/form/games/game'],
  [questionnaires.onGetQuestionnaire, ['playersession', 'game', 'form', 'acc', 'event'], 'GET /product/generic-events/event/questionnaires/form'],
  [questionnaires.onGetQuestionnaireAnswers, ['game', 'team', 'game', 'form', 'fr-FR'], 'GET /product/football-teams/team/games/game/answers?locale=fr-FR'],
  [questionnaires.onGetQuestionnaireAnswers, ['gamev2', 'team', 'event', 'form'], 'GET /product/generic-events/event/questionnaires/form/answers?locale=en'],
  [questionnaires.onGetQuestionnaireFromEvent, ['training', 'training', 'team', 'season', 'fr-FR', 'acc'], 'GET /product/football-teams/team/seasons/season/trainings/training?durationInSeconds=true&locale=fr-FR'],
  [questionnaires.onGetQuestionnaireFromEvent, ['game', 'game', 'team', 'season', 'fr-FR', 'acc'], 'GET /product/teams/team/games/game'],
  [questionnaires.onGetQuestionnaireFromEvent, ['playermonitoring', 'event', 'team', 'season', 'fr-FR', 'acc'], 'GET /product/teams/team/seasons/season/monitoring-events/event'],
  [questionnaires.onGetQuestionnaireFromEvent, ['scoutingevent', 'event', 'team', 'season', 'fr-FR', 'acc'], 'GET /scouting/account-subscriptions/acc/events/event'],
  [questionnaires.onGetQuestionnaireFromEvent, ['gamev2', 'game', 'team', 'season', 'fr-FR', 'acc', { context: 'scouting' }], 'GET /game/account-subscriptions/acc/context/scouting/games/game?'],
  [questionnaires.onGetQuestionnaireFromEvent, ['gamev2', 'game', 'team', 'season', 'fr-FR', 'acc'], 'GET /game/account-subscriptions/acc/context/performance/games/game?'],
  [questionnaires.onCreateEventAnswers, ['game', 'game', 'body'], 'POST /product/games/game/answers-v2', 'body'],
  [questionnaires.onUpdateLegacyEventAnswers, ['game', 'game', 'body'], 'PUT /product/games/game/answers-v2', 'body'],
  [questionnaires.onResetPlayerAnswers, ['game', 'game', 'player', 'PRE'], 'DELETE /product/games/game/answers-v2', { playerId: 'player', phase: 'PRE' }],
  [questionnaires.onCreateGenericEventAnswers, ['event', 'form', 'body'], 'POST /product/generic-events/event/questionnaires/form/answers', 'body'],
  [questionnaires.onUpdateGenericEventAnswers, ['event', 'form', 'body'], 'PUT /product/generic-events/event/questionnaires/form/answers', 'body'],
  [questionnaires.onResetUserAnswerGeneric, ['event', ['user'], 'form', 'POST'], 'DELETE /product/generic-events/event/questionnaires/form/answers', { phase: 'POST', usersToReset: ['user'] }],
  [questionnaires.onGetQuestionnaireList, ['acc', 'body'], 'POST /product/account-subscriptions/acc/questionnaires/list-v2', 'body'],
  [questionnaires.onGetQuestionnaireFlow, ['acc', 'form'], 'GET /product/account-subscriptions/acc/questionnaires/form/flow'],
  [questionnaires.onGetQuestionnaireParticipation, ['game', 'game', 'team', 'form'], 'GET /product/football-teams/team/games/game/questionnaire-participation'],
  [questionnaires.onGetQuestionnaireParticipation, ['training', 'event', 'team', 'form'], 'GET /product/generic-events/event/questionnaires/form/answers/participation'],

  [medical.onGetUserAllergyList, ['acc', 'season', 'user'], 'GET /medical/account-subscriptions/acc/seasons/season/users/user/allergies'],
  [medical.onGetUserAllergy, ['acc', 'season', 'user', 'allergy'], 'GET /medical/account-subscriptions/acc/seasons/season/users/user/allergies/allergy'],
  [medical.onCreateUserAllergy, ['acc', 'season', 'user', 'body'], 'POST /medical/account-subscriptions/acc/seasons/season/users/user/allergies', 'body'],
  [medical.onUpdateUserAllergy, ['acc', 'season', 'user', 'allergy', 'body'], 'PUT /medical/account-subscriptions/acc/seasons/season/users/user/allergies/allergy', 'body'],
  [medical.onDeleteUserAllergy, ['acc', 'season', 'user', 'allergy'], 'DELETE /medical/account-subscriptions/acc/seasons/season/users/user/allergies/allergy'],
  [medical.onGetUserInjuries, ['acc', 'user'], 'GET /product/account-subscriptions/acc/users/user/injuries-v2'],
  [medical.onGetUserInjury, ['acc', 'user', 'injury'], 'GET /product/account-subscriptions/acc/users/user/injuries-v2/injury'],
  [medical.onCreateUserConsultation, ['acc', 'user', 'body'], 'POST /product/account-subscriptions/acc/users/user/injuries-v2', 'body'],
  [medical.onUpdateUserConsultation, ['acc', 'user', 'injury', 'body'], 'PUT /product/account-subscriptions/acc/users/user/injuries-v2/injury', 'body'],
  [medical.onDeleteUserInjury, ['acc', 'user', 'injury'], 'DELETE /product/account-subscriptions/acc/users/user/injuries-v2/injury'],
  [medical.onGetDiagnostics, ['fr-FR'], 'GET /product/health-diagnostics-v2?locale=fr-FR'],
  [medical.onGetLocalizations, ['fr-FR'], 'GET /product/injury-localizations-v2?locale=fr-FR'],
  [medical.onGetMedicalActionOccurence, ['rugby', 'fr-FR'], 'GET /product/injury-causes?locale=fr-FR&sportId=rugby'],
  [medical.getMedicalOrchardRegion, ['fr-FR'], 'GET /product/orchard/regions?locale=fr-FR'],
  [medical.getMedicalOrchardTypes, ['region', 'fr-FR'], 'GET /product/orchard/regions/region/types?locale=fr-FR'],
  [medical.getMedicalDiagnosisOSIICS, ['region', 'type', 'fr-FR'], 'GET /product/orchard/regions/region/types/type/osiics?locale=fr-FR'],
  [medical.onGetUserPrescriptions, ['acc', 'user'], 'GET /medical/account-subscriptions/acc/treatments/list/user'],
  [medical.onGetPrescription, ['acc', 'treatment'], 'GET /medical/account-subscriptions/acc/treatment/treatment'],
  [medical.onCreatePrescription, ['acc', 'body'], 'POST /medical/account-subscriptions/acc/treatment', 'body'],
  [medical.onUpdatePrescription, ['acc', 'treatment', 'body'], 'PUT /medical/account-subscriptions/acc/treatment/treatment', 'body'],
  [medical.onDeletePrescription, ['acc', 'treatment'], 'DELETE /medical/account-subscriptions/acc/treatment/treatment'],
  [medical.onGetMedications, ['acc', { offset: 0, limit: 30 }, 'ibu'], 'POST /medical/account-subscriptions/acc/medication/list', { name: 'ibu', pagination: { offset: 0, limit: 30 } }],
  [medical.onGetMedication, ['acc', 'medication'], 'GET /medical/account-subscriptions/acc/medication/medication'],
  [medical.onCreateMedication, ['acc', 'body'], 'POST /medical/account-subscriptions/acc/medication', 'body'],
  [medical.onEditMedication, ['acc', 'medication', 'body'], 'PUT /medical/account-subscriptions/acc/medication/medication', 'body'],
  [medical.onGetRTTCategories, ['acc', 'fr-FR'], 'GET /product/account-subscriptions/acc/rehab-plan/categories?locale=fr-FR'],
  [medical.onGetRTTPlanning, ['acc', 'user', '2026-01-05', '2026-01-12'], 'GET /product/account-subscriptions/acc/rehab-plan/users/user?endDate=2026-01-12&startDate=2026-01-05'],
  [medical.onUpdatePlayerRttValue, ['acc', 'user', '2026-01-05', 'category', 'body'], 'PUT /product/account-subscriptions/acc/rehab-plan/users/user/date/2026-01-05/category/category', 'body'],
  [medical.onCheckMedicalProviderStatus, ['acc', 'askamon'], 'GET /product/medical/account-subscriptions/acc/providers/askamon/status'],
  [medical.onGetMedicalProviderMappedUsers, ['acc', 'askamon'], 'GET /product/medical/account-subscriptions/acc/providers/askamon/mapped-users'],
  [medical.onResyncProviderConsultation, ['acc', 'injury'], 'POST /product/medical/account-subscriptions/acc/providers/askamon/injury/injury/force-sync'],

  [players.getXRFPlayers, ['club'], 'GET /product/clubs/club/xrf-players'],
  [players.onGetPlayer, ['acc', 'player', 'football', 'season'], 'GET /product/account-subscriptions/acc/football/players/player?seasonId=season'],
  [players.onGetPlayer, ['acc', 'player', 'handball', null], 'GET /product/account-subscriptions/acc/handball/players/player?'],
  [players.onGetPlayer, ['acc', 'player', 'judo', null], 'GET /product/account-subscriptions/acc/judo/players/player?'],
  [players.onGetPlayer, ['acc', 'player', 'equitation', null], 'GET /product/account-subscriptions/acc/common/players/player?'],
  [players.createPlayerBySport, ['body', 'acc', 'team', 'season', 'escrime', 'pro'], 'POST /product/account-subscriptions/acc/common/players/teams/team/seasons/season', 'body'],
  [players.createPlayerBySport, ['body', 'acc', 'team', 'season', 'escrime', 'classic'], 'POST /product/account-subscriptions/acc/escrime/players/teams/team/seasons/season', 'body'],
  [players.updatePlayerBySport, ['player', 'body', 'acc', 'equitation', 'pro'], 'PUT /product/account-subscriptions/acc/equitation/players/player', 'body'],
  [players.updatePlayerBySport, ['player', 'body', 'acc', 'omnisports', 'pro'], 'PUT /product/account-subscriptions/acc/common/players/player', 'body'],
  [players.addOfficialPlayersToTeamPro, ['acc', 'team', 'season', 'body'], 'POST /product/account-subscriptions/acc/football-teams/team/seasons/season/bulk-player-associations/pro', 'body'],
  [players.onGetTeamSeasonPlayers, ['acc', 'season', ['team']], 'POST /product/account-subscriptions/acc/football-teams/seasons/season/players', ['team']],
  [players.onUpdatelayerStatus, ['acc', 'player', '2026-01-31', 'apte'], 'POST /product/account-subscriptions/acc/players/player/status', { date: '2026-01-31', status: 'apte' }],
  [players.setPlayerModules, ['acc', 'user', ['acl']], 'PUT /admin/account-subscriptions/acc/users/user/modules', { teamAcls: ['acl'] }],
  [players.getUserModules, ['acc', 'user'], 'GET /admin/account-subscriptions/acc/users/user/modules'],
  [players.getPlayerModulesAvailable, ['acc'], 'GET /admin/account-subscriptions/acc/playermodules'],
  [players.onGetUserCareer, ['acc', 'user', 'fr-FR', ['XRF', 'QWS']], 'GET /game/account-subscriptions/acc/users/user/career?certifiedSources=XRF&certifiedSources=QWS&locale=fr-FR'],
  [players.onUpdateProfile, [{ locale: 'fr-FR' }], 'PATCH /sso/profile', { locale: 'fr-FR' }],
  [players.createUserComment, ['acc', 'user', 'body'], 'POST /product/account-subscriptions/acc/users/user/comments-v2', 'body'],
  [players.deleteUserComment, ['acc', 'user', 'comment'], 'DELETE /product/account-subscriptions/acc/users/user/comments-v2/comment'],
  [players.getUserComments, ['acc', 'user', ['tag']], 'POST /product/account-subscriptions/acc/users/user/comments-v2/filtered', ['tag']],
  [players.onGetUsersAdditionalData, ['acc', ['user']], 'POST /product/account-subscriptions/acc/playersAdditionalData', { userIds: ['user'] }],
  [players.getAvailablePlayerPositions, ['acc', 'football'], 'GET /product/account-subscriptions/acc/positions'],
  [players.onGetAccountFilters, ['acc'], 'GET /product/account-subscriptions/acc/team/filters'],
  [players.onGetAccountFormTypes, ['acc', 'fr-FR'], 'GET /product/account-subscriptions/acc/form-types?locale=fr-FR'],
  [players.onGetAccountFormTypes, [null, 'fr-FR'], 'GET /product/form-types?locale=fr-FR'],
  [players.onGetCommunityGroups, ['acc', 'season'], 'GET /product/account-subscriptions/acc/seasons/season/community-group'],

  [scouting.onGetScoutingEvent, ['acc', 'event'], 'GET /scouting/account-subscriptions/acc/events/event'],
  [scouting.onCreateScoutingEvent, ['acc', 'body'], 'POST /scouting/account-subscriptions/acc/events', 'body'],
  [scouting.onUpdateScoutingEvent, ['acc', 'event', 'body'], 'PUT /scouting/account-subscriptions/acc/events/event', 'body'],
  [scouting.onDeleteScoutingEvent, ['acc', 'event'], 'DELETE /scouting/account-subscriptions/acc/events/event'],
  [scouting.onPatchScoutingEventStatus, ['acc', 'event', 'body'], 'PATCH /scouting/account-subscriptions/acc/events/event/status', 'body'],
  [scouting.onPatchScoutingEventObservedPlayers, ['acc', 'event', []], 'PATCH /scouting/account-subscriptions/acc/events/event', { observedPlayers: [] }],
  [scouting.onGetScoutCalendarPermissions, ['acc'], 'GET /scouting/account-subscriptions/acc/permissions/calendars'],
  [scouting.getScoutedPlayers, ['acc', '2026', '2027'], 'GET /search/account-subscriptions/acc/scouting-players?endDate=2027&startDate=2026'],
  [scouting.getScoutedPlayers, ['acc', '2026', '2027', 'event'], 'GET /search/account-subscriptions/acc/scouting-players?endDate=2027&eventId=event&startDate=2026'],
  [scouting.onGetAccountPlayerCareer, ['acc', 'user'], 'GET /scouting/account-subscriptions/acc/players/user'],
  [scouting.onCreateAccountPlayer, ['acc', 'body'], 'POST /scouting/account-subscriptions/acc/players', 'body'],
  [scouting.onUpdateAccountPlayer, ['acc', 'user', 'body'], 'PUT /scouting/account-subscriptions/acc/players/user', 'body'],
  [scouting.onCreateScoutingPlayersBatch, ['acc', 'body'], 'POST /scouting/account-subscriptions/acc/batch-players', 'body'],
  [scouting.getPlayerManagementPlayers, ['acc', 'body', 'fr-FR'], 'POST /scouting/account-subscriptions/acc/players/search?locale=fr-FR', 'body'],
  [scouting.downloadPlayerManagementPlayers, ['acc', 'body', 'fr-FR'], 'POST /scouting/account-subscriptions/acc/players/download?locale=fr-FR', 'body'],
  [scouting.onGetPlayerHistory, ['acc', 'player', 'body'], 'POST /scouting/account-subscriptions/acc/players/player/history', 'body'],
  [scouting.onGetUserStatuses, ['acc', 'fr-FR', [null, 'user', '']], 'POST /scouting/account-subscriptions/acc/user-statuses?locale=fr-FR', { userIds: ['user'] }],
  [scouting.onGetUserStatuses, ['acc', 'fr-FR'], 'POST /scouting/account-subscriptions/acc/user-statuses?locale=fr-FR', { userIds: [] }],
  [scouting.onUpdateUserStatuses, ['acc', 'fr-FR', ['status']], 'PUT /scouting/account-subscriptions/acc/user-statuses?locale=fr-FR', { userStatuses: ['status'] }],
  [scouting.onGetShortlistFolders, ['acc'], 'GET /scouting/account-subscriptions/acc/shortlist-folders'],
  [scouting.onGetShortlist, ['acc', 'list', 'fr-FR'], 'GET /scouting/account-subscriptions/acc/shortlists/list?locale=fr-FR'],
  [scouting.onGetUserShortlists, ['acc', 'user', 'fr'], 'GET /scouting/account-subscriptions/acc/user-shortlists/user?locale=fr'],
  [scouting.onGetUsersShortlistsLight, ['acc', ['user']], 'POST /scouting/account-subscriptions/acc/users-shortlists', { userIds: ['user'] }],
  [scouting.onAddPlayerToShortlist, ['acc', 'list', 'category', 'fr-FR', 'body'], 'POST /scouting/account-subscriptions/acc/shortlists/list/categories/category/players?locale=fr-FR', 'body'],
  [scouting.onDeletePlayerToShortlist, ['acc', 'list', 'category', 'entry'], 'DELETE /scouting/account-subscriptions/acc/shortlists/list/categories/category/players/entry'],
  [scouting.onUpdateShortlist, ['acc', 'list', 'body'], 'PUT /scouting/account-subscriptions/acc/shortlists/list', 'body'],
  [scouting.onUpdateShortlistFolder, ['acc', 'folder', 'body'], 'PUT /scouting/account-subscriptions/acc/shortlist-folders/folder', 'body'],
  [scouting.onSearchClubByTeamId, ['acc', 'team'], 'GET /scouting/account-subscriptions/acc/search/clubs/team'],
  [scouting.onGetCurrentSquadForTeam, ['acc', 'team'], 'GET /scouting/account-subscriptions/acc/teams/team/squad'],
  [scouting.onGetTeamPlayersFromAccount, ['acc', 'team', 'season'], 'GET /scouting/account-subscriptions/acc/teams/team/seasons/season/squad'],
  [scouting.onAssignUserToTeam, ['acc', 'team', 'season', ['user']], 'PUT /scouting/account-subscriptions/acc/teams/team/seasons/season/squad', { userIds: ['user'] }],
  [scouting.onGetCalendarFixtureDetails, ['fixture'], 'GET /scouting/fixture/fixture'],
  [scouting.onGetVideoLives, ['acc', '2026', '2027'], 'GET /scouting/account-subscriptions/acc/lives?endDate=2027&startDate=2026'],
  [scouting.onGetLiveVideoLink, ['acc', 'broadcaster'], 'GET /scouting/account-subscriptions/acc/lives/broadcaster/link'],
  [scouting.onGetRecordingVideoLink, ['acc', 'fixture'], 'GET /scouting/account-subscriptions/acc/fixture/fixture/with-key'],
  [scouting.onGetFixtureLiveBroadcasters, ['fixture'], 'GET /scouting/fixture/fixture/live'],
  [scouting.onCheckVideoStatus, ['fixture'], 'GET /scouting/fixture/fixture/recording/check'],
  [scouting.onGetConfederations, [], 'GET /scouting/confederations'],
  [scouting.onGetCountries, ['fr-FR'], 'GET /scouting/countries?locale=fr-FR'],
  [scouting.onGetConfederationCompetitions, ['confederation', 'fr-FR'], 'GET /scouting/confederations/confederation?locale=fr-FR'],
  [scouting.onGetCompetitionRanking, ['tournament'], 'GET /scouting/tournaments/tournament/rankings'],
  [scouting.onGetScoutingSeasons, [], 'GET /product/seasons?seasonTypeId=13'],
  [scouting.onGetLegacyReports, ['acc', 'body'], 'POST /scouting/account-subscriptions/acc/legacy-reports', 'body'],
  [scouting.onGetFullTextEntityAdditionalData, ['acc', { userIds: ['user', null] }], 'POST /scouting/account-subscriptions/acc/fulltext-additional-data', { userIds: ['user'], teamIds: [] }],
  [scouting.onSearchScoutingData, ['body', 50], 'POST /fulltext/unified/search?limit=50', 'body'],
  [scouting.onSearchScoutingData, ['body', 0], 'POST /fulltext/unified/search?limit=25', 'body'],

  [clubDatabase.onGetAccountClubs, ['acc', 50, 100, null, 'rugby'], 'GET /game/account-subscriptions/acc/clubs?limit=50&offset=100&sportId=rugby'],
  [clubDatabase.onGetAccountClub, ['acc', 'club'], 'GET /game/account-subscriptions/acc/clubs/club'],
  [clubDatabase.onCreateAccountClub, ['acc', 'body'], 'POST /game/account-subscriptions/acc/clubs', 'body'],
  [clubDatabase.onEditAccountClub, ['acc', 'club', 'body'], 'PUT /game/account-subscriptions/acc/clubs/club', 'body'],
  [clubDatabase.onCreateAccountTeam, ['acc', 'club', 'body'], 'POST /game/account-subscriptions/acc/clubs/club/teams', 'body'],
  [clubDatabase.onEditAccountTeam, ['acc', 'club', 'team', 'body'], 'PUT /game/account-subscriptions/acc/clubs/club/teams/team', 'body'],
  [clubDatabase.onSearchCompetitions, ['acc', { sportIds: ['judo'] }, 'rugby'], 'POST /game/account-subscriptions/acc/competitions/list', { sportIds: ['rugby'] }],
  [clubDatabase.onSearchCompetitions, ['acc', { sportIds: ['judo'] }, ''], 'POST /game/account-subscriptions/acc/competitions/list', { sportIds: ['judo'] }],
  [clubDatabase.onGetCompetition, ['acc', 'competition'], 'GET /game/account-subscriptions/acc/competitions/competition'],
  [clubDatabase.onCreateCompetition, ['acc', 'body'], 'POST /game/account-subscriptions/acc/competitions', 'body'],
  [clubDatabase.onUpdateCompetition, ['acc', 'competition', 'body'], 'PUT /game/account-subscriptions/acc/competitions/competition', 'body'],
  [clubDatabase.onDeleteCompetition, ['acc', 'competition'], 'DELETE /game/account-subscriptions/acc/competitions/competition'],
  [clubDatabase.onGetCompetitions, ['rugby', 'fr-FR'], 'GET /product/competitions/rugby?locale=fr-FR'],
  [clubDatabase.onGetCountryNationalTeams, ['acc', 'FRA'], 'GET /game/account-subscriptions/acc/national-teams/FRA'],
  [clubDatabase.getXrhbCompetitions, [[]], 'POST /competitions/xrhb/competitions', { teamIds: [] }],

  [notes.onGetNoteList, ['acc', 'body'], 'POST /notes/account-subscriptions/acc/search', 'body'],
  [notes.onGetNote, ['acc', 'note'], 'GET /notes/account-subscriptions/acc/notes/note'],
  [notes.onCreateNote, ['acc', 'body'], 'POST /notes/account-subscriptions/acc/notes', 'body'],
  [notes.onUpdateNote, ['acc', 'note', 'body'], 'PUT /notes/account-subscriptions/acc/notes/note', 'body'],
  [notes.onDeleteNote, ['acc', 'note'], 'DELETE /notes/account-subscriptions/acc/notes/note'],
  [notes.onPinOrUnpinNote, ['acc', 'note', 'body'], 'PUT /notes/account-subscriptions/acc/notes/note/pin', 'body'],
  [notes.onUpdateNoteSharing, ['acc', 'note', 'body'], 'PUT /notes/account-subscriptions/acc/notes/note/sharing', 'body'],
  [notes.onSearchNotesTags, ['acc', 'body'], 'POST /notes/account-subscriptions/acc/note-tags', 'body'],
  [notes.searchDocument, ['acc', 'body'], 'POST /product/account-subscriptions/acc/files/search', 'body'],
  [notes.searchDocument, [null, 'body'], 'POST /product/files/search', 'body'],
  [notes.createDocument, ['acc', 'body'], 'POST /product/account-subscriptions/acc/files', 'body'],
  [notes.updateDocument, ['acc', 'file', 'body'], 'PUT /product/account-subscriptions/acc/files/file', 'body'],
  [notes.deleteDocument, ['acc', 'file'], 'DELETE /product/account-subscriptions/acc/files/file'],
  [notes.unlinkUserDocument, ['acc', 'user', 'file'], 'DELETE /product/account-subscriptions/acc/files/file/users/user'],
  [notes.onGetMainDocumentsCategories, ['centre'], 'GET /documents/category/main/centre?'],
  [notes.onGetCategoryDocuments, ['category'], 'GET /documents/document/category/category?'],
  [notes.onGetCategoryDocuments, ['category', 'ids', 'author'], 'GET /documents/document/category/category?only=ids&with=author'],
  [notes.onGetCategoryDocument, ['document'], 'GET /documents/document/document?'],
  [notes.onGetCategoryImportantDocuments, ['centre'], 'GET /documents/document/important/main/centre'],
  [notes.onGetCategoryLastAddedDocuments, ['centre', 5], 'GET /documents/document/last/added/category/centre?count=5'],
  [notes.onGetCategoryLastViewedDocuments, ['centre', 5, 'user'], 'GET /documents/document/last/viewed/category/centre?count=5&user=user'],
  [notes.onGetCategoryMostViewedDocuments, ['centre', 5, 'user'], 'GET /documents/document/most/viewed/category/centre?count=5&user=user'],
  [notes.onPostViewDocument, ['document', 'user'], 'POST /documents/document/view', { documentId: 'document', userId: 'user' }],
  [notes.getUserConsents, ['fr-FR', false], 'GET /product/consent?locale=fr-FR&withAccepted=false'],
  [notes.acceptUserConsent, ['consent'], 'POST /product/consent/consent/accept'],
  [notes.getMySignatureProcedures, [1, false, 20], 'GET /sign/envelopes?offset=20&page=1&signed=false'],
  [notes.getMySignatureProcedures, [1, undefined, 20], 'GET /sign/envelopes?offset=20&page=1'],
  [notes.getESignatureProcedureLink, ['user', 'envelope', 'signing', 'korvel://done'], 'POST /sign/envelopes/envelope/views/recipient', { userId: 'user', callbackUrl: 'korvel://done', action: 'signing' }],
  [notes.getESignatureProcedureLink, ['user', 'envelope', '', 'korvel://done'], 'POST /sign/envelopes/envelope/views/recipient', { userId: 'user', callbackUrl: 'korvel://done', action: 'view' }],

  [performance.onGetPerformanceListDashboard, ['acc'], 'GET /performance/account-subscriptions/acc/dashboard/list?'],
  [performance.getPerfbiDashboardsLight, ['acc', 'game'], 'GET /performance/account-subscriptions/acc/dashboards/list/light?context=game'],
  [performance.onGetPerformanceDashboard, ['acc', 'board'], 'GET /performance/account-subscriptions/acc/dashboard/board'],
  [performance.onToggleFavoritePerformnanceDashboard, ['acc', 'board'], 'POST /performance/account-subscriptions/acc/dashboard/board/favorite/toggle'],
  [performance.onGetAnalysisCategoriesById, ['acc', ['category'], 'fr-FR'], 'POST /performance/account-subscriptions/acc/search-indicators?locale=fr-FR&skipRuleset=true', { indicatorCategoryIds: ['category'] }],
  [performance.onGetAnalysisCategoriesById, ['acc', ['category'], 'fr-FR', false], 'POST /performance/account-subscriptions/acc/search-indicators?locale=fr-FR', { indicatorCategoryIds: ['category'] }],
  [performance.onGetGameUsersStatistics, ['acc', 'game', '2026', 'fr-FR'], 'POST /product/account-subscriptions/acc/performance/sessions?locale=fr-FR', { session: { gameContext: 'official', type: 'gamev2', id: 'game' }, analysisVarCategories: ['objective'], secondaryTypes: ['game_stats', 'fitness'], refSessionFilters: { ...noFilters, types: ['gamev2'], startDate: '2026' } }],
  [performance.onGetSessionAnalysisVariables, ['acc', 'playersession', 'session', 'fr-FR'], 'POST /product/account-subscriptions/acc/performance/sessions?locale=fr-FR', { session: { type: 'training', id: 'session' }, analysisVarCategories: ['subjective'], refSessionFilters: { ...noFilters, types: ['training'] } }],
  [performance.getPerfbiSnapshots, ['acc', 'body'], 'POST /performance/account-subscriptions/acc/search-snapshots', 'body'],
  [performance.getPlayerPerfbiSnapshots, ['body'], 'POST /performance/search-snapshots', 'body'],
  [performance.getPerfbiSnapshot, ['acc', 'snapshot'], 'GET /performance/account-subscriptions/acc/snapshots/snapshot?'],
  [performance.onDeleteDashboardSnapshot, ['acc', 'snapshot'], 'DELETE /performance/account-subscriptions/acc/snapshots/snapshot'],
  [performance.onMarkDashboardSnapshotUnread, ['acc', 'snapshot'], 'PUT /performance/account-subscriptions/acc/snapshots/snapshot/unread'],
  [performance.onUpdateDashboardSnapshotStatus, ['acc', 'snapshot', 'body'], 'PUT /generic-status/account-subscriptions/acc/snapshots/snapshot/status', 'body'],
  [performance.onUpdateSnapshotSharing, ['acc', 'snapshot', 'body'], 'PUT /performance/account-subscriptions/acc/snapshots/snapshot/sharing', 'body'],
  [performance.computePerfbiSnapshotData, ['acc', 'body', 'fr-FR', 'UTC'], 'POST /performance/account-subscriptions/acc/snapshot-generation/compute?locale=fr-FR&timeZone=UTC', 'body'],
  [performance.finalizePerfbiSnapshot, ['acc', 'snapshot', 'fr-FR', 'UTC'], 'POST /performance/account-subscriptions/acc/snapshot-generation/snapshots/snapshot/submit-draft?locale=fr-FR&timeZone=UTC'],
  [performance.getPerfBiSessions, ['2026', '2027', 'user', ['training', 'scoutingevent'], 'UTC', null, true], 'GET /search/calendar/users/user?endDate=2027&scoutingEventMode=all_accessible_events&startDate=2026&timeZoneId=UTC&type=training%2Cscoutingevent'],
  [performance.getPerfBiSessions, ['2026', '2027', 'user', ['training'], 'UTC', 'season', true], 'GET /search/calendar/users/user?endDate=2027&season=season&startDate=2026&timeZoneId=UTC&type=training'],

  [exercises.searchExercises, [{ sort: 'date', page: 3, limit: 20, tags: ['tag'] }, 'fr-FR'], 'POST /search/exercises-v2?durationInSeconds=true&locale=fr-FR', { filters: { locale: [], taxonomyIds: ['tag'], visibilityFilters: { publicExercises: false, clubExercises: [], sources: [] } }, sort: { sort: 'date', direction: 'desc' }, limit: 20, offset: 40 }],
  [exercises.getExercise, ['exercise', 'fr-FR'], 'GET /product/exercises-v2/exercise?durationInSeconds=true&locale=fr-FR'],
  [exercises.getExerciseByIds, [['exercise'], 'fr-FR'], 'POST /product/exercises-v2/batch?durationInSeconds=true&locale=fr-FR', ['exercise']],
  [exercises.createExercise, ['body'], 'POST /product/exercises-v2?durationInSeconds=true', 'body'],
  [exercises.updateExercise, ['exercise', 'body'], 'PUT /product/exercises-v2/exercise?durationInSeconds=true', 'body'],
  [exercises.deleteExercise, ['exercise'], 'DELETE /product/exercises-v2/exercise?'],
  [exercises.getDynamicParametersExercise, ['fr-FR'], 'GET /product/exercise-dynamic-parameters?locale=fr-FR'],
  [exercises.updateTrainingExercises, ['team', 'season', 'training', 'body', 'fr-FR'], 'PUT /product/football-teams/team/seasons/season/trainings/training/exercises?durationInSeconds=true&locale=fr-FR', 'body'],

  [account.getNotificationsCenterModules, ['fr-FR'], 'GET /notifications/modules?locale=fr-FR'],
  [account.getConnectedUserNotificationsPrefs, [], 'GET /notifications/user-preferences'],
  [account.updateConnectedUserNotificationsPrefs, ['body'], 'PUT /notifications/user-preferences', 'body'],
  [account.deleteConnectedUserNotificationsPrefs, [], 'DELETE /notifications/user-preferences'],
  [account.onLaunchTestNotification, ['user'], 'POST /notifications/users/user/diagnostic'],
  [account.onGetUserPreferences, [], 'GET /sso/user-preferences'],
  [account.onCreateUpdateUserPreference, ['mobile.app.tab', false], 'PATCH /sso/user-preferences/mobile.app.tab', false],
  [account.onDeleteUserPreference, ['mobile.app.tab'], 'DELETE /sso/user-preferences/mobile.app.tab'],
  [account.sendForgottenPasswordEmail, ['body'], 'POST /sso/passwords/forgotten', 'body'],
  [account.checkDomainSso, [' Club.example '], 'GET /sso/saml/check?domain=club.example'],
  [account.onGetActivities, ['acc', 'body'], 'POST /activity/account-subscriptions/acc/search', 'body'],
]

/**
 * Collects the functions that the service modules export. Types don't exist at run time and
 * constants are dropped by the filter, so what remains is what the first test can demand a row
 * for. A new service module has to be added to this list, or its functions escape that demand. The
 * order counts as well: the leftovers are compared as an ordered list, grouped by module in the
 * sequence given here.
 */
const services = [
  account,
  calendar,
  clubDatabase,
  exercises,
  games,
  medical,
  notes,
  performance,
  players,
  questionnaires,
  scouting,
  trainings,
].flatMap((file) => Object.values<unknown>(file).filter((entry) => typeof entry === 'function'))

// Calls each row's service, compares the logged request with the expected one, and then looks for
// exported functions that have no row. Addresses are compared character by character, so the order
// of query parameters, which the rows write alphabetically, matters, as do the percent encoding
// and a trailing `?`. For example, the date `2026-01-31T10:00:00Z` has to appear as
// `2026-01-31T10%3A00%3A00Z`.
test('each service sends its own request', async () => {
  // Rows run in sequence because they share one log. Several of them pin down derived values: page
  // 3 with a limit of 20 gives offset 40, that is (3 - 1) × 20; a search limit of 0 goes out as 25
  // while 50 stays 50; and a sport passed as a separate argument replaces `sportIds`, so `rugby`
  // becomes `football`.
  for (const [service, args, request, body] of requests) {
    // The reset before each test doesn't run between rows, so without this line the second row
    // would see the first row's request as well as its own. The reply needs no such reset, since
    // nothing in this loop changes it.
    sent = []
    // Some can't read the recorder's empty answer; here only the request counts.
    await call(service, args).catch(() => undefined)
    // Spreading the log makes each request an element of its own, so a second request or none at
    // all changes the length and fails the row. That also covers a service that refuses the call:
    // its rejection is swallowed above, but the log stays empty. The name stands on both sides and
    // can't cause a failure; it tells in the printed difference which row went wrong.
    expect([service.name, ...sent]).toEqual([service.name, [request, body]])
  }
  // Compares functions by identity, so a service with several rows counts once, and two services
  // that happen to share a name would still be told apart. The set is typed `unknown` because the
  // collected exports are, and a set of `Service` would not accept them in `has`.
  const shown = new Set<unknown>(requests.map(([service]) => service))
  // The exact list of exported functions without a row in the request table. A new export fails
  // here until it gets a row or is entered, and giving one of these a row means removing its
  // entry. `onGetMedicalDataMap` could not have a row, since it sends three requests where a row
  // allows one; it is covered in the answer table instead. Entries follow the module order of
  // `services`.
  expect(services.filter((service) => !shown.has(service))).toEqual([
    exercises.getExoSourcesFromFilterSources,
    exercises.setSearchPayload,
    medical.onGetMedicalDataMap,
    players.getRouteSportId,
  ])
})

/**
 * Shared by the two copies of one game below: it says that the game exists in both contexts, while
 * the `context` of a copy says which of the two that copy belongs to.
 */
const copies = ['official', 'performance']
/**
 * One game listed in two contexts. When the fourth argument is `true`, the answer table expects
 * the copy with context `official` to stay and its `performance` twin to go, so three games come
 * back as two. In another row a game that lacks `genericEvent` is dropped next to this one,
 * without that argument, so the `genericEvent` here is needed for the game to be kept at all.
 */
const officialCopy = { genericEvent: {}, context: 'official', contexts: copies }
/**
 * Exists in the `performance` context alone, so it has no official twin and must survive the
 * removal of duplicates. Without it, a service that simply discarded the `performance` games would
 * pass the same row.
 */
const performanceGame = { genericEvent: {}, context: 'performance', contexts: ['performance'] }
/**
 * The first of two replies for `onGetLastGamePlaytime`. The number 7 at the end of `href` has to
 * be taken over into the next address, `/product/games/7/football/teams/team/lineup`, because the
 * row's reply function returns the lineup for that address alone and this record for others. A
 * wrongly read number would therefore bring this record back a second time and the expected play
 * times could not come out.
 */
const lastGame = { _embedded: { 'kv:footballGame': [{ _links: { self: { href: 'https://club/football-games/7' } } }] } }
/**
 * The second reply in that chain. The service is expected to reduce it to a record from player id
 * to minutes played, here `{ ana: 80 }`, dropping the nesting under `playerIdentity`.
 */
const lineup = [{ playerIdentity: { playerId: 'ana' }, playedTime: 80 }]
/**
 * Half-filled on purpose for the label of a game. The expected text `Reds 2 - 0 ` is built from
 * the home name, the home score 2, a 0 for the missing away score and nothing for the missing away
 * name, which leaves the trailing space. It is used with and without a questionnaire; without one
 * the id is `undefined` and the label stays the same.
 */
const legacyGame = { homeTeam: { teamName: 'Reds', score: 2 }, awayTeam: {} }
/**
 * The inner `player` record of an answer to `getXRFPlayers`. Its values reappear unchanged under
 * other field names in the record below: `in_dat_nais` becomes `birthDate`, `in_sexe` becomes
 * `gender` and `in_no` becomes `licenseNumber`. The date stays text and isn't parsed.
 */
const federationPlayer = {
  in_prenom: 'Ana',
  in_nom: 'Lopez',
  in_dat_nais: '2001-02-03',
  in_sexe: 'F',
  in_no: '42',
}
/**
 * What the record above has to become. The id `9` comes from `footballPlayerId`, which sits beside
 * the inner record and not in it. `userId` must be `null` itself: the comparison treats a missing
 * field like `undefined`, but not like `null`, so leaving it out would fail.
 */
const licensedPlayer = {
  id: '9',
  userId: null,
  firstName: 'Ana',
  lastName: 'Lopez',
  birthDate: '2001-02-03',
  gender: 'F',
  licenseNumber: '42',
}

// biome-ignore format: one answer a line
const results: [service: Service, args: unknown[], given: unknown, result: unknown][] = [
  [games.onSearchAccountGames, ['acc', {}, null, true], { games: [officialCopy, { ...officialCopy, context: 'performance' }, performanceGame] }, { games: [officialCopy, performanceGame] }],
  [games.onSearchAccountGames, ['acc', {}], { games: [officialCopy, { context: 'official' }] }, { games: [officialCopy] }],
  [games.onSearchAccountGames, ['acc', {}, null, true], {}, { games: [] }],
  [games.onGetLastGamePlaytime, ['team', 'now'], (url: string) => (url === '/product/games/7/football/teams/team/lineup' ? lineup : lastGame), { ana: 80 }],
  [games.onGetLastGamePlaytime, ['team', 'now'], {}, null],
  [trainings.onGetTrainingTypes, ['acc'], { types: [{ label: 'b' }, { label: 'a' }, { label: 'c', order: 1 }], defaultId: '1' }, { types: [{ label: 'c', order: 1 }, { label: 'a' }, { label: 'b' }], defaultId: '1' }],
  [trainings.onGetTrainingTypes, ['acc'], { defaultId: '1' }, { defaultId: '1' }],
  [trainings.onGetPlayerMonitoringTypes, [], { types: [{ label: 'b' }, { label: 'É' }, { label: 'a' }] }, { types: [{ label: 'a' }, { label: 'b' }, { label: 'É' }] }],
  [trainings.onGetTrainingPlayersComment, ['training'], {}, []],
  [questionnaires.onGetQuestionnaireFromEvent, ['playersession', 'event', 'team', 'season'], { questionnaireId: '5', theme: 'Speed', id: '1' }, { questionnaireId: '5', label: 'Speed' }],
  [questionnaires.onGetQuestionnaireFromEvent, ['playermonitoring', 'event', 'team', 'season'], { questionnaireId: '5', title: 'Sleep' }, { questionnaireId: '5', label: 'Sleep' }],
  [questionnaires.onGetQuestionnaireFromEvent, ['game', 'event', 'team'], { ...legacyGame, questionnaire: { questionnaireId: '5' } }, { questionnaireId: '5', label: 'Reds 2 - 0 ' }],
  [questionnaires.onGetQuestionnaireFromEvent, ['game', 'event', 'team'], legacyGame, { questionnaireId: undefined, label: 'Reds 2 - 0 ' }],
  [questionnaires.onGetQuestionnaireFromEvent, ['scoutingevent', 'event', 'team', 'season', 'fr', 'acc'], { questionnaire: { id: '5' }, event: {} }, { questionnaireId: '5', label: '' }],
  [questionnaires.onGetQuestionnaireFromEvent, ['gamev2', 'event', 'team', 'season', 'fr', 'acc'], { questionnaireId: '5', event: { title: 'Final' } }, { questionnaireId: '5', label: 'Final' }],
  [questionnaires.onGetQuestionnaireAnswers, ['training', 'team', 'event', 'form'], null, null],
  [questionnaires.onGetQuestionnaireAnswers, ['game', 'team', 'game', 'form'], { players: [{ userId: 'ana' }] }, { users: [{ userId: 'ana' }] }],
  [questionnaires.onGetQuestionnaireParticipation, ['training', 'event', 'team', 'form'], { pre: [{ userId: 'ana' }, { userId: 'eva' }] }, { pre: ['ana', 'eva'], post: [], type: 'userId' }],
  [questionnaires.onGetQuestionnaireParticipation, ['game', 'event', 'team', 'form'], { pre: ['1'], post: ['2'] }, { pre: ['1'], post: ['2'], type: 'playerId' }],
  [medical.onGetMedicalDataMap, ['rugby', 'fr'], (url: string) => url, ['/product/health-diagnostics-v2?locale=fr', '/product/injury-localizations-v2?locale=fr', '/product/injury-causes?locale=fr&sportId=rugby']],
  [players.getXRFPlayers, ['club'], [{ footballPlayerId: '9', player: federationPlayer }], [licensedPlayer]],
  [players.getXRFPlayers, ['club'], '', []],
  [players.onGetCommunityGroups, ['acc', 'season'], { groups: [{ id: '1' }] }, [{ id: '1' }]],
  [scouting.onSearchScoutingData, [{}], new BadRequestError({ status: 400 }), { results: [], total: 0 }],
  [performance.onGetPerformanceDashboard, ['acc', 'board'], { id: '1', ui: '{"dataSources":[]}' }, { id: '1', ui: { dataSources: [] } }],
  [performance.getPlayerPerfbiSnapshots, [{}], { pagination: { total: 0 } }, { snapshots: [], pagination: { total: 0 } }],
  [performance.onGetSessionAnalysisVariables, ['acc', 'gamev2', 'session'], { playerResults: [{ userId: 'ana', results: [{ id: '3' }] }] }, { ana: { 3: { id: '3' } } }],
]

// Rows hold a service, its arguments, the reply of the back end and the value the service must
// resolve to. Much of the table is about gaps and order. Training types `b`, `a` and `c` with
// `order: 1` come back as `c`, `a`, `b`: the ordered one first, the rest by label. A participation
// reply without `post` gives an empty list there, and a dashboard's `ui` arrives as JSON text and
// leaves as an object.
test('answers become the records that the screens read', async () => {
  // The log isn't cleared between these rows because nothing here reads it. Addresses matter in
  // this test just where the reply is a function, since such a row gives the right result only if
  // the service asks for the right address.
  for (const [service, args, given, result] of results) {
    // Has to be set before the call, as the fake client reads it while the service is running. For
    // `onGetMedicalDataMap` the reply function returns the address itself, so the expected result
    // is the three addresses, in the order diagnostics, localizations, causes.
    answer = given
    // Nothing catches a rejection here, so a service has to resolve in each row. That includes the
    // row whose reply is a `BadRequestError`: the search is expected to turn it into an empty
    // result with total 0. `toEqual` ignores fields that are `undefined`, so a row that spells out
    // `questionnaireId: undefined` also accepts a record without that field.
    expect([service.name, await call(service, args)]).toEqual([service.name, result])
  }
})

/**
 * Builds the error expected for an empty required argument. Both parts have to match the text the
 * service reports and can't be derived from the row. The name may differ from the export:
 * `addOfficialPlayersToTeamPro` reports `addPlayersToTeamPro`. Nor is the index simply the
 * position in the row: it is 1 for `getCompetitions`, where the empty value comes first, and also
 * 1 for `getScoutingEvent`, where it comes second.
 */
const missing = (operation: string, index: number) =>
  new Error(`${operation} invalid call with empty param at index ${index}`)

// biome-ignore format: one call a line
const refusals: [service: Service, args: unknown[], reason: unknown][] = [
  [games.onCreateGameEvent, ['team', 'game', 'facts', {}], new Error('Invalid game event key')],
  [calendar.onEventConvocationAnswer, ['acc', 'birthday', 'event', 'player', 'user', 'CONFIRMED'], undefined],
  [questionnaires.onGetQuestionnaire, ['event', 'game', 'form', 'acc', 'event'], undefined],
  [questionnaires.onGetQuestionnaireAnswers, ['event', 'team', 'event', 'form'], undefined],
  [questionnaires.onGetQuestionnaireParticipation, ['event', 'event', 'team', 'form'], undefined],
  [questionnaires.onGetQuestionnaireFromEvent, ['event', 'event', 'team', 'season', 'fr', 'acc'], new Error('Not implemented')],
  [questionnaires.onCreateEventAnswers, ['training', 'game', {}], undefined],
  [questionnaires.onUpdateLegacyEventAnswers, ['training', 'game', {}], 'Not implemented'],
  [questionnaires.onResetPlayerAnswers, ['game', 'training', 'player', 'PRE'], null],
  [clubDatabase.onGetCompetitions, [null, 'fr'], missing('getCompetitions', 1)],
  [players.addOfficialPlayersToTeamPro, ['acc', null, 'season', {}], missing('addPlayersToTeamPro', 1)],
  [scouting.onGetScoutingEvent, ['acc', undefined], missing('getScoutingEvent', 1)],
  [notes.acceptUserConsent, [undefined], missing('acceptUserConsent', 1)],
]

// Checks the value a service rejects with, and that nothing reached the client. The expected
// reasons are deliberately exact, since services differ: some give an `Error`, one gives the bare
// text `Not implemented`, one gives `null`, and several give `undefined`. Changing one of these to
// another kind of value fails its row, even though the call would still be refused.
test('a call without a possible request is refused before anything is sent', async () => {
  // Keeps warnings logged during the refused calls out of the test output. The spy isn't
  // inspected, so whether a service warns is not part of what this test demands.
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  // Unlike in the request test, the log isn't cleared per row. Requests from any row would pile up
  // in it until the check at the end, which covers the whole loop at once.
  for (const [service, args, reason] of refusals) {
    // Turns both endings into a plain value that can be compared. The marker text for a fulfilled
    // promise is needed because `undefined` is a legitimate reason in this table: a service that
    // quietly resolved with `undefined` would otherwise look like one that refused. The marker
    // equals none of the expected reasons, so such a service fails its row.
    const outcome = await call(service, args).then(
      () => 'no refusal',
      (refusal) => refusal,
    )
    // `null` and `undefined` count as different here, which keeps the `onResetPlayerAnswers` row
    // apart from its neighbours. Errors are compared by their content and not by identity, so the
    // freshly built ones in the table can match those the services create.
    expect([service.name, outcome]).toEqual([service.name, reason])
  }
  // The remaining calls lack a required id too, but are expected to resolve with an empty list and
  // not to reject, which is why they stand outside the table. With an account the same service
  // sends a request for five location types, as the first table shows.
  expect(await calendar.onGetLocations(dao, null)).toEqual([])
  // Here the season is missing, and in the next call the account. The team list is filled in both,
  // so the empty result can be put down to the `null` and not to a lack of teams.
  expect(await players.onGetTeamSeasonPlayers(dao, 'acc', null, ['team'])).toEqual([])
  expect(await players.onGetTeamSeasonPlayers(dao, null, 'season', ['team'])).toEqual([])
  // Covers the refused rows and the three calls above together, and relies on the log having been
  // emptied before the test began. On failure the printed difference lists the requests that
  // slipped through, and their addresses point to the service concerned. The line has to stay
  // last, as calls added after it would not be covered.
  expect(sent).toEqual([])
})
