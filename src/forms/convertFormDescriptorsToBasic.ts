/*
 * Flattens a list of form descriptors by one level: a 'form-array' or a 'section-collapse' becomes
 * a title button followed by its children, and other descriptors pass through unchanged. The
 * children of a collapsed container stay in the list and carry `_collapsed`, along with the
 * parent's id and, in an array, its name and the item's index. The buttons close over the items
 * and the collapsed state of this call, so the list must be built again when the data or the map
 * changes.
 */
import { translate } from '#/i18n/toolkit'
import type { FormDescriptor, FormDescriptors, OnFormChange } from './FormDescriptor'
import { getItems } from './formValues'

export type CollapsedMap = Readonly<Record<string, boolean>>
export type OnCollaspeChange = (id: string, isCollapsed: boolean) => void

type Added = Pick<FormDescriptor, '_parentName' | '_parentId' | '_itemIndex' | '_collapsed'>

const defaultMaxItemsCount = 10

/**
 * Falsy entries are kept as they are, and the added keys win over a descriptor's own.
 */
const addToAll = (descriptors: FormDescriptors = [], added: Added) =>
  descriptors.map((descriptor) => descriptor && { ...descriptor, ...added })

const getCollaspeTitle = (
  { id = '', label }: FormDescriptor,
  isCollapsed: boolean,
  onCollaspeChange: OnCollaspeChange,
): FormDescriptor => ({
  type: 'title-icon-button',
  label,
  subLabel: isCollapsed ? translate('form.press_to_open_section') : undefined,
  buttonIconName: isCollapsed ? 'chevron-right' : 'chevron-down',
  allPressable: true,
  onPress: () => onCollaspeChange(id, !isCollapsed),
})

const getArrayEntries = (
  descriptor: FormDescriptor,
  data: unknown,
  onFormChange: OnFormChange,
  _collapsed: boolean,
): FormDescriptors => {
  const {
    name = '',
    id: _parentId,
    descriptors,
    generateSectionLabel,
    maxItemsCount = defaultMaxItemsCount,
  } = descriptor
  const items = getItems(data, name)
  const getHeader = (index: number): FormDescriptor => ({
    type: 'title-icon-button',
    label: generateSectionLabel?.(index + 1) || String(index + 1),
    typographyProps: { fontSize: 'sm' },
    buttonIconName: 'delete',
    // Items are dropped by position, not by value, so with [a, null, null] deleting index 1 leaves
    // [a, null].
    onPress: () =>
      onFormChange(
        name,
        items.filter((_, at) => at !== index),
        items[index],
        index,
      ),
    _collapsed,
  })
  const addButton: FormDescriptor = {
    type: 'button',
    label: descriptor.addLabel || translate('add'),
    hide: descriptor.hideAddButton,
    grid: { lg: 12 },
    props: {
      variant: 'outlined',
      isSmall: true,
      borderRadius: 'full',
      startIconName: 'plus',
      disabled: items.length >= maxItemsCount,
    },
    onPress: () => onFormChange(name, [...items, null]),
    _collapsed,
  }
  // A lone item gets no header and so no delete button; the false left in its place is a legal
  // entry.
  return [
    ...items.flatMap((_, _itemIndex) => [
      items.length > 1 && getHeader(_itemIndex),
      ...addToAll(descriptors, { _parentName: name, _parentId, _itemIndex, _collapsed }),
    ]),
    addButton,
  ]
}

/** Puts the entries of each container in its place. */
export const convertFormDescriptorsToBasic = (
  descriptors: FormDescriptors,
  data: unknown,
  onFormChange: OnFormChange,
  collapsedMap: CollapsedMap,
  onCollaspeChange: OnCollaspeChange,
): FormDescriptors =>
  descriptors.flatMap((descriptor) => {
    const isArray = descriptor && descriptor.type === 'form-array'
    // A hidden basic descriptor stays in the list with its flag, while a hidden container goes
    // together with its children, which don't carry that flag.
    if (!descriptor || (!isArray && descriptor.type !== 'section-collapse')) return [descriptor]
    if (descriptor.hide) return []
    const { id: _parentId = '', isCollaspedByDefault = false } = descriptor
    // A stored false must win over the default, hence `??` and not `||`.
    const _collapsed = collapsedMap[_parentId] ?? isCollaspedByDefault
    return [
      getCollaspeTitle(descriptor, _collapsed, onCollaspeChange),
      ...(isArray
        ? getArrayEntries(descriptor, data, onFormChange, _collapsed)
        : addToAll(descriptor.descriptors, { _parentId, _collapsed })),
    ]
  })
