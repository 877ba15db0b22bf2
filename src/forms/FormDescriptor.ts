import type { ReactElement, ReactNode } from 'react'
import type { TextOptions } from '#/i18n/catalogue'
import type { ButtonProps } from '#/ui/components/Button'
import type { GridProps } from '#/ui/components/Grid'
import type { IconButtonProps } from '#/ui/components/IconButton'
import type { TypographyProps } from '#/ui/components/Typography'
import type { AutocompleteAddressInputProps } from './AutocompleteAddressInput'
import type { CheckboxFormProps } from './CheckboxForm'
import type { ColorPickerProps } from './ColorPicker'
import type { DaysInputProps } from './DaysInput'
import type { DurationInputProps } from './DurationInput'
import type { FileInputProps } from './FileInput'
import type { FormCustomValueProps } from './FormCustomValue'
import type { FormDateTimePickerProps } from './FormDateTimePicker'
import type { FormTextValueProps } from './FormTextValue'
import type { InputProps } from './Input'
import type { PasswordInputProps } from './PasswordInput'
import type { RangePickerFormProps } from './RangePickerForm'
import type { SearchFormInputProps } from './SearchFormInput'
import type { SelectProps } from './Select'
import type { SelectButtonsProps } from './SelectButtons'
import type { SwitchFormProps } from './SwitchForm'

/** What every input receives as its `error`. */
export type FieldError = { hasError?: boolean; text?: string | null }

export type Translate = (key: string, options?: TextOptions) => string

export type Message = string | null | undefined

// As methods, these accept functions that declare a narrower value.
type Functions = {
  /** The message of a value that is not acceptable; for a "validation" entry the value is the whole form data. */
  validate(value: unknown, translate: Translate): Message
  /** A change inside a form-array gives the whole new list, then the item and its position. */
  change(name: string, value: unknown, item?: unknown, itemIndex?: number): void
  render(value: unknown, onChange: (value: unknown) => void, onOpenSlideChange: (isOpen: boolean) => void): ReactNode
}
export type Validation = Functions['validate']
export type OnFormChange = Functions['change']

/** The fields, each with what its input takes. */
type FieldProps = {
  text: InputProps
  email: InputProps
  number: InputProps
  link: InputProps
  duration: DurationInputProps
  password: PasswordInputProps
  tel: InputProps
  select: SelectProps
  'search-select': SearchFormInputProps
  days: DaysInputProps
  datetime: FormDateTimePickerProps
  time: FormDateTimePickerProps
  date: FormDateTimePickerProps
  checkbox: CheckboxFormProps
  textarea: InputProps
  switch: SwitchFormProps
  'text-value': FormTextValueProps
  'select-buttons': SelectButtonsProps
  range: RangePickerFormProps
  file: FileInputProps
  color: ColorPickerProps
  'custom-value': FormCustomValueProps
  'autocomplete-address': AutocompleteAddressInputProps
}
export type FieldType = keyof FieldProps

export const specialTypes = [
  'title',
  'space',
  'custom-info',
  'button',
  'title-icon-button',
  'validation',
  'search-info',
] as const
export type SpecialType = (typeof specialTypes)[number]

export type ContainerType = 'form-array' | 'section-collapse'

type EntryType = FieldType | SpecialType | ContainerType
/** Entries of other types take no `props`. */
type EntryProps = FieldProps & { title: TypographyProps; button: ButtonProps; 'search-info': SearchFormInputProps }

export type FormDescriptors = readonly (FormDescriptor | false | null | undefined)[]

/** One entry of a form, such as a `FormDescriptor<'select'>`. */
export type FormDescriptor<Type extends EntryType = EntryType> = {
  [Each in Type]: Entry & {
    type: Each
    /** Handed unchanged to the component that draws the entry. */
    props?: Each extends keyof EntryProps ? Partial<EntryProps[Each]> : never
  }
}[Type]

type Entry = {
  /** The key of the value in the form data, or a path with dots. An entry with a name is a field. */
  name?: string
  /** The key of a "validation" entry's message, and of a container's collapsed flag. */
  id?: string
  label?: string | null
  required?: boolean
  disabled?: boolean
  /** Neither shown nor validated. */
  hide?: boolean
  /** Run in order after the checks of the type. */
  validations?: readonly (Validation | false | null | undefined)[]
  /** Replaces the default span whole. */
  grid?: Pick<GridProps, 'xs' | 'sm' | 'md' | 'lg' | 'xl'>
  /** Replaces the error that the form computes. */
  error?: FieldError
  /** "custom-value". */
  render?: Functions['render']
  /** "title". */
  isSubTitle?: boolean
  /** "title-icon-button". */
  subLabel?: string | null
  typographyProps?: TypographyProps
  buttonProps?: Partial<IconButtonProps>
  buttonIconName?: string
  /** The whole row reacts to a press, not only its icon. */
  allPressable?: boolean
  /** "button" and "title-icon-button". */
  onPress?: () => void
  /** "custom-info". */
  component?: ReactElement | null
  /** Containers. */
  descriptors?: FormDescriptors
  isCollaspedByDefault?: boolean
  /** "form-array"; 10 when not set. */
  maxItemsCount?: number
  /** The label of item n, counted from 1. */
  generateSectionLabel?: (position: number) => string
  addLabel?: string
  hideAddButton?: boolean
  /** Set on the entries that come from a container. */
  _parentName?: string
  _parentId?: string
  _itemIndex?: number
  _collapsed?: boolean
}
