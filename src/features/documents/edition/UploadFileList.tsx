/*
 * Shows stored and local files as one ordered grid, with pickers to add more and a modal to edit
 * one. The owner holds both lists: removing a local file sends it a new list through
 * onDocumentsChange, while edits, and deletions of stored files, go out by id. The local store
 * keeps what concerns the display: the order, the file being edited, the refused names and whether
 * a picker is busy. Picked files go to its onAddFiles, and the cards are built anew from the props
 * and the order on each render.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { getDocumentVisual } from '#/club/documents/documentHelpers'
import type {
  FileEdition,
  FileExtraData,
  LocalFile,
  OnNavigateVisuals,
  UploadedDocument,
} from '#/club/documents/documentRecords'
import type { UploadProgressMap } from '#/club/documents/storage/StorageUploadContext'
import { type ExtraFormHelpers, UploadFileEditModal } from '#/club/documents/UploadFileEditModal'
import { translate } from '#/i18n/toolkit'
import { useLocalStore } from '#/store/useLocalStore'
import { AlertMessage, getAlertColor } from '#/ui/components/AlertMessage'
import { askToDelete } from '#/ui/components/askToDelete'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { Grid } from '#/ui/components/Grid'
import { IconButton } from '#/ui/components/IconButton'
import { removeOnce } from '#/ui/components/removeOnce'
import { ScrollView } from '#/ui/components/ScrollView'
import { Skeleton } from '#/ui/components/Skeleton'
import { Typography } from '#/ui/components/Typography'
import { getContrastColor } from '#/ui/theme/colors'
import { THEME_SPACING_2, VIEW_SPACING } from '#/ui/theme/spacing'
import { UploadFileCard } from './UploadFileCard'
import { UploadFilePickers } from './UploadFilePickers'
import { configUploadFileList } from './uploadFileListStore'

export type UploadFileListProps = ExtraFormHelpers & {
  documentsToUpload: LocalFile[]
  /**
   * Gets the complete new list, not the difference.
   */
  onDocumentsChange: (files: LocalFile[]) => void
  documentsUploaded?: UploadedDocument[]
  onDocumentUploadedChange?: (documents: UploadedDocument[]) => void
  uploadProgressMap?: UploadProgressMap
  /** The owner is sending files. */
  isUploading?: boolean
  /** Local and stored ones together. */
  maxFilesCount?: number
  allowedMimeTypes?: readonly string[]
  /** What every new local file starts with. */
  defaultExtraData?: FileExtraData
  /** Each of these four, when given, offers its action on the cards. */
  onDocumentToUploadDataChange?: (id: string, data: FileEdition) => void
  onDocumentUploadedDataChange?: (id: string, data: FileEdition) => void
  onDeleteUploadedDocument?: (id: string) => void
  onRetryUploadError?: (id: string) => void
  onNavigateVisuals?: OnNavigateVisuals
  isLoadingUploaded?: boolean
  /** The stored files with an edit or deletion running. */
  loadingUploadedMap?: Record<string, boolean | undefined>
  /**
   * Called with the ids of stored and of local files, so it has to know both.
   */
  renderCardFooter?: (id: string) => ReactNode
  hideCardFooter?: boolean
  /**
   * The arrows also need at least two files in the order.
   */
  enabledChangeOrder?: boolean
}

/**
 * One shared array, so that an absent documentsUploaded is the same reference on each render.
 */
const noDocuments: UploadedDocument[] = []
/**
 * Shared by the cards and the placeholder, so that the placeholder takes the width of the card to
 * come.
 */
const cardSizes = { xs: 6, lg: 4 } as const

