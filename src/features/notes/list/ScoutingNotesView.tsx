/*
 * Draws the notes list with its header, rows, footer and the slides opened from it. It keeps no
 * state: all values arrive as props and what the user does leaves through the bound actions or
 * navigation. The menu and the sharing slide are known by note id and looked up in the present
 * rows at each render, so they show the current record. Placeholders and errors are the footer's
 * part, which leaves the empty message for a load that has ended well without rows.
 */
import { StyleSheet, View } from 'react-native'
import type { NoteRecord } from '#/club/notes/noteRecords'
import { translate, translateScouting } from '#/i18n/toolkit'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import type { BoundActions } from '#/store/useLocalStore'
import { Button } from '#/ui/components/Button'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { HeaderNavigationCard } from '#/ui/components/HeaderNavigationCard'
import { IconButton } from '#/ui/components/IconButton'
import { Skeleton } from '#/ui/components/Skeleton'
import { SpeedDial } from '#/ui/components/SpeedDial'
import { VirtualList } from '#/ui/components/VirtualList'
import { SB_ROW } from '#/ui/theme/layout'
import { THEME_SPACING_2, VIEW_SPACING } from '#/ui/theme/spacing'
import { NoteMenuSlide } from '../menu/NoteMenuSlide'
import { onNavigateToDetails, onNavigateToDocuments } from '../noteNavigation'
import { SharingDetailsSlide } from '../sharing/SharingDetailsSlide'
import { type NotesListActions, type NotesListState, NotesOrigin } from './notesListStore'
import { ScoutingNoteRow } from './ScoutingNoteRow'
import { ScoutingNotesFilters } from './ScoutingNotesFilters'

type Props = NotesListState &
  BoundActions<NotesListActions> & {
    notes: NoteRecord[]
    /** All of the account. */
    tags: string[]
    /**
     * True for any run of `onGetNotes`: the first page, a further page or the first page of new
     * filters.
     */
    isLoading: boolean
    /**
     * A refresh runs `onGetNotes` itself, so `isLoading` is true along with this while the notes
     * are on their way.
     */
    isRefreshing: boolean
    hasFailed: boolean
    isLoadingTags: boolean
    tagsError: unknown
    onCreateNote: () => void
  }

export const ScoutingNotesView = (props: Props) => {
  const { notes, filters, isPinned, isLoading, hasFailed } = props
  // Lights the dot on the filter button. One tag, another origin or a day is enough; the pin
  // switch is left out because its own icon shows its state.
  const isFiltered = filters.tags.length > 0 || filters.myNotesStatus !== NotesOrigin.All || filters.endDate !== null
  // Gives null for a null id and also for an id that is no longer among the rows, for instance
  // after new filters have replaced them. The slide in question then closes without an action of
  // its own.
  const findNote = (noteId: string | null) => notes.find(({ id }) => id === noteId) ?? null
  // The menu stays mounted even without a note, since the dialogs it has opened must go on after
  // the menu itself has closed. The sharing slide has nothing to keep and is simply unmounted.
  const menuNote = findNote(props.menuNoteId)
  const sharedNote = findNote(props.sharingNoteId)
  return (
    <View style={styles.fill}>
      <HeaderNavigationCard disabledPadding style={SB_ROW}>
        <Button variant="ghost" endIconName="filter-variant" displayDot={isFiltered} onPress={props.onShowFilters}>
          {translate('filters')}
        </Button>
        <IconButton
          iconName={isPinned ? 'pin' : 'pin-off-outline'}
          variant="ghost"
          accessibilityLabel={translate(isPinned ? 'note.pinned' : 'note.unpinned')}
          onPress={props.onSwitchPinned}
        />
      </HeaderNavigationCard>
      <VirtualList
        data={notes}
        keyExtractor={({ id }) => id}
        renderItem={({ item: note }) => (
          <ScoutingNoteRow
            note={note}
            activeTags={filters.tags}
            onNavigateToDetails={onNavigateToDetails}
            onNavigateToDocuments={onNavigateToDocuments}
            onSwitchPinNote={props.onSwitchPinNote}
            onPressTag={props.onSelectTag}
            onPressMenu={props.onShowModalMenu}
            onShowModalSharing={props.onShowModalSharing}
          />
        )}
        ListEmptyComponent={isLoading || hasFailed ? null : <EmptyComponent />}
        ListFooterComponent={<Footer isLoading={isLoading} hasFailed={hasFailed} onRetry={props.onRetry} />}
        refreshing={props.isRefreshing}
        onRefresh={props.onRefresh}
        onEndReachedThreshold={0.1}
        onEndReached={() => {
          // The end can be reached again while a page is still loading, and a second request would
          // then replace the first. After a failure, scrolling asks for nothing more; the footer's
          // reload button is there for that, so a failing request is not repeated with every
          // scroll.
          if (!isLoading && !hasFailed) props.onLoadMore()
        }}
        contentContainerStyle={styles.list}
      />
      <SpeedDial
        noMenuIfOneOption
        options={[
          {
            id: 'add-note',
            iconName: 'note-plus-outline',
            text: translate('note.add_note'),
            action: props.onCreateNote,
          },
        ]}
      />
      <NoteMenuSlide note={menuNote} isOpen={menuNote !== null} onClose={props.onHideModalMenu} />
      {sharedNote && <SharingDetailsSlide note={sharedNote} onClose={props.onHideModalSharing} />}
      <ScoutingNotesFilters
        isOpen={props.showFilters}
        onClose={props.onHideFilters}
        filters={filters}
        onFiltersChange={props.onFiltersChange}
        tags={props.tags}
        tagsStatus={{ loading: props.isLoadingTags, error: props.tagsError, onReload: props.onGetTags }}
      />
    </View>
  )
}

/**
 * Height of the placeholders in the footer.
 */
const rowHeight = 100

/**
 * Stands below whatever rows there are, so it serves the first page and further pages alike.
 * Loading is tested before failure, so a retry shows placeholders in place of the old error.
 */
const Footer = ({ isLoading, hasFailed, onRetry }: { isLoading: boolean; hasFailed: boolean; onRetry: () => void }) => {
  if (isLoading) {
    return (
      <View style={styles.gap}>
        {['first', 'second', 'third', 'fourth'].map((place) => (
          <Skeleton key={place} height={rowHeight} />
        ))}
      </View>
    )
  }
  return hasFailed ? <ErrorComponent message={translateScouting('e_get_data')} onReload={onRetry} /> : null
}

/**
 * Space under the last row, so that it can be scrolled clear of the add button. It takes
 * precedence over the general `padding` on that side.
 */
const roomForButton = 80

const styles = StyleSheet.create({
  fill: { flex: 1 },
  gap: { gap: THEME_SPACING_2 },
  list: { gap: THEME_SPACING_2, padding: VIEW_SPACING, paddingBottom: roomForButton },
})
