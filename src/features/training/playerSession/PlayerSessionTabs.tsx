/*
 * Builds the tab bar of a player session from one table of screens, with tabs hidden according to
 * role, team and date. In locker mode a card takes the place of all tabs.
 */
import type { ComponentType } from 'react'
import { StyleSheet, View } from 'react-native'
import { LockerModeCard } from '#/navigation/views/LockerModeCard'
import { NavigationTabs } from '#/navigation/views/NavigationTabs'
import { useSdk } from '#/session/SdkContext'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { TrainingPerfbiSnapshots } from '../screen/TrainingPerfbiSnapshots'
import { getTrainingTabTitle } from '../trainingTabTitles'
import { useAvailableTrainingTabs } from '../useAvailableTrainingTabs'
import { usePlayerSession } from './PlayerSessionContext'
import { PlayerSessionDocuments } from './PlayerSessionDocuments'
import { PlayerSessionExercises } from './PlayerSessionExercises'
import { PlayerSessionInformations } from './PlayerSessionInformations'
import { PlayerSessionPerfbiList } from './PlayerSessionPerfbiList'

/**
 * The keys serve as route names, as keys into availableTabs and as input for the titles, and their
 * order is the order of the tabs. satisfies checks that each value is a component yet keeps the
 * exact keys for the type below.
 */
const tabScreens = {
  Informations: PlayerSessionInformations,
  Exercises: PlayerSessionExercises,
  Perfbi: PlayerSessionPerfbiList,
  Snapshots: TrainingPerfbiSnapshots,
  Documents: PlayerSessionDocuments,
} satisfies Record<string, ComponentType<never>>
const tabNames = Object.keys(tabScreens) as (keyof typeof tabScreens)[]

export const PlayerSessionTabs = () => {
  const { lockerModeEnabled } = useSdk()
  const { playerSessionId, teamId, isCoach, date } = usePlayerSession((store) => ({
    playerSessionId: store.playerSessionId,
    teamId: store.teamId,
    isCoach: store.isCoach,
    date: store.training?.date,
  }))
  // Runs before the locker mode return, since React needs the same hooks in the same order on
  // every render. date is undefined until the training is loaded.
  const availableTabs = useAvailableTrainingTabs(true, isCoach, teamId, date)
  if (lockerModeEnabled) {
    return (
      <View style={styles.locked}>
        <LockerModeCard forceEnabled />
      </View>
    )
  }
  // Snapshots gets the session id as a route parameter, while the other screens read theirs from
  // the session store.
  return (
    <NavigationTabs
      disabledHideAction
      disabledOrderTab
      initialRouteName="Informations"
      tabs={tabNames.map((name) => ({
        name,
        title: getTrainingTabTitle(name),
        component: tabScreens[name],
        initialParams: name === 'Snapshots' ? { trainingId: playerSessionId } : undefined,
        hide: !availableTabs[name],
      }))}
    />
  )
}

const styles = StyleSheet.create({ locked: { padding: VIEW_SPACING } })
