/*
 * Shows the two scores of a period, as text when read-only and otherwise as two joined number
 * fields. Each keystroke goes into the editor's entry, and the new entry comes back as the field's
 * value and decides the colours. Leaving a field sends its text once more, this time marked to be
 * saved.
 */
import { type Ref, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { convertStringToNumber } from '#/api/helpers/conversions'
import { computeTeamScoreColor } from '#/club/games/computeTeamScoreColor'
import { GameScore } from '#/club/games/GameScore'
import type { FieldHandle } from '#/forms/fieldProps'
import { Input } from '#/forms/Input'
import { translate } from '#/i18n/toolkit'
import { GameSide } from '#/model/enums'
import { withAlpha } from '#/ui/theme/colors'
import { FLEX1 } from '#/ui/theme/layout'
import type { PeriodEntry } from './periodData'
import { isPeriodDisabled, type PeriodsEditor } from './periodsEditor'

type Props = {
  editor: PeriodsEditor
  entry: PeriodEntry
  /** Both halves take this side's colour. */
  useSideColor?: GameSide | null
}

/**
 * Upper limit of one side's score in one entry.
 */
const MAX_SCORE = 250

/** The score of a period, saved when one of its fields is left. */
export const GameScoreInputs = ({ editor, entry, useSideColor }: Props) => {
  const awayField = useRef<FieldHandle>(null)
  const { homeScore, awayScore } = entry
  if (editor.isReadOnly) return <GameScore homeScore={homeScore} awayScore={awayScore} useSideColor={useSideColor} />
  // With `useSideColor` set, both halves get the same colour; null or undefined lets each half use
  // its own side.
  const getColor = (side: GameSide) => computeTeamScoreColor(homeScore, awayScore, useSideColor ?? side)
  return (
    <View style={styles.row}>
      <ScoreField
        editor={editor}
        entry={entry}
        side={GameSide.Home}
        color={getColor(GameSide.Home)}
        onNext={() => awayField.current?.focus()}
      />
      <ScoreField ref={awayField} editor={editor} entry={entry} side={GameSide.Away} color={getColor(GameSide.Away)} />
    </View>
  )
}

type FieldProps = {
  editor: PeriodsEditor
  entry: PeriodEntry
  side: GameSide
  color: string
  ref?: Ref<FieldHandle>
  /** The field to go to from here, which saves this one as any leaving does. */
  onNext?: () => void
}

/**
 * One half of the score; `side` picks the entry's field, the style and the label.
 */
const ScoreField = ({ editor, entry, side, color, ref, onNext }: FieldProps) => {
  const field = side === GameSide.Home ? 'homeScore' : 'awayScore'
  // `isSaved` is false while typing, so unfinished numbers such as the 1 of 12 update the entry
  // without being sent off.
  const change = (text: string | null, isSaved: boolean) =>
    editor.onPeriodDataChange(entry.id, field, convertStringToNumber(text), isSaved)
  // Submitting the home score only moves the focus; the blur this causes does the save, so saving
  // here too would do it twice. The away score has no next field and saves on submit itself.
  return (
    <Input
      ref={ref}
      inputType="number"
      min={0}
      max={MAX_SCORE}
      step={1}
      disabledClearable
      value={entry[field]}
      disabled={isPeriodDisabled(editor, entry)}
      onChangeText={(text) => change(text, false)}
      onBlur={(text) => change(text, true)}
      onSubmit={(text) => (onNext ? onNext() : change(text, true))}
      returnKeyType={onNext ? 'next' : 'done'}
      style={FLEX1}
      containerStyle={[styles.box, styles[side], { borderColor: color, backgroundColor: withAlpha(color, 0.2) }]}
      inputProps={{
        selectTextOnFocus: true,
        style: styles.text,
        'aria-label': editor.game.teams[side]?.team?.name ?? translate(`game.${side}`),
      }}
    />
  )
}

/**
 * `home` and `away` are looked up with `styles[side]`, so these names must equal the values of
 * `GameSide`. Their inner corners are square to make the two boxes read as one.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 1, width: 160 },
  box: { borderWidth: 2 },
  home: { borderTopRightRadius: 0, borderBottomRightRadius: 0 },
  away: { borderTopLeftRadius: 0, borderBottomLeftRadius: 0 },
  text: { textAlign: 'center' },
})
