/*
 * Lays out the card shared by folders and shortlists: the strip with the parent folders on top,
 * below it an icon beside the label, and the caller's facts as children. The card's own padding is
 * switched off so that the strip can sit in the corner; the row below adds its own instead.
 * Without parent folders the strip is left out.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import type { FolderStep } from '#/club/shortlists/shortlistTree'
import { Card } from '#/ui/components/Card'
import { Icon } from '#/ui/components/Icon'
import { Typography } from '#/ui/components/Typography'
import { CENTER_ROW, FLEX1 } from '#/ui/theme/layout'
import { CARD_PADDING, THEME_SPACING } from '#/ui/theme/spacing'
import { ScoutingShortlistFolderItemParents } from '../FolderPath'

type Props = {
  iconName: string
  label: string | null
  parentFolders?: FolderStep[] | null
  onPress: () => void
  children: ReactNode
}

/** A folder or shortlist among others. */
export const FolderCard = ({ iconName, label, parentFolders, onPress, children }: Props) => (
  <Card disabledPadding onPress={onPress}>
    <ScoutingShortlistFolderItemParents parentFolders={parentFolders} />
    <View style={styles.row}>
      <Icon name={iconName} size={22} />
      <View style={[FLEX1, styles.texts]}>
        <Typography>{label}</Typography>
        {children}
      </View>
    </View>
  </Card>
)

const styles = StyleSheet.create({
  row: { ...CENTER_ROW, padding: CARD_PADDING, gap: CARD_PADDING },
  texts: { gap: THEME_SPACING },
})
