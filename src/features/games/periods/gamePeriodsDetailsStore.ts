import type { AccountValue } from '#/club/account/AccountContext'
import { findFullPeriod } from '#/club/games/gameDurations'
import type { SportGameDescriptor } from '#/club/games/gameEventRecords'
import type { GamePeriod, GameV2 } from '#/club/games/gameRecords'
import { translate } from '#/i18n/toolkit'
import type { GamePeriodType } from '#/model/enums'
import { mergeChanges } from '#/model/mergeChanges'
import { alert } from '#/platform/alert'
import { ConflictPolicy, type StoreConfig } from '#/store/useLocalStore'
import type { GameV2Value } from '../GameV2Context'
import { findPeriod } from './flatGamePeriods'
import {
  buildPeriodInput,
  createPeriodEntry,
  generatePeriodDataFromGamePeriod,
  keepUnsavedEdits,
  listEntries,
  type PeriodDataMap,
  type PeriodEntry,
  type PeriodField,
} from './periodData'

type Periods = GamePeriod[] | null | undefined

export type GamePeriodsDetailsState = {
  /** Something was changed since the editor opened. */
  isDirty: boolean
  periodData: PeriodDataMap
  /** The same as the back end had it last. */
  savedData: PeriodDataMap
  /** Saves that have yet to send something: whatever is entered until then goes along. */
  waitingMapSave: Record<string, boolean | undefined>
  loadingMapSave: Record<string, boolean | undefined>
  /** Why the last save of a period failed. */
  errorMapSave: Record<string, unknown>
}

export type GamePeriodsDetailsProps = {
  game: GameV2
  sportId?: string | null
  onClose: () => void
} & Pick<AccountValue, 'sportGameDescriptor' | 'onLazyGetSportGameDescriptor'> &
  Pick<
    GameV2Value,
    'onReadGamePeriods' | 'onUpdateGamePeriod' | 'onDeleteGamePeriod' | 'onCreateGamePeriod' | 'onResyncGamePeriodFull'
  >

/** The answer, and what it was given for. */
type SavedPeriod = { periods: Periods; opened: PeriodEntry | undefined; sent: PeriodEntry }

export type GamePeriodsDetailsActions = {
  onLazyGetSportGameDescription: () => SportGameDescriptor | null | undefined
  /** Saves the period at once when asked to. */
  onPeriodDataChange: (periodId: string, field: PeriodField, value?: number | null, isSaved?: boolean) => void
  onDeletePeriod: (periodId: string) => void
  /** The id is a temporary one. */
  onAddPeriod: (parentId: string | null, type: GamePeriodType, id: string) => void
  onResyncFullPeriod: () => { periods?: GamePeriod[] | null } | undefined
  onSavePeriod: (periodId: string) => SavedPeriod | null | undefined
  /** The second half of `onSavePeriod`, which has read the present periods. */
  onSendPeriod: (periodId: string, periods: Periods) => SavedPeriod | null
  /** Closes the editor once everything is saved. What could not be saved is left behind only when the user says so. */
  onLeave: () => void
}

type Config = StoreConfig<GamePeriodsDetailsState, GamePeriodsDetailsProps, GamePeriodsDetailsActions>

const getInitialState = ({ game, sportGameDescriptor }: GamePeriodsDetailsProps): GamePeriodsDetailsState => {
  const savedData = generatePeriodDataFromGamePeriod(game.info.periods, sportGameDescriptor?.scoreType)
  return { isDirty: false, periodData: savedData, savedData, waitingMapSave: {}, loadingMapSave: {}, errorMapSave: {} }
}

/** Takes over what the back end has by now, such as the score after a goal, around what the user has entered. */
const takeOver = (
  s: GamePeriodsDetailsState,
  periods: Periods,
  scoreType: string | undefined,
  before = s.savedData,
) => {
  const savedData = generatePeriodDataFromGamePeriod(periods, scoreType)
  return { savedData, periodData: keepUnsavedEdits(savedData, before, s.periodData) }
}

