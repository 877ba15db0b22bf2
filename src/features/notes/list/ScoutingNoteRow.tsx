/*
 * Renders one note as a card: title and buttons on top, then date, name and clipped text, then the
 * tags, then the sharing. Presses go to the callbacks in the props with the note's id or the tag,
 * and the row changes nothing in the note itself. Title and body open the details, while the
 * buttons lie outside those touch areas and so don't open the note as well. The only local state
 * is the busy flag of the pin button.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { NoteRecord } from '#/club/notes/noteRecords'
import { describeSharing } from '#/club/sharing/describeSharing'
import { ScoutingShortlistFoldersSharedLabel } from '#/club/sharing/ScoutingShortlistFoldersSharedLabel'
import { formatActivityDate, translateUserName } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { SharingRole } from '#/model/enums'
import { usePresentMinute } from '#/session/usePresentMinute'
import { Card } from '#/ui/components/Card'
import { Chip } from '#/ui/components/Chip'
import { Divider } from '#/ui/components/Divider'
import { Icon } from '#/ui/components/Icon'
import { IconButton } from '#/ui/components/IconButton'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { ROW_FLOW } from '#/ui/theme/layout'
import { THEME_SPACING, THEME_SPACING_2 } from '#/ui/theme/spacing'
import { NoteContent } from '../NoteContent'

type Props = {
  note: NoteRecord
  /** By which the list is filtered. */
  activeTags: string[]
  onNavigateToDetails: (noteId: string, isEdited: boolean) => void
  /**
   * Edition is enabled only if the connected user's role in the sharing is Editor.
   */
  onNavigateToDocuments: (noteId: string, enabledEdition: boolean) => void
  /**
   * The promise has to settle, as the pin button shows itself as loading until then.
   */
  onSwitchPinNote: (noteId: string) => Promise<unknown>
  onShowModalSharing: (noteId: string) => void
  onPressTag: (tag: string) => void
  onPressMenu: (noteId: string) => void
}

/**
 * Names the last editor if that isn't the owner, otherwise the owner. With owner 7, an update by 9
 * shows the name of 9; an update by 7, or none recorded, shows that of 7. Only the owner's name
 * gets the special wording for notes with a legacyId.
 */
const getEditorName = ({ lastUpdatedBy, sharing: { owner }, legacyId }: NoteRecord) => {
  // Without an owner the right side is undefined, so a last editor with an id is named.
  if (lastUpdatedBy && lastUpdatedBy.id !== owner?.id) return translateUserName(lastUpdatedBy)
  const name = translateUserName(owner)
  return legacyId ? translate('note.from_qws_by_name', { name }) : name
}

/** One note of a list, with the beginning of its text. */
export const ScoutingNoteRow = ({ note, activeTags, ...actions }: Props) => {
  // The tags may repeat. The chips below go through a Set, because each tag serves as a React key
  // and keys must be unique among siblings.
  const { id, title, content, tags, links, sharing } = note
  // Missing and empty lists both count as not shared. Links don't matter here: they get a chip of
  // their own, which can stand beside the "not shared" text.
  const isShared = Boolean(sharing.groups?.length || sharing.users?.length)
  // The day of creation wins over the last update. With neither, the text before the dash stays
  // empty.
  const date = note.createdAt ?? note.lastUpdatedAt
  const now = usePresentMinute()
  // Shared by title and body, so both open the details in the same way, with isEdited set.
  const open = () => actions.onNavigateToDetails(id, true)
  return (
    <Card style={styles.card}>
      <View style={styles.top}>
        <Touchable onPress={open} style={styles.title}>
          <Typography bold fontSize="md" allowEmojis role="heading">
            {title}
          </Typography>
        </Touchable>
        {Boolean(note.numberOfFiles) && (
          <IconButton
            iconName="paperclip"
            variant="ghost"
            isSmall
            displayedNumber={note.numberOfFiles}
            accessibilityLabel={translate('note.associated_documents')}
            onPress={() => actions.onNavigateToDocuments(id, sharing.connectedUserRole === SharingRole.Editor)}
          />
        )}
        <PinButton isPinned={note.pinned} onPress={() => actions.onSwitchPinNote(id)} />
        <IconButton iconName="dots-vertical" variant="ghost" isSmall onPress={() => actions.onPressMenu(id)} />
      </View>
      <Touchable onPress={open} style={styles.body}>
        <Typography sub>{`${date ? formatActivityDate(date, now) : ''} - ${getEditorName(note)}`}</Typography>
        <View style={styles.preview}>
          <NoteContent content={content} />
        </View>
      </Touchable>
      {tags.length > 0 && (
        <View style={styles.tags}>
          {[...new Set(tags)].map((tag) => (
            <Chip
              key={tag}
              size="xs"
              variant={activeTags.includes(tag) ? 'contained' : 'outlined'}
              isSelected={activeTags.includes(tag)}
              onPress={() => actions.onPressTag(tag)}
            >
              {translate('hash_tag', { tag })}
            </Chip>
          ))}
        </View>
      )}
      <Divider />
      <Touchable
        onPress={() => actions.onShowModalSharing(id)}
        aria-label={`${translate('note.note_sharing')}, ${describeSharing(links, sharing)}`}
        style={styles.tags}
      >
        {links.length > 0 && (
          <Chip size="xs" startIconName="link-variant">
            {String(links.length)}
          </Chip>
        )}
        {isShared ? (
          <ScoutingShortlistFoldersSharedLabel sharing={sharing} />
        ) : (
          <>
            <Icon name="account-cog" size="xs" color="sub" />
            <Typography sub style={styles.notShared}>
              {translate('note.not_shared')}
            </Typography>
          </>
        )}
      </Touchable>
    </Card>
  )
}

/**
 * Shows loading from the press until the promise settles. Icon and label follow isPinned alone, so
 * they change when the parent passes a changed note, not on the press.
 */
const PinButton = ({ isPinned, onPress }: { isPinned: boolean; onPress: () => Promise<unknown> }) => {
  const [isBusy, setIsBusy] = useState(false)
  const press = () => {
    setIsBusy(true)
    // finally also runs after a rejection; with then alone a failed switch would leave the button
    // loading.
    onPress().finally(() => setIsBusy(false))
  }
  return (
    <IconButton
      iconName={isPinned ? 'pin' : 'pin-outline'}
      accessibilityLabel={translate(isPinned ? 'note.pinned_note' : 'note.pin_note')}
      variant="ghost"
      isSmall
      loading={isBusy}
      onPress={press}
    />
  )
}

/**
 * The title takes the free width and so pushes the buttons to the right edge. The preview is cut
 * at a height of 300, so a long note can't stretch its card. The tags style also serves the
 * sharing line, so a change to it shows in both places.
 */
const styles = StyleSheet.create({
  card: { gap: THEME_SPACING_2 },
  top: { flexDirection: 'row', alignItems: 'center' },
  title: { flex: 1 },
  body: { gap: THEME_SPACING_2 },
  preview: { maxHeight: 300, overflow: 'hidden' },
  tags: { ...ROW_FLOW, gap: THEME_SPACING },
  notShared: { flexShrink: 1 },
})
