/*
 * Draws the column of shortcuts at the side of a player's card, each of which reports the tab to
 * open through a single callback. Rights from the session decide whether some shortcuts appear or
 * can be pressed, and the counts given by the card are shown as numbers on three of them. It loads
 * nothing itself.
 */
import { StyleSheet, View } from 'react-native'
import { translate, translateScouting } from '#/i18n/toolkit'
import { useSdk } from '#/session/SdkContext'
import { CARD_BORDER_RADIUS } from '#/ui/components/Card'
import { IconButton } from '#/ui/components/IconButton'
import { NotesIcon } from '#/ui/components/NotesIcon'
import { PerfbiDashboardIcon } from '#/ui/components/PerfbiDashboardIcon'
import { ScoutingBallIcon } from '#/ui/components/ScoutingBallIcon'
import { getContrastColor } from '#/ui/theme/colors'
import type { ScoutingUserData } from '../ScoutingUserDataManagerContext'
import type { ScoutingPlayerTab } from '../scoutingPlayerTabs'
import { getScoutingPlayerDataCount } from './scoutingPlayerCardRules'

type Props = {
  backgroundColor: string
  /**
   * May be undefined while nothing has been loaded; the default empty object then leaves the three
   * counts undefined.
   */
  linkedDataCounts?: ScoutingUserData
  /**
   * Receives the tab's name only; the card adds which player it is about.
   */
  onPressPlayerTab: (tab: ScoutingPlayerTab) => void
}

/** Leads from a player's card to the tabs of his page. */
export const PlayerSideBarActions = ({ backgroundColor, linkedDataCounts = {}, onPressPlayerTab }: Props) => {
  // Missing rights act in two ways: without perfbi its button is left out, while without snapshot
  // or shortlist the button stays in place but is disabled. History and notes depend on no right
  // here.
  const { feature, scouting } = useSdk().featureAccess
  // Colours are swapped against the card: the bar takes the contrast colour and the buttons take
  // the card's background. Both must come from the same value, or the icons could vanish into the
  // bar.
  const button = { variant: 'ghost', isSmall: true, color: backgroundColor } as const
  const { reportsCount, shortlistsCount, notesCount } = linkedDataCounts
  return (
    <View style={[styles.bar, { backgroundColor: getContrastColor(backgroundColor) }]}>
      <IconButton
        {...button}
        accessibilityLabel={translateScouting('player.history')}
        onPress={() => onPressPlayerTab('History')}
      >
        <ScoutingBallIcon />
      </IconButton>
      {feature.perfbi && (
        <IconButton
          {...button}
          accessibilityLabel={translate('menu_configuration.labels.perfbi')}
          onPress={() => onPressPlayerTab('Perfbi')}
        >
          <PerfbiDashboardIcon />
        </IconButton>
      )}
      <IconButton
        {...button}
        iconName="file-chart-outline"
        disabled={!feature.snapshot}
        displayedNumber={getScoutingPlayerDataCount(reportsCount)}
        displayNumberBackground
        accessibilityLabel={translate('menu_configuration.labels.perfbi-snapshots')}
        onPress={() => onPressPlayerTab('Snapshots')}
      />
      <IconButton
        {...button}
        iconName="format-list-bulleted"
        disabled={!scouting.shortlist}
        displayedNumber={getScoutingPlayerDataCount(shortlistsCount)}
        displayNumberBackground
        accessibilityLabel={translateScouting('shortlist.title_plurial')}
        onPress={() => onPressPlayerTab('Shortlists')}
      />
      <IconButton
        {...button}
        displayedNumber={getScoutingPlayerDataCount(notesCount)}
        displayNumberBackground
        accessibilityLabel={translateScouting('notes.title')}
        onPress={() => onPressPlayerTab('Notes')}
      >
        <NotesIcon />
      </IconButton>
    </View>
  )
}

/**
 * Only the top right corner is rounded, to match the card's corner where this bar sits.
 */
const styles = StyleSheet.create({
  bar: { justifyContent: 'space-evenly', borderTopRightRadius: CARD_BORDER_RADIUS, paddingHorizontal: 2 },
})
