/*
 * Lists report files as buttons in a sheet; a press sends the page the id of the one to generate.
 */
import { WindowMessageTypes } from '#/api/webViewMessages'
import { translate } from '#/i18n/toolkit'
import { Button } from '#/ui/components/Button'
import { Slide } from '#/ui/components/Slide'
import type { ReportOption } from '../pageRequests'
import type { PickerProps } from './pickerProps'

/**
 * The options come under their own name, so data is left out and its type doesn't matter.
 */
type Props = Omit<PickerProps<never>, 'data'> & { reportOptions: ReportOption[] | null; hideEmpty?: boolean }

/** The files that a dashboard can make. */
export const PerfbiDashboardReportsPicker = ({ reportOptions, hideEmpty, onSendMessageToWebView, onClose }: Props) => {
  // With hideEmpty, null and an empty list both show nothing. Without it the sheet opens in any
  // case, with no buttons if there are no options.
  if (hideEmpty && !reportOptions?.length) return null
  return (
    <Slide isOpen onClose={onClose} title={translate('perfbi.choose_a_report')}>
      {(reportOptions ?? []).map(({ value: id, label }) => (
        <Button
          key={id}
          variant="ghost"
          buttonStyle={{ justifyContent: 'flex-start' }}
          onPress={() => onSendMessageToWebView({ type: WindowMessageTypes.generatePerfBiReport, data: { id } })}
        >
          {label}
        </Button>
      ))}
    </Slide>
  )
}
