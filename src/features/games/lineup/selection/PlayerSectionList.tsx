/*
 * Shows players under sticky headings, with a text for the empty list and an optional button for
 * creating players at the end. It holds no state: sections arrive grouped and sorted, ticks arrive
 * as a map by user id, and presses go straight to the caller's handlers. Each row gets its own
 * tick as a plain boolean, so the memo of PlayerItem can pass over rows whose tick stayed the
 * same.
 */
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { Button } from '#/ui/components/Button'
import { GroupedList } from '#/ui/components/GroupedList'
import { Typography } from '#/ui/components/Typography'
import { CARD_PADDING, VIEW_SPACING } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'
import type { PlayerSection, SelectionDisplay } from './candidateSections'
import type { LineupCandidate, TickedPlayers } from './lineupCandidates'
import { PlayerItem } from './PlayerItem'

type Props = {
  /**
   * A section without players draws no heading.
   */
  sections: PlayerSection[]
  sportId?: string | null
  display: SelectionDisplay
  /** Null where one player is chosen. */
  ticked: TickedPlayers | null
  onPressPlayer: (player: LineupCandidate) => void
  /**
   * Decides how rows are drawn too: with it they all come in the first pass, without it the list's
   * default batches apply.
   */
  onPressCreatePlayers?: () => void
}

export const PlayerSectionList = ({ sections, sportId, display, ticked, onPressPlayer, ...props }: Props) => {
  // Headings stick while rows scroll beneath them, so they need an opaque background of their own.
  const { background } = useTheme()
  // A tick changes neither sections nor their data, so ticked also goes in as extraData; otherwise
  // the list would have no reason to draw its rows again.
  return (
    <GroupedList<LineupCandidate, PlayerSection>
      sections={sections}
      extraData={ticked}
      keyExtractor={({ participant }) => participant.userInfo.id}
      stickySectionHeadersEnabled
      keyboardShouldPersistTaps="handled"
      hideKeyboardOnScroll
      // Rows that come later would push the button below them away from under the finger.
      initialNumToRender={props.onPressCreatePlayers && Number.MAX_SAFE_INTEGER}
      style={styles.list}
      renderSectionHeader={({ section: { title, data } }) =>
        data.length > 0 ? (
          <View style={[styles.title, { backgroundColor: background.paper }]}>
            <Typography bold color="primary" role="heading">
              {title}
            </Typography>
          </View>
        ) : null
      }
      renderItem={({ item }) => (
        <PlayerItem
          player={item}
          sportId={sportId}
          display={display}
          isTicked={ticked ? Boolean(ticked[item.participant.userInfo.id]) : undefined}
          onPress={onPressPlayer}
        />
      )}
      ListEmptyComponent={
        <Typography textAlign="center" style={styles.empty}>
          {translate('x_players', { count: 0 })}
        </Typography>
      }
      ListFooterComponent={
        <View style={styles.end}>
          {props.onPressCreatePlayers && (
            <Button variant="ghost" endIconName="account-plus" onPress={props.onPressCreatePlayers}>
              {translate('create_players.create')}
            </Button>
          )}
        </View>
      }
    />
  )
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  title: { paddingHorizontal: CARD_PADDING, paddingVertical: VIEW_SPACING },
  empty: { padding: CARD_PADDING },
  end: { minHeight: 20, alignItems: 'center' },
})
