/*
 * Sets up the screen around the folder browser and connects its callbacks to the app's navigation.
 * Opening a folder looks at the route history first, so going to a folder that is already open
 * closes the screens above it instead of stacking another one.
 */
import { openSharingEditor } from '#/club/sharing/openSharingEditor'
import { AppFeature } from '#/model/enums'
import { Navigation } from '#/navigation/Navigation'
import { FeatureUpdater } from '#/navigation/views/FeatureUpdater'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { countScreensToFolder } from './folderNavigation'
import { ScoutingShortlistListFolders } from './ScoutingShortlistListFolders'

const openFolder = (folderId: string | null, label: string | null) => {
  // For a history of tab, folder A, folder B, going to A gives 3 - 1 - 1 = 1 screen to close.
  const count = countScreensToFolder(Navigation.getNavigationRouteHistory(), folderId)
  // A count of 0 means the folder is already in front: nothing is closed, and nothing is opened
  // since 0 is not null.
  if (count) Navigation.onPop(count)
  if (count === null) Navigation.onNavigate('ScoutingShortlistFolders', { folderId, label: label ?? undefined })
}

/** One folder of shortlists; without an id the top. */
export const ScoutingShortlistFoldersRoot = ({ isTab, folderId }: { isTab?: boolean; folderId?: string | null }) => (
  <ScreenWrapper haveNavigationBottom={isTab}>
    <ViewWrapper disabledPadding>
      <FeatureUpdater featureId={AppFeature.Scouting}>
        <ScoutingShortlistListFolders
          folderId={folderId ?? null}
          onNavigateToFolder={openFolder}
          onNavigateToShortlist={(shortlistId, label) =>
            Navigation.onNavigate('ScoutingShortlist', { shortlistId, label })
          }
          onNavigateToManageSharing={(id) => openSharingEditor('shortlist-folder', id)}
        />
      </FeatureUpdater>
    </ViewWrapper>
  </ScreenWrapper>
)
