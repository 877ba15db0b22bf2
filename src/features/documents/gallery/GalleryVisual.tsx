/*
 * Shows one visual on a full page, by the kind that its MIME type gives: a player for videos, a
 * zoomable picture for images, and a download view for the rest. Videos first need a signed
 * address. The player and the picture both report failure through `fail`, which replaces them with
 * a broken-image icon.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { GalleryDownload } from '#/club/documents/GalleryDownload'
import { getVisualKind } from '#/club/documents/visualKinds'
import { useSignedAddress } from '#/session/useSignedAddress'
import type { GalleryVisual as Visual } from '#/ui/components/GalleryContext'
import { Icon } from '#/ui/components/Icon'
import { Spinner } from '#/ui/components/Spinner'
import { VideoPlayer } from '#/ui/video/VideoPlayer'
import { ZoomableImage } from './ZoomableImage'

type Props = {
  visual: Visual
  /** The page is the current one. */
  focused: boolean
  /** Stops and resumes paging. */
  onDisabledScroll: (isDisabled: boolean) => void
}

const color = '#ffffff'
/**
 * Has no entries for videos and images, because both return before the lookup at the end.
 */
const fileIcons = { pdf: 'file-pdf-box', link: 'link', file: 'file' }

export const GalleryVisual = ({ visual, focused, onDisabledScroll }: Props) => {
  // Nothing sets this back, so a failed visual keeps its icon until the component is mounted anew.
  const [hasFailed, setHasFailed] = useState(false)
  const { url, mimeType, label } = visual
  const kind = getVisualKind(mimeType)
  // Hooks must run on each render, so the other kinds pass null instead of skipping the call.
  const videoAddress = useSignedAddress(kind === 'video' ? url : null)
  const fail = () => setHasFailed(true)
  if (hasFailed) {
    return (
      <View role="img" aria-label={label} style={styles.centered}>
        <Icon name="image-broken-variant" size={50} color={color} />
      </View>
    )
  }
  if (kind === 'video') {
    // A video with a url waits for its signed address here. Without a url there is nothing to wait
    // for, and the player gets an undefined source.
    if (url && !videoAddress) {
      return (
        <View style={styles.centered}>
          <Spinner />
        </View>
      )
    }
    return (
      <VideoPlayer
        sourceUri={videoAddress ?? undefined}
        videoLabel={label}
        isVisible={focused}
        enabledAutoPlay
        onError={fail}
      />
    )
  }
  if (kind === 'image') {
    return (
      <ZoomableImage url={url} label={label} focused={focused} onDisabledScroll={onDisabledScroll} onError={fail} />
    )
  }
  return <GalleryDownload visual={visual} color={color} iconName={fileIcons[kind]} />
}

const styles = StyleSheet.create({ centered: { flex: 1, alignItems: 'center', justifyContent: 'center' } })
