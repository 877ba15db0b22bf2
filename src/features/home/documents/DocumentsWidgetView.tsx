/*
 * Draws a strip of document cards inside the shared widget frame, which receives the loading,
 * error and empty cases as props. It holds no state of its own: the list arrives from outside and
 * is cut to the number of cards to show. One callback serves both the reload after an error and
 * pull to refresh.
 */
import { StyleSheet } from 'react-native'
import { DocumentsListCard } from '#/club/documents/DocumentsListCard'
import type { DocumentRecord } from '#/club/documents/documentRecords'
import { translate } from '#/i18n/toolkit'
import { DashboardWidgetType } from '#/model/enums'
import { ActionCard } from '../ActionCard'
import { CARD_GAP, CardStrip, CardStripPlaceholder } from '../CardStrip'
import { WidgetWrapper } from '../WidgetWrapper'
import type { DocumentsWidgetProps } from './DocumentsWidget'
import { SHOWN_DOCUMENTS } from './documentsWidgetStore'

/**
 * The gallery callback is left out because the container has already turned it into onPressVisual,
 * which takes a document instead of visuals.
 */
type Props = Omit<DocumentsWidgetProps, 'onNavigateVisuals'> & {
  documents: DocumentRecord[]
  onGetDocuments: () => void
  loading: boolean
  haveError: boolean
  onPressVisual: (document: DocumentRecord) => void
}

/**
 * The length test for the footer relies on the store asking for one document more than fits. With
 * six loaded, five cards and the footer appear; with five or fewer the test is false and no footer
 * is drawn. cardHeight may be declared further down because it is read when the component renders,
 * after the module has run.
 */
export const DocumentsWidgetView = ({ documents, onGetDocuments, loading, haveError, ...links }: Props) => (
  <WidgetWrapper
    type={DashboardWidgetType.Documents}
    loading={loading}
    renderLoading={<CardStripPlaceholder height={cardHeight} />}
    error={haveError}
    errorProps={{ onReload: onGetDocuments, widgetName: translate('dashboard.widgets.last_documents') }}
    empty={documents.length === 0}
    emptyMessage={translate('dashboard.documents.empty_list_player')}
    onPullToRefresh={onGetDocuments}
  >
    <CardStrip
      data={documents.slice(0, SHOWN_DOCUMENTS)}
      getKey={({ id }) => id}
      renderCard={(document) => (
        <DocumentsListCard
          document={document}
          displayEntity
          onPressVisual={() => links.onPressVisual(document)}
          onPressEntity={links.onPressEntity}
          style={styles.card}
        />
      )}
      footer={
        documents.length > SHOWN_DOCUMENTS && (
          <ActionCard
            text={translate('dashboard.documents.see_more_documents')}
            label={translate('dashboard.documents.go_to_documents_list')}
            onPress={links.onNavigateToDocuments}
            style={styles.card}
          />
        )
      }
    />
  </WidgetWrapper>
)

/** A preview with three lines below. */
const cardHeight = 240

const styles = StyleSheet.create({ card: { flex: 1, marginRight: CARD_GAP, marginBottom: 4 } })
