/*
 * Lists the user's consents and opens one in a modal. The consents with their loading and error
 * flags come from the context, whereas the id of the open one comes from the parent's store.
 * Pressing a card sets that id, closing the modal sets it to null, and an acceptance is reported
 * with the consent's id.
 */
import { useContext } from 'react'
import type { Consent } from '#/api/services/notes'
import { AdministrativeDocumentsContext } from '#/club/administrative-documents/AdministrativeDocumentsContext'
import { translate } from '#/i18n/toolkit'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import type { BoundActions } from '#/store/useLocalStore'
import { Button } from '#/ui/components/Button'
import { Card } from '#/ui/components/Card'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { Typography } from '#/ui/components/Typography'
import { VirtualList } from '#/ui/components/VirtualList'
import { AcceptanceTime } from './AcceptanceTime'
import type {
  AdministrativeDocumentsScreenActions,
  AdministrativeDocumentsScreenState,
} from './administrativeDocumentsStore'
import { ListPlaceholders } from './ListPlaceholders'
import { listStyles } from './listStyles'
import { UserConsentModal } from './UserConsentModal'

/**
 * The actions come bound from the parent's store, and their types are picked from it so that the
 * two can't drift apart.
 */
type Props = Pick<AdministrativeDocumentsScreenState, 'modalConsentId'> &
  Pick<
    BoundActions<AdministrativeDocumentsScreenActions>,
    'onGetUserConsents' | 'onViewConsent' | 'onAcceptConsentDone'
  >

export const ConsentListView = ({ modalConsentId, onGetUserConsents, onViewConsent, onAcceptConsentDone }: Props) => {
  const { consents, loadingMap, errorMap } = useContext(AdministrativeDocumentsContext)
  // Looked up on each render instead of being stored, so the modal shows the consent as the
  // context now has it. A null id, or one that is no longer in the list, finds nothing and shows
  // no modal.
  const openConsent = consents.find(({ id }) => id === modalConsentId)
  const reload = () => onGetUserConsents(true)

  // Loading is tested before the error, so a retry shows placeholders even if the former error is
  // still set. Both early returns also take away an open modal.
  if (loadingMap.onGetClassicConsents) return <ListPlaceholders />
  if (errorMap.onGetClassicConsents) {
    return (
      <ErrorComponent message={translate('consent.error_get_consent')} onReload={reload} style={listStyles.error} />
    )
  }
  // The list's own refresh spinner stays off, since a reload replaces the whole list with
  // placeholders.
  return (
    <>
      <VirtualList
        data={consents}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => <ConsentCard consent={item} onOpen={() => onViewConsent(item.id)} />}
        ListEmptyComponent={<EmptyComponent title={translate('consent.no_consent')} />}
        refreshing={false}
        onRefresh={reload}
        contentContainerStyle={listStyles.content}
      />
      {openConsent && (
        <UserConsentModal
          consent={openConsent}
          onClose={() => onViewConsent(null)}
          onAccepted={() => onAcceptConsentDone(openConsent.id)}
        />
      )}
    </>
  )
}

/**
 * The button does the same as pressing the card. An accepted consent loses the button, but its
 * card still opens the text for reading.
 */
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
