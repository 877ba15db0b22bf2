/*
 * Binds the error details to the navigator: the record arrives in the route params, leaving pops
 * the screen, and header options go to this screen's navigation object. Params may be absent; the
 * details then get no record and answer with their alert.
 */
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native'
import { Navigation } from '#/navigation/Navigation'
import type { RouteParams } from '#/navigation/routes'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { ErrorReportDetails } from './ErrorReportDetails'

export const ErrorReportDetailsRoot = () => {
  const navigation = useNavigation()
  const { params } = useRoute<RouteProp<Partial<RouteParams>, 'ErrorReportDetails'>>()
  return (
    <ScreenWrapper>
      <ErrorReportDetails
        stack={params?.stack}
        onLeave={() => Navigation.onPop()}
        setHeaderOptions={(options) => Navigation.onSetOptions(navigation, options)}
      />
    </ScreenWrapper>
  )
}
