/*
 * Draws competitions as padded cards in the list shared by the account's data screens, and reports
 * a press with the competition itself. Paging, header and empty state pass straight through to
 * that list.
 */
import { StyleSheet, View } from 'react-native'
import type { AccountCompetition } from '#/api/services/clubDatabase'
import { THEME_SPACING } from '#/ui/theme/spacing'
import { AccountDataList, type AccountDataListProps } from '../AccountDataList'
import { CompetitionCard } from './CompetitionCard'

type Props = Omit<AccountDataListProps<AccountCompetition>, 'keyExtractor' | 'renderItem'> & {
  onPressCompetition: (competition: AccountCompetition) => void
}

/**
 * The index is part of the key because pages are appended, and an entry that moved between two
 * requests can come twice: id 7 at places 29 and 30 gives 29-7 and 30-7.
 */
export const AccountCompetitionsListView = ({ onPressCompetition, ...list }: Props) => (
  <AccountDataList
    {...list}
    keyExtractor={({ id }, index) => `${index}-${id}`}
    renderItem={({ item }) => (
      <View style={styles.cell}>
        <CompetitionCard competition={item} onPress={() => onPressCompetition(item)} />
      </View>
    )}
  />
)

const styles = StyleSheet.create({ cell: { padding: THEME_SPACING } })
