/*
 * Frames a searchable list in one of three states: a spinner alone, the search field over an
 * error, or the search field over the children. It holds no state itself; the caller supplies the
 * flags, the text and the reload.
 */
import type { ComponentProps, ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { CenterView } from '#/navigation/views/CenterView'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { Spinner } from '#/ui/components/Spinner'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { ScoutingCompetitionsSearch } from './ScoutingCompetitionsSearch'

type Props = {
  search: ComponentProps<typeof ScoutingCompetitionsSearch>
  isLoading: boolean
  hasFailed: boolean
  errorMessage: string
  onReload: () => void
  children: ReactNode
}

/** A search field over a list, or what stands in its place. */
export const ListBody = ({ search, isLoading, hasFailed, errorMessage, onReload, children }: Props) => {
  // Loading wins over failure, so a retry shows the spinner even if hasFailed is still set. The
  // search field is gone meanwhile, so its text has to live in the caller.
  if (isLoading) {
    return (
      <CenterView>
        <Spinner />
      </CenterView>
    )
  }
  return (
    <View style={styles.body}>
      <ScoutingCompetitionsSearch {...search} disabled={hasFailed} />
      {hasFailed ? <ErrorComponent message={errorMessage} onReload={onReload} /> : children}
    </View>
  )
}

const styles = StyleSheet.create({ body: { flex: 1, padding: VIEW_SPACING } })
