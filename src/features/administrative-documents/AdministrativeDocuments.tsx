/*
 * Lets the user switch between electronic signatures and consents, with the number still waiting
 * on each button. The documents come from the shared context, while the chosen view and the
 * consent open in the modal live in a local store configured with that context. The store's
 * actions are spread into whichever list is shown, and each list picks the ones it needs.
 */
import { useContext } from 'react'
import { StyleSheet, View } from 'react-native'
import { AdministrativeDocumentsContext } from '#/club/administrative-documents/AdministrativeDocumentsContext'
import { translate } from '#/i18n/toolkit'
import { useLocalStore } from '#/store/useLocalStore'
import { ButtonGroup } from '#/ui/components/ButtonGroup'
import { useIsNarrow } from '#/ui/components/useBreakpoint'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { type AdministrativeDocumentsView, configAdministrativeDocuments } from './administrativeDocumentsStore'
import { ConsentListView } from './ConsentListView'
import { ElectronicSignaturesListView, type OnOpenSignature } from './ElectronicSignaturesListView'

export const AdministrativeDocuments = ({ onOpenSignature }: { onOpenSignature: OnOpenSignature }) => {
  const context = useContext(AdministrativeDocumentsContext)
  const { consentsToSign } = context
  // The store belongs to this component rather than to a list, so switching views, which unmounts
  // one list and mounts the other, doesn't lose its state.
  const { state, actions } = useLocalStore(configAdministrativeDocuments, context)
  const isNarrow = useIsNarrow()
  return (
    <View style={styles.screen}>
      <ButtonGroup<AdministrativeDocumentsView>
        isSmall={isNarrow}
        value={state.viewType}
        onChange={actions.onViewTypeChange}
        items={[
          {
            id: 'electronic-signature',
            label: translate('electronic_signature.electronic_signatures'),
            badge: consentsToSign.signatureIds.length,
          },
          { id: 'consent', label: translate('consent.consents'), badge: consentsToSign.consentIds.length },
        ]}
        style={styles.views}
      />
      {state.viewType === 'consent' ? (
        <ConsentListView modalConsentId={state.modalConsentId} {...actions} />
      ) : (
        <ElectronicSignaturesListView onOpenSignature={onOpenSignature} {...actions} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  views: { marginVertical: VIEW_SPACING },
})
