import { StyleSheet, View } from 'react-native'
import { translateScouting } from '#/i18n/toolkit'
import { Button } from '#/ui/components/Button'
import { CARD_BORDER_RADIUS } from '#/ui/components/Card'
import { useTheme } from '#/ui/theme/useTheme'
import { getScoutingPlayerCardFooterColor } from './scoutingPlayerCardRules'

type Props = {
  backgroundColor: string
  hideBorderRadius?: boolean
  onAssignScout: (isReport?: boolean) => void
  onAddToShortlist: () => void
}

/** What a scout does about a player. */
export const PlayerBottomBarActions = ({ backgroundColor, hideBorderRadius, ...actions }: Props) => {
  const { isDark } = useTheme()
  const footer = { backgroundColor: getScoutingPlayerCardFooterColor(backgroundColor, isDark) }
  const button = { variant: 'ghost', isSmall: true, typographyProps: { numberOfLines: 1 } } as const
  return (
    <View style={[styles.bar, footer, !hideBorderRadius && styles.rounded]}>
      <Button {...button} startIconName="file-document-edit-outline" onPress={() => actions.onAssignScout(true)}>
        {translateScouting('report')}
      </Button>
      <Button {...button} startIconName="playlist-plus" onPress={() => actions.onAddToShortlist()}>
        {translateScouting('shortlist.title')}
      </Button>
      <Button {...button} startIconName="calendar-plus" style={styles.long} onPress={() => actions.onAssignScout()}>
        {translateScouting('add_scout_assignation')}
      </Button>
    </View>
  )
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', justifyContent: 'space-between' },
  rounded: { borderBottomLeftRadius: CARD_BORDER_RADIUS, borderBottomRightRadius: CARD_BORDER_RADIUS },
  long: { flexShrink: 1 },
})
