import { useEffect } from 'react'
import { useDocuments } from '#/features/documents/DocumentsContext'
import { getDocumentMapKey } from '#/features/documents/documentHelpers'
import { DocumentsList, type DocumentsListProps } from '#/features/documents/list/DocumentsList'
import { FileContext, FileType } from '#/model/enums'
import { useNotes } from '../NotesContext'

type Props = Omit<DocumentsListProps, 'entity'> & { noteId: string }

/** The documents of a note. Wherever the note is shown, their number follows. */
export const NoteDocuments = ({ noteId, ...list }: Props) => {
  const entity = { entityId: noteId, type: FileType.Note, context: FileContext.Scouting }
  const key = getDocumentMapKey(entity)
  const count = useDocuments((store) => store.documentsMap[key]?.totalDocuments)
  const onUpdateNoteFilesCount = useNotes((store) => store.onUpdateNoteFilesCount)
  useEffect(() => {
    if (count !== undefined) onUpdateNoteFilesCount(noteId, count)
  }, [noteId, count, onUpdateNoteFilesCount])
  return <DocumentsList {...list} entity={entity} />
}
