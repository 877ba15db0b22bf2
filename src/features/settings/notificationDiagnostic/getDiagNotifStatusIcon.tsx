/*
 * Turns a diagnostic status into its icon, a spinner while the test runs and a coloured sign for
 * each other state.
 */
import { Icon } from '#/ui/components/Icon'
import { Spinner } from '#/ui/components/Spinner'
import { kvColor } from '#/ui/theme/kvColor'
import type { DiagnosticStatus } from './status'

export const getDiagNotifStatusIcon = (status: DiagnosticStatus, size = 16) => {
  switch (status) {
    case 'progress':
      return <Spinner size={size} style={{ width: size, height: size }} />
    case 'success':
      return <Icon name="check-circle-outline" size={size} color={kvColor.green.main} />
    case 'error':
      return <Icon name="alert-circle-outline" size={size} color={kvColor.red.main} />
    // Null ends up here, so a test that hasn't run gets the grey icon.
    default:
      return <Icon name="circle-slice-2" size={size} color={kvColor.grey.main} />
  }
}
