/*
 * Puts the game header with its video above the tabs, preceded by an early access banner for
 * analysis games. It passes on what the store knows of the game and lets the header lock the
 * orientation of the given screen.
 */
import { type NavigationProp, useIsFocused } from '@react-navigation/native'
import { findTallyxFixtureId } from '#/club/games/gameTabs'
import { ScoutingGameHeader } from '#/features/live/ScoutingGameHeader'
import { GameContext } from '#/model/enums'
import { Navigation } from '#/navigation/Navigation'
import type { RouteParams } from '#/navigation/routes'
import { useGameV2 } from '../GameV2Context'
import { AlertDevelop } from './AlertDevelop'

type Props = { navigation: NavigationProp<RouteParams>; displayVideo?: boolean }

/** What stands above the tabs of a game. */
export const GameHeaderWrapper = ({ navigation, displayVideo }: Props) => {
  // Passed on as the header's visibility, because a screen stays mounted when another one is
  // pushed over it.
  const isFocused = useIsFocused()
  // May still be empty, hence the optional reads below. Without a game there is no banner either.
  const game = useGameV2((store) => store.game)
  return (
    <>
      {game?.context === GameContext.Analysis && <AlertDevelop />}
      <ScoutingGameHeader
        isViewVisible={isFocused}
        gameFixtureId={findTallyxFixtureId(game)}
        gameLabel={game?.event.title}
        videoType={game?.videoType}
        gameStartDate={game?.event.startDate}
        forceDisplayVideo={displayVideo}
        onLockPortrait={(isLocked) =>
          Navigation.onSetOptions(navigation, { orientation: isLocked ? 'portrait' : 'default' })
        }
      />
    </>
  )
}
