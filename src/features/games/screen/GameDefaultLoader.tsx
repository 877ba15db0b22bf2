/*
 * Stands between the game's store and its tabs. It reads the loading and error maps to decide
 * whether a spinner or an error covers the tabs, and an effect puts the title and
 * GameHeaderButtons into the header of the given screen. The buttons report an action back to this
 * effect, which navigates, calls the store or opens another copy of the game. It has to be
 * rendered inside the providers of the game store, the scouting store and the session.
 */
import type { NavigationProp } from '@react-navigation/native'
import { type ReactNode, useEffect } from 'react'
import type { GameV2 } from '#/club/games/gameRecords'
import { useScouting } from '#/club/scouting/ScoutingContext'
import { translate as translateApp } from '#/i18n/app'
import { translate } from '#/i18n/toolkit'
import { CalendarEventTypes, GameContext } from '#/model/enums'
import { Navigation } from '#/navigation/Navigation'
import type { RouteParams } from '#/navigation/routes'
import { CenterView } from '#/navigation/views/CenterView'
import { CoveredContent } from '#/navigation/views/CoveredContent'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { noOp } from '#/session/PreferenceManager'
import { useSdk } from '#/session/SdkContext'
import { askToDelete } from '#/ui/components/askToDelete'
import { Spinner } from '#/ui/components/Spinner'
import { useGameV2 } from '../GameV2Context'
import { GameHeaderButtonAction as Action, GameHeaderButtons } from './GameHeaderButtons'
import { useOpenGameCopy } from './useOpenGameCopy'

type Props = {
  /** The screen whose header shows what can be done with the game. */
  navigation: NavigationProp<RouteParams>
  /**
   * Goes before the game's own title, so the header can have a name before the game is loaded. An
   * empty label counts as none.
   */
  defaultLabel?: string | null
  children: ReactNode
}

/**
 * Holds the four switch actions, which are the ones the switch statement below leaves to its
 * default case. A new action without a case of its own would end up there with an undefined
 * target.
 */
const targets: Partial<Record<Action, GameContext>> = {
  [Action.SwitchToOfficial]: GameContext.Official,
  [Action.SwitchToScouting]: GameContext.Scouting,
  [Action.SwitchToPerformance]: GameContext.Performance,
  [Action.SwitchToAnalysis]: GameContext.Analysis,
}

const confirmDeletion = ({ info }: GameV2, onConfirm: () => void) => {
  // Missing contexts count as none. With ['scouting', 'performance'] the message is the one for a
  // single context, with ['performance'] the general one.
  const hasOtherContexts = (info.contexts?.length ?? 0) > 1
  askToDelete({
    title: translate('game.delete.title'),
    message: translate(hasOtherContexts ? 'game.delete.description_context' : 'game.delete.description'),
    onDelete: onConfirm,
  })
}

/** Shows the tabs of a game once it is there, and in the header what can be done with it. */
export const GameDefaultLoader = ({ navigation, defaultLabel, children }: Props) => {
  const { lockerModeEnabled, connectedUserId } = useSdk()
  const calendarUserPermissions = useScouting((scouting) => scouting.calendarUserPermissions)
  // The two maps are reduced to flags here. Fetching and deleting cover the tabs, whereas
  // refreshing and synchronising only affect the header buttons.
  const store = useGameV2(({ loadingMap, errorMap, ...value }) => ({
    game: value.game,
    gamePermissions: value.gamePermissions,
    hasResynchGame: value.hasResynchGame,
    isBusy: Boolean(loadingMap.onGetAllGame || loadingMap.onDeleteGame),
    isRefreshing: Boolean(loadingMap.onRefreshGame),
    isLoadingResynch: Boolean(loadingMap.onResyncOfficialGame),
    hasFailed: Boolean(errorMap.onGetAllGame || errorMap.onRefreshGame),
    onGetAllGame: value.onGetAllGame,
    onDeleteGame: value.onDeleteGame,
    onResyncOfficialGame: value.onResyncOfficialGame,
  }))
  // Taken apart because the selector builds a new object each time it runs. The effect below
  // depends on the single values instead of that object.
  const { game, gamePermissions, isBusy, isRefreshing, isLoadingResynch, hasFailed, hasResynchGame } = store
  const { onGetAllGame, onDeleteGame, onResyncOfficialGame } = store
  const openCopy = useOpenGameCopy()

  // The header belongs to the navigator, so its buttons don't follow this component's renders. The
  // options are set again whenever a value used in them changes, and a value missing from the
  // dependencies would leave old buttons or old handlers in the header.
  useEffect(() => {
    const onPressAction = (action: Action, eventId?: string, eventType?: CalendarEventTypes) => {
      if (!game) return
      const gameGroupingId = game.event.id
      switch (action) {
        case Action.Edit:
          // An assignment opens in the scouting wizard under its own id, with the game as its
          // group. Any other choice, or none, opens the game itself in its current context.
          if (eventType === CalendarEventTypes.ScoutingEvent)
            Navigation.onNavigate('ScoutingEventWizard', { eventId, gameGroupingId })
          else Navigation.onNavigate('GameWizard', { gameId: gameGroupingId, injectedContext: game.context })
          break
        case Action.StartReport:
        case Action.AddAssignation:
          // Both actions share the wizard, and only isReport tells a report from a new assignment.
          Navigation.onNavigate('ScoutingEventWizard', { isReport: action === Action.StartReport, gameGroupingId })
          break
        case Action.Resynch:
          onResyncOfficialGame()
          break
        case Action.Delete:
          // The store is called only from the confirmation, never by the press itself.
          confirmDeletion(game, () => onDeleteGame())
          break
        default:
          openCopy(targets[action])
      }
    }
    Navigation.onSetOptions(navigation, {
      title: defaultLabel || game?.event.title || translateApp('event'),
      // No buttons are given before the game is there or in locker mode. After a failure they stay
      // visible but disabled.
      headerRight: () =>
        game && !lockerModeEnabled ? (
          <GameHeaderButtons
            game={game}
            gamePermissions={gamePermissions}
            disabled={isBusy || isRefreshing || hasFailed}
            isResynchDisabled={hasResynchGame}
            isLoadingResynch={isLoadingResynch}
            connectedUserId={connectedUserId}
            calendarUserPermissions={calendarUserPermissions}
            onPressAction={onPressAction}
          />
        ) : null,
    })
  }, [
    navigation,
    defaultLabel,
    game,
    gamePermissions,
    isBusy,
    isRefreshing,
    hasFailed,
    hasResynchGame,
    isLoadingResynch,
    lockerModeEnabled,
    connectedUserId,
    calendarUserPermissions,
    openCopy,
    onDeleteGame,
    onResyncOfficialGame,
  ])

  // A refresh isn't part of this, so the tabs stay in view while it runs. A retry after a failure
  // shows the spinner, because being busy goes before having failed.
  const isReady = Boolean(game) && !isBusy && !hasFailed
  // The children stay mounted under the cover as long as there is a game, so a reload or a failure
  // doesn't discard what was typed in a tab. Without a game they aren't rendered at all.
  return (
    <CoveredContent
      cover={
        !isReady && (
          <CenterView>
            {hasFailed && !isBusy ? (
              <ErrorComponent
                title={translateApp('error')}
                message={translateApp('game.e_init')}
                onReload={() => onGetAllGame().catch(noOp)}
              />
            ) : (
              <Spinner />
            )}
          </CenterView>
        )
      }
    >
      {game && children}
    </CoveredContent>
  )
}
