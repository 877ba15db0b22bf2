/*
 * Puts together the events view: the list and, for those who may edit, an add button, a slide of
 * event kinds and the wizard. The game's store provides the events and the requests, while a local
 * store remembers what is open and selected. Adding goes from the button to the slide and on to
 * the wizard; pressing a row leads straight to the wizard with that row's event.
 */
import { StyleSheet, View } from 'react-native'
import { useAccount } from '#/club/account/AccountContext'
import { translate } from '#/i18n/toolkit'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { IconButton } from '#/ui/components/IconButton'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { useLegacyGame } from '../LegacyGameContext'
import { AddEventSlide } from './AddEventSlide'
import { EventWizard } from './EventWizard'
import { GameEventsList } from './GameEventsList'
import { listGameEvents } from './gameEventSections'
import { gameEventsStore } from './gameEventsStore'

/**
 * The flag is needed twice: it disables the rows of the list and keeps the adding and editing
 * parts from being rendered.
 */
export const LegacyGameEvents = ({ isEditable }: { isEditable: boolean }) => {
  const { sportId } = useSdk()
  const lineupDefinitionMap = useAccount((account) => account.lineupDefinitionMap)
  // The game may be absent, hence the optional access; listGameEvents then gets undefined.
  const { gameEvent, teamId, gameSide, lineupPlayersMap, onRefresh, onDeleteGameEvent } = useLegacyGame((store) => ({
    gameEvent: store.game?.gameEvent,
    teamId: store.teamId,
    gameSide: store.gameSide,
    lineupPlayersMap: store.lineupPlayersMap,
    onRefresh: store.onRefresh,
    onDeleteGameEvent: store.onDeleteGameEvent,
  }))
  // Deletion goes through this store's confirmation, whether it starts with a long press on a row
  // or with the wizard's delete button.
  const { state, actions } = useLocalStore(gameEventsStore, { onDeleteGameEvent })
  const { selectedTypeDefintion, selectedEvent } = state
  // onSelectEvent gets the event from a row but just a definition from the slide, which is how
  // changing differs from adding. The wizard is mounted only while it is shown and a definition is
  // selected, so closing it removes the component together with its form.
  return (
    <ViewWrapper paperBackground disabledPadding>
      <GameEventsList
        isEditable={isEditable}
        gameEvents={listGameEvents(gameEvent, teamId)}
        teamId={teamId}
        sportId={sportId}
        gameSide={gameSide}
        gamePlayersMap={lineupPlayersMap}
        lineupDefinitionMap={lineupDefinitionMap}
        onRefresh={() => onRefresh()}
        onPressEditEvent={(event) => actions.onSelectEvent(event.typeDefinition, event)}
        onPressDeleteEvent={(event) => actions.onDeleteEventConfirmation(event.id, event.type)}
      />
      {isEditable && (
        <>
          <View style={styles.add}>
            <IconButton
              iconName="plus"
              accessibilityLabel={translate('game.add_game_event')}
              onPress={() => actions.onShowAddEventModal()}
            />
          </View>
          <AddEventSlide
            isOpen={state.showAddEventModal}
            sportId={sportId}
            onSelectEvent={(definition) => actions.onSelectEvent(definition)}
            onClose={actions.onHideAddEventModal}
          />
          {state.showEventWizard && selectedTypeDefintion && (
            <EventWizard
              event={selectedEvent}
              def={selectedTypeDefintion}
              sportId={sportId}
              onClose={actions.onHideEventWizard}
              onDeleteEventConfirmation={actions.onDeleteEventConfirmation}
            />
          )}
        </>
      )}
    </ViewWrapper>
  )
}

/**
 * Absolute placement lets the button float over the list, whose footer keeps room at the end.
 */
const styles = StyleSheet.create({ add: { position: 'absolute', right: 20, bottom: 20 } })
