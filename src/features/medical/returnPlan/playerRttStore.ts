import dayjs, { type Dayjs } from 'dayjs'
import type { APIClient } from '#/api/APIClient'
import { NotFoundError } from '#/api/errors'
import { onGetRTTPlanning, type RttPlanning } from '#/api/services/medical'
import type { MedicalValue } from '#/club/medical/MedicalContext'
import { formatDate } from '#/model/calendarDates'
import type { PubSubPayloads } from '#/navigation/PubSub'
import type { ParseContextValue } from '#/session/ParseContext'
import { noOp } from '#/session/PreferenceManager'
import { ConflictPolicy, type StoreConfig } from '#/store/useLocalStore'
import type { MedicalPlayerValue } from '../player/MedicalPlayerContext'

export type RttState = {
  /** The shown day, with the time at which the plan was opened. */
  currentDate: Dayjs
  /** The first day of the week that is loaded; null after a failure. */
  startDate: Dayjs | null
  rttPlanning: RttPlanning
}

export type RttProps = Pick<MedicalValue, 'onLazyGetMedicalData' | 'onLazyGetAccountRehabCategories'> &
  Pick<MedicalPlayerValue, 'onLazyGetUserInjuries'> &
  Pick<ParseContextValue, 'onLazyGetRitchTextSvgs'> & {
    dao: APIClient
    accountSubscriptionId: string | null
    userId: string
  }

export type RttActions = {
  /** What the plan refers to, anew when forced. Rejects on failure. */
  onPreload: (force?: boolean) => void
  /** All that the plan needs, anew when forced. */
  onLoad: (force?: boolean) => void
  /** The week around the shown day. Rejects on failure. */
  onGetRttPlanning: () => RttPlanning
  onCurrentDateChange: (day: Dayjs) => void
  /** A cell was saved in its editor. */
  onUpdateFromPubSub: (cell: PubSubPayloads['rttEditor']) => void
}

/** The user's locale decides with which day a week begins. */
const getWeekStart = (day: Dayjs) => day.startOf('week')

/** A player without a plan has an empty one. */
export const withoutPlan = (error: unknown): { rttPlanning: RttPlanning } => {
  if (error instanceof NotFoundError) return { rttPlanning: {} }
  throw error
}

export const rttActions: StoreConfig<RttState, RttProps, RttActions> = {
  name: 'PlayerRtt',
  getInitialState: () => ({ currentDate: dayjs(), startDate: null, rttPlanning: {} }),
  initialActionsMarkedLoading: ['onLoad'],
  getOwner: ({ accountSubscriptionId, userId }) => [accountSubscriptionId, userId],
  onPropsChange: { getDeps: ({ userId }) => [userId], onMount: true, sideEffects: ({ a }) => a.onLoad() },
  actions: {
    onPreload: {
      isErrorManaged: true,
      rejectPromiseOnError: true,
      getPromise: ({ p, args: [force] }) =>
        Promise.all([
          p.onLazyGetMedicalData(force),
          p.onLazyGetAccountRehabCategories(true),
          p.onLazyGetUserInjuries(force),
          p.onLazyGetRitchTextSvgs(force),
        ]),
    },

    onLoad: {
      isErrorManaged: true,
      getPromise: async ({ a, args: [force] }) => {
        await a.onPreload(force)
        await a.onGetRttPlanning()
      },
    },

    onGetRttPlanning: {
      isErrorManaged: true,
      rejectPromiseOnError: true,
      preEffects: ({ s }) => ({ startDate: getWeekStart(s.currentDate) }),
      conflictPolicy: ConflictPolicy.KEEP_LAST,
      getPromise: async ({ s, p }) => {
        const start = getWeekStart(s.currentDate)
        const [first, last] = [start, start.add(1, 'week')].map(formatDate)
        const { rttPlanning } = await onGetRTTPlanning(p.dao, p.accountSubscriptionId, p.userId, first, last).catch(
          withoutPlan,
        )
        return rttPlanning
      },
      effects: ({ res }) => ({ rttPlanning: res }),
      // The next change of the day tries again.
      errorEffects: () => ({ startDate: null }),
    },

    onCurrentDateChange: {
      effects: ({ args: [currentDate] }) => ({ currentDate }),
      sideEffects: ({ s: { currentDate, startDate }, a }) => {
        if (!startDate || !getWeekStart(currentDate).isSame(startDate)) a.onGetRttPlanning().catch(noOp)
      },
    },

    onUpdateFromPubSub: ({ s: { rttPlanning }, p, args: [{ userId, date, categoryId, content, backgroundColor }] }) =>
      userId === p.userId
        ? {
            rttPlanning: {
              ...rttPlanning,
              [date]: { ...rttPlanning[date], [categoryId]: { content: content as string | null, backgroundColor } },
            },
          }
        : null,
  },
}
