import { StyleSheet, View } from 'react-native'
import { CenterView } from '#/navigation/views/CenterView'
import { Spinner } from '#/ui/components/Spinner'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { Wizard } from './Wizard'
import type { WizardProps } from './WizardContext'

export type WizardFrameProps = {
  isLoading: boolean
  isSaving: boolean
  /** Without what it needs, the wizard gives way to an error. */
  hasFailed: boolean
  errorMessage?: string
  onRetry: () => void
  onLeave: () => void
  onDone: () => void
}

type Props = Pick<WizardProps, 'panels' | 'defaultActivePanelId'> & WizardFrameProps

/** The wizard of an event, with what stands in its place while it loads or saves. */
export const EventWizardFrame = ({
  isLoading,
  isSaving,
  hasFailed,
  errorMessage,
  onRetry,
  onDone,
  ...wizardProps
}: Props) => (
  <ViewWrapper
    disabledPadding
    disabledSafeArea
    isLoading={isLoading}
    showError={hasFailed}
    errorProps={{ message: errorMessage, onReload: onRetry, onExit: wizardProps.onLeave }}
    isViewDisabled={isSaving}
  >
    {isSaving && (
      <CenterView>
        <Spinner />
      </CenterView>
    )}
    {/* It stays in place: after a failure everything is as it was entered. */}
    <View style={isSaving ? styles.hidden : styles.shown}>
      <Wizard {...wizardProps} isLoading={isSaving} onDone={() => onDone()} />
    </View>
  </ViewWrapper>
)

const styles = StyleSheet.create({
  shown: { flex: 1 },
  hidden: { display: 'none' },
})
