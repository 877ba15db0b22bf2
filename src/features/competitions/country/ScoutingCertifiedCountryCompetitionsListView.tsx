/*
 * Renders the competitions and national teams of one country as a card, with filter buttons above
 * a recycled list. The view keeps neither the entities nor the filter: both arrive as props, and a
 * pressed button just reports the chosen filter to the parent. The refresh indicator comes from a
 * hook wrapped around the parent's refresh promise.
 */
import { StyleSheet } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { useRefreshControl } from '#/navigation/views/useRefreshControl'
import { ButtonGroup } from '#/ui/components/ButtonGroup'
import { Card } from '#/ui/components/Card'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { RecyclerList } from '#/ui/components/RecyclerList'
import { Typography } from '#/ui/components/Typography'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { CountryEntityType } from '../entityTypes'
import { CompetitionRow, type CountryPresses } from './CompetitionRow'
import { type CountryEntity, getEntityLabel } from './countryEntities'

type FilterProps = { filterBy: CountryEntityType; onFiltersChange: (filter: CountryEntityType) => void }

/**
 * Buttons are built from the values of CountryEntityType, so a kind added there shows up here,
 * labelled by getEntityLabel.
 */
const HeaderFilters = ({ filterBy, onFiltersChange }: FilterProps) => (
  <ButtonGroup
    isSmall
    fullWidth
    items={Object.values(CountryEntityType).map((id) => ({ id, label: getEntityLabel(id) }))}
    value={filterBy}
    onChange={onFiltersChange}
  />
)

const MoreHint = () => (
  <Typography sub textAlign="center">
    {translate('compet_more_available_hint')}
  </Typography>
)

/**
 * Props not named in the component's signature are spread onto the rows, so a handler added to
 * CountryPresses reaches CompetitionRow without a change here.
 */
type Props = FilterProps &
  CountryPresses & { entities: CountryEntity[]; hasMore: boolean; onRefresh: () => Promise<unknown> }

export const ScoutingCertifiedCountryCompetitionsListView = ({
  entities,
  hasMore,
  onRefresh,
  filterBy,
  onFiltersChange,
  ...presses
}: Props) => {
  const [refreshing, refresh] = useRefreshControl(onRefresh)
  // Keys join type and id because teams and competitions come from separate requests and could
  // share an id. Rows show their kind just under the All filter, where kinds are mixed.
  return (
    <Card style={styles.card}>
      <HeaderFilters filterBy={filterBy} onFiltersChange={onFiltersChange} />
      <RecyclerList
        data={entities}
        hideKeyboardOnScroll
        estimatedItemSize={51}
        refreshing={refreshing}
        onRefresh={refresh}
        keyExtractor={({ type, id }) => `${type}-${id}`}
        contentContainerStyle={styles.list}
        ListEmptyComponent={EmptyComponent}
        ListFooterComponent={hasMore ? MoreHint : null}
        renderItem={({ item }) => (
          <CompetitionRow entity={item} showsKind={filterBy === CountryEntityType.All} {...presses} />
        )}
      />
    </Card>
  )
}

const styles = StyleSheet.create({ card: { flex: 1 }, list: { paddingTop: VIEW_SPACING } })
