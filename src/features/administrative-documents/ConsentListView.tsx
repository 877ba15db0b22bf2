import { useContext, useState } from 'react'
import type { Consent } from '#/api/services/notes'
import { AdministrativeDocumentsContext } from '#/club/administrative-documents/AdministrativeDocumentsContext'
import { translate } from '#/i18n/toolkit'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { noOp } from '#/session/PreferenceManager'
import { Button } from '#/ui/components/Button'
import { Card } from '#/ui/components/Card'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { Typography } from '#/ui/components/Typography'
import { VirtualList } from '#/ui/components/VirtualList'
import { AcceptanceTime } from './AcceptanceTime'
import { ListPlaceholders } from './ListPlaceholders'
import { listStyles } from './listStyles'
import { UserConsentModal } from './UserConsentModal'

export const ConsentListView = () => {
  const { consents, loadingMap, errorMap, onLazyGetClassicConsents, onClassicConsentsAccepted } =
    useContext(AdministrativeDocumentsContext)
  const [openConsentId, setOpenConsentId] = useState<string | null>(null)
  const openConsent = consents.find(({ id }) => id === openConsentId)
  const close = () => setOpenConsentId(null)
  const reload = () => onLazyGetClassicConsents(true).catch(noOp)

  if (loadingMap.onGetClassicConsents) return <ListPlaceholders />
  if (errorMap.onGetClassicConsents) {
    return (
      <ErrorComponent message={translate('consent.error_get_consent')} onReload={reload} style={listStyles.error} />
    )
  }
  return (
    <>
      <VirtualList
        data={consents}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => <ConsentCard consent={item} onOpen={() => setOpenConsentId(item.id)} />}
        ListEmptyComponent={<EmptyComponent title={translate('consent.no_consent')} />}
        refreshing={false}
        onRefresh={reload}
        contentContainerStyle={listStyles.content}
      />
      {openConsent && (
        <UserConsentModal
          consent={openConsent}
          onClose={close}
          onAccepted={() => {
            close()
            onClassicConsentsAccepted(openConsent.id)
          }}
        />
      )}
    </>
  )
}

const ConsentCard = ({ consent: { title, acceptedAt }, onOpen }: { consent: Consent; onOpen: () => void }) => (
  <Card onPress={onOpen} style={listStyles.card}>
    <Typography bold>{title}</Typography>
    {acceptedAt ? (
      <AcceptanceTime acceptedAt={acceptedAt} />
    ) : (
      <Button isSmall borderRadius="full" startIconName="file-sign" onPress={onOpen}>
        {translate('consent.see_and_accept')}
      </Button>
    )}
  </Card>
)
