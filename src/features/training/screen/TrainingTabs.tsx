/*
 * Builds the tab bar of a training from the shared list of tab names, pairing each name with a
 * title, a screen and a visibility flag. Unavailable tabs are marked as hidden and not filtered
 * out, so the order remains that of `trainingTabs`.
 */
import type { ComponentType } from 'react'
import { NavigationTabs } from '#/navigation/views/NavigationTabs'
import { TrainingPlayers } from '../attendance/TrainingPlayers'
import { TrainingInformations } from '../information/TrainingInformations'
import { useTraining } from '../TrainingContext'
import { type TrainingTab, trainingTabs } from '../trainingTabs'
import { getTrainingTabTitle } from '../trainingTabTitles'
import { useAvailableTrainingTabs } from '../useAvailableTrainingTabs'
import { TrainingComments } from './TrainingComments'
import { TrainingDocuments } from './TrainingDocuments'
import { TrainingExercises } from './TrainingExercises'
import { TrainingPerfbiList } from './TrainingPerfbiList'
import { TrainingPerfbiSnapshots } from './TrainingPerfbiSnapshots'

/**
 * The `Record` type makes a new tab name fail to compile until it has a screen here. `never` as
 * props lets screens with different props share the map.
 */
const tabScreens: Record<TrainingTab, ComponentType<never>> = {
  Informations: TrainingInformations,
  Exercises: TrainingExercises,
  Perfbi: TrainingPerfbiList,
  Snapshots: TrainingPerfbiSnapshots,
  Documents: TrainingDocuments,
  Attendances: TrainingPlayers,
  Comments: TrainingComments,
}

export const TrainingTabs = () => {
  // `trainingId` is needed for the Snapshots tab, which reads it from its route parameters; the
  // other tabs get none.
  const { trainingId, teamId, isCoach, date } = useTraining((store) => ({
    trainingId: store.trainingId,
    teamId: store.teamId,
    isCoach: store.isCoach,
    date: store.training?.date,
  }))
  const availableTabs = useAvailableTrainingTabs(false, isCoach, teamId, date)
  return (
    <NavigationTabs
      disabledHideAction
      userPreferenceKey="mobile.app.tabs.training"
      keyboardDismissMode="none"
      tabs={trainingTabs.map((name) => ({
        name,
        title: getTrainingTabTitle(name),
        component: tabScreens[name],
        initialParams: name === 'Snapshots' ? { trainingId } : undefined,
        hide: !availableTabs[name],
      }))}
    />
  )
}
