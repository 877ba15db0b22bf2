/*
 * Decides which tabs of a monitoring event the user sees, from locker mode, the coach role,
 * permissions and the event's date. Locker mode leaves only the information tab. The tabs take the
 * event from the store, except that the snapshots get its id as a param.
 */
import { translate as translateApp } from '#/i18n/app'
import { translate } from '#/i18n/toolkit'
import { NavigationTabs } from '#/navigation/views/NavigationTabs'
import { useSdk } from '#/session/SdkContext'
import { usePresentMinute } from '#/session/usePresentMinute'
import { isEventInPast } from '../trainingTabs'
import { usePme } from './PmeContext'
import { PmeInformations } from './PmeInformations'
import { PmePerfbiList } from './PmePerfbiList'
import { PmePerfbiSnapshots } from './PmePerfbiSnapshots'
import { PmePlayers } from './PmePlayers'

type Props = { teamId: string; monitoringEventId: string }

export const PmeRootTabs = ({ teamId, monitoringEventId }: Props) => {
  const { lockerModeEnabled, allTeamsPermissionsMap, featureAccess } = useSdk()
  const { isCoach, date } = usePme((store) => ({ isCoach: store.isCoach, date: store.pmeEvent?.date }))
  const now = usePresentMinute()
  // Dashboards need the team's performance_bi permission and an event that counts as past at the
  // present minute.
  const hasDashboards = Boolean(allTeamsPermissionsMap[teamId]?.performance_bi) && isEventInPast(date, now)
  // The names are used elsewhere: PmeDefaultLoader compares the open tab with 'Players', and
  // PmePerfbiSnapshots reads the params of 'Snapshots'. Rename them together.
  return (
    <NavigationTabs
      disabledHideAction
      userPreferenceKey="mobile.app.tabs.pme"
      tabs={[
        { name: 'Informations', title: translateApp('informations'), component: PmeInformations },
        {
          name: 'Players',
          title: translateApp('players'),
          component: PmePlayers,
          hide: lockerModeEnabled || !isCoach,
        },
        {
          name: 'Perfbi',
          title: translate('menu_configuration.labels.perfbi'),
          component: PmePerfbiList,
          hide: lockerModeEnabled || !hasDashboards,
        },
        {
          name: 'Snapshots',
          title: translate('menu_configuration.labels.perfbi-snapshots'),
          component: PmePerfbiSnapshots,
          initialParams: { eventId: monitoringEventId },
          hide: lockerModeEnabled || !featureAccess.feature.snapshot,
        },
      ]}
    />
  )
}
