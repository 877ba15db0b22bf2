import type { ReactElement, ReactNode } from 'react'
import type { TextOptions } from '#/i18n/catalogue'
import type { GridProps } from '#/ui/components/Grid'
import type { IconButtonProps } from '#/ui/components/IconButton'
import type { TypographyProps } from '#/ui/components/Typography'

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

export const fieldTypes = [
  'text',
  'email',
  'number',
  'link',
  'duration',
  'password',
  'tel',
  'select',
  'search-select',
  'days',
  'datetime',
  'time',
  'date',
  'checkbox',
  'textarea',
  'switch',
  'text-value',
  'select-buttons',
  'range',
  'file',
  'color',
  'custom-value',
  'autocomplete-address',
] as const
export type FieldType = (typeof fieldTypes)[number]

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

export type FormDescriptors = readonly (FormDescriptor | false | null | undefined)[]

/** One entry of a form. */
export type FormDescriptor = {
  type: FieldType | SpecialType | ContainerType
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
  /** Handed unchanged to the component that draws the entry. */
  props?: object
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
