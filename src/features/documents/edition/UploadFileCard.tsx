/*
 * Draws a file as a card: a picture or an icon, then its name with an optional footer, then arrows
 * to change its place. The handlers decide what is offered, as a missing one removes or disables
 * its control. Once state is set, a half-transparent veil covers the card and shows progress,
 * success or failure, while editing, opening and deleting are off. FilePicture and Veil receive
 * the card's own props, so a new prop reaches them without further wiring.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { getDocumentIconName } from '#/club/documents/documentHelpers'
import type { UploadState } from '#/club/documents/storage/uploadToStorageWithChunks'
import { translate } from '#/i18n/toolkit'
import type { Maybe } from '#/model/Maybe'
import { Card } from '#/ui/components/Card'
import { Icon } from '#/ui/components/Icon'
import { IconButton } from '#/ui/components/IconButton'
import { Spinner } from '#/ui/components/Spinner'
import { StoredImage } from '#/ui/components/StoredImage'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { useGalleryColor } from '#/ui/components/useGalleryColor'
import { kvColor } from '#/ui/theme/kvColor'
import { THEME_SPACING, THEME_SPACING_2 } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'

type Props = {
  name: string
  mimeType?: Maybe<string>
  url: string
  /**
   * Chooses the mark in the corner: a cloud with a check for a stored file, an upload sign for one
   * that is local.
   */
  isStored?: boolean
  disabled?: boolean
  /**
   * Undefined means that nothing is under way. Any value, 'done' and 'error' included, brings up
   * the veil and takes the delete button away.
   */
  state?: UploadState
  /**
   * Shown only while pending and only if it is a number; null or undefined leaves the spinner
   * alone.
   */
  percent?: number | null
  /**
   * Removes the name, the edit control and the footer. A file drawn as an icon then has its name
   * under the icon, while an image keeps it just as its accessibility label.
   */
  hideFooter?: boolean
  footer?: ReactNode
  /**
   * Shows both arrows. One without its handler stays in place but is disabled, so the first and
   * last cards keep the height of the others.
   */
  canMove?: boolean
  onMoveLeft?: () => void
  onMoveRight?: () => void
  onDelete?: () => void
  onEdit?: () => void
  onPressPicture?: () => void
  /**
   * Given, it turns the error mark into a button; without it the mark is a plain alert icon.
   */
  onRetry?: () => void
}

/**
 * Shared by the file icon and the result icons of the veil.
 */
const iconSize = 50

/** One file and how far it is. */
export const UploadFileCard = (props: Props) => {
  const { name, isStored, disabled = false, state, hideFooter, footer, canMove, onDelete, onEdit } = props
  const { readable } = useTheme()
  // The order of the children matters: the veil fills the whole card and comes after the picture,
  // the footer, the arrows and the mark, so that it is drawn on top of them.
  return (
    <Card disabledPadding>
      <FilePicture {...props} />
      {!hideFooter && (
        <Touchable disabled={!onEdit || disabled || Boolean(state)} onPress={onEdit} style={styles.footer}>
          <View style={styles.row}>
            <Typography fontSize="xs" isTruncated style={styles.name}>
              {name}
            </Typography>
            {onEdit && <Icon name="pencil-outline" size="xs" />}
          </View>
          {footer}
        </Touchable>
      )}
      {canMove && (
        <View style={[styles.row, styles.moves]}>
          <MoveButton
            iconName="chevron-left"
            name={translate('move_up')}
            disabled={disabled}
            onPress={props.onMoveLeft}
          />
          <MoveButton
            iconName="chevron-right"
            name={translate('move_down')}
            disabled={disabled}
            onPress={props.onMoveRight}
          />
        </View>
      )}
      <View style={styles.mark}>
        <Icon name={isStored ? 'cloud-check' : 'upload'} size="sm" color={readable.primary} />
      </View>
      {state && <Veil {...props} state={state} />}
      {onDelete && !state && (
        <IconButton isSmall iconName="delete" disabled={disabled} onPress={onDelete} style={styles.delete} />
      )}
    </Card>
  )
}

const FilePicture = ({ name, mimeType, url, disabled = false, state, hideFooter, onPressPicture }: Props) => {
  const { backgroundColor, color } = useGalleryColor()
  // True for 'image/png' and the like. A missing type is not taken for an image and falls through
  // to the icon below.
  if (mimeType?.includes('image')) {
    return (
      <Touchable
        aria-label={name}
        disabled={!onPressPicture || disabled || Boolean(state)}
        onPress={onPressPicture}
        style={[styles.picture, { backgroundColor }]}
      >
        <StoredImage
          source={{ uri: url }}
          contentFit="contain"
          iconSize={iconSize}
          iconColor={color}
          style={styles.image}
        />
      </Touchable>
    )
  }
  return (
    <View style={[styles.picture, { backgroundColor }]}>
      <Icon name={getDocumentIconName(mimeType)} size={iconSize} color={color} />
      {hideFooter && (
        <Typography fontSize="2xs" isTruncated color={color}>
          {name}
        </Typography>
      )}
    </View>
  )
}

type MoveButtonProps = { iconName: string; name: string; disabled: boolean; onPress?: () => void }

const MoveButton = ({ iconName, name, disabled, onPress }: MoveButtonProps) => (
  <IconButton
    isSmall
    variant="ghost"
    iconName={iconName}
    accessibilityLabel={name}
    disabled={disabled || !onPress}
    onPress={onPress}
  />
)

/**
 * The percent is tested by type and not by truth, so that 0 appears as '0%' at the start of an
 * upload.
 */
const Veil = ({ state, percent, onRetry }: Props & { state: UploadState }) => {
  const { isDark } = useTheme()
  // The outer view fills the card, while the inner one has the 100 high picture style, so the
  // spinner and the icons sit over the picture and not in the middle of the card.
  return (
    <View
      style={[StyleSheet.absoluteFill, { backgroundColor: isDark ? 'rgba(0, 0, 0, 0.5)' : 'rgba(255, 255, 255, 0.5)' }]}
    >
      <View style={styles.picture}>
        {state === 'pending' && (
          <>
            <Spinner size="large" />
            {typeof percent === 'number' && <Typography bold>{`${percent}%`}</Typography>}
          </>
        )}
        {state === 'done' && <Icon name="check-circle-outline" size={iconSize} color={kvColor.green.main} />}
        {state === 'error' && (
          <Touchable disabled={!onRetry} onPress={onRetry} style={styles.retry}>
            <Icon name={onRetry ? 'reload-alert' : 'alert-circle-outline'} size={iconSize} color={kvColor.red.main} />
            {onRetry && (
              <Typography bold color={kvColor.red.main}>
                {translate('retry')}
              </Typography>
            )}
          </Touchable>
        )}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  picture: { height: 100, alignItems: 'center', justifyContent: 'center' },
  image: { width: '100%', height: '100%' },
  footer: { gap: THEME_SPACING, padding: THEME_SPACING_2 },
  row: { flexDirection: 'row', alignItems: 'center', gap: THEME_SPACING },
  name: { flex: 1 },
  moves: { justifyContent: 'space-between' },
  mark: { position: 'absolute', top: THEME_SPACING_2, left: THEME_SPACING_2 },
  delete: { position: 'absolute', top: THEME_SPACING, right: THEME_SPACING },
  retry: { alignItems: 'center' },
})
