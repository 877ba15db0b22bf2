/*
 * Draws a card with just a score for each penalty shootout entry.
 */
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { getGamePeriodIcon } from './flatGamePeriods'
import { GameScoreInputs } from './GameScoreInputs'
import { PeriodCard } from './PeriodCard'
import type { PeriodEntry } from './periodData'
import type { PeriodsEditor } from './periodsEditor'

type Props = { editor: PeriodsEditor; entries: PeriodEntry[] }

/**
 * No `useSideColor` is passed, so each half of the score is coloured for its own side. The title
 * carries no number, even with several entries.
 */
export const GamePeriodsDetailsPenalty = ({ editor, entries }: Props) =>
  entries.map((entry) => (
    <PeriodCard
      key={entry.id}
      editor={editor}
      entry={entry}
      title={translate('game.penalty_shootout')}
      titleIcon={getGamePeriodIcon(entry.type)}
    >
      <View style={styles.score}>
        <GameScoreInputs editor={editor} entry={entry} />
      </View>
    </PeriodCard>
  ))

const styles = StyleSheet.create({ score: { alignItems: 'center' } })
