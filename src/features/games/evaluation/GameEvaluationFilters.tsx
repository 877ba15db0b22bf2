/*
 * Shows the filter panel with a switch that limits the list to the own team. Changes stay in form
 * state and reach the caller when the button passes them to onSave; closing passes nothing on.
 */
import { FiltersSlider } from '#/forms/FiltersSlider'
import { useFormState } from '#/forms/useFormState'
import { translate } from '#/i18n/toolkit'
import { Button } from '#/ui/components/Button'
import { Switch } from '#/ui/components/Switch'
import type { EvaluationFilters } from './evaluationSections'

type Props = { filters: EvaluationFilters; onSave: (filters: EvaluationFilters) => void; onClose: () => void }

export const GameEvaluationFilters = ({ filters, onSave, onClose }: Props) => {
  // The whole filters object is edited, so status, which has no control here, is handed back along
  // with the switch.
  const [edited, setValue] = useFormState(filters)
  return (
    <FiltersSlider
      isOpen
      onClose={onClose}
      sections={[
        {
          render: (
            <Switch
              label={translate('only_my_team')}
              value={edited.onlyMyTeam}
              onPress={(isOn) => setValue('onlyMyTeam', isOn)}
            />
          ),
        },
      ]}
      renderFooter={
        <Button borderRadius="full" onPress={() => onSave(edited)}>
          {translate('validate')}
        </Button>
      }
    />
  )
}
