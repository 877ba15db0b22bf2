/*
 * Connects the view of the periods to the training store, passing on the list, its loading and
 * error flags and a way to retry.
 */
import { noOp } from '#/session/PreferenceManager'
import { useTraining } from '../TrainingContext'
import { TrainingPeriodsView } from './TrainingPeriodsView'

export const TrainingPeriods = () => {
  const { periods, isLoading, haveError, onLazyGetPeriods } = useTraining(({ loadingMap, errorMap, ...store }) => ({
    periods: store.periods,
    isLoading: Boolean(loadingMap.onLazyGetPeriods),
    haveError: Boolean(errorMap.onLazyGetPeriods),
    onLazyGetPeriods: store.onLazyGetPeriods,
  }))
  return (
    <TrainingPeriodsView
      periods={periods}
      isLoading={isLoading}
      haveError={haveError}
      onRetry={() => {
        // The rejection is dropped because the view learns of a failure through haveError.
        onLazyGetPeriods().catch(noOp)
      }}
    />
  )
}
