/*
 * Shows a field that looks like an input but is a button: pressing it opens a sheet in which an
 * address is searched. The outer component connects the store to the SDK and the caller's
 * callbacks, and the view draws the field and the sheet from the same props. Typed text,
 * suggestions and open state therefore live in the store and not in either view.
 */
import { StyleSheet } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { useSdk } from '#/session/SdkContext'
import type { BoundActions } from '#/store/protocol'
import { useLocalStore } from '#/store/useLocalStore'
import { Icon } from '#/ui/components/Icon'
import { Spinner } from '#/ui/components/Spinner'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { AutocompleteAddressInputSlide } from './AutocompleteAddressInputSlide'
import {
  type AddressInputActions,
  type AddressInputInputs,
  type AddressInputState,
  configAutocompleteAddressInput,
} from './addressInputStore'
import { FormControlWrapper } from './FieldFrame'
import type { FormFieldProps } from './fieldProps'
import { useFieldAccessibility } from './useFieldAccessibility'
import { type InputVariant, useInputStyle } from './useInputStyle'

export type AutocompleteAddressInputProps = FormFieldProps &
  Pick<AddressInputInputs, 'onChange' | 'onOpenSlideChange'> & { variant?: InputVariant }

/** Searches an address and reports the place that was chosen; it shows none itself. */
export const AutocompleteAddressInput = ({ onChange, onOpenSlideChange, ...field }: AutocompleteAddressInputProps) => {
  const { dao, locale } = useSdk()
  // The two callbacks go to the store and not to the view, so it is the store that reports the
  // chosen place and the opening of the sheet.
  const inputs = { dao, locale, onChange, onOpenSlideChange }
  const { state, actions, loadingMap, errorMap } = useLocalStore(configAutocompleteAddressInput, inputs)
  // Both requests count as loading, but just a failed search sets haveError. A failure to get a
  // place's details does not replace the suggestions with the error view.
  return (
    <AutocompleteAddressInputView
      {...field}
      {...state}
      {...actions}
      isLoading={Boolean(loadingMap.onGetSuggestions || loadingMap.onGetPlaceDetails)}
      haveError={Boolean(errorMap.onGetSuggestions)}
    />
  )
}

/**
 * What the field and the sheet share: the store's state and actions, with the two request maps
 * reduced to one flag each.
 */
export type AddressInputView = AddressInputState &
  BoundActions<AddressInputActions> & {
    /** A search or the details of a place are pending. */
    isLoading: boolean
    /** The last search failed. */
    haveError: boolean
  }

type ViewProps = Omit<AutocompleteAddressInputProps, 'onChange' | 'onOpenSlideChange'> & AddressInputView

const cornerRadius = 20

const AutocompleteAddressInputView = (props: ViewProps) => {
  const { label, error, isRequired, style, helperProps, variant, isDisabled = false, isLoading } = props
  const { containerStyle, inputStyle, emptyColor } = useInputStyle(variant, false, error?.hasError, isDisabled)
  const accessibility = useFieldAccessibility(props)
  const text = translate('form.search_address')
  // While loading, the button cannot be pressed and a spinner takes the place of the magnifier; a
  // disabled field that is not loading shows neither. The aria-label stands after the spread and
  // so overrides one from there, and it joins the label with the search text. The radius follows
  // containerStyle for the same reason.
  return (
    <FormControlWrapper {...{ label, error, isRequired, style, helperProps }} errorId={accessibility.errorId}>
      <Touchable
        {...accessibility.props}
        aria-label={label ? `${label}, ${text}` : undefined}
        disabled={isDisabled || isLoading}
        onPress={() => props.onOpenSlide()}
        style={[containerStyle, { borderRadius: cornerRadius }]}
      >
        <Typography numberOfLines={1} color={emptyColor} style={styles.text}>
          {text}
        </Typography>
        {isLoading && <Spinner size="small" />}
        {!isDisabled && !isLoading && <Icon name="magnify" color={inputStyle.color} />}
      </Touchable>
      <AutocompleteAddressInputSlide {...props} />
    </FormControlWrapper>
  )
}

const styles = StyleSheet.create({ text: { flex: 1 } })
