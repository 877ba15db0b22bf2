import { useReportEdited } from '#/forms/useReportEdited'
import { CenterView } from '#/navigation/views/CenterView'
import { Spinner } from '#/ui/components/Spinner'

/** Reports are lost when the wizard is left while they are made, by the phone's back button, so that asks first. */
export const CreationProgress = () => {
  useReportEdited(true)
  return (
    <CenterView>
      <Spinner />
    </CenterView>
  )
}
