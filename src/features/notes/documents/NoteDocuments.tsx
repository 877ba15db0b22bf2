/*
 * Shows the document list of a note and reports its total to the notes store whenever that
 * changes. List and total belong together because the same entity is given to the list and used to
 * build the key into documentsMap.
 */
import { useEffect } from 'react'
import { useDocuments } from '#/club/documents/DocumentsContext'
import { getDocumentMapKey } from '#/club/documents/documentHelpers'
import { DocumentsList, type DocumentsListProps } from '#/club/documents/list/DocumentsList'
import { useNotes } from '#/club/notes/NotesContext'
import { FileContext, FileType } from '#/model/enums'

type Props = Omit<DocumentsListProps, 'entity'> & { noteId: string }

/** The documents of a note. Wherever the note is shown, their number follows. */
export const NoteDocuments = ({ noteId, ...list }: Props) => {
  const entity = { entityId: noteId, type: FileType.Note, context: FileContext.Scouting }
  const key = getDocumentMapKey(entity)
  const count = useDocuments((store) => store.documentsMap[key]?.totalDocuments)
  const onUpdateNoteFilesCount = useNotes((store) => store.onUpdateNoteFilesCount)
  useEffect(() => {
    // Undefined means that no total is known yet and must not overwrite the note's number. Zero is
    // passed on, so the number also follows when the last document goes.
    if (count !== undefined) onUpdateNoteFilesCount(noteId, count)
  }, [noteId, count, onUpdateNoteFilesCount])
  return <DocumentsList {...list} entity={entity} />
}
