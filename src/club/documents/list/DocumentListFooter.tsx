/*
 * Draws the end of the list: an error with its retry comes first, then a placeholder while
 * loading, otherwise nothing.
 */
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { Skeleton } from '#/ui/components/Skeleton'

type Props = { haveError: boolean; isLoading: boolean; onRetryError: () => void }

export const DocumentListFooter = ({ haveError, isLoading, onRetryError }: Props) => {
  if (haveError) return <ErrorComponent onReload={onRetryError} />
  return isLoading ? <Skeleton height={100} /> : null
}
