/*
 * Draws a card for each entry that has a duration but no score. Readers see the duration of the
 * game's stored period, editors a field on the entry.
 */
import { translate } from '#/i18n/toolkit'
import { findPeriod, getGamePeriodIcon } from './flatGamePeriods'
import { PeriodCard } from './PeriodCard'
import { PeriodDuration } from './PeriodDuration'
import { PeriodDurationInput } from './PeriodDurationInput'
import type { PeriodEntry } from './periodData'
import type { PeriodsEditor } from './periodsEditor'

/**
 * The default title is translated at each render, not once at loading, so it can follow a change
 * of language.
 */
type Props = { editor: PeriodsEditor; entries: PeriodEntry[]; title?: string }

/** Parts that only last: the warm-up and the compensation. */
export const GamePeriodsDetailsWarmUp = ({ editor, entries, title = translate('game.warmup') }: Props) =>
  entries.map((entry) => (
    <PeriodCard key={entry.id} editor={editor} entry={entry} title={title} titleIcon={getGamePeriodIcon(entry.type)}>
      {editor.isReadOnly ? (
        <PeriodDuration period={findPeriod(editor.game.info.periods, entry.id)} />
      ) : (
        <PeriodDurationInput editor={editor} entry={entry} field="duration" />
      )}
    </PeriodCard>
  ))
