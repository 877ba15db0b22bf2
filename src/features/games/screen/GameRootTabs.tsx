/*
 * Chooses which tabs a game shows and which one opens first. The names come from gameTabs, the
 * screens from a table here, and useAvailableGameTabs tells which of them to hide. The store
 * supplies the game, a tab to return to after a fork and whether the periods modal is open. In
 * locker mode a card replaces everything unless the game is a performance one.
 */
import type { NavigationProp } from '@react-navigation/native'
import type { ComponentType } from 'react'
import { StyleSheet, View } from 'react-native'
import { findTallyxFixtureId, type GameTab, gameTabs } from '#/club/games/gameTabs'
import { GameContext } from '#/model/enums'
import type { RouteParams } from '#/navigation/routes'
import { LockerModeCard } from '#/navigation/views/LockerModeCard'
import { NavigationTabs } from '#/navigation/views/NavigationTabs'
import { useSdk } from '#/session/SdkContext'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { GameAssginements } from '../assignments/GameAssginements'
import { GameEvaluation } from '../evaluation/GameEvaluation'
import { GameEventRoot } from '../events/GameEventRoot'
import { type ForkedTab, useGameV2 } from '../GameV2Context'
import { GameInformations } from '../information/GameInformations'
import { GameConvocation } from '../lineup/GameConvocation'
import { GamePeriodsDetailsModal } from '../periods/GamePeriodsDetailsModal'
import { GameStatisticsRoot } from '../statistics/GameStatisticsRoot'
import { GameActivity } from './GameActivity'
import { GameDocuments } from './GameDocuments'
import { GameHeaderWrapper } from './GameHeaderWrapper'
import { GamePerfbiRoot } from './GamePerfbiRoot'
import { GameReportsRoot } from './GameReportsRoot'
import { getGameTabTitle } from './gameTabTitles'
import { NotesComp } from './NotesComp'
import { ScoutingOldReportsGameRoot } from './ScoutingOldReportsGameRoot'
import { useAvailableGameTabs } from './useAvailableGameTabs'

/**
 * The record has to name every tab, so a new GameTab without a screen fails to compile. The order
 * of the tabs comes from gameTabs, not from here.
 */
const tabScreens: Record<GameTab, ComponentType<never>> = {
  Informations: GameInformations,
  Assignments: GameAssginements,
  Convocations: GameConvocation,
  GameEvents: GameEventRoot,
  Evaluation: GameEvaluation,
  Perfbi: GamePerfbiRoot,
  Snapshots: GameReportsRoot,
  Statistics: GameStatisticsRoot,
  LegacyReports: ScoutingOldReportsGameRoot,
  Documents: GameDocuments,
  Notes: NotesComp,
  Activity: GameActivity,
}

/**
 * Each context has its own key, so reordering the tabs of a scouted game leaves those of an
 * official one alone. A context that isn't listed gives undefined.
 */
const orderPreferences: Record<string, string | undefined> = {
  [GameContext.Scouting]: 'mobile.app.tabs.game.scouting',
  [GameContext.Analysis]: 'mobile.app.tabs.game.opponent_analysis',
  [GameContext.Official]: 'mobile.app.tabs.game.official',
  [GameContext.Performance]: 'mobile.app.tabs.game.performance',
}

/** Where the user's order of the tabs is kept. */
export const getTabPreferencesKey = (context?: string | null) => orderPreferences[context ?? '']

/**
 * Translates the store's name for the forked part into the tab that shows it.
 */
const tabsAfterFork: Record<ForkedTab, GameTab> = { events: 'GameEvents', composition: 'Convocations' }

type Props = { navigation: NavigationProp<RouteParams>; displayVideo?: boolean }

export const GameRootTabs = ({ navigation, displayVideo }: Props) => {
  const { lockerModeEnabled } = useSdk()
  // Called before the early returns, as hooks must run in the same order at each render.
  const availableTabs = useAvailableGameTabs()
  const { game, preSelectedAssignationId, forkedTab, showPeriodModal, onHidePeriodModal } = useGameV2((store) => ({
    game: store.game,
    preSelectedAssignationId: store.preSelectedAssignationId,
    forkedTab: store.forkedTab,
    showPeriodModal: store.showPeriodModal,
    onHidePeriodModal: store.onHidePeriodModal,
  }))
  // Nothing can be laid out until both the game and the availability of its tabs are known.
  if (!game || !availableTabs) return null
  // Returns before the header too, so neither the video nor the periods modal is shown while
  // locked.
  if (lockerModeEnabled && game.context !== GameContext.Performance) {
    return (
      <View style={styles.locked}>
        <LockerModeCard forceEnabled />
      </View>
    )
  }
  // Only these tabs need something from outside the store. GamePerfbiRoot, for one, reads the
  // preselected assignment from its route.
  const initialParams: Partial<Record<GameTab, object>> = {
    Informations: { preSelectedAssignationId },
    Perfbi: { preSelectedAssignationId },
    LegacyReports: { fixtureId: findTallyxFixtureId(game) },
  }
  // After a fork of 'composition' this is 'Convocations'. It becomes the first tab only if it is
  // available, and otherwise the choice is left to NavigationTabs.
  const tabAfterFork = forkedTab && tabsAfterFork[forkedTab]
  // The key remounts the tabs when the context changes, which matters because a navigator reads
  // its initial route only when it mounts. Without it, the tab chosen after a fork would be
  // ignored. Unavailable tabs are passed along as hidden instead of being left out.
  return (
    <>
      <GameHeaderWrapper navigation={navigation} displayVideo={displayVideo} />
      <NavigationTabs
        // Another copy of the game begins anew.
        key={game.context}
        disabledHideAction
        userPreferenceKey={getTabPreferencesKey(game.context)}
        initialRouteName={tabAfterFork && availableTabs[tabAfterFork] ? tabAfterFork : undefined}
        tabs={gameTabs.map((name) => ({
          name,
          title: getGameTabTitle(name),
          component: tabScreens[name],
          initialParams: initialParams[name],
          hide: !availableTabs[name],
        }))}
      />
      {showPeriodModal && <GamePeriodsDetailsModal game={game} onCloseModal={onHidePeriodModal} />}
    </>
  )
}

const styles = StyleSheet.create({ locked: { padding: VIEW_SPACING } })
