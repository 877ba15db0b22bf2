import type { ReactNode } from 'react'
import { View } from 'react-native'
import { Card } from '#/ui/components/Card'
import { THEME_SPACING } from '#/ui/theme/spacing'

/** One part of the sharing details: a card on a screen, plain in a sheet. */
export const SharingBlock = ({ isCard, children }: { isCard?: boolean; children: ReactNode }) =>
  isCard ? <Card style={column}>{children}</Card> : <View style={column}>{children}</View>

const column = { gap: THEME_SPACING }
