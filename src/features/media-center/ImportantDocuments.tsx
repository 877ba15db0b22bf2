/*
 * Puts documents into a carousel, one to a page, and reports the id of the pressed one.
 */
import { useWindowDimensions } from 'react-native'
import type { MediaDocument } from '#/api/services/notes'
import { Carousel } from '#/ui/components/Carousel'
import { CarouselCard } from './CarouselCard'

type Props = { documents: MediaDocument[]; onPressDocument: (documentId: string) => void }

/** A page for each document, as wide as the window. */
export const ImportantDocuments = ({ documents, onPressDocument }: Props) => {
  // Carousel and card get the same width, so pages and scroll steps match; it is read anew when
  // the phone is turned.
  const { width } = useWindowDimensions()
  return (
    <Carousel
      items={documents}
      getKey={({ id }) => id}
      width={width}
      renderPage={(document) => (
        <CarouselCard document={document} width={width} onPressVisual={() => onPressDocument(document.id)} />
      )}
    />
  )
}
