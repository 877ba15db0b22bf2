import { useContext, useEffect, useEffectEvent, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { AdministrativeDocumentsContext } from '#/club/administrative-documents/AdministrativeDocumentsContext'
import { translate } from '#/i18n/toolkit'
import { noOp } from '#/session/PreferenceManager'
import { ButtonGroup } from '#/ui/components/ButtonGroup'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { ConsentListView } from './ConsentListView'
import { ElectronicSignaturesListView, type OnOpenSignature } from './ElectronicSignaturesListView'

type ViewType = 'electronic-signature' | 'consent'

export const AdministrativeDocuments = ({ onOpenSignature }: { onOpenSignature: OnOpenSignature }) => {
  const { consentsToSign, errorMap, onLazyGetClassicConsents, onLazyGetElectronicSignatures } =
    useContext(AdministrativeDocumentsContext)
  const [viewType, setViewType] = useState<ViewType>('electronic-signature')
  const load = useEffectEvent(() => {
    onLazyGetClassicConsents(Boolean(errorMap.onGetClassicConsents)).catch(noOp)
    onLazyGetElectronicSignatures().catch(noOp)
  })
  useEffect(() => load(), [])
  return (
    <View style={styles.screen}>
      <ButtonGroup<ViewType>
        value={viewType}
        onChange={setViewType}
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
      {viewType === 'consent' ? (
        <ConsentListView />
      ) : (
        <ElectronicSignaturesListView onOpenSignature={onOpenSignature} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  views: { marginVertical: VIEW_SPACING },
})
