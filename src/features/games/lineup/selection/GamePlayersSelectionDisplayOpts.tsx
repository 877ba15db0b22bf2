/*
 * Offers a switch between grouping the list by position and by status. The switch changes a
 * pending value, which reaches onDisplayChange when the footer validates; a reset goes to
 * onResetDisplay without it. The section is hidden for sports without a pitch.
 */
import { isPitchAvailableForSport } from '#/club/pitch/pitchRules'
import { FiltersSlider } from '#/forms/FiltersSlider'
import { SlideFormFooter } from '#/forms/SlideFormFooter'
import { useFormState } from '#/forms/useFormState'
import { translate } from '#/i18n/toolkit'
import { Switch } from '#/ui/components/Switch'
import type { SelectionDisplay } from './candidateSections'

type Props = {
  sportId?: string | null
  display: SelectionDisplay
  onDisplayChange: (display: SelectionDisplay) => void
  onResetDisplay: () => void
  onClose: () => void
}

/** The sheet that chooses what the list is grouped by. */
export const GamePlayersSelectionDisplayOpts = ({ sportId, display, ...props }: Props) => {
  // Kept apart from display so that the list behind the sheet does not regroup with each flick of
  // the switch. Turning it on sets section to 'position', turning it off sets 'status'.
  const [pending, setValue] = useFormState(display)
  return (
    <FiltersSlider
      isOpen
      onClose={props.onClose}
      sections={[
        {
          title: translate('questionnaire.section.representation'),
          hide: !isPitchAvailableForSport(sportId),
          render: (
            <Switch
              label={translate('game.display.view_by_player_position')}
              value={pending.section === 'position'}
              onPress={(isOn) => setValue('section', isOn ? 'position' : 'status')}
            />
          ),
        },
      ]}
      renderFooter={
        <SlideFormFooter
          onReset={props.onResetDisplay}
          onValidate={() => props.onDisplayChange(pending)}
          onClose={props.onClose}
        />
      }
    />
  )
}
