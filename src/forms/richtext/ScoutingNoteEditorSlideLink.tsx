/*
 * A modal form for the url and title of one link. Typing changes a local copy only, and the whole
 * copy goes to onSave once the form is submitted. Saving doesn't close the dialog here; the owner
 * does that by unmounting it.
 */
import { useState } from 'react'
import { StyleSheet } from 'react-native'
import type { FormDescriptors, Validation } from '#/forms/FormDescriptor'
import { FormGenerator } from '#/forms/FormGenerator'
import { isValidUrl } from '#/forms/validation'
import { translate } from '#/i18n/toolkit'
import { Button } from '#/ui/components/Button'
import { Modal } from '#/ui/components/Modal'
import { VIEW_SPACING } from '#/ui/theme/spacing'

export type RichTextLink = { url?: string | null; text?: string | null }

/**
 * The title takes the focus only when a link has a url but no text: { url: 'a.org' } gives true,
 * while { text: 'Plan' } gives false.
 */
const linkDescriptors = (autoFocus: boolean): FormDescriptors => [
  {
    type: 'text',
    name: 'url',
    label: translate('url'),
    required: true,
    validations: [isValidUrl as Validation],
    props: { inputProps: { autoCapitalize: 'none', autoCorrect: false, inputMode: 'url' } },
  },
  { type: 'text', name: 'text', label: translate('title'), props: { inputProps: { autoFocus } } },
]

type Props = { link: RichTextLink; onSave: (link: RichTextLink) => void; onClose: () => void }

/** The dialog for a link in the text, open as long as it is mounted. */
export const ScoutingNoteEditorSlideLink = ({ link, onSave, onClose }: Props) => {
  // The link is read at mount only, so a later prop doesn't overwrite what was typed. The modal's
  // heading still follows the prop and stays put while typing.
  const [data, setData] = useState(link)
  return (
    <Modal
      isOpen
      isFullWidth
      avoidKeyboard
      allowClickAwayDismiss
      onClose={onClose}
      title={translate(link.url ? 'edit_link' : 'add_link')}
    >
      <FormGenerator
        disabledKeyboardAware
        disabledPadding
        descriptors={linkDescriptors(Boolean(link.url) && !link.text)}
        data={data}
        onFormChange={(name, value) => setData((current) => ({ ...current, [name]: value }))}
        onDone={() => onSave(data)}
        renderFooter={(onSubmit) => (
          <Button borderRadius="full" onPress={onSubmit} style={styles.save}>
            {translate('save')}
          </Button>
        )}
      />
    </Modal>
  )
}

const styles = StyleSheet.create({ save: { marginTop: 2 * VIEW_SPACING } })
