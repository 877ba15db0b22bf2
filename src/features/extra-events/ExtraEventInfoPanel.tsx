import { useContext } from 'react'
import { FormGenerator } from '#/forms/FormGenerator'
import { WizardContext } from '#/forms/WizardContext'
import { extraEventDescriptors } from './extraEventDescriptors'
import { shouldShowResendInvitationSwitch } from './extraEventForm'
import type { ExtraEventFormData, ExtraEventRecord } from './extraEventRecords'

export type ExtraEventInfoPanelProps = {
  event: ExtraEventFormData
  rawEvent: ExtraEventRecord | null
  onFormChange: (name: string, value: unknown) => void
  onRefresh: () => Promise<unknown>
}

const PANEL_INDEX = 0

export const ExtraEventInfoPanel = ({ event, rawEvent, onFormChange, onRefresh }: ExtraEventInfoPanelProps) => {
  const { onDone, onSetPanelValidatior } = useContext(WizardContext)
  return (
    <FormGenerator
      hideFooter
      descriptors={extraEventDescriptors(event.isAllDay, shouldShowResendInvitationSwitch(rawEvent, event))}
      data={event}
      onFormChange={onFormChange}
      onRefresh={onRefresh}
      onDone={() => onDone?.()}
      onSetFormValidator={(validator) => onSetPanelValidatior(PANEL_INDEX, validator)}
    />
  )
}
