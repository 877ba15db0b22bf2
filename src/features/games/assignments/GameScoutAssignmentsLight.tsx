/*
 * Lists the assignments of a game as cards and ties them to the game store, the scouting
 * permissions, the report snapshots and the navigation. The game's children are sorted first, and
 * then the functions of assignmentRules work out the rights, the running saves and the report
 * count for each card. Changes go back to the store by assignment id. The one piece of local state
 * is which questionnaire is open in the slide.
 */
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { GameV2 } from '#/club/games/gameRecords'
import { isGameIsInPast } from '#/club/games/gameTabs'
import { getSnapshotGameKey } from '#/club/performance/gameSnapshots'
import { usePerfbiSnapshots } from '#/club/performance/PerfbiSnapshotContext'
import { useScouting } from '#/club/scouting/ScoutingContext'
import type { ScoutEvent } from '#/club/scouting-events/scoutEventRecords'
import { GameContext } from '#/model/enums'
import { noOp } from '#/session/PreferenceManager'
import { useSdk } from '#/session/SdkContext'
import { usePresentMinute } from '#/session/usePresentMinute'
import { Grid } from '#/ui/components/Grid'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { useGameV2 } from '../GameV2Context'
import { AddAssignmentButtons, NoAssignments } from './AddAssignmentButtons'
import type { AssignmentNavigation } from './assignmentNavigation'
import { canAdminAssignment, countSnapshots, getSavedStatuses, sortAssignments } from './assignmentRules'
import { GameAssignationQuestionnaireSlide } from './GameAssignationQuestionnaireSlide'
import { GameScoutAssignmentCard } from './GameScoutAssignmentCard'

export type GameScoutAssignmentsLightProps = AssignmentNavigation & {
  game: GameV2
  /** This one comes first. */
  preSelectedAssignationId?: string | null
  /**
   * Concerns the buttons around a filled list. The view for an empty list doesn't look at it.
   */
  enabledAddButtons?: boolean
  isDense?: boolean
  hideDeleteEdit?: boolean
}

/** More cards than these don't show their questionnaires at once. */
const fewAssignments = 2

/** The assignments of scouts to a game. */
export const GameScoutAssignmentsLight = (props: GameScoutAssignmentsLightProps) => {
  // Whatever isn't named here ends up in navigation and travels on to the cards, so a new prop of
  // this component has to be named here as well.
  const { game, preSelectedAssignationId, enabledAddButtons, isDense, hideDeleteEdit, ...navigation } = props
  const { connectedUserId } = useSdk()
  // Both maps tell what is running, but by different keys: a deletion by the assignment id, such
  // as 'a1', and a status by id and name, such as 'a1_taskStatus'.
  const { savedStatuses, deleted, onPatchAssignmentStatus, onDeleteAssignment } = useGameV2((store) => ({
    savedStatuses: store.loadingParallelMap.onPatchAssignmentStatus,
    deleted: store.loadingParallelMap.onDeleteAssignment,
    onPatchAssignmentStatus: store.onPatchAssignmentStatus,
    onDeleteAssignment: store.onDeleteAssignment,
  }))
  // delete_event holds the ids that canAdminAssignment compares with the first scout. While it is
  // undefined, an assignment can be changed by its own first scout alone.
  const { deletable, onLazyGetUserCalendarPermissions } = useScouting((scouting) => ({
    deletable: scouting.calendarUserPermissions?.permissions.delete_event,
    onLazyGetUserCalendarPermissions: scouting.onLazyGetUserCalendarPermissions,
  }))
  const snapshots = usePerfbiSnapshots(
    ({ snapshotsMap }) => snapshotsMap[getSnapshotGameKey(game.event.id, game.context)]?.snapshots,
  )
  const now = usePresentMinute()
  // Holds the id and not the assignment, so the slide gets the present record after each change of
  // the game, and none once the assignment is gone.
  const [shownId, setShownId] = useState<string | null>(null)
  const isScouting = game.context === GameContext.Scouting
  // Permissions are asked for in scouting games alone. The rejection is caught because the list
  // can do without them and go by ownership.
  useEffect(() => {
    if (isScouting) onLazyGetUserCalendarPermissions().catch(noOp)
  }, [isScouting, onLazyGetUserCalendarPermissions])

  const assignments = sortAssignments(game.children, preSelectedAssignationId)
  const hasStarted = isGameIsInPast(game.event.startDate, now)
  const add = (isReport: boolean) => navigation.onNavigateToScoutingEventWizard(null, isReport)
  // Has to come after the hooks above. Returning before one of them would change their number when
  // the first assignment is added.
  if (assignments.length === 0) return <NoAssignments hasStarted={hasStarted} onAdd={add} />

  // Any scout of the assignment counts here, while hasOwn looks at the first one. With scouts A
  // and B, B may fill the report, but the assignment isn't B's own.
  const isAssigned = ({ scouts }: ScoutEvent) => scouts.some(({ id }) => id === connectedUserId)
  // Also moves the add buttons: above the cards while the user has no assignment, below them
  // afterwards.
  const hasOwn = assignments.some(({ scouts }) => scouts[0]?.id === connectedUserId)
  const snapshotCounts = countSnapshots(snapshots)
  const shown = assignments.find(({ event }) => event.id === shownId)
  const buttons = enabledAddButtons && <AddAssignmentButtons hasOwn={hasOwn} hasStarted={hasStarted} onAdd={add} />
  return (
    <View style={styles.list}>
      {!hasOwn && buttons}
      <Grid container spacing={VIEW_SPACING}>
        {assignments.map((assignment) => {
          // With 2 assignments both cards show their questionnaire inline; with 3 just the
          // preselected one does. From the lg width up, 2 dense cards take 6 of 12 columns each,
          // and a single one all 12.
          const { id, title } = assignment.event
          return (
            <Grid key={id} item xs={12} lg={isDense && assignments.length > 1 ? 6 : 12}>
              <GameScoutAssignmentCard
                assignment={assignment}
                connectedUserId={connectedUserId}
                canAdminEvent={canAdminAssignment(assignment, connectedUserId, deletable)}
                isAssigned={isAssigned(assignment)}
                isDense={isDense}
                hideDeleteEdit={hideDeleteEdit}
                displayInlineQuestionnaire={assignments.length <= fewAssignments || id === preSelectedAssignationId}
                loadingStatusMap={getSavedStatuses(id, savedStatuses)}
                loadingDelete={Boolean(deleted[id])}
                snapshotCount={snapshotCounts[id]}
                navigation={navigation}
                onStatusChange={(key, status) => onPatchAssignmentStatus(id, key, status)}
                onEdit={() => navigation.onNavigateToScoutingEventWizard(id, false, title ?? undefined)}
                onDelete={() => onDeleteAssignment(id)}
                onPressQuestionnaire={() => setShownId(id)}
              />
            </Grid>
          )
        })}
      </Grid>
      {hasOwn && buttons}
      <GameAssignationQuestionnaireSlide
        assignment={shown}
        isAssigned={Boolean(shown && isAssigned(shown))}
        navigation={navigation}
        onClose={() => setShownId(null)}
      />
    </View>
  )
}

const styles = StyleSheet.create({ list: { gap: VIEW_SPACING } })
