import { MinorAppFeature } from '#/model/enums'
import { FeatureUpdater } from '#/navigation/views/FeatureUpdater'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import type { GalleryVisual } from '#/ui/components/GalleryContext'
import { ScoutingOldReportsView } from './ScoutingOldReportsView'
import { configScoutingOldReports, type OldReportsProps } from './scoutingOldReportsStore'

/** What a report leads to. Without a way to them, game and player aren't offered, and no file opens. */
export type OldReportsNavigation = {
  onNavigateToFixture?: (groupingId: string) => void
  onNavigateToPlayer?: (userId: string, label: string) => void
  onNavigateToGallery?: (visual: GalleryVisual) => void
}

type Props = OldReportsNavigation & Pick<OldReportsProps, 'userId' | 'gameFixtureId'>

/** The account's reports from before the app had its own: all, or those of a player or a game. */
export const ScoutingOldReports = (props: Props) => (
  <FeatureUpdater featureId={MinorAppFeature.ScoutingOldReports}>
    <List {...props} />
  </FeatureUpdater>
)

const List = ({ userId, gameFixtureId, ...navigation }: Props) => {
  const { dao, accountSubscriptionId } = useSdk()
  const { state, actions, loadingMap, errorMap } = useLocalStore(configScoutingOldReports, {
    dao,
    accountSubscriptionId,
    userId,
    gameFixtureId,
  })
  return (
    <ScoutingOldReportsView
      {...state}
      {...actions}
      {...navigation}
      loading={Boolean(loadingMap.onGetReports)}
      haveError={Boolean(errorMap.onGetReports)}
      isRefreshing={Boolean(loadingMap.onRefresh)}
      loadingDownloadXML={Boolean(loadingMap.onDownloadXML)}
      onShowPDF={(url, label) => navigation.onNavigateToGallery?.({ url, mimeType: 'application/pdf', label })}
    />
  )
}

export default ScoutingOldReports
