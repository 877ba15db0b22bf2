/*
 * Connects the error list to the app: the recorded errors and their clearing come from the error
 * context, the user id from the session, while the navigation and header callbacks pass through
 * from the props. Drawing is left to ErrorReportView.
 */
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack'
import { useContext } from 'react'
import { ErrorContext } from '#/navigation/ErrorContext'
import { useSdk } from '#/session/SdkContext'
import { ErrorReportView } from './ErrorReportView'
import type { ErrorRecord } from './errorStack'

export type ErrorReportProps = {
  onNavigateDetails: (error: ErrorRecord) => void
  setHeaderOptions: (options: NativeStackNavigationOptions) => void
}

export const ErrorReport = (props: ErrorReportProps) => {
  const { lastErrors, onClearErrors } = useContext(ErrorContext)
  const { connectedUserId } = useSdk()
  return (
    <ErrorReportView
      {...props}
      lastErrors={lastErrors}
      connectedUserId={connectedUserId}
      onClearErrors={() => onClearErrors()}
    />
  )
}