/** Not those of a period that somebody else has deleted. */
const listUnsaved = ({ periodData }: GamePeriodsDetailsState, { game }: GamePeriodsDetailsProps) =>
  listEntries(periodData).filter(
    ({ id, isDirty, ...entry }) => isDirty && (entry.new || entry.deleted || findPeriod(game.info.periods, id)),
  )

const sendPeriod = (entry: PeriodEntry, periods: Periods, s: GamePeriodsDetailsState, p: GamePeriodsDetailsProps) => {
  const scoreType = p.sportGameDescriptor?.scoreType
  const { [entry.id]: latest, ...others } = takeOver(s, periods, scoreType).periodData
  if (entry.new) {
    return p.onCreateGamePeriod(buildPeriodInput(createPeriodEntry(others, scoreType, entry), null, p.game))
  }
  const period = findPeriod(periods, entry.id)
  return latest && period ? p.onUpdateGamePeriod(entry.id, buildPeriodInput(latest, period, p.game)) : { periods }
}

const endSave = (s: GamePeriodsDetailsState, periodId: string) => ({
  waitingMapSave: { ...s.waitingMapSave, [periodId]: false },
  loadingMapSave: { ...s.loadingMapSave, [periodId]: false },
})

const getErrorMessage = () => translate('period.e_save_period')

