/*
 * Produces the old scouting reports of the demo. writeOldReports picks finished official games of
 * the scouting account, writes two reports for each and adds a fixed set about players, which is
 * built once on loading. Both kinds pass through write, which fills in the author and the file
 * flags from the report's id.
 */
import type { LegacyReport } from '#/club/scouting-reports/scoutingOldReportsStore'
import { GameContext, OfficialSource } from '#/model/enums'
import { LegacyReportType } from '#/model/scoutingEnums'
import { scoutingAccount } from './club'
import { choose } from './clubEvents'
import type { GameCopy } from './games'
import { type ScoutedPlayer, scoutedPlayers } from './opponents'

/** A report from before the app had its own. */
export type OldReport = Omit<LegacyReport, 'pdfUrl' | 'xmlUrl'> & {
  /** The game in the feed of sports data. */
  fixtureId?: string | null
  /**
   * Drawn in write: false only when the draw out of 8 is 0. The flag for XML works alike with a
   * draw out of 4.
   */
  hasPdf: boolean
  hasXml: boolean
}

const authors = ['Ines Moreau', 'Katarzyna Nowak', 'Bernard Holt']
/**
 * The order follows the position groups, which count from 1: group "2" reads index 1, "Defender".
 */
const templates = ['Goalkeeper', 'Defender', 'Midfielder', 'Forward']

/**
 * The given report is spread last, so it may replace any drawn value.
 */
const write = (id: string, date: string, report: Partial<OldReport>): OldReport => ({
  id,
  author: authors[choose(id, authors.length)],
  creationDate: date,
  hasPdf: choose(`pdf${id}`, 8) > 0,
  hasXml: choose(`xml${id}`, 4) > 0,
  ...report,
})

const aboutPlayer = ({ id, firstName, lastName, positionGroupId }: ScoutedPlayer, place: string) => ({
  type: LegacyReportType.Player,
  name: `${firstName} ${lastName} at ${place}`,
  templateName: templates[Number(positionGroupId) - 1],
  player: { id, firstName, lastName },
})

/** One of the game itself, one of a visitor. */
const writeAboutGame = ({ game }: GameCopy): OldReport[] => {
  const { id, title, startDate } = game.event
  // Stays undefined when the game has links but none from this source; the report then has no
  // fixtureId.
  const link = game.info.links?.find(({ source }) => source === OfficialSource.Tallyx)
  const { home, away } = game.teams
  // The player reported on comes from the away team, while the report's name ends with the home
  // team, where the game took place.
  const visitors = scoutedPlayers.filter(({ teamId }) => teamId === away?.team?.teamId)
  const visitor = visitors[choose(`seen${id}`, visitors.length)]
  const place = { groupingId: id, fixtureId: link?.officialEventId }
  const about = { type: LegacyReportType.Match, name: title, templateName: 'Match' }
  return [
    write(`lr-${id}`, startDate ?? '', { ...about, ...place }),
    write(`lr-${id}-player`, startDate ?? '', { ...aboutPlayer(visitor, home?.team?.name ?? ''), ...place }),
  ]
}

/** Some years ago, at games that the app doesn't know. */
const longAgo = scoutedPlayers
  .filter(({ id }) => choose(`report${id}`, 4) === 0)
  .map((player, index) =>
    write(
      `lr-${player.id}`,
      new Date(Date.UTC(2021, 3 - index, 12, 9)).toISOString(),
      aboutPlayer(player, 'the youth cup'),
    ),
  )

export const writeOldReports = (games: GameCopy[]): OldReport[] => {
  const watched = games.filter(({ accountSubscriptionId, game }) => {
    const { id, endDate } = game.event
    const isKnown = game.context === GameContext.Official && game.info.links?.length
    // A missing end date parses to NaN, and NaN compares false, so such a game does not count as
    // over.
    const isOver = Date.parse(endDate ?? '') < Date.now()
    return accountSubscriptionId === scoutingAccount && isKnown && isOver && choose(`watched${id}`, 3) === 0
  })
  // Newest first, by comparing ISO strings as text. The spread makes a new array, so sorting
  // leaves the shared longAgo untouched.
  return [...watched.flatMap(writeAboutGame), ...longAgo].sort((one, other) =>
    (other.creationDate ?? '').localeCompare(one.creationDate ?? ''),
  )
}
