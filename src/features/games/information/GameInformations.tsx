/*
 * Puts together the summary tab from the game in GameV2Context. GameInformations waits for a game;
 * Information then works out the reader's roles and the kind of game, and these two decide which
 * blocks appear. The blocks do not talk to each other: shared values go down as props, and presses
 * end in navigation or in an action of the store. A refresh blocks the view but leaves the present
 * content in place.
 */
import { StyleSheet, View } from 'react-native'
import { EventPlayerVisibilityToggle } from '#/club/events/EventPlayerVisibilityToggle'
import { GameHeader } from '#/club/games/GameHeader'
import type { GamePlayer, GameV2 } from '#/club/games/gameRecords'
import { getSnapshotGameKey, SNAPSHOTS_GAME_COUNT } from '#/club/performance/gameSnapshots'
import { onNavigateToScoutingEntity } from '#/club/scouting/onNavigateToScoutingEntity'
import { translatePlayer } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { DashboardSnapshotEntityType, GameContext } from '#/model/enums'
import { Navigation } from '#/navigation/Navigation'
import { useSdk } from '#/session/SdkContext'
import { Card } from '#/ui/components/Card'
import { Shortcuts } from '#/ui/components/Shortcuts'
import { Skeleton } from '#/ui/components/Skeleton'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { GameScoutAssignmentsLight } from '../assignments/GameScoutAssignmentsLight'
import { GameEvents } from '../events/GameEvents'
import { useGameV2 } from '../GameV2Context'
import { useGameShortcuts } from '../screen/useGameShortcuts'
import { useNavToUnifiedPlayer } from '../screen/useNavToUnifiedPlayer'
import { useOpenGameCopy } from '../screen/useOpenGameCopy'
import { createQuestionnaireNavigation } from './createQuestionnaireNavigation'
import { GameContextChips } from './GameContextChips'
import { GameDetails } from './GameDetails'
import { GameHptComments, TitledText } from './GameHptComments'
import { GameLineupInfo } from './GameLineupInfo'
import { GameQuestionnaire } from './GameQuestionnaire'
import { GameReportButtons } from './GameReportButtons'
import { getGameRoles, getScoutStaff } from './gameRoles'
import { OldAssignments } from './OldAssignments'
import { PerfbiLastSnapshotsCard } from './PerfbiLastSnapshotsCard'

/** The first tab of a game: all there is to know about it in short. */
export const GameInformations = () => {
  // The split exists for the hooks: Information calls many of them and needs a game for its work,
  // and hooks may not follow an early return.
  const game = useGameV2((store) => store.game)
  return game && <Information game={game} />
}

const openReports = () => Navigation.onJumpToTab('Snapshots')

/**
 * shouldFinalizeSnapshot is passed on unchanged to the viewer screen.
 */
const openSnapshot = (snapshotId: string, label: string | undefined, shouldFinalizeSnapshot: boolean) =>
  Navigation.onNavigate('PerfbiSnapshotViewer', { snapshotId, label, shouldFinalizeSnapshot })