/** The editor of a game's periods, each of which is saved by itself. */
export const configGamePeriodsDetails: Config = {
  name: 'GamePeriodsDetails',
  getInitialState,
  initialActionsMarkedLoading: ['onLazyGetSportGameDescription'],
  onMountDeferred: ({ a }) => {
    a.onLazyGetSportGameDescription()
  },
  onPropsChange: [
    {
      getDeps: ({ game }) => [game],
      effects: ({ s, p }) =>
        s.isDirty ? takeOver(s, p.game.info.periods, p.sportGameDescriptor?.scoreType) : getInitialState(p),
    },
    {
      getDeps: ({ sportId }) => [sportId],
      sideEffects: ({ a }) => {
        a.onLazyGetSportGameDescription()
      },
    },
  ],
  actions: {
    onLazyGetSportGameDescription: {
      isErrorManaged: true,
      getPromise: async ({ p }) => (p.sportId ? p.onLazyGetSportGameDescriptor(p.sportId) : null),
      effects: ({ s, p, res }) => takeOver(s, p.game.info.periods, res?.scoreType),
    },

    onPeriodDataChange: {
      effects: ({ s, args: [periodId, field, value] }) => {
        const entry = s.periodData[periodId]
        const number = value || 0
        if (!entry || entry[field] === number) return null
        return {
          isDirty: true,
          periodData: { ...s.periodData, [periodId]: { ...entry, [field]: number, isDirty: true } },
        }
      },
      sideEffects: ({ s, a, args: [periodId, , , isSaved] }) => {
        if (isSaved && s.periodData[periodId]?.isDirty && !s.waitingMapSave[periodId]) a.onSavePeriod(periodId)
      },
    },

    onDeletePeriod: {
      effects: ({ s, args: [periodId] }) => {
        const { [periodId]: entry, ...others } = s.periodData
        if (!entry) return null
        if (entry.new) return { isDirty: true, periodData: others }
        return { isDirty: true, periodData: { ...others, [periodId]: { ...entry, deleted: true, isDirty: true } } }
      },
      sideEffects: ({ s, a, args: [periodId] }) => {
        if (s.periodData[periodId]) a.onSavePeriod(periodId)
      },
    },

    onAddPeriod: {
      effects: ({ s, p, args: [parentId, type, id] }) => {
        const entry = createPeriodEntry(s.periodData, p.sportGameDescriptor?.scoreType, { id, type, parentId })
        return { isDirty: true, periodData: { ...s.periodData, [id]: entry } }
      },
      sideEffects: ({ a, args: [, , id] }) => {
        a.onSavePeriod(id)
      },
    },

    onResyncFullPeriod: {
      getErrorMessage,
      getPromise: async ({ p }) => {
        const full = findFullPeriod(p.game.info.periods)
        if (!full) throw new Error('Period Full not found')
        return p.onResyncGamePeriodFull(full.generic.id)
      },
      // What was entered for the whole game gives way to what is computed.
      effects: ({ s, p, res }) => {
        const fullId = findFullPeriod(res?.periods)?.generic.id ?? ''
        const before = { ...s.savedData, [fullId]: s.periodData[fullId] }
        return takeOver(s, res?.periods, p.sportGameDescriptor?.scoreType, before)
      },
    },

    onSavePeriod: {
      getErrorMessage,
      conflictPolicy: ConflictPolicy.KEEP_ALL,
      getPromiseId: (periodId) => periodId,
      preEffects: ({ s, args: [periodId] }) => ({
        waitingMapSave: { ...s.waitingMapSave, [periodId]: true },
        loadingMapSave: { ...s.loadingMapSave, [periodId]: true },
        errorMapSave: { ...s.errorMapSave, [periodId]: undefined },
      }),
      getPromise: async ({ s, p, a, args: [periodId] }) => {
        const sent = s.periodData[periodId]
        if (!sent || (!sent.new && !sent.deleted && !findPeriod(p.game.info.periods, periodId))) return null
        if (sent.deleted) {
          return { periods: (await p.onDeleteGamePeriod(periodId))?.periods, opened: s.savedData[periodId], sent }
        }
        // The score may have changed since the editor heard of it: a goal's is still on its way when the next one falls.
        const present = await p.onReadGamePeriods()
        // None once the game was left.
        return a.onSendPeriod(periodId, present?.periods ?? p.game.info.periods)
      },
      effects: ({ s, p, res, args: [periodId] }) => {
        const ended = endSave(s, periodId)
        if (!res?.periods) return ended
        const saved = mergeChanges({ opened: res.opened, edited: res.sent, present: s.savedData[periodId] })
        const before = { ...s.savedData, [periodId]: saved }
        return { ...ended, ...takeOver(s, res.periods, p.sportGameDescriptor?.scoreType, before) }
      },
      errorEffects: ({ s, error, args: [periodId] }) => ({
        ...endSave(s, periodId),
        errorMapSave: { ...s.errorMapSave, [periodId]: error },
      }),
    },

    onSendPeriod: {
      isErrorManaged: true,
      rejectPromiseOnError: true,
      conflictPolicy: ConflictPolicy.KEEP_ALL,
      preEffects: ({ s, args: [periodId] }) => ({ waitingMapSave: { ...s.waitingMapSave, [periodId]: false } }),
      getPromise: async ({ s, p, args: [periodId, periods] }) => {
        const sent = s.periodData[periodId]
        if (!sent || sent.deleted) return null
        const answer = await sendPeriod(sent, periods, s, p)
        return { periods: answer?.periods, opened: s.savedData[periodId], sent }
      },
    },

    onLeave: {
      getPromise: async ({ s, p, a }) => {
        const ids = listUnsaved(s, p).map(({ id }) => id)
        if (!ids.some((id) => s.loadingMapSave[id] || s.errorMapSave[id])) {
          // On a phone the last field still has the focus, and it would save only when it loses it.
          await Promise.all(ids.map((id) => a.onSavePeriod(id)))
          return
        }
        alert(translate('unsaved_change_in_progress'), null, [
          { text: translate('cancel'), style: 'cancel' },
          { text: translate('leave'), style: 'destructive', onPress: p.onClose },
        ])
      },
      sideEffects: ({ s, p }) => {
        if (listUnsaved(s, p).length === 0) p.onClose()
      },
    },
  },
}
