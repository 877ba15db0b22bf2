/*
 * Shows the medical documents of the open consultation, taking both ids from its context, so it
 * needs the provider above it.
 */
import { FileType } from '#/model/enums'
import { MedicalDocuments } from '../MedicalDocuments'
import { useConsultation } from './ConsultationContext'

export const MedicalConsultationDocuments = () => {
  const { userId, consultationId } = useConsultation(({ userId, consultationId }) => ({ userId, consultationId }))
  return <MedicalDocuments type={FileType.Medical} entityId={consultationId} userId={userId} />
}
