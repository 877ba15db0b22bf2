/*
 * Configures the store that loads the templates a user may start a session from and keeps the
 * filters chosen for them. Mounting triggers the load; its result sets the templates and, from the
 * saved preference, the filters. Later filter changes go to the state and back to the preference.
 */
import type { APIClient } from '#/api/APIClient'
import { onGetSessionTemplateList } from '#/api/services/trainings'
import { noOp, userPreferences } from '#/session/PreferenceManager'
import type { ProcessedProfile } from '#/session/profile/processProfile'
import type { StoreConfig } from '#/store/useLocalStore'
import {
  convertFilterToPreference,
  convertPreferenceToFilters,
  filterSessionTemplates,
  NO_TEMPLATE_FILTERS,
  type SessionTemplateRecord,
  type TemplateFilters,
} from './templateRules'

/** Of teams or of players; both without it. */
export type TemplateKind = 'session' | 'player_session'

type State = {
  /** Those that the user may use. */
  sessionTemplates: SessionTemplateRecord[]
  filters: TemplateFilters
}
type Props = Pick<ProcessedProfile, 'allTeamsPermissionsMap' | 'teamsMap'> & {
  dao: APIClient
  accountSubscriptionId: string | null
  type?: TemplateKind
}
export type SessionTemplateListActions = {
  onGetSessionTemplates: () => SessionTemplateRecord[]
  onFiltersChange: (filters: TemplateFilters) => void
}

/** The same for the list and for the home, in all accounts. */
const FILTERS_PREFERENCE = 'common.template.filters'
/**
 * May be null or lack some of the lists; the convert functions fill in what is missing.
 */
const readPreference = () => userPreferences.get<Partial<TemplateFilters> | null>(FILTERS_PREFERENCE)

const loadTemplates = async (props: Props) => {
  const { dao, accountSubscriptionId, allTeamsPermissionsMap, teamsMap, type } = props
  const answer = await onGetSessionTemplateList<SessionTemplateRecord>(dao, accountSubscriptionId)
  // Rights are checked first, then the kind. Boolean() makes a missing isPlayerSession count as
  // false, so such a template is kept for 'session' and dropped for 'player_session'; without a
  // type both kinds stay.
  return filterSessionTemplates(answer?.templates ?? [], allTeamsPermissionsMap, teamsMap).filter(
    ({ isPlayerSession }) => !type || Boolean(isPlayerSession) === (type === 'player_session'),
  )
}

export const actionsSessionTemplateList: StoreConfig<State, Props, SessionTemplateListActions> = {
  name: 'SessionTemplateList',
  getInitialState: () => ({ sessionTemplates: [], filters: NO_TEMPLATE_FILTERS }),
  initialActionsMarkedLoading: ['onGetSessionTemplates'],
  onMount: ({ a }) => a.onGetSessionTemplates(),
  actions: {
    onGetSessionTemplates: {
      isErrorManaged: true,
      getPromise: ({ p }) => loadTemplates(p),
      // Templates and filters are set together because the preference is cut down to ids that
      // occur in the loaded templates.
      effects: ({ res }) => ({
        sessionTemplates: res,
        filters: convertPreferenceToFilters(readPreference(), res),
      }),
    },
    onFiltersChange: {
      effects: ({ args: [filters] }) => ({ filters }),
      // The preference is read again so that lists these templates have no values for survive: if
      // none has a type, a stored type 'strength' stays while the teams are replaced. A failed
      // save is ignored, and the filters still apply on screen.
      sideEffects: ({ args: [filters], s }) => {
        const preference = convertFilterToPreference(readPreference(), filters, s.sessionTemplates)
        userPreferences.set(FILTERS_PREFERENCE, preference).catch(noOp)
      },
    },
  },
}
