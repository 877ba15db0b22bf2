/*
 * Binds the diagnosis store to its view. The store gets the callbacks and the SDK's dao; its
 * state, actions and progress go on to the view, while the reload callback bypasses the store.
 */
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { DiagnosisView } from './DiagnosisView'
import { actionsDiagnosis, type DiagnosisProps, getInitialState } from './diagnosisStore'

/**
 * The dao is left out because it is taken from the SDK here, not from the caller.
 */
type Props = Omit<DiagnosisProps, 'dao'> & { onRelaodApplication: () => void }

export const Diagnosis = ({ onRelaodApplication, ...callbacks }: Props) => {
  const { dao } = useSdk()
  const { state, actions, loadingMap, errorMap } = useLocalStore(
    getInitialState,
    actionsDiagnosis,
    { ...callbacks, dao },
    { name: 'Diagnosis' },
  )
  return (
    <DiagnosisView
      {...state}
      {...actions}
      token={dao.token}
      loadingMap={loadingMap}
      errorMap={errorMap}
      onRelaodApplication={onRelaodApplication}
    />
  )
}
