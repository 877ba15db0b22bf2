/*
 * Shows the filter buttons over the list of a confederation's competitions and countries. It
 * neither filters nor searches: the entities arrive already narrowed, and the chosen button is
 * only reported through onFiltersChange.
 */
import { StyleSheet } from 'react-native'
import { ButtonGroup } from '#/ui/components/ButtonGroup'
import { Card } from '#/ui/components/Card'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { RecyclerList } from '#/ui/components/RecyclerList'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { ConfederationEntityType } from '../entityTypes'
import { CompetitionRow, type ConfederationPresses } from './CompetitionRow'
import { type ConfederationEntity, computeFilterTitle } from './confederationEntities'

type FilterProps = {
  filterBy: ConfederationEntityType
  onFiltersChange: (filter: ConfederationEntityType) => void
}

/**
 * Makes one button for each value of ConfederationEntityType, in declared order, so a new value
 * gets a button without a change here.
 */
const HeaderFilters = ({ filterBy, onFiltersChange }: FilterProps) => (
  <ButtonGroup
    fullWidth
    items={Object.values(ConfederationEntityType).map((id) => ({ id, label: computeFilterTitle(id) }))}
    value={filterBy}
    onChange={onFiltersChange}
  />
)

type Props = FilterProps & ConfederationPresses & { entities: ConfederationEntity[] }

/**
 * The press handlers are gathered by the rest pattern and spread onto each row. Keys join type and
 * id because competition ids and country codes come from separate sources: a competition and a
 * country that share an id still get different keys.
 */
export const SScoutingConfederationsCompetitionListView = ({
  entities,
  filterBy,
  onFiltersChange,
  ...presses
}: Props) => (
  <Card style={styles.card}>
    <HeaderFilters filterBy={filterBy} onFiltersChange={onFiltersChange} />
    <RecyclerList
      data={entities}
      hideKeyboardOnScroll
      estimatedItemSize={51}
      keyExtractor={({ type, id }) => `${type}-${id}`}
      contentContainerStyle={styles.list}
      ListEmptyComponent={EmptyComponent}
      renderItem={({ item }) => <CompetitionRow entity={item} {...presses} />}
    />
  </Card>
)

const styles = StyleSheet.create({ card: { flex: 1 }, list: { paddingTop: VIEW_SPACING } })
