/*
 * A header button and the sheet of switches behind it. Switches change a pending copy, which
 * reaches the grid store only when validated, while a reset sends the defaults directly. The sheet
 * is mounted only while open, so pending choices are dropped when it closes.
 */
import { useState } from 'react'
import { View } from 'react-native'
import { FiltersSlider } from '#/forms/FiltersSlider'
import { SlideFormFooter } from '#/forms/SlideFormFooter'
import { useFormState } from '#/forms/useFormState'
import { translate } from '#/i18n/toolkit'
import { IconButton } from '#/ui/components/IconButton'
import { Switch } from '#/ui/components/Switch'
import {
  computeDefaultDisplayOptions,
  type GridDisplayOptions,
  haveActiveOpts,
  type VisibleDisplayOptions,
} from './gridOptions'

type Props = {
  hasFatalError: boolean
  visibleDisplayOptions: VisibleDisplayOptions
  displayOptions: GridDisplayOptions
  /**
   * Accepts a part of the options, though this sheet sends a complete set both on validation and
   * on reset.
   */
  onChangeDisplayOpts: (options: Partial<GridDisplayOptions>) => void
}

/** Opens the sheet that chooses what the cards tell. */
export const QuestionnaireEntityAnwerGridOpts = ({ hasFatalError, ...props }: Props) => {
  const [isOpen, setIsOpen] = useState(false)
  // The dot on the button compares the current options with these defaults, and a reset sends the
  // same object, so both share one idea of what is unchanged.
  const defaultOpts = computeDefaultDisplayOptions(props.visibleDisplayOptions)
  return (
    <>
      <IconButton
        iconName="view-dashboard-edit-outline"
        variant="ghost"
        disabled={hasFatalError}
        displayDot={haveActiveOpts(defaultOpts, props.displayOptions)}
        accessibilityLabel={translate('questionnaire.section.options_and_filters')}
        onPress={() => setIsOpen(true)}
      />
      {isOpen && (
        <QuestionnaireEntityAnwerGridOptsView
          {...props}
          defaultOpts={defaultOpts}
          onHideSlide={() => setIsOpen(false)}
        />
      )}
    </>
  )
}

/**
 * The order here is the order of the switches. The literal types from "as const" let each flag
 * index the options and complete a translation key.
 */
const flags = [
  'showPitch',
  'showNickname',
  'showScoutingStatus',
  'showPosition',
  'showAdditionalData',
  'hidePlayerWithAnswer',
] as const

/**
 * The error flag is left out because it concerns the button alone.
 */
type ViewProps = Omit<Props, 'hasFatalError'> & { defaultOpts: GridDisplayOptions; onHideSlide: () => void }

const QuestionnaireEntityAnwerGridOptsView = (props: ViewProps) => {
  // Starts from the options in force. Closing without validating leaves the cards as they were.
  const [pending, setValue] = useFormState(props.displayOptions)
  // Only switches offered for this event are drawn; the other flags remain in the pending set and
  // are sent back with the values they had.
  return (
    <FiltersSlider
      isOpen
      onClose={props.onHideSlide}
      sections={[
        {
          title: translate('questionnaire.section.options_and_filters'),
          render: (
            <View>
              {flags
                .filter((flag) => props.visibleDisplayOptions[flag])
                .map((flag) => (
                  <Switch
                    key={flag}
                    label={translate(`questionnaire.display_options.${flag}`)}
                    value={pending[flag]}
                    onPress={(isOn) => setValue(flag, isOn)}
                  />
                ))}
            </View>
          ),
        },
      ]}
      renderFooter={
        <SlideFormFooter
          onReset={() => props.onChangeDisplayOpts(props.defaultOpts)}
          onValidate={() => props.onChangeDisplayOpts(pending)}
          onClose={props.onHideSlide}
        />
      }
    />
  )
}
