/*
 * Lets a form hold one file, taken from the document library, the gallery or the camera, or
 * already stored. Each source runs through `pick`, which drops a quick second press, shows a
 * spinner when the answer is slow, and checks the file before `onChange` gets it. The file itself
 * stays with the parent; local state only covers the waiting and the refusal of the last pick.
 * `type` decides between a preview and a name, and what the camera may record.
 */
import { useRef, useState } from 'react'
import { type ImageStyle, type StyleProp, StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { alert } from '#/platform/alert'
import { longestDoubleTap } from '#/platform/longestDoubleTap'
import type { ImagePickerOptions } from '#/platform/mediaPickers'
import { IconButton } from '#/ui/components/IconButton'
import { Image } from '#/ui/components/Image'
import { Spinner } from '#/ui/components/Spinner'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { useGalleryColor } from '#/ui/components/useGalleryColor'
import { THEME_SPACING, THEME_SPACING_2 } from '#/ui/theme/spacing'
import { FormControlWrapper } from './FieldFrame'
import type { FormFieldProps } from './fieldProps'
import { onRequestCamera, onRequestGallery, onRequestLibraryDoc, type PickedFile } from './filePickers'
import { isFileAccepted } from './uploadRules'

/** A file that the back end has, in the form in which its feature loaded it. */
export type StoredFile = { url?: string | null; name?: string | null }

export type FileInputProps = FormFieldProps & {
  value?: PickedFile | StoredFile | null
  /**
   * Gets null when the delete button is pressed.
   */
  onChange: (file: PickedFile | null) => void
  /** "avatar" and "image" show the picture, "default" the name. */
  type?: 'avatar' | 'image' | 'default' | (string & {})
  /**
   * Checked together with `maxSize` after the pick. The pickers are not told of either limit, so a
   * user can choose a file that is then refused.
   */
  allowedMimeTypes?: readonly string[]
  maxSize?: number
  hideDelete?: boolean
  disabledCamera?: boolean
  imageContainerStyle?: StyleProp<ImageStyle>
  helperMessage?: string | null
}

/**
 * Milliseconds before the spinner appears. A picker that answers after 300 clears the timer and
 * shows none.
 */
const indicatorDelay = 500

/**
 * Stored files carry `url` and picked ones `uri`, so the cast allows reading both from either
 * shape. An empty `url` falls through to `uri`, and no file gives undefined.
 */
const getAddress = (file: FileInputProps['value']) => {
  const { url, uri } = (file ?? {}) as Partial<PickedFile & StoredFile>
  return url || uri
}

/** A picture or document of the device. */
export const FileInput = (props: FileInputProps) => {
  const { value, onChange, type = 'default', allowedMimeTypes, maxSize, disabled = false, ...others } = props
  // What is left in `frame` goes to the wrapper as it is. `error` is taken out because a refusal
  // may replace it.
  const { hideDelete, disabledCamera, imageContainerStyle, helperMessage, error, ...frame } = others
  const [isWaiting, setIsWaiting] = useState(false)
  const [isInvalid, setIsInvalid] = useState(false)
  // The start time of the running request, or 0 when none runs. A ref changes at once, so a second
  // press sees it even before the next render. Because only the time since the start counts, a
  // request that never answers blocks further presses just for `longestDoubleTap`.
  const openedAt = useRef(0)
  // A type outside the three known ones shows the name as "default" does, but has no library
  // button, and its camera takes photos and videos without asking.
  const isPicture = type === 'avatar' || type === 'image'

  // Runs one picker and uses the first file of its answer. An empty answer leaves the value alone
  // and still clears an earlier refusal.
  const pick = async (request: () => Promise<PickedFile[]>) => {
    // An iPhone never answers the first of two requests, and the wizard around would wait for it.
    if (Date.now() - openedAt.current < longestDoubleTap) return
    openedAt.current = Date.now()
    const timer = setTimeout(() => setIsWaiting(true), indicatorDelay)
    const [file] = await request()
    // Without this reset, a press right after a quick cancel would pass for a double tap and be
    // dropped.
    openedAt.current = 0
    // Both steps are needed: the timer may still be pending, or it may have fired and raised the
    // flag.
    clearTimeout(timer)
    setIsWaiting(false)
    // An empty answer is not a refusal, and the check is not run without a file.
    const isRefused = Boolean(file) && !isFileAccepted(file, { maxSize, allowedMimeTypes })
    // A refused file never reaches `onChange`, so the parent keeps its earlier value and only the
    // error line tells of the attempt.
    setIsInvalid(isRefused)
    if (file && !isRefused) onChange(file)
  }
  const pickPicture = () =>
    pick(() => onRequestGallery({ mediaTypes: ['images'], allowsMultipleSelection: false, base64: true }))
  const openCamera = (mediaTypes: ImagePickerOptions['mediaTypes'], base64: boolean) =>
    pick(() => onRequestCamera({ mediaTypes, base64 }))
  // Fields of type "default" ask first, because the answer sets both the medium and whether base64
  // content is requested: yes for a photo, no for a video.
  const chooseCamera = () => {
    if (isPicture) return openCamera(['images'], true)
    if (type !== 'default') return openCamera(['images', 'videos'], false)
    alert(translate('document_upload.media_type_pick.title'), translate('document_upload.media_type_pick.message'), [
      { text: translate('cancel'), style: 'cancel' },
      { text: translate('document_upload.media_type_pick.video'), onPress: () => openCamera(['videos'], false) },
      { text: translate('document_upload.media_type_pick.photo'), onPress: () => openCamera(['images'], true) },
    ])
  }

  // A refusal covers the error of the form until a later pick ends without one.
  const shownError = isInvalid ? { hasError: true, text: translate('document_upload.invalid_file') } : error
  return (
    <FormControlWrapper {...frame} error={shownError}>
      <View style={styles.row}>
        <View style={styles.content}>
          {isPicture ? (
            <Picture
              uri={getAddress(value)}
              isAvatar={type === 'avatar'}
              isWaiting={isWaiting}
              disabled={disabled}
              onPress={pickPicture}
              style={imageContainerStyle}
            />
          ) : (
            <FileName name={value?.name} isWaiting={isWaiting} />
          )}
        </View>
        {!hideDelete && (
          <IconButton
            isSmall
            variant="outlined"
            iconName="delete"
            disabled={!value || disabled}
            onPress={() => onChange(null)}
          />
        )}
        {type === 'default' && (
          <IconButton
            isSmall
            iconName="file"
            disabled={disabled}
            onPress={() => pick(onRequestLibraryDoc)}
            accessibilityLabel={translate('document_upload.add_file')}
          />
        )}
        <IconButton
          isSmall
          iconName="image"
          disabled={disabled}
          onPress={pickPicture}
          accessibilityLabel={translate('document_upload.open_gallery')}
        />
        {!disabledCamera && (
          <IconButton
            isSmall
            iconName="camera"
            disabled={disabled}
            onPress={chooseCamera}
            accessibilityLabel={translate('document_upload.media_type_pick.photo')}
          />
        )}
      </View>
      {helperMessage ? <Typography sub>{helperMessage}</Typography> : null}
    </FormControlWrapper>
  )
}

/**
 * The name is held to one line and may shrink, so a long one does not push the buttons out of the
 * row.
 */
const FileName = ({ name, isWaiting }: { name?: string | null; isWaiting: boolean }) => (
  <View style={styles.name}>
    {isWaiting && <Spinner size="small" />}
    <Typography numberOfLines={1} style={styles.shrink}>
      {name || translate('document_upload.no_file')}
    </Typography>
  </View>
)

type PictureProps = {
  uri?: string | null
  isAvatar: boolean
  isWaiting: boolean
  disabled: boolean
  onPress: () => void
  style?: StyleProp<ImageStyle>
}

/**
 * The picture itself is a button for the gallery. The spinner lies over it, so nothing moves while
 * a pick is pending.
 */
const Picture = ({ uri, isAvatar, isWaiting, disabled, onPress, style }: PictureProps) => {
  const { backgroundColor, color } = useGalleryColor()
  const frameStyle = [isAvatar ? styles.avatar : styles.image, { backgroundColor }, style]
  return (
    <Touchable disabled={disabled} onPress={onPress} aria-label={translate('document_upload.open_gallery')}>
      <Image
        source={{ uri }}
        contentFit={isAvatar ? 'cover' : 'contain'}
        emptyIcon={isAvatar ? 'account' : 'image'}
        iconSize={pictureSize / 2}
        iconColor={color}
        style={frameStyle}
      />
      {isWaiting && <Spinner size="large" style={StyleSheet.absoluteFill} />}
    </Touchable>
  )
}

/**
 * An avatar is 100 by 100 with a radius of 50, which makes a circle. Other pictures use it only as
 * their height, and the placeholder icon takes half of it.
 */
const pictureSize = 100

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: THEME_SPACING_2 },
  content: { flex: 1 },
  name: { flexDirection: 'row', alignItems: 'center', gap: THEME_SPACING },
  shrink: { flexShrink: 1 },
  avatar: { width: pictureSize, height: pictureSize, borderRadius: pictureSize / 2 },
  image: { width: '100%', maxWidth: 300, height: pictureSize, borderRadius: 4 },
})
