/*
 * Shows a chosen value in a box and lets the user change it in a sheet of options. useSelection
 * turns `value` and the options into a map of chosen keys, and both the box and the sheet draw
 * from that map. A single choice is reported and closes the sheet on its tap; several choices
 * gather in the map until Done reports them, while closing the sheet otherwise reads the map from
 * `value` again. `onChange` is called from finish alone, which also closes the sheet.
 */
import { type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { takeFocus } from '#/platform/takeFocus'
import { Icon } from '#/ui/components/Icon'
import { IconButton } from '#/ui/components/IconButton'
import { Spinner } from '#/ui/components/Spinner'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { FormControlWrapper } from './FieldFrame'
import type { FieldHandle, FrameProps } from './fieldProps'
import { SelectError } from './SelectError'
import type { SelectOption, SelectValue } from './SelectOption'
import { SelectSlide } from './SelectSlide'
import {
  type ExtractValue,
  generateDataForSection,
  getGroupIdCheckAllMap,
  getLabel,
  getOptionKey,
  getSelectedOptions,
  haveSameValues,
  isKeySelected,
  isSameContent,
  type SelectionMap,
  searchOptions,
  selectKeys,
  selectValue,
  unselectKeys,
} from './selection'
import { useFieldAccessibility } from './useFieldAccessibility'
import { type InputVariant, useInputStyle } from './useInputStyle'

/**
 * What doesn't depend on the type of the value. The whole set is spread into both the box and the
 * sheet.
 */
type SelectSettings = FrameProps & {
  ref?: Ref<FieldHandle>
  nativeId?: string
  variant?: InputVariant
  isDisabled?: boolean
  /** The options are being fetched. */
  isLoading?: boolean
  /** The options could not be fetched. */
  loadingError?: unknown
  loadingErrorMessage?: string | null
  loadingErrorRetry?: () => void
  emptyInputMessage?: string | null
  emptyListMessage?: string | null
  enabledSearch?: boolean
  enabledCheckAll?: boolean
  /** The titles of the groups select their whole group. */
  enabledSectionSelection?: boolean
  getSectionTitle?: (groupId: string) => string
  /**
   * Undefined sets no limit, and 0 lets no row be ticked. The tap of a single choice doesn't look
   * at it.
   */
  maxItemsSelected?: number
  /**
   * Takes away both the cross in the box and the reset button in the sheet.
   */
  disabledClearable?: boolean
  /** The box follows `value` alone. */
  disabledSingleLocalState?: boolean
  enabledSlideTitle?: boolean
  /**
   * Read at the first render only, and `onSlideOpen` isn't called for it.
   */
  initialIsOpen?: boolean
  onSlideOpen?: (isOpen: boolean) => void
  /** Drawn in place of the framed box. */
  renderSelect?: (open: () => void) => ReactNode
  startIcon?: ReactNode
  extractValue?: ExtractValue
}

// As methods, these accept functions that don't expect an empty choice.
type Choice<Value> =
  | { multiple?: false; value?: Value | null; onChange(value: Value | undefined): void }
  | { multiple: true; value?: readonly Value[] | null; onChange(value: Value[]): void }

export type SelectProps<Value extends SelectValue = SelectValue> = SelectSettings & {
  options?: readonly SelectOption<Value>[] | null
} & Choice<Value>

/**
 * The props without their type parameter, so that one code path can serve both kinds of `Choice`.
 */
type AnyChoice = {
  options?: readonly SelectOption[] | null
  multiple?: boolean
  value?: unknown
  onChange?: (value: unknown) => void
}

/**
 * One shared array, because useSelection compares options by identity: a new `[]` in each render
 * would look like a change each time and render without end.
 */
const noOptions: readonly SelectOption[] = []

/** The selection that is being made. It starts anew when the value or the options change, not when they are given again. */
const useSelection = ({
  options,
  value,
  multiple = false,
  extractValue,
}: AnyChoice & { extractValue?: ExtractValue }) => {
  const choices = options ?? noOptions
  const select = () => selectValue(choices, value, multiple, extractValue)
  const [selection, setSelection] = useState<SelectionMap>(() => select() ?? {})
  const [followed, setFollowed] = useState({ choices, value })
  // Setting state while rendering makes React render again at once, before the old map reaches the
  // screen. `followed` is renewed even if only the identity changed, else this test would stay
  // true for ever.
  if (followed.choices !== choices || followed.value !== value) {
    setFollowed({ choices, value })
    // An owner that writes `value={[1, 2]}` inline gives a new array with the same content at each
    // render; ticks that aren't confirmed yet must survive that.
    const isSame = isSameContent(followed.value, value) && haveSameValues(followed.choices, choices)
    // When selectValue gives null or undefined, the map stays as it is.
    if (!isSame) setSelection((current) => select() ?? current)
  }
  const restore = () => setSelection((current) => select() ?? current)
  return { choices, selection, setSelection, restore }
}

/** A box that opens a sheet with one or several choices. */
export const Select = <Value extends SelectValue = SelectValue>(props: SelectProps<Value>) => {
  const { multiple = false, onChange } = props as AnyChoice
  const { ref, isDisabled = false, extractValue, maxItemsSelected, onSlideOpen } = props
  const { choices, selection, setSelection, restore } = useSelection(props as AnyChoice)
  const [isOpen, setIsOpen] = useState(props.initialIsOpen ?? false)
  const [search, setSearch] = useState('')
  const box = useRef<View>(null)

  // Also what `focus` on the handle and `renderSelect` call, so a disabled select can't be opened
  // through them either.
  const open = () => {
    if (isDisabled) return
    takeFocus(box.current)
    setIsOpen(true)
    onSlideOpen?.(true)
  }
  // Without a dependency list the handle is renewed after each render, so `focus` sees the current
  // `isDisabled` and `onSlideOpen`.
  useImperativeHandle(ref, () => ({ focus: open }))

  const close = () => {
    setIsOpen(false)
    onSlideOpen?.(false)
  }
  // Takes the map as an argument because a selection set just before is not in the state until the
  // next render. Several choices are reported as an array, a single one as the first value or
  // undefined. `onChange` runs before `onSlideOpen(false)`.
  const finish = (chosen: SelectionMap) => {
    const values = getSelectedOptions(choices, chosen, extractValue).map((option) => option.value)
    onChange?.(multiple ? values : values[0])
    close()
  }
  /** Without the options that nobody can select. */
  const getKeys = (options: readonly SelectOption[]) =>
    options.map((option) => getOptionKey(option, extractValue)).filter(Boolean)
  const onSelect = (option: SelectOption) => {
    const key = getOptionKey(option, extractValue)
    if (!multiple) {
      const chosen = selectKeys([key])
      // Left out, the box keeps showing the old choice until the owner passes a new `value`.
      if (!props.disabledSingleLocalState) setSelection(chosen)
      finish(chosen)
      return
    }
    // Works from the latest map, so that quick taps in a row each count. With a limit of 3 and 3
    // ticks, a tap on a fourth row changes nothing, but a tap on a ticked row still removes it,
    // since that is tested first.
    setSelection((current) => {
      if (isKeySelected(current, key)) return unselectKeys([key], current)
      const isFull = maxItemsSelected !== undefined && Object.keys(current).length >= maxItemsSelected
      return isFull ? current : selectKeys([key], current)
    })
  }
  // Unselects only if all are selected: with 2 of 3 ticked, the first press ticks the third and
  // the next one removes all 3.
  const toggleAll = (options: readonly SelectOption[]) => {
    const keys = getKeys(options)
    setSelection((current) =>
      keys.every((key) => isKeySelected(current, key)) ? unselectKeys(keys, current) : selectKeys(keys, current),
    )
  }
  const clear = () => {
    takeFocus(box.current)
    setSelection({})
    finish({})
  }

  // The box draws from the selection in progress, so ticks show in it before Done. `ref={box}`
  // follows the spread and so replaces the owner's ref. The sheet is mounted only while it is
  // open. Its rows come from the search results, but the group counts, the titles and the
  // check-all button work on all choices, including those the search hides.
  return (
    <>
      {props.renderSelect ? (
        <OwnBox render={props.renderSelect} open={open} />
      ) : (
        <SelectBox
          {...(props as SelectSettings)}
          ref={box}
          isOpen={isOpen}
          multiple={multiple}
          chosen={getLabel(Object.values(selection), choices, extractValue)}
          open={open}
          clear={clear}
        />
      )}
      {isOpen && (
        <SelectSlide
          {...(props as SelectSettings)}
          multiple={multiple}
          optionsCount={choices.length}
          data={generateDataForSection(searchOptions(choices, search))}
          groupIdCheckAllMap={getGroupIdCheckAllMap(choices, selection, extractValue)}
          selectedOptions={selection}
          search={search}
          onSearchChange={setSearch}
          onSelect={onSelect}
          onSelectTitle={(title) => toggleAll(choices.filter(({ groupId }) => groupId === title))}
          onCheckAll={() => toggleAll(choices)}
          onReset={() => setSelection({})}
          onDone={() => finish(selection)}
          onClose={() => {
            // Closing without Done drops the ticks that were not reported.
            restore()
            close()
          }}
        />
      )}
    </>
  )
}

type OwnBoxProps = { render: (open: () => void) => ReactNode; open: () => void }

/**
 * As a component of its own, it keeps any hooks that `render` calls apart from those of Select,
 * which draws it conditionally.
 */
const OwnBox = ({ render, open }: OwnBoxProps) => render(open)

/**
 * The `ref` of the settings is a field handle; this one is the view that takes the focus.
 */
type SelectBoxProps = Omit<SelectSettings, 'ref'> & {
  ref: Ref<View>
  isOpen: boolean
  multiple: boolean
  chosen: { label: string; icon?: ReactNode }[]
  open: () => void
  clear: () => void
}

const SelectBox = ({ ref, ...props }: SelectBoxProps) => {
  const {
    label,
    isRequired,
    error,
    style,
    subtitle,
    caption,
    helperProps,
    isDisabled = false,
    isLoading = false,
  } = props
  const { chosen, multiple, emptyInputMessage } = props
  const look = useInputStyle(props.variant, false, error?.hasError, isDisabled)
  const accessibility = useFieldAccessibility(props)
  const { color } = look.inputStyle
  const isEmpty = chosen.length === 0
  // A disabled single select without a choice shows '-', others the message of the owner or
  // nothing.
  const emptyText = (!multiple && isDisabled ? '-' : emptyInputMessage) ?? ''
  // Two chosen options 'Red' and 'Blue' read 'Red, Blue', on one line that is cut off if it is too
  // long.
  const text = isEmpty ? emptyText : chosen.map((option) => option.label).join(', ')
  const icon = multiple ? null : chosen[0]?.icon
  const isClearable = !isEmpty && !isRequired && !props.disabledClearable && !isLoading && !isDisabled
  // The label for screen readers joins name and text, as in 'Colour, Red', and is the name alone
  // when the text is empty. The loading error sits outside the touchable, so its retry can be
  // pressed even when the box is disabled. It goes through `Boolean` so that a falsy value such as
  // 0 isn't drawn itself.
  return (
    <FormControlWrapper
      {...{ label, isRequired, error, style, subtitle, caption, helperProps }}
      errorId={accessibility.errorId}
    >
      <Touchable
        ref={ref}
        {...accessibility.props}
        aria-label={accessibility.name && [accessibility.name, text].filter(Boolean).join(', ')}
        aria-expanded={props.isOpen}
        aria-disabled={isDisabled || isLoading}
        disabled={isDisabled || isLoading}
        onPress={props.open}
        id={props.nativeId}
        style={look.containerStyle}
      >
        {props.startIcon && <View style={styles.startIcon}>{props.startIcon}</View>}
        {icon ? <View style={styles.optionIcon}>{icon}</View> : null}
        <Typography numberOfLines={multiple ? 1 : 2} flex={1} color={isEmpty ? look.emptyColor : color}>
          {text}
        </Typography>
        {isClearable && (
          <IconButton
            iconName="close"
            accessibilityLabel={translate('clear')}
            variant="ghost"
            isSmall
            onPress={props.clear}
            style={styles.clear}
          />
        )}
        {isLoading && <Spinner size="small" />}
        {!isDisabled && !isLoading && <Icon name={props.isOpen ? 'chevron-up' : 'chevron-down'} color={color} />}
      </Touchable>
      {!isLoading && Boolean(props.loadingError) && (
        <SelectError message={props.loadingErrorMessage} onPress={props.loadingErrorRetry} />
      )}
    </FormControlWrapper>
  )
}

const styles = StyleSheet.create({
  startIcon: { marginRight: 4 },
  optionIcon: { marginRight: 8 },
  clear: { marginRight: 4 },
})
