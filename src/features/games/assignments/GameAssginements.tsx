/*
 * Fills the assignments tab: a refreshable list of the scouts' assignments with a floating button
 * to add one. The game comes from the game store, and the component turns the list's requests into
 * navigation to the wizard, the questionnaires or the reports tab.
 */
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { Navigation } from '#/navigation/Navigation'
import { noOp } from '#/session/PreferenceManager'
import { IconButton } from '#/ui/components/IconButton'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { useGameV2 } from '../GameV2Context'
import { createQuestionnaireNavigation } from '../information/createQuestionnaireNavigation'
import { GameScoutAssignmentsLight } from './GameScoutAssignmentsLight'

/** The tab with the assignments of scouts to the game. */
export const GameAssginements = () => {
  // The two `store` names differ: inside the selector it is everything but `loadingMap`, outside
  // only what remains of the picked fields, which is `preSelectedAssignationId`.
  const { game, accountSubscriptionId, isRefreshing, onRefreshGame, ...store } = useGameV2(
    ({ loadingMap, ...store }) => ({
      game: store.game,
      preSelectedAssignationId: store.preSelectedAssignationId,
      accountSubscriptionId: store.accountSubscriptionId,
      isRefreshing: Boolean(loadingMap.onRefreshGame),
      onRefreshGame: store.onRefreshGame,
    }),
  )
  // Stands after the hook, which has to run on each render, and before `openWizard`, which reads
  // the game's id.
  if (!game) return null
  // With an event id the wizard gets an existing assignment; the add button passes null and false,
  // for a new one that isn't a report. The game's grouping id goes along either way.
  const openWizard = (eventId: string | null, isReport: boolean, label?: string) =>
    Navigation.onNavigate('ScoutingEventWizard', { eventId, label, isReport, gameGroupingId: game.event.id })
  // `onRefreshGame` rejects on failure and records it in `errorMap`, so the catch only prevents an
  // unhandled rejection. The add button stands outside the scroll view and keeps its place while
  // the list moves.
  return (
    <>
      <ViewWrapper hasScrollView isViewDisabled={isRefreshing} onRefresh={() => onRefreshGame().catch(noOp)}>
        <GameScoutAssignmentsLight
          game={game}
          preSelectedAssignationId={store.preSelectedAssignationId}
          {...createQuestionnaireNavigation(game, accountSubscriptionId)}
          onNavigateToScoutingEventWizard={openWizard}
          onNavigateToReports={() => Navigation.onJumpToTab('Snapshots')}
        />
        <View style={styles.belowButton} />
      </ViewWrapper>
      <IconButton
        iconName="clipboard-account"
        style={styles.button}
        accessibilityLabel={translate('game.assignments.add_assignment')}
        onPress={() => openWizard(null, false)}
      />
    </>
  )
}

/**
 * The empty view at the end of the list adds 50 units of scroll room, so that the last card can be
 * moved up from under the floating button.
 */
const styles = StyleSheet.create({
  belowButton: { height: 50 },
  button: { position: 'absolute', right: 20, bottom: 20 },
})
