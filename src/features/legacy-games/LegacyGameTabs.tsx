/*
 * Lays out the tabs of a game. Whether the game is past decides their order and which stored user
 * preference applies; a separate map, worked out from sport, date, role, team permissions and
 * features, decides which are hidden. Each tab name then looks up its title, component and params.
 * The screens take no props from here and the ones shown in this document read the game from the
 * context.
 */
import type { ComponentType } from 'react'
import { getAvailableGameTabsMap, isGameIsInPast } from '#/club/games/gameTabs'
import { NavigationTabs } from '#/navigation/views/NavigationTabs'
import { useSdk } from '#/session/SdkContext'
import { usePresentMinute } from '#/session/usePresentMinute'
import { GameComposition } from './composition/GameComposition'
import { LegacyGameConvocation } from './convocation/LegacyGameConvocation'
import { GameEvaluationRoot } from './evaluation/GameEvaluationRoot'
import { GameEventsRoot } from './events/GameEventsRoot'
import { GamePerfbiList } from './GamePerfbiList'
import { GamePerfbiSnapshots } from './GamePerfbiSnapshots'
import { LegacyGameInformations } from './information/LegacyGameInformations'
import { LegacyGameDocuments } from './LegacyGameDocuments'
import type { LegacyGame } from './legacyGameRecords'
import { getLegacyGameTabTitle, type LegacyGameTab } from './legacyGameTabTitles'

/**
 * The Record requires a component for each tab name, so a new name fails to compile until it is
 * added here. `never` as the props type lets components with different props share the map.
 */
const tabScreens: Record<LegacyGameTab, ComponentType<never>> = {
  Informations: LegacyGameInformations,
  Convocations: LegacyGameConvocation,
  Compositions: GameComposition,
  GameEvents: GameEventsRoot,
  Perfbi: GamePerfbiList,
  Snapshots: GamePerfbiSnapshots,
  Documents: LegacyGameDocuments,
  Evaluation: GameEvaluationRoot,
}

/** Who is called up matters less once the game has been played. */
const getTabOrder = (isPast: boolean): LegacyGameTab[] => {
  const others: LegacyGameTab[] = ['Compositions', 'GameEvents', 'Perfbi', 'Snapshots', 'Documents']
  // 'Convocations' moves from second place to last but one. Both orders must hold the same eight
  // names, since a tab left out of one can't be shown there at all.
  return isPast
    ? ['Informations', ...others, 'Convocations', 'Evaluation']
    : ['Informations', 'Convocations', ...others, 'Evaluation']
}

type Props = { game: LegacyGame | null; isCoach: boolean; teamId: string; gameId: string }

export const LegacyGameTabs = ({ game, isCoach, teamId, gameId }: Props) => {
  const { sportId, allTeamsPermissionsMap, featureAccess, lockerModeEnabled } = useSdk()
  // One value of the present serves both the order and the availability, so the two can't fall on
  // different sides of the game's start.
  const now = usePresentMinute()
  const isPast = isGameIsInPast(game?.date, now)
  const availableTabs = getAvailableGameTabsMap(
    sportId,
    game?.date,
    isCoach,
    teamId,
    allTeamsPermissionsMap,
    featureAccess,
    lockerModeEnabled,
    now,
  )
  // Only 'Snapshots' gets params; the lookup gives undefined for the other names.
  const initialParams: { [Tab in LegacyGameTab]?: object } = { Snapshots: { gameId } }
  return (
    <NavigationTabs
      disabledHideAction
      // The keys say the opposite; users' stored orders lie under them.
      userPreferenceKey={isPast ? 'mobile.app.tabs.game.before' : 'mobile.app.tabs.game.after'}
      tabs={getTabOrder(isPast).map((name) => ({
        name,
        title: getLegacyGameTabTitle(name),
        component: tabScreens[name],
        initialParams: initialParams[name],
        hide: !availableTabs[name],
      }))}
    />
  )
}
