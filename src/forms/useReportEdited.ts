import { useContext, useEffect } from 'react'
import { FormEditedContext } from './formData'

/** For what is entered outside a form: the wizard then asks before it is left. */
export const useReportEdited = (isEdited: boolean) => {
  const onEdited = useContext(FormEditedContext)
  useEffect(() => {
    if (isEdited) onEdited?.()
  }, [isEdited, onEdited])
}
