/*
 * Shows one document in the top part of the screen and scrolls its texts and the rest of its list
 * below. The document comes from currentDocument in MediaCenterContext, loaded by id each time the
 * screen gains focus; the list comes from the list type and category through getDocumentsList. The
 * two are shown apart from each other, so the list can be used while the top still has a spinner
 * or an error.
 */
import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useContext, useEffect } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import type { MediaDocument } from '#/api/services/notes'
import { MediaCenterContext } from '#/club/media-center/MediaCenterContext'
import { translate } from '#/i18n/toolkit'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { useRefreshControl } from '#/navigation/views/useRefreshControl'
import { Divider } from '#/ui/components/Divider'
import type { GalleryVisual } from '#/ui/components/GalleryContext'
import { Heading } from '#/ui/components/Heading'
import { SafeArea } from '#/ui/components/SafeArea'
import { Spinner } from '#/ui/components/Spinner'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { useGalleryColor } from '#/ui/components/useGalleryColor'
import { VirtualList } from '#/ui/components/VirtualList'
import { FULLY_CENTER } from '#/ui/theme/layout'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { DocumentInfos } from './DocumentInfos'
import { DocumentSeeAllListCard } from './DocumentSeeAllListCard'
import { DocumentTypeChip } from './DocumentTypeChip'
import { getDocumentsList, getListLabel } from './documentLists'
import { EmptyList } from './EmptyList'
import { MediaCenterDocumentVisual } from './MediaCenterDocumentVisual'

type Props = {
  id: string
  listType: string
  categoryId?: string | null
  onPressSeeDetails: (documentId: string, listType: string, categoryId?: string | null) => void
  onNavigateToGallery: (visuals: GalleryVisual[]) => void
}

/**
 * Share of the window height given to the document: a window 800 high leaves it 320.
 */
const topShare = 0.4

/** A document, and below it the others of the list from which it was opened. */
export const MediaCenterDocumentsDetails = ({ id, listType, categoryId, ...props }: Props) => {
  const mediaCenter = useContext(MediaCenterContext)
  const { getCategoryDocumentDetails, postDocumentView, currentDocument, errorMap } = mediaCenter
  // All screens of documents share the current one, so a screen that shows again loads its own again.
  useFocusEffect(
    useCallback(() => {
      // The callback has to stay the same between renders: useFocusEffect runs again whenever it
      // changes, so an inline function would start a load at each render of the focused screen.
      getCategoryDocumentDetails(id)
    }, [id, getCategoryDocumentDetails]),
  )
  useEffect(() => {
    postDocumentView(id)
  }, [id, postDocumentView])

  // There may be no documents yet, hence the default, and no refresh, in which case the list below
  // gets no onRefresh and cannot be pulled.
  const { docs = [], onRefresh } = getDocumentsList(listType, mediaCenter, categoryId)
  const [refreshing, refresh] = useRefreshControl(async () => onRefresh?.())
  // The shared document may be that of another screen. With id a and current document b this gives
  // null, so the top waits for a instead of showing b.
  const document = currentDocument?.id === id ? currentDocument : null
  return (
    <SafeArea safeAreaBottom>
      <Top
        document={document}
        hasFailed={Boolean(errorMap.getCategoryDocumentDetails)}
        onReload={() => getCategoryDocumentDetails(id)}
        onNavigateToGallery={props.onNavigateToGallery}
      />
      <VirtualList
        data={docs.filter((other) => other.id !== id)}
        keyExtractor={(other) => other.id}
        renderItem={({ item }) => (
          <DocumentSeeAllListCard
            document={item}
            onPressSeeDetails={() => props.onPressSeeDetails(item.id, listType, categoryId)}
          />
        )}
        ListHeaderComponent={
          <View style={styles.texts}>
            {document && <Description document={document} />}
            <Divider />
            <Heading isTruncated>{getListLabel(listType)}</Heading>
          </View>
        }
        ListEmptyComponent={<EmptyList text={translate('media-center.noOtherDocs')} />}
        refreshing={refreshing}
        onRefresh={onRefresh && refresh}
        contentContainerStyle={styles.content}
      />
    </SafeArea>
  )
}

type TopProps = Pick<Props, 'onNavigateToGallery'> & {
  /** Null until it is loaded. */
  document: MediaDocument | null
  /**
   * Matters only while the document is null; a loaded one is shown whatever this says.
   */
  hasFailed: boolean
  onReload: () => void
}

const Top = ({ document, hasFailed, onReload, onNavigateToGallery }: TopProps) => {
  const { backgroundColor, color } = useGalleryColor()
  // Used by the spinner and by the document alike, so the list below does not jump when the
  // document arrives.
  const height = useWindowDimensions().height * topShare
  // Must come before the spinner, which would otherwise hide the error, as the document is null in
  // both cases.
  if (!document && hasFailed) {
    return (
      <View style={styles.content}>
        <ErrorComponent message={translate('media-center.errorDocuments')} onReload={onReload} />
      </View>
    )
  }
  if (!document) {
    return (
      <View style={[styles.loading, { height, backgroundColor }]}>
        <Spinner color={color} />
      </View>
    )
  }
  const { file, fileMimeType, title = '' } = document
  // The gallery takes an array but gets a single visual. The key mounts the visual anew for
  // another document, which also drops the failed state of a previous video.
  return (
    <Touchable
      // A video plays in place.
      disabled={fileMimeType?.includes('video')}
      aria-label={title}
      onPress={() => onNavigateToGallery([{ url: file ?? '', mimeType: fileMimeType ?? '', label: title }])}
    >
      <MediaCenterDocumentVisual key={document.id} document={document} width="100%" height={height} />
    </Touchable>
  )
}

const Description = ({ document }: { document: MediaDocument }) => (
  <>
    <Heading>{document.title}</Heading>
    <DocumentInfos document={document} />
    <DocumentTypeChip mimeType={document.fileMimeType} style={styles.chip} />
    {document.desc ? (
      <View>
        <Typography bold>{translate('description')}:</Typography>
        <Typography>{document.desc}</Typography>
      </View>
    ) : null}
  </>
)

const styles = StyleSheet.create({
  content: { gap: VIEW_SPACING, padding: VIEW_SPACING },
  texts: { gap: VIEW_SPACING },
  loading: FULLY_CENTER,
  chip: { alignSelf: 'flex-start' },
})
