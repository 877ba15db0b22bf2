/*
 * Loads the old reports page by page and saves their XML files. Mounting asks for page 0; later
 * pages are added to the list, while page 0 replaces it. A refresh is the same request under a
 * name of its own, so the view can tell the two kinds of loading apart. The filters come from the
 * props: a player, a game, both or neither.
 */
import type { APIClient } from '#/api/APIClient'
import { ignoreNotFound } from '#/api/errors'
import { loadFile } from '#/api/loadFile'
import { type LegacyReports, onGetLegacyReports } from '#/api/services/scouting'
import { onSaveOrShareFile, parseFilenameBlank } from '#/forms/saveOrShareFile'
import { translateScouting } from '#/i18n/toolkit'
import type { Maybe } from '#/model/Maybe'
import type { LegacyReportType } from '#/model/scoutingEnums'
import { ConflictPolicy, type StoreConfig } from '#/store/useLocalStore'

/** A report that was written before the app had its own. */
export type LegacyReport = {
  id: string
  type?: Maybe<LegacyReportType>
  name?: Maybe<string>
  author?: Maybe<string>
  creationDate?: Maybe<string>
  templateName?: Maybe<string>
  pdfUrl?: Maybe<string>
  xmlUrl?: Maybe<string>
  /** The game that it belongs to. */
  groupingId?: Maybe<string>
  /** Whom it is about. */
  player?: Maybe<{ id: string; firstName?: Maybe<string>; lastName?: Maybe<string> }>
}

/**
 * Gives both the offset of a request and the number of pages, so the two have to use the same
 * size.
 */
export const SCOUTING_OLD_REPORTS_PAGE_SIZE = 20

export type OldReportsState = {
  reports: LegacyReport[]
  totalReports: number
  /** Counted from 0. */
  currentPage: number
  totalPages: number
}

export type OldReportsProps = {
  dao: APIClient
  accountSubscriptionId: string | null
  /** Only what is about this player. */
  userId?: Maybe<string>
  /** Only what was written at this game. */
  gameFixtureId?: Maybe<string>
}

export type OldReportsActions = {
  onGetReports: (page?: number) => LegacyReports<LegacyReport>
  onRefresh: () => void
  onDownloadXML: (report: LegacyReport) => void
}

/**
 * Also what the list goes back to whenever page 0 is asked for.
 */
const noReports: OldReportsState = { reports: [], totalReports: 0, currentPage: 0, totalPages: 0 }

export const configScoutingOldReports: StoreConfig<OldReportsState, OldReportsProps, OldReportsActions> = {
  name: 'ScoutingOldReports',
  getInitialState: () => noReports,
  initialActionsMarkedLoading: ['onGetReports'],
  onMount: ({ a }) => a.onGetReports(),
  actions: {
    onGetReports: {
      isErrorManaged: true,
      // A refresh takes the place of a page that is still asked for.
      conflictPolicy: ConflictPolicy.KEEP_LAST,
      // Page 0, or no page at all, empties the list before the request goes out. A later page
      // leaves it as it is, so a failure there loses nothing.
      preEffects: ({ args: [page] }) => (page ? null : noReports),
      // Page 2 is asked for with offset 2 * 20 = 40. A filter that is null becomes undefined.
      getPromise: async ({ p, args: [page = 0] }) => {
        const limit = SCOUTING_OLD_REPORTS_PAGE_SIZE
        const filters = { userId: p.userId ?? undefined, fixtureId: p.gameFixtureId ?? undefined }
        const search = { pagination: { limit, offset: page * limit }, filters }
        // The server's "not found" means that there are no reports; other errors still reject.
        const found = await onGetLegacyReports<LegacyReport>(p.dao, p.accountSubscriptionId, search).catch(
          ignoreNotFound,
        )
        // With a total of 0 there are 0 pages, so the view asks for no more.
        return found ?? { pagination: { offset: 0, limit: 0, total: 0 }, report: [] }
      },
      // Adding to the list is right only if pages come in order, which the view ensures by asking
      // for currentPage + 1. A total of 45 gives ceil(45 / 20) = 3 pages, the last with 5 reports.
      effects: ({ s, res: { pagination, report }, args: [page = 0] }) => ({
        reports: page ? [...s.reports, ...report] : report,
        currentPage: page,
        totalReports: pagination.total,
        totalPages: Math.ceil(pagination.total / SCOUTING_OLD_REPORTS_PAGE_SIZE),
      }),
    },

    onRefresh: { isErrorManaged: true, getPromise: ({ a }) => a.onGetReports(0) },

    onDownloadXML: {
      isErrorManaged: true,
      // The file is loaded in full before it is offered for saving, so a failed download saves
      // nothing. Its name comes from the report's.
      getPromise: async ({ p, args: [{ name, xmlUrl }] }) => {
        if (!xmlUrl) return
        const content = await loadFile(p.dao, xmlUrl)
        await onSaveOrShareFile(content, `${parseFilenameBlank(name)}.xml`, 'text/xml')
      },
      getErrorMessage: () => translateScouting('reports.xml_donwload_error'),
    },
  },
}
