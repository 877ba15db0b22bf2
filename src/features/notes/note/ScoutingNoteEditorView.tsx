/*
 * Decides what the screen of one note shows: a spinner, an error, or a toolbar above either the
 * rich text editor or the readable note. The choice rests on the view type, the user's role in the
 * note and the state of the load. NoteBar picks the matching toolbar, and NoteEditor links the web
 * view to the store's callbacks. No state is kept here: what is needed comes from props and
 * contexts.
 */
import type { Ref } from 'react'
import { useNotes } from '#/club/notes/NotesContext'
import { RichTextWebView, type RichTextWebViewHandle } from '#/forms/richtext/RichTextWebView'
import { MinorAppFeature, RouteViewType, SharingRole } from '#/model/enums'
import { CenterView } from '#/navigation/views/CenterView'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { FeatureUpdater } from '#/navigation/views/FeatureUpdater'
import { useSdk } from '#/session/SdkContext'
import type { BoundActions } from '#/store/useLocalStore'
import { HeaderNavigationCard } from '#/ui/components/HeaderNavigationCard'
import { ScrollView } from '#/ui/components/ScrollView'
import { Spinner } from '#/ui/components/Spinner'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'
import { onNavigateToDocuments } from '../noteNavigation'
import { Note } from './Note'
import type { NoteEditorActions, NoteEditorState } from './noteEditorStore'
import { ScoutingEditorToolbarCreate } from './ScoutingEditorToolbarCreate'
import { ScoutingEditorToolbarEdit } from './ScoutingEditorToolbarEdit'
import { ScoutingEditorToolbarView } from './ScoutingEditorToolbarView'

/**
 * The store's own onRefresh is left out because the screen passes another one, which may ask first
 * and also reloads the page.
 */
type Props = NoteEditorState &
  Omit<BoundActions<NoteEditorActions>, 'onRefresh'> & {
    isLoading: boolean
    hasFailed: boolean
    isSaving: boolean
    isPinning: boolean
    editor: Ref<RichTextWebViewHandle>
    onRefresh: () => void
  }

export const ScoutingNoteEditorView = (props: Props) => {
  const { note, currentViewType, isLoading } = props
  const isCreating = currentViewType === RouteViewType.CREATE
  const canEdit = note?.sharing.connectedUserRole === SharingRole.Editor
  // Both must hold: a route that asks for EDIT on a note that the user may only read ends in the
  // reading view.
  const isEditing = currentViewType === RouteViewType.EDIT && canEdit
  // An old copy can be read, but what is written into it would undo the work of others.
  const isNeeded = !note || isEditing
  // Loading anew behind a note that is only read shows no spinner: the old copy stays until the
  // new one arrives.
  if (isLoading && isNeeded) {
    return (
      <CenterView>
        <Spinner />
      </CenterView>
    )
  }
  // After a failed load the error shows if a fresh note was needed, so a note that is only read
  // stays visible. A new note has none yet, so for it a failed load of the tags is enough to end
  // here. Without a failure, the error shows only when an existing note is missing.
  if (props.hasFailed ? isNeeded : !note && !isCreating) {
    return (
      <CenterView>
        <ErrorComponent onReload={props.onInit} />
      </CenterView>
    )
  }
  const openDocuments = () => note && onNavigateToDocuments(note.id, canEdit)
  return (
    <>
      <HeaderNavigationCard disabledPadding>
        <NoteBar {...props} canEdit={canEdit} isEditing={isEditing} onNavigateToDocuments={openDocuments} />
      </HeaderNavigationCard>
      {isCreating || isEditing ? (
        <FeatureUpdater featureId={MinorAppFeature.RichTextEditor}>
          <NoteEditor {...props} />
        </FeatureUpdater>
      ) : (
        note && (
          <ScrollView contentContainerStyle={{ padding: VIEW_SPACING }}>
            <Note note={note} onNavigateToDocuments={openDocuments} />
          </ScrollView>
        )
      )}
    </>
  )
}

type BarProps = Props & { canEdit: boolean; isEditing: boolean; onNavigateToDocuments: () => void }

const NoteBar = ({ note, canEdit, isEditing, ...props }: BarProps) => {
  // Saving needs both a loaded page and a change. A title typed before the page is loaded leaves
  // the button disabled until then.
  const saving = {
    isSaving: props.isSaving,
    saveDisabled: !props.isInitialize || !props.isDirty,
    onSaveNote: props.onSaveNote,
  }
  // No note means a new one here, since the view has already returned a spinner or an error for an
  // existing note that is missing.
  if (!note) {
    const { title, isInitialize, onTitleChange } = props
    return <ScoutingEditorToolbarCreate {...{ title, isInitialize, onTitleChange }} {...saving} />
  }
  const { isPinning, onSwitchPin, onSwitchMode, onNavigateToDocuments } = props
  const common = { note, isPinning, onSwitchPin, onSwitchMode, onNavigateToDocuments }
  // The first one set counts: the save made on this screen, then the last update, then the
  // creation. A refresh clears lastSaveDate, and the note's own dates count again.
  const lastDate = props.lastSaveDate ?? note.lastUpdatedAt ?? note.createdAt
  if (!isEditing) return <ScoutingEditorToolbarView {...common} canEdit={canEdit} lastDate={lastDate} />
  // The owner is named as the last user when the note records nobody else.
  return (
    <ScoutingEditorToolbarEdit
      {...common}
      {...saving}
      lastDate={lastDate}
      lastUser={note.lastUpdatedBy ?? note.sharing.owner}
      isDirty={props.isDirty}
      onRefresh={props.onRefresh}
    />
  )
}

/**
 * The text is not a prop of the web view: the page gets it through onInitContext and sends changes
 * back through onContentChange. A new note in the state is therefore not handed to the page by
 * itself.
 */
const NoteEditor = ({ editor, ...props }: Props) => {
  const { dao, accountSubscriptionId, locale, sportId, isQA } = useSdk()
  const { isDark } = useTheme()
  const { tags, onAddTag } = useNotes((store) => ({ tags: store.tags, onAddTag: store.onAddTag }))
  // `as const` keeps the theme typed as 'dark' or 'light', where it would otherwise widen to
  // string.
  const commonAppCtx = {
    theme: isDark ? 'dark' : 'light',
    baseGatewayUri: dao.baseUri,
    accountSubscriptionId,
    locale,
    sportId,
  } as const
  return (
    <RichTextWebView
      ref={editor}
      isToolbarBottom
      isQA={isQA}
      commonAppCtx={commonAppCtx}
      tags={tags}
      isInitialize={props.isInitialize}
      onSetInitialize={props.onSetInitialize}
      onInitContext={props.onInitNoteContext}
      onContentChange={props.onNoteContentChange}
      onAddTag={onAddTag}
    />
  )
}
