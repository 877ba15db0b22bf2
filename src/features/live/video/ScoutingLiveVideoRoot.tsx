/*
 * Hands the route's parameters on to the player screen, together with a label read from the shared
 * video store. The label follows the store's current fixture and not the route, so it changes when
 * another running game is chosen below the video.
 */
import { type RouteProp, useRoute } from '@react-navigation/native'
import { useScoutingVideo } from '#/club/live/ScoutingVideoContext'
import { translateMenu } from '#/i18n/labels'
import { MenuConfigMenu } from '#/navigation/menu'
import type { RouteParams } from '#/navigation/routes'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { SafeArea } from '#/ui/components/SafeArea'
import { ScoutingVideo } from './ScoutingVideo'

/** The video of an official game, which other games of today may follow. */
export const ScoutingLiveVideoRoot = () => {
  const { params } = useRoute<RouteProp<RouteParams, 'ScoutingLiveVideo'>>()
  // Undefined when no running game has the current fixture's id; the translated menu entry is the
  // label then.
  const competition = useScoutingVideo(
    ({ liveRunnings, currentFixtureId }) =>
      liveRunnings.find(({ tournamentFixtureId }) => tournamentFixtureId === currentFixtureId)?.name,
  )
  return (
    <ScreenWrapper>
      <SafeArea>
        <ScoutingVideo {...params} label={competition ?? translateMenu(MenuConfigMenu.ScoutingLive)} />
      </SafeArea>
    </ScreenWrapper>
  )
}
