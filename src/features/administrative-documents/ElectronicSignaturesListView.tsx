/*
 * Lists the user's signature envelopes, loaded page by page as the user scrolls. The pages, the
 * position and the loading and error flags come from the shared context; this component decides
 * when to ask for more and where to show progress or failure. A failure takes the whole screen if
 * there is nothing to show yet, and otherwise sits below the cards already loaded. Opening an
 * envelope is left to the parent, which gets its id and whether to sign or to view.
 */
import dayjs from 'dayjs'
import { useContext } from 'react'
import { StyleSheet, View } from 'react-native'
import type { SignatureProcedure } from '#/api/services/notes'
import { AdministrativeDocumentsContext } from '#/club/administrative-documents/AdministrativeDocumentsContext'
import { translate } from '#/i18n/toolkit'
import { ESignatureProcedureEmbeddedViewAction, ESignatureProcedureStatus } from '#/model/enums'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import type { BoundActions } from '#/store/useLocalStore'
import { Button } from '#/ui/components/Button'
import { Card } from '#/ui/components/Card'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { Icon } from '#/ui/components/Icon'
import { Skeleton } from '#/ui/components/Skeleton'
import { Typography } from '#/ui/components/Typography'
import { VirtualList } from '#/ui/components/VirtualList'
import { SB_ROW } from '#/ui/theme/layout'
import type { AdministrativeDocumentsScreenActions } from './administrativeDocumentsStore'
import { ListPlaceholders } from './ListPlaceholders'
import { listStyles } from './listStyles'

/**
 * The parent decides how the page opens, so the list itself doesn't depend on navigation.
 */
export type OnOpenSignature = (signatureId: string, action: ESignatureProcedureEmbeddedViewAction) => void

type Props = Pick<BoundActions<AdministrativeDocumentsScreenActions>, 'onGetUserSignatures'> & {
  onOpenSignature: OnOpenSignature
}

export const ElectronicSignaturesListView = ({ onOpenSignature, onGetUserSignatures }: Props) => {
  const { signatures, signaturePage, signatureTotalPages, loadingMap, errorMap } =
    useContext(AdministrativeDocumentsContext)
  const isLoading = Boolean(loadingMap.onGetElectronicSignatures)
  const hasFailed = Boolean(errorMap.onGetElectronicSignatures)
  // Goes back to page 0, the first one.
  const reload = () => onGetUserSignatures(0, true)
  // Pages count from zero: of 3 pages, page 1 leads to page 2, and after that 3 < 3 fails and
  // nothing is asked for. The loading test keeps a repeated end-of-list event from requesting the
  // same page twice.
  const loadNextPage = () => {
    const page = signaturePage + 1
    if (page < signatureTotalPages && !isLoading) onGetUserSignatures(page)
  }
  // The retry is passed in because it differs: with an empty list the first page is loaded again,
  // while below existing cards the next page is tried.
  const renderError = (onReload: () => void) => (
    <ErrorComponent message={translate('electronic_signature.errors.getting_signatures')} onReload={onReload} />
  )

  // Both early returns require an empty list, so cards already shown stay in place while a further
  // page loads or fails.
  if (signatures.length === 0 && isLoading) return <ListPlaceholders />
  if (signatures.length === 0 && hasFailed) return <View style={listStyles.content}>{renderError(reload)}</View>
  return (
    <VirtualList
      data={signatures}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => <SignatureCard signature={item} onOpen={onOpenSignature} />}
      ListEmptyComponent={<EmptyComponent title={translate('electronic_signature.no_electronic_signature')} />}
      ListFooterComponent={isLoading ? <Skeleton height={60} /> : hasFailed ? renderError(loadNextPage) : null}
      refreshing={false}
      onRefresh={reload}
      onEndReached={() => {
        // After a failure, scrolling no longer loads by itself. The user retries from the footer,
        // which avoids a loop of failing requests at the end of the list.
        if (!hasFailed) loadNextPage()
      }}
      contentContainerStyle={listStyles.content}
    />
  )
}

type CardProps = { signature: SignatureProcedure; onOpen: OnOpenSignature }

/**
 * Only a completed envelope is opened for viewing; any other status offers signing.
 */
const SignatureCard = ({ signature: { id, subject, createdAt, status }, onOpen }: CardProps) => (
  <Card style={listStyles.card}>
    <View style={[SB_ROW, styles.title]}>
      <Typography bold style={styles.subject}>
        {subject}
      </Typography>
      <Icon name="signature-freehand" size="lg" color="sub" />
    </View>
    <Typography color="sub">{dayjs(createdAt).format('LLLL')}</Typography>
    {status === ESignatureProcedureStatus.Completed ? (
      <Button
        isSmall
        borderRadius="full"
        variant="outlined"
        startIconName="open-in-new"
        onPress={() => onOpen(id, ESignatureProcedureEmbeddedViewAction.View)}
      >
        {translate('electronic_signature.open')}
      </Button>
    ) : (
      <Button
        isSmall
        borderRadius="full"
        startIconName="file-sign"
        onPress={() => onOpen(id, ESignatureProcedureEmbeddedViewAction.Signing)}
      >
        {translate('electronic_signature.sign')}
      </Button>
    )}
  </Card>
)

/**
 * The subject takes the width left by the icon, so a long one wraps instead of pushing the icon
 * out.
 */
const styles = StyleSheet.create({
  title: { width: '100%' },
  subject: { flex: 1 },
})
