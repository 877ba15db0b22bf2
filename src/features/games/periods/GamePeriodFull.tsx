/*
 * Shows the period that stands for the whole game: type, duration, score and the state of its
 * changes. Scores come from the editor's entry, which holds the edits, while type, duration and
 * `manualOverride` are read from the period itself. Saving and resyncing both go through the
 * editor, which reports progress and errors back in its maps and flags.
 */
import { StyleSheet, View } from 'react-native'
import type { GamePeriod } from '#/club/games/gameRecords'
import { translateGamePeriodType } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import type { GameSide } from '#/model/enums'
import { Card } from '#/ui/components/Card'
import { IconButton } from '#/ui/components/IconButton'
import { FULLY_CENTER } from '#/ui/theme/layout'
import { CARD_PADDING, VIEW_SPACING } from '#/ui/theme/spacing'
import { GamePeriodDetailsFooter } from './GamePeriodDetailsFooter'
import { GamePeriodDetailsHeader } from './GamePeriodDetailsHeader'
import { GameScoreInputs } from './GameScoreInputs'
import { PeriodDuration } from './PeriodDuration'
import type { PeriodsEditor } from './periodsEditor'

type Props = { editor: PeriodsEditor; period: GamePeriod; useSideColor: GameSide | null }

/** The whole game. */
export const GamePeriodFull = ({ editor, period, useSideColor }: Props) => {
  const { id } = period.generic
  const { isReadOnly, isLoadingResync, haveErrorResync } = editor
  const entry = editor.periodData[id]
  // The editor may hold no entry for this period; without one there is no score to edit and
  // nothing is drawn.
  if (!entry) return null
  const hasSaveError = Boolean(editor.errorMapSave[id])
  const save = () => editor.onSavePeriod(id)
  // Takes no id, unlike `save`.
  const resync = () => editor.onResyncFullPeriod()
  // The resync button is offered for a manually overridden period to those who can edit; otherwise
  // a blank takes its place. In the footer a failed resync looks like a failed save, but the press
  // then repeats the resync. If both failed, the resync comes first.
  return (
    <Card disabledPadding>
      <View style={styles.content}>
        <GamePeriodDetailsHeader
          title={translateGamePeriodType(period.type)}
          textAlign="center"
          isReadOnly={isReadOnly}
          isDisabled={isLoadingResync}
          isSaving={Boolean(editor.loadingMapSave[id])}
          hasSaveError={hasSaveError}
          hasUnsavedChanges={entry.isDirty}
          onSave={save}
        />
        <PeriodDuration period={period} />
        <View style={[FULLY_CENTER, styles.scores]}>
          <View style={styles.blank} />
          <GameScoreInputs editor={editor} entry={entry} useSideColor={useSideColor} />
          {!isReadOnly && period.manualOverride ? (
            <IconButton
              variant="ghost"
              iconName="sync"
              loading={isLoadingResync}
              onPress={resync}
              accessibilityLabel={translate('game.actions.resynch')}
            />
          ) : (
            <View style={styles.blank} />
          )}
        </View>
      </View>
      <GamePeriodDetailsFooter
        hasSaveError={hasSaveError || haveErrorResync}
        hasUnsavedChanges={entry.isDirty}
        onPress={haveErrorResync ? resync : save}
      />
    </Card>
  )
}

const styles = StyleSheet.create({
  content: { gap: VIEW_SPACING, padding: CARD_PADDING },
  scores: { flexDirection: 'row' },
  /** As wide as the button, so that the score stays in the middle. */
  blank: { width: 46 },
})
