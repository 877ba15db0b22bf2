/*
 * Shows the details of the event as a form and reports to its surroundings whether something is
 * unsaved. The form's descriptors are worked out from the entered values on each render, so a
 * change to the all-day setting reaches them at once.
 */
import { useContext } from 'react'
import { useReportEdited } from '#/forms/useReportEdited'
import { WizardContext } from '#/forms/WizardContext'
import { WizardForm } from '#/forms/WizardForm'
import { extraEventDescriptors } from './extraEventDescriptors'
import { shouldShowResendInvitationSwitch } from './extraEventForm'
import type { ExtraEventFormData, ExtraEventRecord } from './extraEventRecords'

export type ExtraEventInfoPanelProps = {
  event: ExtraEventFormData
  rawEvent: ExtraEventRecord | null
  /** Something is entered that is not saved. */
  isEdited: boolean
  onFormChange: (name: string, value: unknown) => void
  onRefresh: () => Promise<unknown>
}

export const ExtraEventInfoPanel = ({ event, rawEvent, isEdited, ...props }: ExtraEventInfoPanelProps) => {
  // The surrounding wizard supplies this callback; if it is absent, finishing the form does
  // nothing.
  const { onDone } = useContext(WizardContext)
  // After a failed refresh the wizard is built anew.
  useReportEdited(isEdited)
  return (
    <WizardForm
      descriptors={extraEventDescriptors(event.isAllDay, shouldShowResendInvitationSwitch(rawEvent, event))}
      data={event}
      onFormChange={props.onFormChange}
      onRefresh={props.onRefresh}
      onDone={() => onDone?.()}
    />
  )
}
