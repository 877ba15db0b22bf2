/*
 * Shows one consent in full and lets the user accept it. The ticks and the request live in a local
 * store made for this modal, which also receives onAccepted, so the parent is told through the
 * store and not from the button. A consent accepted before is read-only: its statements are left
 * out and the footer gives the time of acceptance instead of the button.
 */
import { StyleSheet, View } from 'react-native'
import type { Consent } from '#/api/services/notes'
import { translate } from '#/i18n/toolkit'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { Button } from '#/ui/components/Button'
import { Checkbox } from '#/ui/components/Checkbox'
import { Modal } from '#/ui/components/Modal'
import { ScrollView } from '#/ui/components/ScrollView'
import { getMarkdownText } from '#/ui/markdown/getMarkdownText'
import { MardownViewer } from '#/ui/markdown/MardownViewer'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'
import { AcceptanceTime } from './AcceptanceTime'
import { actionsAcceptConsents } from './acceptConsentsStore'

/**
 * The consent is passed in whole, and the parent keeps the modal open for as long as it renders
 * it.
 */
type Props = { consent: Consent; onClose: () => void; onAccepted: () => void }

/** The text of a consent, which the user accepts after ticking its statements. */
export const UserConsentModal = ({ consent, onClose, onAccepted }: Props) => {
  const { dao } = useSdk()
  const { state, actions, loadingMap } = useLocalStore(actionsAcceptConsents, { dao, onAccepted })
  const { id, title, markdown = '', acceptedAt } = consent
  // An accepted consent gives false here and one without checkboxes gives undefined; both end as
  // an empty list.
  const statements = (!acceptedAt && consent.checkboxes) || []
  // While the request runs, the checkboxes and both buttons are locked, so what is being accepted
  // can't change.
  const isAccepting = Boolean(loadingMap.onAcceptConsent)
  // Ticks are kept by position, in step with the statements. With two statements and only position
  // 0 ticked, position 1 is undefined and the button stays disabled. An empty list counts as all
  // ticked, so a consent without statements can be accepted at once.
  const isAllTicked = statements.every((_, position) => state.checkboxesAccepted[position])
  // The modal's own scrolling is switched off because the text and the statements each scroll by
  // themselves. Each checkbox also gets its statement as plain text, since its visible label is
  // rendered markdown.
  return (
    <Modal
      isOpen
      onClose={onClose}
      isLoading={isAccepting}
      title={title}
      isFullWidth
      allowClickAwayDismiss
      disabledScrollView
      style={styles.window}
      viewStyle={styles.body}
      footerStyle={styles.footer}
      renderFooter={() => (
        <>
          {acceptedAt ? (
            <AcceptanceTime acceptedAt={acceptedAt} />
          ) : (
            <Button
              borderRadius="full"
              disabled={!isAllTicked}
              loading={isAccepting}
              onPress={() => actions.onAcceptConsent(id)}
            >
              {translate('consent.accept')}
            </Button>
          )}
          <Button isSmall variant="ghost" disabled={isAccepting} onPress={onClose}>
            {translate('close')}
          </Button>
        </>
      )}
    >
      <ScrollView persistentScrollbar style={styles.text}>
        <MardownViewer content={markdown} placeholderStyle={styles.textPlaceholder} />
      </ScrollView>
      {statements.length > 0 && (
        <ScrollView style={styles.statements}>
          {statements.map((statement, position) => (
            <View key={statement.markdown} style={styles.statement}>
              <Checkbox
                checked={Boolean(state.checkboxesAccepted[position])}
                onValueChange={() => actions.onAcceptCheckbox(position)}
                disabled={isAccepting}
                accessibilityLabel={getMarkdownText(statement.markdown)}
              >
                <MardownViewer
                  content={statement.markdown}
                  style={styles.statementText}
                  placeholderStyle={styles.statementPlaceholder}
                />
              </Checkbox>
            </View>
          ))}
        </ScrollView>
      )}
    </Modal>
  )
}

/**
 * The window has a fixed share of the screen and the body fills it, which gives the text a bounded
 * height to scroll in. The placeholders reserve room until the markdown is drawn.
 */
const styles = StyleSheet.create({
  window: { width: '98%', height: '95%' },
  body: { flex: 1, gap: THEME_SPACING_2 },
  text: { flex: 1 },
  textPlaceholder: { height: 200 },
  // Many statements leave room for the text.
  statements: { flexGrow: 0, maxHeight: '40%' },
  statement: { flexDirection: 'row' },
  statementText: { flex: 1 },
  statementPlaceholder: { flex: 1, height: 22 },
  footer: { flexDirection: 'column', gap: THEME_SPACING_2 },
})
