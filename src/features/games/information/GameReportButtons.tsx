/*
 * Offers two ways into scouting a game and highlights the one that fits the moment. Both buttons
 * stay usable at any time; only their look depends on the start of the game and on whether a
 * scouting copy exists. The choice goes to the parent as one boolean, true for a report.
 */
import { StyleSheet, View } from 'react-native'
import type { GameV2 } from '#/club/games/gameRecords'
import { isGameIsInPast } from '#/club/games/gameTabs'
import { translate, translateScouting } from '#/i18n/toolkit'
import { GameContext } from '#/model/enums'
import { usePresentMinute } from '#/session/usePresentMinute'
import { Button } from '#/ui/components/Button'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'

type Props = { game: GameV2; onStart: (isReport: boolean) => void }

/** Starts scouting an official game: before it by sending a scout, after it by a report. */
export const GameReportButtons = ({ game, onStart }: Props) => {
  // Undefined when the game lists no contexts, which counts as not scouted.
  const isScouted = game.info.contexts?.includes(GameContext.Scouting)
  const hasStarted = isGameIsInPast(game.event.startDate, usePresentMinute())
  // A started game without a scouting copy gives 'contained' to the report and 'outlined' to the
  // assignment; before the start it is the reverse. Once a scouting copy exists, both are
  // outlined.
  const getVariant = (isNext: boolean) => (isNext && !isScouted ? 'contained' : 'outlined')
  return (
    <View style={styles.buttons}>
      <Button
        borderRadius="full"
        variant={getVariant(hasStarted)}
        startIconName="file-document-edit-outline"
        onPress={() => onStart(true)}
      >
        {translateScouting('start_report')}
      </Button>
      <Button
        borderRadius="full"
        variant={getVariant(!hasStarted)}
        startIconName="clipboard-account"
        onPress={() => onStart(false)}
      >
        {translate('game.assignments.add_assignment')}
      </Button>
    </View>
  )
}

const styles = StyleSheet.create({
  buttons: { alignSelf: 'center', width: '100%', maxWidth: 400, gap: THEME_SPACING_2 },
})
