import { Navigation } from '#/navigation/Navigation'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { SafeArea } from '#/ui/components/SafeArea'
import { AdministrativeDocuments } from './AdministrativeDocuments'

/** The user's own consents and signatures, as a tab or as a screen of its own. */
export const AdministrativeDocumentsRoot = ({ type }: { type: 'Stack' | 'BottomTab' }) => {
  const isTab = type === 'BottomTab'
  return (
    <ScreenWrapper haveNoHeader={isTab} haveNavigationBottom={isTab}>
      <SafeArea safeAreaTop={isTab} safeAreaBottom={!isTab}>
        <AdministrativeDocuments
          onOpenSignature={(signatureId, action) =>
            Navigation.onNavigate('ElectronicSignatureWebView', { signatureId, action })
          }
        />
      </SafeArea>
    </ScreenWrapper>
  )
}
