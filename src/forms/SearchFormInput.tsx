/*
 * Shows a choice as a box with its labels and opens a modal search to change it. The owner holds
 * the value, while `useKnownOptions` remembers the options that can put a name to it. A pick comes
 * from the modal to `onSelect`, is added to the known options and then reported; when the new
 * value returns, it is matched against them for the text and for the rows to mark.
 */
import { useRef, useState } from 'react'
import type { View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { takeFocus } from '#/platform/takeFocus'
import { Icon } from '#/ui/components/Icon'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { FormControlWrapper } from './FieldFrame'
import type { FrameProps } from './fieldProps'
import { SearchFormInputModal } from './SearchFormInputModal'
import type { SelectOption, SelectValue } from './SelectOption'
import type { SearchPromise } from './searchFormInputStore'
import { type ExtractValue, getOptionKey, haveSameValues, isSameContent, selectKeys } from './selection'
import { useFieldAccessibility } from './useFieldAccessibility'
import { useInputStyle } from './useInputStyle'

export type SearchFormInputProps = FrameProps & {
  promise?: SearchPromise
  /** A list when `multiple`. */
  value?: SelectValue | readonly SelectValue[] | null
  /**
   * Gets the whole new list when `multiple` is set without `info`, otherwise the one picked value.
   */
  onChange(value: unknown): void
  /** Picks are added to the list, and the search stays open. */
  multiple?: boolean
  /** Only reports picks and never shows a choice. */
  info?: boolean
  /** Name the current value, and are the results before the first search answers. */
  options?: readonly SelectOption[] | null
  /**
   * Used for the keys that decide which rows are marked, so the box and the modal need the same
   * one.
   */
  extractValue?: ExtractValue
  isDisabled?: boolean
  nativeId?: string
}

/**
 * What the owner last gave, kept to tell a real change from a new object with the same content.
 */
type Known = { value: unknown; options: readonly SelectOption[] }

const toList = (value: unknown): unknown[] => (Array.isArray(value) ? value : [value])

/** The options with a name for the value: those of the owner, and what has been picked since. */
const useKnownOptions = ({ value, options, info }: SearchFormInputProps) => {
  const getGiven = () => (options ?? []).filter((option) => toList(value).includes(option.value))
  const isGiven = !info && Boolean(value && options)
  const [known, setKnown] = useState(() => (isGiven ? getGiven() : []))
  const [followed, setFollowed] = useState<Known>({ value, options: options ?? [] })
  // Compared by content, because an owner may build its lists anew while it renders.
  const isSame = isSameContent(followed.value, value) && haveSameValues(followed.options, options ?? [])
  // State is set during rendering, so React renders again before it goes on to the children.
  // Storing the new pair first makes the next comparison equal; without that the rendering would
  // loop.
  if (!isSame) {
    setFollowed({ value, options: options ?? [] })
    if (isGiven) setKnown(getGiven())
  }
  // Builds on the current list, so that picks made before the next render are all kept. An option
  // may be in it twice; the lookup takes the first.
  const addKnown = (option: SelectOption) => setKnown((current) => [...current, option])
  // The same list for the same options, however often they are given: a new one replaces the results of the search.
  return { known, addKnown, givenOptions: options && followed.options }
}

/** A choice whose options are found by a search. */
export const SearchFormInput = (props: SearchFormInputProps) => {
  const { value, onChange, multiple = false, info = false, isDisabled, extractValue } = props
  const { label, isRequired, error, subtitle, caption, helperProps, style } = props
  const [isOpen, setIsOpen] = useState(false)
  const { known, addKnown, givenOptions } = useKnownOptions(props)
  const box = useRef<View>(null)
  const { containerStyle, inputStyle } = useInputStyle('contained')
  const accessibility = useFieldAccessibility(props)

  // The shape has to fit `multiple`: a list without it, or a single value with it, counts as no
  // choice.
  const values = info || !value || multiple !== Array.isArray(value) ? [] : toList(value)
  const find = (one: unknown) => known.find((option) => option.value === one)
  // A value without a known option still takes its place: 2 and 9 with only Hill City known read
  // 'Hill City, Unknown value'.
  const text = values.map((one) => find(one)?.label || translate('unknown_value')).join(', ')
  // Values without a known option are left out here, because a key is made from an option and not
  // from a bare value.
  const marks = selectKeys(values.flatMap((one) => find(one) ?? []).map((option) => getOptionKey(option, extractValue)))

  const onSelect = (option: SelectOption) => {
    // Remembered before the report, so the label is at hand when the value comes back.
    addKnown(option)
    if (multiple && !info) {
      // Appends without looking for duplicates: picking 3 with [3] chosen reports [3, 3]. No value
      // yet counts as an empty list.
      onChange([...((value as SelectValue[] | null | undefined) ?? []), option.value])
      return
    }
    onChange(option.value)
    setIsOpen(false)
  }
  const open = () => {
    takeFocus(box.current)
    setIsOpen(true)
  }
  // The spoken name joins the label and the choice, as in 'Club, Hill City'; with nothing chosen
  // the empty text is filtered out and 'Club' remains.
  return (
    <FormControlWrapper
      {...{ label, isRequired, error, subtitle, caption, helperProps, style }}
      errorId={accessibility.errorId}
    >
      <Touchable
        ref={box}
        {...accessibility.props}
        aria-label={accessibility.name && [accessibility.name, text].filter(Boolean).join(', ')}
        aria-disabled={isDisabled}
        disabled={isDisabled}
        onPress={open}
        id={props.nativeId}
        style={containerStyle}
      >
        <Typography numberOfLines={1} flex={1} marginRight={8} color={text ? inputStyle.color : 'sub'}>
          {text || translate('search')}
        </Typography>
        <Icon name="magnify" size="sm" color={inputStyle.color} />
      </Touchable>
      <SearchFormInputModal
        isOpen={isOpen}
        onClose={() => setIsOpen(false)}
        promise={props.promise}
        onSelect={onSelect}
        options={givenOptions}
        selectedOptions={marks}
        extractValue={extractValue}
        label={label}
      />
    </FormControlWrapper>
  )
}
