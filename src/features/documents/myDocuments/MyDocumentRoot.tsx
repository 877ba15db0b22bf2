/*
 * Wraps the shared documents list in a screen and connects it to navigation: pressed visuals open
 * the gallery at the chosen index, and pressed entities go to their own screen. Players come from
 * their context, and the coach flag of the session decides whether the list works as for an admin.
 */
import { DocumentsList } from '#/club/documents/list/DocumentsList'
import { onNavigateToDocumentEntity } from '#/club/documents/onNavigateToDocumentEntity'
import { usePlayers } from '#/club/players/PlayersContext'
import { FileContext, FileType } from '#/model/enums'
import { Navigation } from '#/navigation/Navigation'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { useAppContext } from '#/session/AppContext'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { useTheme } from '#/ui/theme/useTheme'

/** Without ids it stands for all that the user may see. */
const ownDocuments = { type: FileType.Player, context: FileContext.Hpt }

/** The user's documents of the account, as a tab or as a screen of its own. */
export const MyDocumentRoot = ({ type }: { type: 'Stack' | 'BottomTab' }) => {
  const { background } = useTheme()
  const { isCoach } = useAppContext()
  // Selects just the players, of whom the list then gets no more than ids and names.
  const players = usePlayers((context) => context.players)
  // Decides who keeps clear of the device's edges: a tab has navigation below it and pads the top
  // in the navigation color, while a stack screen pads the bottom.
  const isTab = type === 'BottomTab'
  return (
    <ScreenWrapper haveNavigationBottom={isTab}>
      <ViewWrapper
        disabledPadding
        style={{ backgroundColor: background.default }}
        safeAreaProps={
          isTab ? { safeAreaTop: true, style: { backgroundColor: background.navigation } } : { safeAreaBottom: true }
        }
      >
        <DocumentsList
          entity={ownDocuments}
          isAdmin={isCoach}
          enabledFilters
          displayEntity
          users={players.map(({ userId, playerId, firstName, lastName }) => ({
            userId,
            playerId,
            firstName,
            lastName,
          }))}
          onNavigateVisuals={(visuals, initialIndex) => Navigation.onNavigate('Gallery', { visuals, initialIndex })}
          onPressEntity={onNavigateToDocumentEntity}
        />
      </ViewWrapper>
    </ScreenWrapper>
  )
}
