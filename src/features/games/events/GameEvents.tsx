/*
 * Shows the events of the open game as a timeline, with the bar and the sheets through which they
 * are added, changed and deleted. EventsOfGame draws on the store of the game and that of its
 * events, and passes both into a local store, which starts the loading and knows which sheet is
 * open. The timeline is computed anew from the raw event actions at each render. A press goes to
 * the local store, whose state opens the matching sheet, and from there the way leads to the
 * wizard, a player or the deletion.
 */
import { StyleSheet, View } from 'react-native'
import { filterRegularPeriodsFromFull, findFullPeriod } from '#/club/games/gameDurations'
import type { GameV2 } from '#/club/games/gameRecords'
import type { UserInfo } from '#/club/people/personRecords'
import { translate } from '#/i18n/toolkit'
import { GameContext, MinorAppFeature } from '#/model/enums'
import { CenterView } from '#/navigation/views/CenterView'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { FeatureUpdater } from '#/navigation/views/FeatureUpdater'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { SlideActions } from '#/ui/components/SlideActions'
import { Spinner } from '#/ui/components/Spinner'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { useGameEvents } from '../GameEventsContext'
import { useGameV2 } from '../GameV2Context'
import { GamePeriodsDetailsModal } from '../periods/GamePeriodsDetailsModal'
import { BottomNavigationCard } from './BottomNavigationCard'
import { EventSvgIcon } from './EventSvgIcon'
import { translateFormLabel } from './eventLabels'
import { listOfferedTypes } from './eventTypes'
import { GameEventSheet } from './GameEventSheet'
import { GameEventsAddButtons } from './GameEventsAddButtons'
import { GameEventsHeader } from './GameEventsHeader'
import { GameEventsView } from './GameEventsView'
import { GameEventTimer } from './GameEventTimer'
import { configGameEvents, type NavigateToEventForm } from './gameEventsTabStore'
import { computeTimeline, type TimelineEvent } from './gameTimeline'

export type GameEventsProps = {
  /**
   * Without it, editing from the sheet does nothing.
   */
  onNavigateToEventForm?: NavigateToEventForm
  onNavigateToPlayer?: (player: UserInfo, teamId: string | null) => void
  isEditable?: boolean
  /** Embedded in a page: the bare events, densely. */
  simpleMode?: boolean
  /**
   * Draws nothing at all for a game without events, once loading is done.
   */
  hideEmpty?: boolean
  hideComments?: boolean
}

/** The events of the open game. */
export const GameEvents = (props: GameEventsProps) => {
  // The inner component is mounted when there is a game, so its hooks can rely on one.
  const game = useGameV2(({ game }) => game)
  return (
    <FeatureUpdater
      featureId={MinorAppFeature.GameEventsTimeline}
      featureTitle={translate('game.timeline')}
      isPart={props.simpleMode}
    >
      {game && <EventsOfGame {...props} game={game} />}
    </FeatureUpdater>
  )
}

