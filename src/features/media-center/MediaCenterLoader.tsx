/*
 * Sets the header of the media center and renders its children unchanged. With several media
 * centers in the context, the header shows the label of the current one and a button to choose
 * another; with one or none, it shows the menu name and no button.
 */
import { type ReactNode, useContext, useEffect, useEffectEvent } from 'react'
import { MediaCenterContext } from '#/club/media-center/MediaCenterContext'
import { translate as translateApp } from '#/i18n/app'
import { translateMenu } from '#/i18n/labels'
import { Navigation } from '#/navigation/Navigation'
import { IconButton } from '#/ui/components/IconButton'

type Props = {
  navigation: Parameters<typeof Navigation.onSetOptions>[0]
  onOpenMediaCenters: () => void
  children: ReactNode
}

/** Names the media center in the header, where there is a choice. */
export const MediaCenterLoader = ({ navigation, onOpenMediaCenters, children }: Props) => {
  const { mediaCenters, mediaCenterId } = useContext(MediaCenterContext)
  // Keeps the callback out of the dependencies: the button calls the latest one, while a new
  // function from the parent does not set the options again.
  const open = useEffectEvent(onOpenMediaCenters)
  useEffect(() => {
    const hasChoice = mediaCenters.length > 1
    // Undefined when the id matches no media center, and the header then falls back to the menu
    // name.
    const current = mediaCenters.find(({ id }) => id === mediaCenterId)
    Navigation.onSetOptions(navigation, {
      // As a tab, it keeps its name in the bar.
      title: translateMenu('media-center'),
      headerTitle: (hasChoice && current?.label) || translateMenu('media-center'),
      headerRight: () =>
        hasChoice ? (
          <IconButton
            variant="ghost"
            iconName="chevron-down"
            accessibilityLabel={translateApp('media-center.mediaCenters')}
            onPress={() => open()}
          />
        ) : null,
    })
  }, [navigation, mediaCenters, mediaCenterId])
  return children
}
