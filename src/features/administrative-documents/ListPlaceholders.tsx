/*
 * Draws five grey bars, spaced like the real cards, while a list loads.
 */
import { View } from 'react-native'
import { Skeleton } from '#/ui/components/Skeleton'
import { listStyles } from './listStyles'

const cards = ['1', '2', '3', '4', '5']

export const ListPlaceholders = () => (
  <View style={listStyles.content}>
    {cards.map((card) => (
      <Skeleton key={card} height={60} />
    ))}
  </View>
)