const EventsOfGame = ({ game, ...props }: GameEventsProps & { game: GameV2 }) => {
  const { isEditable, simpleMode, hideEmpty, hideComments, onNavigateToEventForm, onNavigateToPlayer } = props
  const { locale } = useSdk()
  const gameStore = useGameV2((store) => ({
    sportDescriptor: store.sportDescriptor,
    owningTeamSide: store.owningTeamSide,
    canFork: store.gamePermissions.canFork,
    canManagePeriods: store.gamePermissions.canManagePeriods,
    isRefreshing: Boolean(store.loadingMap.onRefreshGame),
    onGetGameSportDescriptor: store.onGetGameSportDescriptor,
    onFork: store.onFork,
    onShowPeriodModal: store.onShowPeriodModal,
  }))
  // The deletion belongs to this shared store, so its progress is read here and not from the
  // loadingMap of the local one.
  const eventStore = useGameEvents((store) => ({
    eventActions: store.eventActions,
    eventUsers: store.eventUsers,
    timer: store.timer,
    isDeleting: Boolean(store.loadingMap.onDeleteGameEvent),
    onGetGameEvents: store.onGetGameEvents,
    onDeleteGameEvent: store.onDeleteGameEvent,
  }))
  const { sportDescriptor, owningTeamSide } = gameStore
  // The actions of the local store work with what is handed in here, such as onGetGameEvents,
  // onFork and onNavigateToEventForm.
  const { state, actions, loadingMap, errorMap } = useLocalStore(configGameEvents, {
    ...gameStore,
    ...eventStore,
    game,
    onNavigateToEventForm,
  })

  // Embedded in a page, the bare spinner takes no more room than it needs; as a tab it is centred.
  if (loadingMap.onInit) {
    return simpleMode ? (
      <Spinner />
    ) : (
      <CenterView style={styles.loading}>
        <Spinner />
      </CenterView>
    )
  }
  // Comes after the check for loading, so a retry shows the spinner even if the old error is still
  // set.
  if (errorMap.onInit)
    return (
      <ErrorComponent
        isSmall
        message={translate('game.e_game_events')}
        onReload={() => actions.onInit()}
        style={!simpleMode && styles.card}
      />
    )

  const { home, away } = game.teams
  const { periods } = game.info
  // Event actions carry a team id while the timeline speaks of sides; this id links the two. It is
  // null for a game without a home team.
  const homeTeamId = home?.team?.teamId ?? null
  const events = computeTimeline(
    eventStore.eventActions,
    sportDescriptor?.events,
    homeTeamId,
    locale,
    eventStore.eventUsers,
    periods,
  )
  // Stands below the hooks, which have to run in the same order at each render.
  if (events.length === 0 && hideEmpty) return null

  // The full period gives the header its score, and its parts decide whether events can be
  // entered: without a regular period the bar stays away, and whoever may edit and manage periods
  // is offered to add one instead.
  const fullPeriod = findFullPeriod(periods)
  const hasRegularPeriods = filterRegularPeriodsFromFull(fullPeriod).length > 0
  const types = listOfferedTypes(sportDescriptor, locale)
  // Leads back from the side of an event to its team, which the wizard and the player's page are
  // given.
  const getTeamId = ({ side }: TimelineEvent) => game.teams[side]?.team?.teamId ?? null
  // Looked up by id, as the state holds just the id of the team whose sheet is open.
  const openSheetTeam = [home, away].find((side) => side?.team?.teamId === state.slideTeamId)?.team

  // Both sides get the same buttons, mirrored for the away team, with the clock between them. The
  // counts are looked up by team id, so the two sides can differ.
  const renderAddButtons = (side: 'home' | 'away') => {
    const { teamId, name } = game.teams[side]?.team ?? {}
    // An empty half keeps its share of the row; without it the clock would slide out of the
    // middle.
    if (!teamId) return <View style={styles.side} />
    return (
      <GameEventsAddButtons
        teamName={name}
        types={types}
        counts={state.lastTypes[teamId]}
        locale={locale}
        isMirrored={side === 'away'}
        onShowAllTypes={() => actions.onShowSlideTeamEvents(teamId)}
        onPressType={(eventType) => actions.onPressAddEvent(teamId, eventType)}
      />
    )
  }

  // Calling onPressEvent without an event, or onShowSlideTeamEvents with null, closes the sheet in
  // question. After a deletion the sheet closes whether it succeeded or failed, since finally runs
  // in both cases. The side colour is passed for a performance game alone; elsewhere it is null.
  return (
    <>
      <GameEventsView
        game={game}
        events={events}
        simpleMode={simpleMode}
        isEditable={isEditable}
        hideComments={hideComments}
        isGameRefreshing={gameStore.isRefreshing}
        onAddPeriod={
          isEditable && !hasRegularPeriods && gameStore.canManagePeriods ? gameStore.onShowPeriodModal : undefined
        }
        onFork={gameStore.canFork ? () => actions.onForkForGameEvents() : undefined}
        isForking={Boolean(loadingMap.onForkForGameEvents)}
        onRefresh={() => actions.onRefresh()}
        onPressEvent={actions.onPressEvent}
        onPressPeriod={() => actions.onDisplayHidePeriods()}
        renderHeader={
          <GameEventsHeader
            game={game}
            score={fullPeriod?.score}
            sideColor={game.context === GameContext.Performance ? owningTeamSide : null}
            onPressScore={() => actions.onDisplayHidePeriods()}
          />
        }
        renderFooter={
          isEditable && types.length > 0 && hasRegularPeriods ? (
            <BottomNavigationCard disabledPadding>
              <View style={styles.bar}>
                {renderAddButtons('home')}
                <GameEventTimer />
                {renderAddButtons('away')}
              </View>
            </BottomNavigationCard>
          ) : null
        }
      />
      <SlideActions
        isOpen={Boolean(state.slideTeamId)}
        onClose={() => actions.onShowSlideTeamEvents(null)}
        title={openSheetTeam?.name}
        options={types.map((descriptor) => ({
          id: descriptor.type,
          text: translateFormLabel(descriptor, locale),
          icon: <EventSvgIcon svg={descriptor.iconSvg} />,
          iconColor: descriptor.color ?? undefined,
          // The check narrows the type: the options can be pressed while the sheet is open, and
          // then a team is set.
          action: () => state.slideTeamId && actions.onPressAddEvent(state.slideTeamId, descriptor.type),
        }))}
      />
      <GameEventSheet
        event={state.slideEvent}
        isDeleting={eventStore.isDeleting}
        onClose={() => actions.onPressEvent()}
        onEdit={(event) => onNavigateToEventForm?.(getTeamId(event) ?? '', game.eventId, event.type, event.id)}
        onDelete={({ id, type }) => eventStore.onDeleteGameEvent(id, type).finally(() => actions.onPressEvent())}
        onPressPlayer={onNavigateToPlayer && ((player, event) => onNavigateToPlayer(player, getTeamId(event)))}
      />
      {state.displayPeriods && (
        <GamePeriodsDetailsModal game={game} onCloseModal={() => actions.onDisplayHidePeriods()} />
      )}
    </>
  )
}

const styles = StyleSheet.create({
  loading: { minHeight: 100 },
  card: { margin: VIEW_SPACING },
  bar: { flexDirection: 'row', alignItems: 'center', padding: VIEW_SPACING },
  side: { flex: 1 },
})
