/*
 * Hosts the error list as a screen and opens the details with a copy of the pressed record. A
 * record without a type is copied with the type network; one marked notification keeps its type.
 */
import { useNavigation } from '@react-navigation/native'
import { Navigation } from '#/navigation/Navigation'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { ErrorReport } from './ErrorReport'

export const ErrorReportRoot = () => {
  const navigation = useNavigation()
  return (
    <ScreenWrapper>
      <ErrorReport
        onNavigateDetails={({ type = 'network', ...error }) =>
          Navigation.onNavigate('ErrorReportDetails', { stack: { ...error, type } })
        }
        setHeaderOptions={(options) => Navigation.onSetOptions(navigation, options)}
      />
    </ScreenWrapper>
  )
}
