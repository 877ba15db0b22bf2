/*
 * Shows the card of one player under a heading, loading the record by user id when it mounts.
 * PlayerEntity draws the heading at once, and LinkedPlayer below it passes through loading,
 * failure, missing player and card. The hook gathers the session client and three loaders from
 * contexts and hands them to a local store, whose onGetPlayer serves both the first load and the
 * reload button.
 */
import type { PressFixtureAction } from '#/club/scouting/onNavigateToScoutingFixtureAction'
import { useScouting } from '#/club/scouting/ScoutingContext'
import { ScoutingPlayerCard } from '#/club/scouting-players/card/ScoutingPlayerCard'
import { useScoutingPlayerStatuses } from '#/club/scouting-players/ScoutingPlayerStatusesContext'
import { useScoutingUserData } from '#/club/scouting-players/ScoutingUserDataManagerContext'
import { translate } from '#/i18n/toolkit'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { Skeleton } from '#/ui/components/Skeleton'
import { Typography } from '#/ui/components/Typography'
import { useTheme } from '#/ui/theme/useTheme'
import { scoutingPlayerHookDecorator } from './linkedPlayerStore'

const useRetrieveScoutingPlayerInformations = (userId: string) => {
  const { dao, accountSubscriptionId } = useSdk()
  // Each selector picks a single function from its context, so this component depends on no other
  // part of those stores.
  const onLazyGetCountries = useScouting((store) => store.onLazyGetCountries)
  const onLazyGetScoutingPlayerStatuses = useScoutingPlayerStatuses((store) => store.onLazyGetScoutingPlayerStatuses)
  const onGetUserStatus = useScoutingUserData((store) => store.onGetUserStatus)
  // The store reaches the contexts only through these props; it calls no hooks itself, so whatever
  // its actions need has to be passed here.
  return useLocalStore(scoutingPlayerHookDecorator, {
    userId,
    dao,
    accountSubscriptionId,
    onLazyGetCountries,
    onLazyGetScoutingPlayerStatuses,
    onGetUserStatus,
  })
}

export type PlayerEntityProps = {
  userId: string
  onPressScoutingPlayer?: (userId: string, label: string, tab?: string) => void
  onPressScoutingPlayerCardActions?: PressFixtureAction
}

/** The player whom a note is about. */
export const PlayerEntity = ({ userId, ...presses }: PlayerEntityProps) => (
  <>
    <Typography bold>{translate('note.linked_player')}</Typography>
    <LinkedPlayer userId={userId} {...presses} />
  </>
)

const LinkedPlayer = ({ userId, onPressScoutingPlayer, onPressScoutingPlayerCardActions }: PlayerEntityProps) => {
  const { background } = useTheme()
  const { state, actions, loadingMap, errorMap } = useRetrieveScoutingPlayerInformations(userId)
  // The order of the checks matters: playerCard starts as null, so null means that the player does
  // not exist only once loading and failure are ruled out.
  if (loadingMap.onGetPlayer) return <Skeleton height={160} />
  if (errorMap.onGetPlayer) {
    return <ErrorComponent disabledBackground message={translate('player.e_get')} onReload={actions.onGetPlayer} />
  }
  if (!state.playerCard) return <Typography>{translate('note.linked_player_does_not_exist')}</Typography>
  // Without a handler for the card actions, both the actions and the shortcut are hidden, so the
  // card offers no button that would do nothing.
  const hasNoActions = !onPressScoutingPlayerCardActions
  return (
    <ScoutingPlayerCard
      player={state.playerCard}
      disabledMargin
      backgroundColor={background.default}
      displayOptions={{ useNickname: true, hideActions: hasNoActions, hideShortcut: hasNoActions }}
      onPressPlayer={onPressScoutingPlayer}
      onPressFixtureAction={onPressScoutingPlayerCardActions}
    />
  )
}
