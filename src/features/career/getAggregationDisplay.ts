/*
 * Looks up the name of a career node in the map that fits its type, with a logo and a fallback
 * icon for teams and competitions. An id missing from the map, or an empty name, shows the id
 * itself.
 */
import type { CareerMaps } from './careerMaps'
import { CareerContext, type CareerNode } from './careerTree'

type Display = { label: string; logoUrl?: string | null; icon?: string }

/** What a career calls one of its rows. */
export const getAggregationDisplay = ({ type, id }: CareerNode, maps: CareerMaps): Display => {
  switch (type) {
    case CareerContext.Season:
      return { label: maps.seasonsMapping.get(id)?.season.seasonName || id }
    case CareerContext.Team: {
      const team = maps.teamsMapping.get(id)?.team
      return { label: team?.name || id, logoUrl: team?.logoUrl, icon: 'shield-account' }
    }
    // Competitions are what remains of the three contexts.
    default: {
      const competition = maps.competitionsMapping.get(id)?.competition
      return { label: competition?.name || id, logoUrl: competition?.logoUrl, icon: 'trophy-outline' }
    }
  }
}
