/*
 * Tells whether a sport has a pitch, which colour its ground has and whether the chosen view calls
 * for drawing it. One table of colours answers the first two, so a sport added there becomes
 * available too.
 */
import type { LineupViewType } from '#/club/games/gameRecords'
import { SportId } from '#/model/enums'

type Id = string | null | undefined

const grass = '#2E8B57'
const pitchColors: Record<string, string | undefined> = {
  [SportId.Football]: grass,
  [SportId.Rugby]: grass,
  [SportId.Basketball]: '#F8A26F',
  [SportId.Handball]: '#078CD1',
}

export const isPitchAvailableForSport = (sportId: Id) => pitchColors[sportId ?? ''] !== undefined

export const getPitchBackgroundColor = (sportId: Id) => pitchColors[sportId ?? ''] ?? grass

/** Whether the shown teams have a formation to draw. */
export const shouldDisplayPitch = (viewType: LineupViewType | null | undefined, homeLineupId: Id, awayLineupId: Id) => {
  switch (viewType) {
    case 'all':
      return Boolean(homeLineupId || awayLineupId)
    case 'home':
      return Boolean(homeLineupId)
    case 'away':
      return Boolean(awayLineupId)
    // Without a known view the pitch shows even if neither team has a lineup.
    default:
      return true
  }
}
