/*
 * Answers searches for scouting reports from elsewhere, a page at a time. The reports are made
 * from the stored games on the first search and kept from then on; each search filters that array,
 * cuts out the page and turns the file flags of each report into addresses.
 */
import { type Context, Hono } from 'hono'
import type { LegacyReportsSearch } from '#/api/services/scouting'
import type { LegacyReport } from '#/club/scouting-reports/scoutingOldReportsStore'
import { scoutingAccount } from './demo/club'
import type { GameCopy } from './demo/games'
import { type OldReport, writeOldReports } from './demo/scoutingReports'
import type { OpenCollection } from './records'
import { refuseStrangers } from './refuseStrangers'
import { originOf, readBody } from './requests'
import type { SignedIn } from './session'

const path = '/scouting/account-subscriptions/:account/legacy-reports'

/**
 * Replaces the two file flags with addresses at the origin of the request, and leaves the fixture
 * id out, since it serves for filtering alone.
 */
const describe = (c: Context, { hasPdf, hasXml, fixtureId: _fixture, ...report }: OldReport): LegacyReport => ({
  ...report,
  pdfUrl: hasPdf ? `${originOf(c)}/storage/files/scouting-report` : null,
  xmlUrl: hasXml ? `${originOf(c)}/storage/files/scouting-marks` : null,
})

/** Reports that scouts wrote elsewhere before. */
export const scoutingReportRoutes = (open: OpenCollection) => {
  // Belongs to one call of `scoutingReportRoutes`. Once filled it isn't written again, so games
  // added later bring no reports.
  let reports: OldReport[] | undefined
  /** The game routes fill the collection. */
  const getReports = () => {
    reports ??= writeOldReports(open<GameCopy>('games').all())
    return reports
  }
  return new Hono<SignedIn>().use(path, refuseStrangers(open)).post(path, async (c) => {
    const { pagination, filters } = await readBody<LegacyReportsSearch>(c, ['pagination'])
    const { userId, fixtureId } = filters ?? {}
    // A filter that isn't given lets everything pass, and two given ones must both match. Any
    // account but the demo's scouting account finds nothing.
    const found = getReports().filter(
      ({ player, ...report }) =>
        c.req.param('account') === scoutingAccount &&
        (!userId || player?.id === userId) &&
        (!fixtureId || report.fixtureId === fixtureId),
    )
    // 404 means that nothing matches at all. With 25 matches, offset 20 and limit 10 give five
    // reports and a total of 25, and an offset beyond the end gives an empty page.
    if (found.length === 0) return c.notFound()
    const { offset, limit } = pagination
    return c.json({
      pagination: { offset, limit, total: found.length },
      report: found.slice(offset, offset + limit).map((report) => describe(c, report)),
    })
  })
}
