/*
 * Lays out one note for reading, in a column of text, tags, documents and sharing details. Text
 * and tags take up room only if there are any, while the other two parts are there for every note.
 * It fetches and changes nothing: the record decides what is shown, and presses go to navigation
 * helpers or, for the documents, to the caller's handler.
 */
import { StyleSheet, View } from 'react-native'
import type { NoteRecord } from '#/club/notes/noteRecords'
import { onNavigateToScoutingFixtureAction } from '#/club/scouting/onNavigateToScoutingFixtureAction'
import { translate } from '#/i18n/toolkit'
import { NoteContext, SharingRole } from '#/model/enums'
import { Button } from '#/ui/components/Button'
import { Card } from '#/ui/components/Card'
import { Chip } from '#/ui/components/Chip'
import { Typography } from '#/ui/components/Typography'
import { ROW_FLOW } from '#/ui/theme/layout'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'
import { NoteContent } from '../NoteContent'
import { onNavigateToManageSharing, onNavigateToNoteEntity, onNavigateToPlayer } from '../noteNavigation'
import { SharingDetailsView } from '../sharing/SharingDetailsView'

/** A note to be read, with all that belongs to it. */
export const Note = ({ note, onNavigateToDocuments }: { note: NoteRecord; onNavigateToDocuments: () => void }) => {
  // A record without a file count is treated as having no files.
  const { id, content, tags, sharing, numberOfFiles = 0 } = note
  // An editor gets the documents button even with 0 files, as the place to manage them. Others see
  // just the count at 0 and get the button, with another label, from 1 file on.
  const isEditor = sharing.connectedUserRole === SharingRole.Editor
  // The text is tested with a ternary because `content &&` would put an empty string straight into
  // the view, and React Native wants text inside a text component. Each tag is also its chip's
  // key, so repeats are dropped first: ['fast', 'fast'] gives one chip.
  return (
    <View style={styles.column}>
      {content ? (
        <Card>
          <NoteContent content={content} />
        </Card>
      ) : null}
      {tags.length > 0 && (
        <Card style={styles.column}>
          <Typography bold>{translate('note.associated_tags')}</Typography>
          <View style={styles.tags}>
            {[...new Set(tags)].map((tag) => (
              <Chip key={tag}>{translate('hash_tag', { tag })}</Chip>
            ))}
          </View>
        </Card>
      )}
      <Card style={styles.column}>
        <Typography bold>{translate('documents.title')}</Typography>
        <Typography>{translate('note.x_associated_documents', { count: numberOfFiles })}</Typography>
        {(isEditor || numberOfFiles > 0) && (
          <Button variant="outlined" borderRadius="full" startIconName="paperclip" onPress={onNavigateToDocuments}>
            {translate(isEditor ? 'note.manage_and_see_documents' : 'note.see_documents')}
          </Button>
        )}
      </Card>
      <SharingDetailsView
        haveCardWrappers
        sharing={sharing}
        createdAt={note.createdAt}
        lastUpdatedAt={note.lastUpdatedAt}
        lastUpdatedBy={note.lastUpdatedBy}
        isLegacy={Boolean(note.legacyId)}
        isScouting={note.context === NoteContext.Scouting}
        links={note.links}
        onPressScoutingPlayer={onNavigateToPlayer}
        onPressScoutingPlayerCardActions={onNavigateToScoutingFixtureAction}
        onPressEntity={onNavigateToNoteEntity}
        onNavigateToManageSharing={() => onNavigateToManageSharing(id)}
      />
    </View>
  )
}

/**
 * `gap` comes after the spread, so it wins over any gap that `ROW_FLOW` might bring.
 */
const styles = StyleSheet.create({
  column: { gap: THEME_SPACING_2 },
  tags: { ...ROW_FLOW, gap: THEME_SPACING_2 },
})
