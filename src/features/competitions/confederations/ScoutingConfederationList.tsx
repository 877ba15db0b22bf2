/*
 * Loads the confederations into the shared scouting context and shows them as a searchable list.
 * Data, loading flag and error come from that context, while the search text is local to this
 * component. The text narrows the list by name before the view gets it.
 */
import { useEffect } from 'react'
import { StyleSheet } from 'react-native'
import { useScouting } from '#/club/scouting/ScoutingContext'
import { useSearch } from '#/forms/useSearch'
import { translateScouting } from '#/i18n/toolkit'
import { noOp } from '#/session/PreferenceManager'
import { Card } from '#/ui/components/Card'
import { ListBody } from '../ListBody'
import type { PressConfederation } from './ConfederationRow'
import { ScoutingConfederationListView } from './ScoutingConfederationListView'

type Props = { onPressConfederation: PressConfederation; onNavigateToGlobalSearch: () => void }

export const ScoutingConfederationList = ({ onPressConfederation, onNavigateToGlobalSearch }: Props) => {
  // The loading and error entries are reduced to booleans, as ListBody only asks whether there is
  // one.
  const { confederations, isLoading, hasFailed, onLazyGetConfederations } = useScouting((scouting) => ({
    confederations: scouting.confederations,
    isLoading: Boolean(scouting.loadingMap.onGetConfederations),
    hasFailed: Boolean(scouting.errorMap.onGetConfederations),
    onLazyGetConfederations: scouting.onLazyGetConfederations,
  }))
  const [found, searchTxt, onSearch] = useSearch(confederations, ({ name }) => name)
  // Runs on mount, and again if the context hands out another function. The rejection is dropped
  // here because a failure reaches the screen through errorMap.
  useEffect(() => {
    onLazyGetConfederations().catch(noOp)
  }, [onLazyGetConfederations])
  // The reload passes true, unlike the effect's call, to ask for the confederations anew. A
  // nullish search result becomes an empty list for the view.
  return (
    <ListBody
      search={{ searchTxt, onSearch, onNavigateToGlobalSearch }}
      isLoading={isLoading}
      hasFailed={hasFailed}
      errorMessage={translateScouting('confederations.e_get')}
      onReload={() => onLazyGetConfederations(true).catch(noOp)}
    >
      <Card disabledPadding style={styles.list}>
        <ScoutingConfederationListView confederations={found ?? []} onPressConfederation={onPressConfederation} />
      </Card>
    </ListBody>
  )
}

const styles = StyleSheet.create({ list: { flex: 1 } })
