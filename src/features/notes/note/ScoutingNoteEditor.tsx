/*
 * Connects the screen of one note to the app: the route's params and the shared notes go into a
 * local store, whose state and actions go on to the view. Around that it keeps the header and the
 * route's params in step with the note and guards against leaving with unsaved changes. When the
 * screen has the focus but another note, or none, is the opened one, it asks for its own again.
 */
import { type NavigationProp, useIsFocused, useNavigation, usePreventRemove } from '@react-navigation/native'
import { useEffect, useEffectEvent, useRef } from 'react'
import { useNotes } from '#/club/notes/NotesContext'
import type { RichTextWebViewHandle } from '#/forms/richtext/RichTextWebView'
import { translate } from '#/i18n/toolkit'
import { RouteViewType } from '#/model/enums'
import { Navigation } from '#/navigation/Navigation'
import type { RouteParams } from '#/navigation/routes'
import { alert } from '#/platform/alert'
import { noOp } from '#/session/PreferenceManager'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { useTheme } from '#/ui/theme/useTheme'
import { NoteMenuSlideButton } from '../menu/NoteMenuSlideButton'
import { configScoutingNoteEditor } from './noteEditorStore'
import { ScoutingNoteEditorView } from './ScoutingNoteEditorView'

const leave = () => Navigation.onPop()

const ask = (title: string, message: string | null, confirmation: string, onConfirm: () => void) =>
  alert(
    title,
    message,
    [
      { text: translate('cancel'), style: 'cancel' },
      { text: confirmation, onPress: onConfirm },
    ],
    { cancelable: true },
  )

/** Reads, writes or creates one note. */
export const ScoutingNoteEditor = (params: RouteParams['ScoutingNote']) => {
  const navigation = useNavigation<NavigationProp<RouteParams>>()
  const editor = useRef<RichTextWebViewHandle>(null)
  // A ref and not state: it is set right before leaving, and the guard has to read it without
  // waiting for a render.
  const isDeleted = useRef(false)
  const notes = useNotes((store) => ({
    openedNote: store.note,
    tags: store.tags,
    onGetNoteDetails: store.onGetNoteDetails,
    onLazyGetNoteDetails: store.onLazyGetNoteDetails,
    onLazyGetNoteTags: store.onLazyGetNoteTags,
    onSetNotePin: store.onSetNotePin,
    onCreateNote: store.onCreateNote,
    onUpdateNote: store.onUpdateNote,
  }))
  const { state, actions, loadingMap, errorMap } = useLocalStore(configScoutingNoteEditor, {
    ...params,
    ...notes,
    isDark: useTheme().isDark,
    locale: useSdk().locale,
    onGoBack: leave,
  })
  const { note, isDirty } = state

  // A screen above may have opened another note, or deleted it. This one's own deletion starts nothing.
  const isFocused = useIsFocused()
  const shownId = note?.id
  const openedId = notes.openedNote?.id
  // With 'other' opened and 'own' shown this is true. With no opened note it is false, and
  // takeBack checks for that case itself.
  const hasOther = Boolean(openedId && openedId !== shownId)
  // An effect event reads the current ids without making them dependencies. When the deletion of
  // the shown note empties openedId, hasOther stays false, so the effect does not run again and
  // the deleted note is not asked for.
  const takeBack = useEffectEvent((isReplaced: boolean) => {
    if (shownId && (isReplaced || !openedId)) notes.onLazyGetNoteDetails(shownId).catch(noOp)
  })
  useEffect(() => {
    if (isFocused) takeBack(hasOther)
  }, [isFocused, hasOther])

  const isNew = params.viewType === RouteViewType.CREATE
  useEffect(() => {
    // Without its id, the way to the next new note would lead back here.
    if (isNew && shownId) navigation.setParams({ noteId: shownId })
  }, [isNew, shownId, navigation])

  const leaveDeleted = () => {
    isDeleted.current = true
    leave()
  }
  // The note's own title wins, then the label from the params, then the wording for a new note. An
  // existing note without a label has an empty title until it is loaded.
  const title = note?.title ?? params.label ?? (isNew ? translate('note.add_note') : '')
  useEffect(() => {
    Navigation.onSetOptions(navigation, {
      title,
      headerRight: () => note && <NoteMenuSlideButton note={note} onDeleteDone={leaveDeleted} />,
    })
  }, [navigation, title, note])

  // While isDirty, the removal of the screen is held back and its action handed over here.
  // Dispatching that same action lets it through, so the user ends up where they were heading.
  usePreventRemove(isDirty, ({ data }) => {
    const goOn = () => navigation.dispatch(data.action)
    // Nothing is left to save.
    if (isDeleted.current) goOn()
    else ask(translate('unsaved_change_in_progress'), null, translate('leave'), goOn)
  })
  // The store drops the unsaved text first, so that the page, when it asks for its context again,
  // gets the stored content.
  const reloadPage = () => {
    actions.onRefresh()
    editor.current?.onRefresh()
  }
  // Only a refresh that would lose something asks first. Without changes the page is reloaded
  // straight away.
  const refresh = () =>
    isDirty
      ? ask(translate('warning'), translate('note.warning_refresh'), translate('confirm'), reloadPage)
      : editor.current?.onRefresh()
  return (
    <ScoutingNoteEditorView
      {...state}
      {...actions}
      editor={editor}
      isLoading={Boolean(loadingMap.onInit)}
      hasFailed={Boolean(errorMap.onInit)}
      isSaving={Boolean(loadingMap.onSaveNote)}
      isPinning={Boolean(loadingMap.onSwitchPin)}
      onRefresh={refresh}
    />
  )
}
