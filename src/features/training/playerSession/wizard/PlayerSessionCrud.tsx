/*
 * Opens the wizard for the session or template named in the route and decides where to go
 * afterwards. A changed session leads back to the previous screen and a new one leads to its own
 * screen, while the template button opens the template list for player sessions.
 */
import { type RouteProp, useRoute } from '@react-navigation/native'
import { AppFeature } from '#/model/enums'
import { Navigation } from '#/navigation/Navigation'
import type { RouteParams } from '#/navigation/routes'
import { FeatureUpdater } from '#/navigation/views/FeatureUpdater'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { PlayerSessionWizard } from './PlayerSessionWizard'

const leave = () => Navigation.onPop()

/** Lets a player record a session for himself, or change one. */
export const PlayerSessionCrud = () => {
  const { params } = useRoute<RouteProp<RouteParams, 'PlayerSessionCrud'>>()
  // The handlers follow the spread params, so a route parameter of the same name cannot override
  // them. A created session replaces the form, so going back does not return to it.
  return (
    <ScreenWrapper haveNoHeader havePaperBottom>
      <FeatureUpdater featureId={AppFeature.Training} onLeave={leave}>
        <PlayerSessionWizard
          {...params}
          onLeave={leave}
          onUpdateSideEffect={leave}
          onCreateSideEffect={({ id }, teamId) =>
            Navigation.onReplace('PlayerSession', { playerSessionId: id, teamId })
          }
          onNavigateTemplates={(selectedTemplateId) =>
            Navigation.onNavigate('TemplateList', { selectedTemplateId, type: 'player_session' })
          }
        />
      </FeatureUpdater>
    </ScreenWrapper>
  )
}