const Information = ({ game }: { game: GameV2 }) => {
  const { lockerModeEnabled, connectedUserId, allTeamsMap } = useSdk()
  // Picks only what this page uses. The loadingMap entries become booleans, so an action that has
  // no entry counts as not running.
  const store = useGameV2(({ gamePermissions, loadingMap, ...value }) => ({
    isStaff: gamePermissions.isAdmin,
    canSeeLineup: gamePermissions.convocations,
    isRefreshing: Boolean(loadingMap.onRefreshGame),
    isSavingVisibility: Boolean(loadingMap.onPatchGameVisibility),
    accountSubscriptionId: value.accountSubscriptionId,
    preSelectedAssignationId: value.preSelectedAssignationId,
    onRefreshGame: value.onRefreshGame,
    onPatchGameVisibility: value.onPatchGameVisibility,
    onShowPeriodModal: value.onShowPeriodModal,
  }))
  const { isStaff, isRefreshing, onRefreshGame, onShowPeriodModal } = store
  const openCopy = useOpenGameCopy()
  const navigateToPlayer = useNavToUnifiedPlayer()
  const shortcuts = useGameShortcuts(Navigation.onJumpToTab)

  const { event, context, info } = game
  // The context is the kind of copy that is open. A game has one context at a time, so the blocks
  // tied to different contexts exclude each other.
  const isPerformance = context === GameContext.Performance
  const isScouting = context === GameContext.Scouting
  // Worked out once and handed to the header, the old assignments and the questionnaire, so that
  // these agree on what the reader may do.
  const roles = getGameRoles(game, { userId: connectedUserId, isStaff, lockerModeEnabled })

  // The player page needs the team as well as the user; a player without a team passes null rather
  // than undefined.
  const openPlayer = ({ participant: { userInfo }, teamId }: GamePlayer) =>
    navigateToPlayer(userInfo.id, teamId ?? null, translatePlayer(userInfo))
  // A null assignmentEventId starts something new, while the game itself travels as
  // gameGroupingId. Pressing the report button of an official game thus calls this with null, true
  // and the event title. A null label becomes undefined for the route.
  const openScoutingWizard = (assignmentEventId: string | null, isReport: boolean, label?: string | null) =>
    Navigation.onNavigate('ScoutingEventWizard', {
      eventId: assignmentEventId,
      label: label ?? undefined,
      isReport,
      gameGroupingId: event.id,
    })

  // Official games add the report buttons. Scouting games add the assignments for staff, the older
  // assignments if the game has scout staff, and snapshots in place of the questionnaire.
  // Performance games add the instructions and, for staff, the visibility switch. The lineup
  // depends on its own permission, not on the staff flag, and the general comment is for staff in
  // every context. Locker mode makes the header read-only and removes the shortcuts.
  return (
    <ViewWrapper
      hasScrollView
      disabledScrollViewPadding
      isViewDisabled={isRefreshing}
      onRefresh={() => onRefreshGame()}
    >
      <View style={styles.blocks}>
        <View>
          <GameHeader
            game={game}
            readOnly={lockerModeEnabled || roles.isPlayer}
            allTeamsMap={allTeamsMap}
            onPresScoutingsEntity={onNavigateToScoutingEntity}
            onPressScore={onShowPeriodModal}
          />
          {isRefreshing && <Skeleton height={refreshBarHeight} style={styles.refreshBar} />}
        </View>
        <GameContextChips
          contexts={info.contexts}
          currentContext={context}
          isDisabled={isRefreshing}
          onPressContext={openCopy}
        />
        {isStaff && isPerformance && (
          <EventPlayerVisibilityToggle
            value={game.visibleToPlayers}
            onToggle={store.onPatchGameVisibility}
            isLoading={store.isSavingVisibility}
            description={translate('visible_to_players_game_desc')}
          />
        )}
        <GameDetails game={game} onShowPeriodModal={onShowPeriodModal} />
        {context === GameContext.Official && (
          <GameReportButtons game={game} onStart={(isReport) => openScoutingWizard(null, isReport, event.title)} />
        )}
        {isStaff && isScouting && (
          <GameScoutAssignmentsLight
            enabledAddButtons
            isDense
            hideDeleteEdit
            game={game}
            preSelectedAssignationId={store.preSelectedAssignationId}
            {...createQuestionnaireNavigation(game, store.accountSubscriptionId)}
            onNavigateToScoutingEventWizard={openScoutingWizard}
            onNavigateToReports={openReports}
          />
        )}
        {isScouting && getScoutStaff(game).length > 0 && <OldAssignments game={game} isStaff={isStaff} roles={roles} />}
        {isScouting ? (
          <PerfbiLastSnapshotsCard
            isLazy
            hideEmpty
            keyId={getSnapshotGameKey(event.id, context)}
            entity={{ id: event.id, type: DashboardSnapshotEntityType.ScoutingGameV2 }}
            getCount={SNAPSHOTS_GAME_COUNT}
            onNavigateToSnapshot={openSnapshot}
            onNavigateToSnapshotList={openReports}
          />
        ) : (
          <GameQuestionnaire game={game} roles={roles} />
        )}
        {store.canSeeLineup && (
          <GameLineupInfo
            onNavigateToPlayer={openPlayer}
            onPressScoutingEntity={onNavigateToScoutingEntity}
            onNavigateToComposition={() => Navigation.onJumpToTab('Convocations')}
          />
        )}
        <GameEvents simpleMode hideEmpty />
        {isStaff && Boolean(game.comment) && (
          <Card>
            <TitledText title={translate('comment')} text={game.comment} />
          </Card>
        )}
        {isPerformance && (
          <GameHptComments
            isStaff={isStaff}
            staffInstructions={game.staffInstructions}
            playerInstructions={game.playerInstructions}
          />
        )}
        {!lockerModeEnabled && <Shortcuts shortcuts={shortcuts} />}
      </View>
    </ViewWrapper>
  )
}

/**
 * A thin strip, drawn only while a refresh is running.
 */
const refreshBarHeight = 3

/**
 * The bar lies over the top edge of the header. Without the absolute position it would push the
 * page down at the start of a refresh and let it jump back at the end.
 */
const styles = StyleSheet.create({
  blocks: { gap: VIEW_SPACING, padding: VIEW_SPACING },
  refreshBar: { position: 'absolute', top: 0, left: 0, right: 0 },
})
