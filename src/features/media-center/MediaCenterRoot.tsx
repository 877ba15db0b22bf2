/*
 * Joins the home of the media center to the navigation and to the choice of a media center. The
 * header button set by MediaCenterLoader opens the sheet, a row of the sheet asks the context for
 * another media center, and the header follows because it reads the same context. Presses on the
 * home become moves to the screens for categories, whole lists and documents.
 */
import { useNavigation } from '@react-navigation/native'
import { useContext } from 'react'
import { MediaCenterContext } from '#/club/media-center/MediaCenterContext'
import { SelectItem } from '#/forms/SelectItem'
import { translate as translateApp } from '#/i18n/app'
import { AppFeature } from '#/model/enums'
import { Navigation } from '#/navigation/Navigation'
import { FeatureUpdater } from '#/navigation/views/FeatureUpdater'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { Slide } from '#/ui/components/Slide'
import { useShowHideModal } from '#/ui/components/useShowHideModal'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { MediaCenter } from './MediaCenter'
import { MediaCenterLoader } from './MediaCenterLoader'

/** The media center, as a tab or as a screen of its own. */
export const MediaCenterRoot = ({ isTab = false }: { isTab?: boolean }) => {
  const navigation = useNavigation()
  const { mediaCenters, mediaCenterId, onMediaCenterChange } = useContext(MediaCenterContext)
  const [isOpen, open, close] = useShowHideModal()
  // The isTab flag works in two opposite ways: a tab tells ScreenWrapper of the navigation at the
  // bottom, a screen of its own asks for the safe area there instead. Further down, the category
  // id is undefined for the lists of the home and set for a pressed category.
  return (
    <ScreenWrapper haveNavigationBottom={isTab}>
      <ViewWrapper disabledPadding safeAreaProps={{ safeAreaBottom: !isTab }}>
        <FeatureUpdater featureId={AppFeature.MediaCenter}>
          <MediaCenterLoader navigation={navigation} onOpenMediaCenters={open}>
            <MediaCenter
              onPressSeeCategories={() => Navigation.onNavigate('MediaCenterAllCategories')}
              onPressSeeAll={(listType, categoryId) =>
                Navigation.onNavigate('MediaCenterSeeAll', { listType, categoryId })
              }
              onPressSeeDetails={(documentId, listType) =>
                Navigation.onNavigate('MediaCenterDocumentDetails', { documentId, listType })
              }
            />
          </MediaCenterLoader>
          <Slide isOpen={isOpen} onClose={close} title={translateApp('media-center.mediaCenters')}>
            {mediaCenters.map(({ id, label }) => (
              <SelectItem
                key={id}
                item={{ value: id, label }}
                selected={id === mediaCenterId}
                onSelect={() => {
                  // The choice applies at once, without a confirmation; picking the selected media
                  // center again calls the change too.
                  onMediaCenterChange(id)
                  close()
                }}
              />
            ))}
          </Slide>
        </FeatureUpdater>
      </ViewWrapper>
    </ScreenWrapper>
  )
}
