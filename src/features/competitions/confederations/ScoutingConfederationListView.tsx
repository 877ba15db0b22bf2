/*
 * Lays out the confederations it is given as a scrolling list, with a gap between rows and a
 * message when there are none. The list arrives already narrowed by the search, so the message
 * also appears when no name matches.
 */
import { StyleSheet, View } from 'react-native'
import type { ScoutingConfederation } from '#/club/scouting/ScoutingContext'
import { translateScouting } from '#/i18n/toolkit'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { Heading } from '#/ui/components/Heading'
import { Icon } from '#/ui/components/Icon'
import { RecyclerList } from '#/ui/components/RecyclerList'
import { CENTER_ROW } from '#/ui/theme/layout'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { ConfederationRow, type PressConfederation } from './ConfederationRow'

type Props = { confederations: ScoutingConfederation[]; onPressConfederation: PressConfederation }

/**
 * Stands between rows only; the space around the list comes from its own padding.
 */
const Spacer = () => <View style={styles.spacer} />

/**
 * Declared at module level, like the spacer, so it stays the same component across renders and
 * isn't mounted anew each time.
 */
const NoConfederation = () => (
  <EmptyComponent hideTitle>
    <View style={[CENTER_ROW, styles.empty]}>
      <Icon name="format-list-bulleted-square" size="lg" />
      <Heading>{translateScouting('confederations.no_confederations_found')}</Heading>
    </View>
  </EmptyComponent>
)

/**
 * The id alone is the key, so each confederation may appear only once in the list.
 */
export const ScoutingConfederationListView = ({ confederations, onPressConfederation }: Props) => (
  <RecyclerList
    data={confederations}
    hideKeyboardOnScroll
    estimatedItemSize={104}
    keyExtractor={({ id }) => id}
    contentContainerStyle={styles.list}
    ItemSeparatorComponent={Spacer}
    ListEmptyComponent={NoConfederation}
    renderItem={({ item }) => <ConfederationRow confederation={item} onPressConfederation={onPressConfederation} />}
  />
)

const styles = StyleSheet.create({
  list: { padding: VIEW_SPACING },
  spacer: { height: VIEW_SPACING },
  empty: { gap: VIEW_SPACING },
})
