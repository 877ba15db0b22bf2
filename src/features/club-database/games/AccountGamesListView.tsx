import type { ComponentProps } from 'react'
import { StyleSheet, View } from 'react-native'
import type { GameSearchItem } from '#/club/games/gameSearchRecords'
import { THEME_SPACING } from '#/ui/theme/spacing'
import { AccountDataList, type AccountDataListProps } from '../AccountDataList'
import { GameCard } from './GameCard'

type Props = Omit<AccountDataListProps<GameSearchItem>, 'keyExtractor' | 'renderItem'> & {
  settings: Omit<ComponentProps<typeof GameCard>, 'game'>
}

export const AccountGamesListView = ({ settings, ...list }: Props) => (
  <AccountDataList
    {...list}
    keyExtractor={({ eventId }) => eventId}
    renderItem={({ item }) => (
      <View style={styles.cell}>
        <GameCard game={item} {...settings} />
      </View>
    )}
  />
)

const styles = StyleSheet.create({ cell: { minHeight: 100, paddingHorizontal: THEME_SPACING } })
