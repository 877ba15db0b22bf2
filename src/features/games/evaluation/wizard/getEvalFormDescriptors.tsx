/*
 * Describes the form in which staff evaluate one player, from top to bottom: a player picker, the
 * rating, two play times and a comment. The input names are keys of EvaluationValues, and both
 * times are in minutes.
 */
import { isValidNumber } from '#/api/helpers/conversions'
import type { FormDescriptors } from '#/forms/FormDescriptor'
import { translate } from '#/i18n/toolkit'
import { Icon } from '#/ui/components/Icon'
import type { EvaluationValues } from './evaluationValues'
import { PlayerSelectSlide } from './PlayerSelectSlide'

const full = { xs: 12 }
const half = { xs: 12, md: 6 }
/**
 * In minutes, so 300 allows for five hours.
 */
const playTimeBounds = { min: 0, max: 300 }
const inMinutes = (key: string) => `${translate(key)} (${translate('minutes_short')})`

/**
 * The computed time serves as a placeholder: for a computed 85 the empty field shows 85 but holds
 * no value, and without a valid number it shows a dash.
 */
export const getEvalFormDescriptors = (computedPlayTime: EvaluationValues['computedPlayTime']): FormDescriptors => [
  { type: 'custom-value', grid: full, render: () => <PlayerSelectSlide /> },
  { type: 'number', name: 'rating', label: translate('rating'), grid: full },
  {
    type: 'number',
    name: 'estimatedPlayTime',
    label: inMinutes('game.play_time'),
    grid: half,
    props: {
      ...playTimeBounds,
      startIcon: <Icon name="timer-outline" />,
      placeholder: isValidNumber(computedPlayTime) ? String(computedPlayTime) : '-',
    },
  },
  {
    type: 'number',
    name: 'effectivePlayTime',
    label: inMinutes('game.effective_playtime'),
    grid: half,
    props: { ...playTimeBounds, startIcon: <Icon name="timelapse" /> },
  },
  { type: 'textarea', name: 'comment', label: translate('comment'), grid: full },
]
