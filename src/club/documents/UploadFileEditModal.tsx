/*
 * Keeps a draft of a file's name and extra data while a modal is open, and passes the result to
 * onDone when the form is submitted. The outer component mounts the inner one only while isOpen is
 * true, so each opening starts with a new draft. Submitting merges three states: the data at
 * opening, the draft, and the document as it is by then. The caller can add fields and decide how
 * a change affects the others.
 */
import { useState } from 'react'
import { StyleSheet } from 'react-native'
import type { FormDescriptors } from '#/forms/FormDescriptor'
import { FormGenerator } from '#/forms/FormGenerator'
import { DOCUMENT_UPLOAD_TITLE_SIZE } from '#/forms/uploadRules'
import { translate } from '#/i18n/toolkit'
import { mergeChanges } from '#/model/mergeChanges'
import { Button } from '#/ui/components/Button'
import { Modal } from '#/ui/components/Modal'
import { THEME_SPACING_4 } from '#/ui/theme/spacing'
import type { FileEdition, LocalFile, UploadedDocument } from './documentRecords'

type EditedFile = LocalFile | UploadedDocument

export type ExtraFormHelpers = {
  /** Further fields, for the data as it is now. */
  getExtraDescriptors?: (data: FileEdition) => FormDescriptors
  /**
   * Returns the complete next data, not just the changed field. Without it, or if it returns null
   * or undefined, the named field alone is replaced.
   */
  onExtraFormChangeReducer?: (data: FileEdition, name: string, value: unknown) => FileEdition
}

type Props = ExtraFormHelpers & {
  isOpen: boolean
  onCloseModal: () => void
  document: EditedFile
  onDone: (data: FileEdition) => void
  loading?: boolean
}

/**
 * The name comes after the spread, so it wins over a name inside the extra data.
 */
const getData = ({ name, extraData }: EditedFile): FileEdition => ({ ...extraData, name: name || '' })

/** Edits the name of a file, who may see it and whom it concerns. What was typed is gone once it closes. */
export const UploadFileEditModal = ({ isOpen, ...props }: Props) =>
  isOpen ? <EditModal key={props.document.id} {...props} /> : null

const EditModal = (props: Omit<Props, 'isOpen'>) => {
  const { onCloseModal, document, onDone, loading, getExtraDescriptors, onExtraFormChangeReducer } = props
  // State without a setter keeps the first value even if the document prop changes. A document
  // with another id mounts the component anew through its key.
  const [opened] = useState(() => getData(document))
  const [data, setData] = useState(opened)
  const isDisabled = !data.name || Boolean(loading)
  return (
    <Modal
      isOpen
      onClose={onCloseModal}
      title={translate('document_upload.edit_file')}
      isFullWidth
      avoidKeyboard
      allowClickAwayDismiss
    >
      <FormGenerator
        disabledKeyboardAware
        descriptors={[
          {
            name: 'name',
            type: 'text',
            label: translate('document_upload.file_name'),
            required: true,
            props: { maxLength: DOCUMENT_UPLOAD_TITLE_SIZE },
            grid: { xs: 12 },
          },
          ...(getExtraDescriptors?.(data) ?? []),
        ]}
        data={data}
        onFormChange={(name, value) =>
          setData((current) => onExtraFormChangeReducer?.(current, name, value) ?? { ...current, [name]: value })
        }
        disabledDone={isDisabled}
        onDone={() => {
          // The document may have been loaded anew meanwhile.
          onDone(mergeChanges({ opened, edited: data, present: getData(document) }))
          // Closing doesn't wait for onDone, whose return value is ignored.
          onCloseModal()
        }}
        renderFooter={(onSubmit) => (
          <Button disabled={isDisabled} loading={loading} onPress={onSubmit} style={styles.done}>
            {translate('done')}
          </Button>
        )}
      />
    </Modal>
  )
}

const styles = StyleSheet.create({ done: { margin: THEME_SPACING_4 } })