/** Edits a set of files: those that are stored and those that wait to be sent. It sends nothing itself. */
export const UploadFileList = (props: UploadFileListProps) => {
  const { documentsToUpload, documentsUploaded = noDocuments, maxFilesCount = 10, isUploading = false } = props
  const { isLoadingUploaded = false, loadingUploadedMap = {}, onDocumentsChange } = props
  const { state, actions } = useLocalStore(configUploadFileList, {
    documentsToUpload,
    documentsUploaded,
    onDocumentsChange,
    onDocumentUploadedChange: props.onDocumentUploadedChange,
    maxFilesCount,
    allowedMimeTypes: props.allowedMimeTypes,
    defaultExtraData: props.defaultExtraData,
  })
  const { selectedLocalEditId, selectedUploadedEditId, loadingSelection, invalidFiles, orderMap } = state

  // Both kinds count towards the limit: 3 stored and 4 local files out of 10 leave 3 to pick.
  const shownCount = documentsToUpload.length + documentsUploaded.length
  // The store holds ids, and the file is looked up in the props. The modal therefore shows current
  // data, and it goes away when its file leaves the list.
  const editedLocal = documentsToUpload.find(({ id }) => id === selectedLocalEditId)
  // A local match comes first. The modal's onDone tests editedLocal again, so that the data
  // reaches the callback for the right kind of file.
  const edited = editedLocal ?? documentsUploaded.find(({ id }) => id === selectedUploadedEditId)

  const getCommonProps = ({ id, name }: { id: string; name: string }) => {
    // A file that the order does not know yet counts as being at the front.
    const position = orderMap.get(id) ?? 0
    const canMove = props.enabledChangeOrder && orderMap.size > 1
    // An undefined handler is what disables an arrow on the card. Of three files, the one at
    // position 0 cannot go left, the one at 2 cannot go right as 2 is not below 3 - 1, and the one
    // at 1 can do both.
    return {
      name,
      hideFooter: props.hideCardFooter,
      footer: props.renderCardFooter?.(id),
      onMoveLeft: canMove && position > 0 ? () => actions.onMoveFile(id, 'left') : undefined,
      onMoveRight: canMove && position < orderMap.size - 1 ? () => actions.onMoveFile(id, 'right') : undefined,
      canMove,
    }
  }

  const renderLocal = (local: LocalFile) => {
    const { id, file } = local
    // A file's own progress wins over the general isUploading. Files still waiting for their turn
    // have none and show as pending meanwhile, without a percentage.
    const progress = props.uploadProgressMap?.[id]
    const visual = { url: file.uri, label: file.name, mimeType: file.mimeType ?? '' }
    // Deleting asks for no confirmation, unlike for a stored file, as it just takes the entry out
    // of the owner's list. The edit, picture and retry handlers are built only if the owner gave
    // theirs, since the card goes by their presence.
    return (
      <UploadFileCard
        {...getCommonProps(local)}
        mimeType={file.mimeType}
        url={file.uri}
        state={progress?.state ?? (isUploading ? 'pending' : undefined)}
        percent={progress?.percent}
        onDelete={() => removeOnce(() => onDocumentsChange(documentsToUpload.filter((entry) => entry.id !== id)))}
        onEdit={props.onDocumentToUploadDataChange && (() => actions.onSetSelectedLocalEditId(id))}
        onPressPicture={props.onNavigateVisuals && (() => props.onNavigateVisuals?.([visual], 0))}
        onRetry={props.onRetryUploadError && (() => props.onRetryUploadError?.(id))}
      />
    )
  }

  const renderStored = (stored: UploadedDocument) => {
    const { id, name, url, mimeType } = stored
    const visual = getDocumentVisual({ id, title: name, url, mimeType })
    // Stored files have no upload progress: an upload disables their controls, and the veil
    // appears for an edit or a deletion of this very file. The delete button needs the owner's
    // handler, which runs after the user has confirmed.
    return (
      <UploadFileCard
        {...getCommonProps(stored)}
        isStored
        mimeType={mimeType}
        url={visual.url}
        disabled={isUploading}
        state={loadingUploadedMap[id] ? 'pending' : undefined}
        onDelete={props.onDeleteUploadedDocument && (() => confirmDeletion(() => props.onDeleteUploadedDocument?.(id)))}
        onEdit={props.onDocumentUploadedDataChange && (() => actions.onSetSelectedUploadedEditId(id))}
        onPressPicture={props.onNavigateVisuals && (() => props.onNavigateVisuals?.([visual], 0))}
      />
    )
  }

  // The spread makes a new array, so sorting leaves the owner's lists alone. With stored file a at
  // position 1 and local file b at 0, the result is b, a. Equal positions keep the order of the
  // spread, stored before local, because the sort is stable. The ids also serve as React keys, so
  // a stored and a local file must not share one.
  const cards = [
    ...documentsUploaded.map((stored) => ({ id: stored.id, card: renderStored(stored) })),
    ...documentsToUpload.map((local) => ({ id: local.id, card: renderLocal(local) })),
  ].sort((one, other) => (orderMap.get(one.id) ?? 0) - (orderMap.get(other.id) ?? 0))
  // Follows the height of a card so that the grid hardly moves when the picked file arrives. The
  // 100 is the picture height in UploadFileCard; the footer adds 37 and the arrows 32, which makes
  // 169 with both. A change to the card's layout has to be repeated here.
  const placeholderHeight = 100 + (props.hideCardFooter ? 0 : 37) + (props.enabledChangeOrder ? 32 : 0)

  // The pickers are disabled while another pick, an upload or the loading of stored files is under
  // way. The empty message waits for the pick and the loading too, so it does not flash up beside
  // a placeholder. The free count falls below zero if the owner passes more files than
  // maxFilesCount.
  return (
    <View style={styles.fill}>
      <UploadFilePickers
        freeCount={maxFilesCount - shownCount}
        maxFilesCount={maxFilesCount}
        allowedMimeTypes={props.allowedMimeTypes}
        disabled={loadingSelection || isUploading || isLoadingUploaded}
        onPickingChange={actions.onSetLoadingSelection}
        onPick={actions.onAddFiles}
      />
      <ScrollView contentContainerStyle={styles.content}>
        {invalidFiles.length > 0 && <RefusedFiles names={invalidFiles} onClose={actions.onClearInvalidFiles} />}
        {isLoadingUploaded && <Skeleton height={137} />}
        {shownCount === 0 && !loadingSelection && !isLoadingUploaded && (
          <EmptyComponent title={translate('document_upload.no_file')} />
        )}
        <Grid container spacing={4}>
          {cards.map(({ id, card }) => (
            <Grid item key={id} {...cardSizes}>
              {card}
            </Grid>
          ))}
          {loadingSelection && (
            <Grid item key="picking" {...(shownCount === 0 ? { xs: 12 } : cardSizes)}>
              <Skeleton height={placeholderHeight} />
            </Grid>
          )}
        </Grid>
      </ScrollView>
      {edited && (
        <UploadFileEditModal
          isOpen
          onCloseModal={actions.onCloseModalEdit}
          document={edited}
          loading={loadingUploadedMap[edited.id]}
          onDone={(data) =>
            (editedLocal ? props.onDocumentToUploadDataChange : props.onDocumentUploadedDataChange)?.(edited.id, data)
          }
          getExtraDescriptors={props.getExtraDescriptors}
          onExtraFormChangeReducer={props.onExtraFormChangeReducer}
        />
      )}
    </View>
  )
}

const confirmDeletion = (onConfirm: () => void) =>
  askToDelete({ title: translate('warning'), message: translate('documents.delete_confirmation'), onDelete: onConfirm })

/**
 * The names stay until the user closes the message. The index is part of each key because two
 * refused files may have the same name.
 */
const RefusedFiles = ({ names, onClose }: { names: string[]; onClose: () => void }) => {
  // Worked out against the background of the warning, and used for the texts and the close icon
  // alike so that they stay readable on it.
  const color = getContrastColor(getAlertColor('warning'))
  return (
    <AlertMessage status="warning" childrenContainerStyle={styles.refused}>
      <View style={styles.fill}>
        <Typography bold color={color}>
          {translate('documents.warnings.x_files_not_imported', { count: names.length })}
        </Typography>
        {names.map((name, index) => (
          <Typography key={`${index}-${name}`} fontSize="xs" color={color}>{`• ${name}`}</Typography>
        ))}
      </View>
      <IconButton isSmall variant="ghost" iconName="close" color={color} onPress={onClose} />
    </AlertMessage>
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { gap: THEME_SPACING_2, padding: VIEW_SPACING },
  refused: { flexDirection: 'row', alignItems: 'flex-start' },
})
