/*
 * Configures the local store behind the footer of a scouting event, where the user changes the
 * statuses of an assignment. The state starts as a copy of the event's assignment data, a patch
 * sends one key to the server and writes it into that state, and a message tells the rest of the
 * app. When the event prop changes, the state is read from it again.
 */
import type { APIClient } from '#/api/APIClient'
import { onPatchScoutingEventStatus } from '#/api/services/scouting'
import type { AssignationData, CalendarEvent } from '#/club/events/eventRecords'
import { pubSubNotifyAssignationStatus } from '#/club/scouting-events/assignationMessages'
import type { AssignmentStatusKey } from '#/club/scouting-events/GameScoutAssignmentStatuses'
import { translate } from '#/i18n/toolkit'
import { ConflictPolicy, type StoreConfig } from '#/store/useLocalStore'

type State = { data: AssignationData }
type Props = { event: CalendarEvent; dao: APIClient; accountSubscriptionId: string | null | undefined }
type Actions = { onPatchAssignmentStatus: (key: AssignmentStatusKey, value: string | null) => void }

const readData = ({ event }: Props): State => ({ data: event.additionalData.assignationData ?? { reportType: null } })

export const configUserCalendarEventFooterScoutEvent: StoreConfig<State, Props, Actions> = {
  name: 'UserCalendarEventFooterScoutEvent',
  getInitialState: readData,
  onPropsChange: { getDeps: ({ event }) => [event], effects: ({ p }) => readData(p) },
  actions: {
    onPatchAssignmentStatus: {
      conflictPolicy: ConflictPolicy.PARALLEL,
      // The key identifies the request, so patches of two different statuses are told apart.
      getPromiseId: (key) => key,
      getPromise: ({ p, args: [key, value] }) =>
        onPatchScoutingEventStatus(p.dao, p.accountSubscriptionId, p.event.id, { [key]: { value } }),
      // Spreads the present data first, so the other statuses keep their values.
      effects: ({ s, args: [key, value] }) => ({ data: { ...s.data, [key]: value } }),
      sideEffects: ({ p, args: [key, value] }) => pubSubNotifyAssignationStatus(p.event.id, key, value),
      getErrorMessage: () => translate('game.assignments.e_patch_status'),
    },
  },
}
