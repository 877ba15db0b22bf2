/*
 * Fills a period card with a score and durations, as text for readers and as fields for editors.
 * The fields show the editor's entry, whereas the read-only duration is looked up in the game's
 * own periods by the entry's id.
 */
import { useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import type { FieldHandle } from '#/forms/fieldProps'
import { translate } from '#/i18n/toolkit'
import type { GameSide } from '#/model/enums'
import { SB_ROW } from '#/ui/theme/layout'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { findPeriod, getGamePeriodIcon } from './flatGamePeriods'
import { GameScoreInputs } from './GameScoreInputs'
import { PeriodCard } from './PeriodCard'
import { PeriodDuration } from './PeriodDuration'
import { PeriodDurationInput } from './PeriodDurationInput'
import type { PeriodEntry } from './periodData'
import type { PeriodsEditor } from './periodsEditor'

type Props = { editor: PeriodsEditor; entry: PeriodEntry; index: number; useSideColor: GameSide | null }

/** A half, a quarter or the like. */
export const GamePeriodRegular = ({ editor, entry, index, useSideColor }: Props) => {
  // Lets the duration field pass the focus on to the extra time when the user goes to the next
  // field.
  const extraField = useRef<FieldHandle>(null)
  // Built once for both layouts; `GameScoreInputs` itself turns into plain text when the editor is
  // read-only.
  const score = <GameScoreInputs editor={editor} entry={entry} useSideColor={useSideColor} />
  // `index` starts at 0, so the first card is titled with 1. It is just a label: saving and
  // deleting go by the entry's id.
  return (
    <PeriodCard
      editor={editor}
      entry={entry}
      title={`${translate('game.period')} ${index + 1}`}
      titleIcon={getGamePeriodIcon(entry.type)}
    >
      {editor.isReadOnly ? (
        <View style={SB_ROW}>
          <PeriodDuration period={findPeriod(editor.game.info.periods, entry.id)} />
          {score}
        </View>
      ) : (
        <>
          <View style={styles.score}>{score}</View>
          <View style={styles.durations}>
            <PeriodDurationInput
              editor={editor}
              entry={entry}
              field="duration"
              onNext={() => extraField.current?.focus()}
            />
            <PeriodDurationInput ref={extraField} editor={editor} entry={entry} field="extraDuration" />
          </View>
        </>
      )}
    </PeriodCard>
  )
}

const styles = StyleSheet.create({
  score: { alignItems: 'center' },
  durations: { flexDirection: 'row', gap: VIEW_SPACING },
})
