/*
 * Configures the store behind a player's consultation list: which filters apply, whether their
 * sheet is open, and the first load. Filters start from the saved preference, checked against the
 * seasons at hand, and are saved again when the user validates them. The consultations themselves
 * stay in the player's medical store.
 */
import type { MedicalValue } from '#/club/medical/MedicalContext'
import { translate } from '#/i18n/toolkit'
import { Toast } from '#/navigation/toasts'
import { noOp, userPreferences } from '#/session/PreferenceManager'
import type { Season } from '#/session/profile/seasons'
import type { StoreConfig } from '#/store/useLocalStore'
import { type ConsultationFilters, onValidateMedicalPlayerFilters } from '../consultationFilters'
import type { MedicalPlayerValue } from './MedicalPlayerContext'

export type ConsultationListState = { showFilters: boolean; filters: ConsultationFilters }

export type ConsultationListProps = Pick<MedicalPlayerValue, 'onLazyGetUserInjuries'> &
  Pick<MedicalValue, 'onLazyGetMedicalData'> & { seasonId: string | null; seasons: Season[] }

export type ConsultationListActions = {
  onInit: (force?: boolean) => void
  onToggleFilters: () => void
  /** Applies the filters and closes their sheet. */
  onValidateFilters: (filters: ConsultationFilters) => void
}

/**
 * The key names no player, so the saved choice carries over from one player to the next.
 */
const FILTERS_PREFERENCE = 'mobile.app.medical.consultations.filters'

const getStoredFilters = ({ seasonId, seasons }: ConsultationListProps) => {
  const seasonsMap = Object.fromEntries(seasons.map(({ id }) => [id, true]))
  // A season absent from the list becomes null: with seasons s1 and s2, a seasonId of s3 gives
  // null.
  const currentSeasonId = seasonId && seasonsMap[seasonId] ? seasonId : null
  const stored = userPreferences.get<Partial<ConsultationFilters> | undefined>(FILTERS_PREFERENCE)
  return onValidateMedicalPlayerFilters(stored, currentSeasonId, seasonsMap)
}

export const medicalPlayerConfig: StoreConfig<ConsultationListState, ConsultationListProps, ConsultationListActions> = {
  name: 'MedicalPlayer',
  isErrorManaged: true,
  getInitialState: (props) => ({ showFilters: false, filters: getStoredFilters(props) }),
  onMount: ({ a }) => a.onInit(),
  actions: {
    onInit: {
      // The two loads run side by side but fail differently. Failed medical data only raises a
      // toast, while failed consultations reject the whole action. Force reaches the consultations
      // alone.
      getPromise: ({ p, args: [force] }) =>
        Promise.all([
          p.onLazyGetUserInjuries(force),
          p.onLazyGetMedicalData().catch(() => Toast.notifyError(translate('medical.e_medical_data'))),
        ]),
    },
    onToggleFilters: ({ s }) => ({ showFilters: !s.showFilters }),
    onValidateFilters: {
      effects: ({ args: [filters] }) => ({ filters, showFilters: false }),
      sideEffects: ({ s: { filters } }) => {
        // Diagnostics and localisations are left out, since they depend on the one player's
        // records.
        const { seasonId, consultationsReasons } = filters
        userPreferences.set(FILTERS_PREFERENCE, { seasonId, consultationsReasons }).catch(noOp)
      },
    },
  },
}
