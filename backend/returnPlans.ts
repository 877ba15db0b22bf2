/*
 * Keeps a rehabilitation plan as one record per user, date and category, and returns it as a grid
 * by date and then category. Requests first pass the check on the account; reading or changing a
 * user's plan also needs a medical or paramedical right over that user.
 */
import { Hono } from 'hono'
import type { RttCell, RttPlanning } from '#/api/services/medical'
import { getCellId, plannedCells, rehabCategories } from './demo/returnPlans'
import { createMedicalRights } from './medicalRights'
import type { OpenCollection } from './records'
import { refuseStrangers } from './refuseStrangers'
import { readBody, refuse } from './requests'
import type { SignedIn } from './session'

const plan = '/product/account-subscriptions/:account/rehab-plan'

/** What injured players do day by day until they train again, for those who look after their health. */
export const returnPlanRoutes = (open: OpenCollection) => {
  const cells = open('rehabCells', plannedCells)
  const getMedicalRights = createMedicalRights(open)
  // Throws instead of returning a result, so it has to run before any cell is read or written.
  const requireRight = (viewerId: string, userId: string) => {
    const { isMedical, isParamedical } = getMedicalRights(viewerId, userId)
    if (!isMedical && !isParamedical) throw refuse(403, 'FORBIDDEN')
  }

  return new Hono<SignedIn>()
    .use(`${plan}/*`, refuseStrangers(open))
    .get(`${plan}/categories`, (c) => c.json({ categories: rehabCategories }))
    .get(`${plan}/users/:user`, (c) => {
      const userId = c.req.param('user')
      requireRight(c.var.userId, userId)
      const { startDate = '', endDate = '' } = c.req.query()
      const rttPlanning: RttPlanning = {}
      for (const { date, categoryId, content, backgroundColor, ...cell } of cells.all()) {
        // Dates are compared as text, both ends included. Without a start there is no lower limit,
        // but without an end every dated cell is skipped, because any text sorts after an empty
        // one.
        if (cell.userId !== userId || date < startDate || date > endDate) continue
        // Spreading the day's earlier cells keeps its other categories.
        rttPlanning[date] = { ...rttPlanning[date], [categoryId]: { content, backgroundColor } }
      }
      return c.json({ rttPlanning })
    })
    .put(`${plan}/users/:user/date/:date/category/:category`, async (c) => {
      const { user: userId, date, category: categoryId } = c.req.param()
      requireRight(c.var.userId, userId)
      // The range filter compares text, which follows the calendar only with this fixed width.
      if (!/^\d{4}-\d\d-\d\d$/.test(date)) throw refuse(400, 'INVALID_DATE')
      if (!rehabCategories.some(({ id }) => id === categoryId)) throw refuse(404, 'CATEGORY_NOT_FOUND')
      const { content, backgroundColor } = await readBody<RttCell>(c, [])
      // The id is made from user, date and category, so a second PUT overwrites the cell.
      cells.put({ id: getCellId(userId, date, categoryId), userId, date, categoryId, content, backgroundColor })
      return c.body(null, 204)
    })
}
