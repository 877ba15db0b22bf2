import { useContext } from 'react'
import { WizardContext } from '#/forms/WizardContext'
import { WizardForm } from '#/forms/WizardForm'
import { extraEventDescriptors } from './extraEventDescriptors'
import { shouldShowResendInvitationSwitch } from './extraEventForm'
import type { ExtraEventFormData, ExtraEventRecord } from './extraEventRecords'

export type ExtraEventInfoPanelProps = {
  event: ExtraEventFormData
  rawEvent: ExtraEventRecord | null
  onFormChange: (name: string, value: unknown) => void
  onRefresh: () => Promise<unknown>
}

export const ExtraEventInfoPanel = ({ event, rawEvent, onFormChange, onRefresh }: ExtraEventInfoPanelProps) => {
  const { onDone } = useContext(WizardContext)
  return (
    <WizardForm
      descriptors={extraEventDescriptors(event.isAllDay, shouldShowResendInvitationSwitch(rawEvent, event))}
      data={event}
      onFormChange={onFormChange}
      onRefresh={onRefresh}
      onDone={() => onDone?.()}
    />
  )
}
