/*
 * Embeds the page on which an envelope is signed or read. The local store fetches the page's
 * address from the signature id and the action, and until it arrives a spinner is shown. The web
 * view then reports the addresses it visits, and reaching the callback address is the sign that
 * the user has finished. A finished signing is told to the shared context before the screen is
 * left, so the list it returns to can reflect it.
 */
import { useContext } from 'react'
import { StyleSheet } from 'react-native'
import { AdministrativeDocumentsContext } from '#/club/administrative-documents/AdministrativeDocumentsContext'
import { translate } from '#/i18n/toolkit'
import { ESignatureProcedureEmbeddedViewAction } from '#/model/enums'
import { CenterView } from '#/navigation/views/CenterView'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { WebView } from '#/platform/webView'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { Spinner } from '#/ui/components/Spinner'
import { Typography } from '#/ui/components/Typography'
import { THEME_SPACING_2, VIEW_SPACING } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'
import { configElectronicSignatureWebView, ELECTRONIC_SIGNATURE_WEBVIEW_CALLBACK_URL } from './electronicSignatureStore'

/**
 * The id may be undefined, as it can come from a route; in that case no signature is reported.
 */
type Props = {
  signatureId: string | undefined
  action: ESignatureProcedureEmbeddedViewAction
  onLeave: () => void
}

/** The signature provider's page, on which the user signs an envelope or reads a signed one. */
export const ElectronicSignatureWebView = ({ signatureId, action, onLeave }: Props) => {
  const { dao, connectedUserId } = useSdk()
  const { onElectronicSignaturesAccepted } = useContext(AdministrativeDocumentsContext)
  const { state, loadingMap, errorMap } = useLocalStore(configElectronicSignatureWebView, {
    dao,
    connectedUserId,
    signatureId,
    action,
  })
  // The comparison is exact, so the callback address with a query added to it would not count as
  // the end. Other addresses are steps within the provider's page and are ignored.
  const followPage = (address: string) => {
    if (address !== ELECTRONIC_SIGNATURE_WEBVIEW_CALLBACK_URL) return
    // Reading a signed envelope ends at the same callback address but accepts nothing, so it just
    // leaves.
    if (signatureId && action === ESignatureProcedureEmbeddedViewAction.Signing) {
      onElectronicSignaturesAccepted(signatureId)
    }
    onLeave()
  }
  // Has to come before the spinner: a failed request leaves no address, and the test below would
  // then spin for good.
  if (errorMap.onGetLink) {
    return (
      <CenterView style={styles.error}>
        <ErrorComponent message={translate('electronic_signature.errors.getting_link')} />
      </CenterView>
    )
  }
  // The missing address is tested as well as the flag, which covers a render in which the request
  // hasn't started yet.
  if (loadingMap.onGetLink || !state.url) {
    return (
      <CenterView>
        <Spinner />
      </CenterView>
    )
  }
  // An error code of 0 renders nothing; other codes show the failure message.
  return (
    <WebView
      url={state.url}
      returnAddress={ELECTRONIC_SIGNATURE_WEBVIEW_CALLBACK_URL}
      onNavigate={followPage}
      renderLoading={() => <PageLoading />}
      renderError={(code) => code !== 0 && <PageFailure />}
    />
  )
}

/**
 * Laid over the whole web view with an opaque background, so a half-drawn page doesn't show
 * through.
 */
const PageLoading = () => {
  const { background } = useTheme()
  return (
    <CenterView style={[StyleSheet.absoluteFill, styles.loading, { backgroundColor: background.paper }]}>
      <Spinner />
      <Typography>{translate('webview.loading_page')}</Typography>
    </CenterView>
  )
}

const PageFailure = () => (
  <CenterView style={styles.error}>
    <Typography textAlign="center" accessibilityRole="alert">
      {translate('electronic_signature.errors.getting_link')}
    </Typography>
  </CenterView>
)

const styles = StyleSheet.create({
  loading: { gap: THEME_SPACING_2 },
  error: { padding: VIEW_SPACING },
})
