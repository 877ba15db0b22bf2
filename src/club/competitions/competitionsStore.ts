/*
 * Keeps the competitions of a sport and, apart from them, those of the handball federation. Plain
 * actions ask the service and store the answer; lazy ones return what is stored and call the plain
 * ones when that is empty or a reload is forced. A new sport or locale starts from an empty state,
 * new teams alone do not.
 */
import type { APIClient } from '#/api/APIClient'
import * as service from '#/api/services/clubDatabase'
import type { SportId } from '#/model/enums'
import type { StoreConfig } from '#/store/useLocalStore'
import type { CompetitionsActions, CompetitionsState } from './CompetitionsContext'

export type CompetitionsProps = { dao: APIClient; sportId: SportId | null; locale: string; teamIds: string[] }

/** The screens show their own error. */
const common = { isErrorManaged: true, rejectPromiseOnError: true }

export const configCompetitions: StoreConfig<CompetitionsState, CompetitionsProps, CompetitionsActions> = {
  name: 'CompetitionsContext',
  getInitialState: () => ({ competitions: [], competitionsMap: {}, competitionsXRHB: {} }),
  getOwner: ({ sportId, locale }) => [sportId, locale],
  actions: {
    onGetCompetitions: {
      ...common,
      getPromise: ({ p }) => service.onGetCompetitions(p.dao, p.sportId, p.locale),
      effects: ({ res }) => ({
        competitions: res,
        competitionsMap: Object.fromEntries(res.map((competition) => [competition.id, competition])),
      }),
    },

    onLazyGetCompetitions: {
      ...common,
      // Only a literal true forces a reload, so another truthy argument, such as a press event,
      // doesn't.
      getPromise: async ({ s: { competitions }, a, args: [force] }) =>
        force === true || competitions.length === 0 ? ((await a.onGetCompetitions()) ?? []) : competitions,
    },

    onGetCompetitionsXRHB: {
      ...common,
      getPromise: ({ p, args: [teamIds] }) => service.getXrhbCompetitions(p.dao, teamIds ?? p.teamIds),
      effects: ({ res }) => ({ competitionsXRHB: res.competitions ?? {} }),
    },

    onLazyGetCompetitionsXRHB: {
      ...common,
      // The team ids play no part in this check: once anything is stored, it is returned for other
      // teams too, unless forced.
      getPromise: async ({ s: { competitionsXRHB }, a, args: [teamIds, force] }) =>
        force === true || Object.keys(competitionsXRHB).length === 0
          ? ((await a.onGetCompetitionsXRHB(teamIds)) ?? {})
          : { competitions: competitionsXRHB },
    },
  },
}
