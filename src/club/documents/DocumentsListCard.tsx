/*
 * Draws the card of one document in a list: its visual, title, source line and, depending on the
 * props, a menu button, the entity it belongs to and who can see it. `DocumentsListCard` decides
 * which rows appear, and `EntityRow` decides whether the entity can be pressed.
 */
import dayjs from 'dayjs'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { translateFileType, translateUserName } from '#/i18n/labels'
import { FileType } from '#/model/enums'
import { Card } from '#/ui/components/Card'
import { Chip } from '#/ui/components/Chip'
import { IconButton } from '#/ui/components/IconButton'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { THEME_SPACING, THEME_SPACING_2 } from '#/ui/theme/spacing'
import { DocumentListCardVisibility } from './DocumentListCardVisibility'
import { DocumentsListCardVisual } from './DocumentsListCardVisual'
import { getDocumentEntityLabel } from './documentHelpers'
import type { DocumentPlayer, DocumentRecord } from './documentRecords'

export type DocumentsListCardProps = {
  document: DocumentRecord
  onPressVisual: () => void
  /** Shows who can see the document. */
  isAdmin?: boolean
  /** Shows what the document belongs to. */
  displayEntity?: boolean
  /** Decides where `displayEntity` doesn't. */
  shouldDisplayEntity?: (document: DocumentRecord) => boolean
  /**
   * Without this handler a press on the entity does nothing, though the row may still be enabled.
   */
  onPressEntity?: (document: DocumentRecord) => void
  teamId?: string | null
  users?: DocumentPlayer[] | null
  /**
   * The menu button needs both this and `onPressMenu`.
   */
  enabledEdition?: boolean
  onPressMenu?: () => void
  style?: StyleProp<ViewStyle>
}

/**
 * The element type includes undefined because a document's type may be missing, and `includes`
 * would otherwise not accept it.
 */
const openToAll: (FileType | undefined)[] = [FileType.Game, FileType.Training, FileType.CalendarEvent]
const openToAdmins: (FileType | undefined)[] = [FileType.Medical, FileType.Allergy, FileType.GameV2Perf]

/**
 * A `Game` can be pressed by everybody, a `Medical` document by admins alone. Types in neither
 * list, and a missing type, stay disabled even for admins.
 */
const shouldDisabledPressEntity = ({ type }: DocumentRecord, isAdmin = false) =>
  !openToAll.includes(type) && !(isAdmin && openToAdmins.includes(type))

export const DocumentsListCard = (props: DocumentsListCardProps) => {
  const { document, onPressVisual, isAdmin, teamId, users, enabledEdition, onPressMenu, style } = props
  // An explicit false also wins over the callback, because `??` falls through on null and
  // undefined alone. With neither prop given the row stays hidden.
  const displayEntity = props.displayEntity ?? props.shouldDisplayEntity?.(document)
  const { title, user, date, type } = document
  // Missing parts are removed before joining, so a lone name or date has no stray dash. With both
  // missing the string is empty and the line isn't drawn.
  const source = [user && translateUserName(user), date && dayjs(date).format('lll')].filter(Boolean).join(' - ')
  return (
    <Card disabledPadding style={style}>
      <DocumentsListCardVisual document={document} onPress={onPressVisual} />
      <View style={styles.details}>
        <View style={styles.row}>
          <Typography bold isTruncated style={styles.grow}>
            {title}
          </Typography>
          {onPressMenu && enabledEdition && (
            <IconButton isSmall variant="ghost" iconName="dots-vertical" onPress={onPressMenu} />
          )}
        </View>
        {source ? <Typography fontSize="xs">{source}</Typography> : null}
        {displayEntity && type !== FileType.Player && <EntityRow {...props} />}
        {isAdmin && <DocumentListCardVisibility document={document} teamId={teamId} users={users} />}
      </View>
    </Card>
  )
}

/**
 * Gets all props of the card, but uses `isAdmin` just to decide whether the label can be pressed.
 * The type chip stays outside the touchable area.
 */
const EntityRow = ({ document, isAdmin, onPressEntity }: DocumentsListCardProps) => (
  <View style={styles.row}>
    <Chip size="xs">{translateFileType(document.type)}</Chip>
    <Touchable
      disabled={shouldDisabledPressEntity(document, isAdmin)}
      onPress={() => onPressEntity?.(document)}
      style={styles.grow}
    >
      <Typography isTruncated>{getDocumentEntityLabel(document)}</Typography>
    </Touchable>
  </View>
)

const styles = StyleSheet.create({
  details: { gap: THEME_SPACING, padding: THEME_SPACING_2 },
  row: { flexDirection: 'row', alignItems: 'center', gap: THEME_SPACING },
  grow: { flex: 1 },
})
