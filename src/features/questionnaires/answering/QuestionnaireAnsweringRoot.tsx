/*
 * Ties the answering screen to the navigation. The route's params are passed down as they are,
 * together with callbacks for what happens outside: after saving, the other questionnaire views
 * and the calendar are told to reload, and on leaving, the grid of answers is returned to with a
 * reload value.
 */
import { type NavigationProp, type RouteProp, useNavigation, useRoute } from '@react-navigation/native'
import { useUserCalendar } from '#/club/calendar/UserCalendarContext'
import { MinorAppFeature } from '#/model/enums'
import { Navigation } from '#/navigation/Navigation'
import { useNavigatorContext } from '#/navigation/NavigatorContext'
import type { RouteParams } from '#/navigation/routes'
import { FeatureUpdater } from '#/navigation/views/FeatureUpdater'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { QuestionnaireAnswering } from './QuestionnaireAnswering'

/** The screen on which one person answers one phase of an event's questionnaire. */
export const QuestionnaireAnsweringRoot = () => {
  const navigation = useNavigation<NavigationProp<RouteParams>>()
  const { params } = useRoute<RouteProp<RouteParams, 'QuestionnaireAnswering'>>()
  const { onSetReloadQuestionnaireState } = useNavigatorContext()
  const onRefreshCalendar = useUserCalendar(({ onRefresh }) => onRefresh)
  const reloadOthers = () => {
    // Taken once, so that both reloads carry the same time.
    const now = new Date().toISOString()
    onSetReloadQuestionnaireState(now)
    // The home's events too, whichever day the calendar was left on.
    onRefreshCalendar(undefined, now)
  }
  // The time serves as a value that differs from one return to the next, so that each can be told
  // from the one before.
  const leave = () =>
    Navigation.onGoBackWithParams('QuestionnairePlayerAnswersGrid', { forceReloadUUID: new Date().toISOString() })
  return (
    <ScreenWrapper>
      <FeatureUpdater featureId={MinorAppFeature.Questionnaire}>
        <QuestionnaireAnswering
          {...params}
          onAnswered={reloadOthers}
          onLeave={leave}
          setHeaderOptions={(options) => Navigation.onSetOptions(navigation, options)}
        />
      </FeatureUpdater>
    </ScreenWrapper>
  )
}
