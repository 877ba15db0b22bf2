import type { AccountValue } from '#/club/account/AccountContext'
import { findFullPeriod } from '#/club/games/gameDurations'
import type { SportGameDescriptor } from '#/club/games/gameEventRecords'
import type { GamePeriod, GameV2 } from '#/club/games/gameRecords'
import { translate } from '#/i18n/toolkit'
import type { GamePeriodType } from '#/model/enums'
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
  type PeriodField,
} from './periodData'

export type GamePeriodsDetailsState = {
  /** Something was changed since the editor opened. */
  isDirty: boolean
  periodData: PeriodDataMap
  loadingMapSave: Record<string, boolean | undefined>
  /** Why the last save of a period failed. */
  errorMapSave: Record<string, unknown>
}

export type GamePeriodsDetailsProps = {
  game: GameV2
  sportId?: string | null
  onClose: () => void
} & Pick<AccountValue, 'sportGameDescriptor' | 'onLazyGetSportGameDescriptor'> &
  Pick<GameV2Value, 'onUpdateGamePeriod' | 'onDeleteGamePeriod' | 'onCreateGamePeriod' | 'onResyncGamePeriodFull'>

export type GamePeriodsDetailsActions = {
  onLazyGetSportGameDescription: () => SportGameDescriptor | null | undefined
  /** Saves the period at once when asked to. */
  onPeriodDataChange: (periodId: string, field: PeriodField, value?: number | null, isSaved?: boolean) => void
  onDeletePeriod: (periodId: string) => void
  /** The id is a temporary one. */
  onAddPeriod: (parentId: string | null, type: GamePeriodType, id: string) => void
  onResyncFullPeriod: () => { periods?: GamePeriod[] | null } | undefined
  onSavePeriod: (periodId: string) => { periods?: GamePeriod[] | null; sent: PeriodDataMap } | null
  /** Closes the editor once everything is saved. What could not be saved is left behind only when the user says so. */
  onLeave: () => void
}

type Config = StoreConfig<GamePeriodsDetailsState, GamePeriodsDetailsProps, GamePeriodsDetailsActions>

const getInitialState = ({ game, sportGameDescriptor }: GamePeriodsDetailsProps): GamePeriodsDetailsState => ({
  isDirty: false,
  periodData: generatePeriodDataFromGamePeriod(game.info.periods, sportGameDescriptor?.scoreType),
  loadingMapSave: {},
  errorMapSave: {},
})

/** Not those of a period that somebody else has deleted. */
const listUnsaved = ({ periodData }: GamePeriodsDetailsState, { game }: GamePeriodsDetailsProps) =>
  listEntries(periodData).filter(
    ({ id, isDirty, ...entry }) => isDirty && (entry.new || entry.deleted || findPeriod(game.info.periods, id)),
  )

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
      // From the first change on, only the answers to its own requests change what the user edits.
      effects: ({ s, p }) => (s.isDirty ? null : getInitialState(p)),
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
      effects: ({ p, res }) => ({
        periodData: generatePeriodDataFromGamePeriod(p.game.info.periods, res?.scoreType),
      }),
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
        if (isSaved && s.periodData[periodId]?.isDirty) a.onSavePeriod(periodId)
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
      effects: ({ p, res }) => ({
        periodData: generatePeriodDataFromGamePeriod(res?.periods, p.sportGameDescriptor?.scoreType),
      }),
    },

    onSavePeriod: {
      getErrorMessage,
      conflictPolicy: ConflictPolicy.KEEP_ALL,
      getPromiseId: (periodId) => periodId,
      preEffects: ({ s, args: [periodId] }) => ({
        loadingMapSave: { ...s.loadingMapSave, [periodId]: true },
        errorMapSave: { ...s.errorMapSave, [periodId]: undefined },
      }),
      getPromise: async ({ s, p, args: [periodId] }) => {
        const sent = s.periodData
        const entry = sent[periodId]
        const period = findPeriod(p.game.info.periods, periodId)
        if (!entry || (!entry.new && !entry.deleted && !period)) return null
        const save = () => {
          if (entry.deleted) return p.onDeleteGamePeriod(periodId)
          const input = buildPeriodInput(entry, entry.new ? null : period, p.game)
          return entry.new ? p.onCreateGamePeriod(input) : p.onUpdateGamePeriod(periodId, input)
        }
        return { periods: (await save())?.periods, sent }
      },
      effects: ({ s, p, res, args: [periodId] }) => {
        const loadingMapSave = { ...s.loadingMapSave, [periodId]: false }
        if (!res?.periods) return { loadingMapSave }
        const answered = generatePeriodDataFromGamePeriod(res.periods, p.sportGameDescriptor?.scoreType)
        return { loadingMapSave, periodData: keepUnsavedEdits(answered, res.sent, s.periodData, periodId) }
      },
      errorEffects: ({ s, error, args: [periodId] }) => ({
        loadingMapSave: { ...s.loadingMapSave, [periodId]: false },
        errorMapSave: { ...s.errorMapSave, [periodId]: error },
      }),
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
