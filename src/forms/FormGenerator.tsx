/*
 * Flattens the descriptors into a list of plain entries and draws each visible one in a grid, with
 * a footer below. Values stay with the owner: a change goes out through `form` and comes back as
 * `data`, while errors, collapsed sections and the open slide are kept here. An entry's position
 * in the flat list ties it to its focus handle, which serves both the return key and the way to
 * the first error. Submitting hands over held typing, checks all entries, and calls `onDone` if
 * nothing is wrong.
 */
import { type ReactNode, useContext, useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react'
import { AccessibilityInfo, Keyboard, StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { showFocusedError } from '#/platform/showFocusedError'
import { AlertMessage } from '#/ui/components/AlertMessage'
import { Button } from '#/ui/components/Button'
import { Grid } from '#/ui/components/Grid'
import { SecondTapGuard } from '#/ui/components/SecondTapGuard'
import { type CollapsedMap, convertFormDescriptorsToBasic } from './convertFormDescriptorsToBasic'
import type { FormDescriptor, FormDescriptors, OnFormChange } from './FormDescriptor'
import { FormEntry, type SubmitInput } from './FormEntry'
import { FormKeyboardAwareScrollView, type FormKeyboardAwareScrollViewProps } from './FormKeyboardAwareScrollView'
import type { FieldHandle } from './fieldProps'
import { createFormData, FormEditedContext } from './formData'
import { getEntryValue } from './formValues'
import { type FormErrors, getEntryError, onValidateAllField } from './onValidateAllField'
import { finishTyping } from './pendingTyping'
import { useAfterRender } from './useAfterRender'
import { validateField } from './validation'

/** True when the form has errors, which it then shows. */
export type FormValidator = () => boolean

/**
 * `isSlideOpen` is left out because the form tracks it itself, from what its entries report.
 */
export type FormGeneratorProps = Omit<FormKeyboardAwareScrollViewProps, 'isSlideOpen' | 'children'> & {
  descriptors: FormDescriptors
  /**
   * Without data the default Done button is disabled.
   */
  data: object | null | undefined
  onFormChange?: OnFormChange
  onDone?: () => void
  /**
   * Also keeps the return key of the last field from submitting. The functions given to
   * `renderFooter` still work.
   */
  disabledDone?: boolean
  isLoading?: boolean
  /** Submits in spite of errors. */
  debug?: boolean
  /**
   * Hides the general message at the end only; the fields keep theirs.
   */
  hideError?: boolean
  hideFooter?: boolean
  /**
   * A result of null or undefined brings back the default footer, so return false to show none.
   * `hideFooter` has no say over a footer drawn here.
   */
  renderFooter?: (onSubmit: () => void, onValidate: FormValidator, hasErrors: boolean) => ReactNode
  renderStartDescriptor?: () => ReactNode
  renderEndDescriptor?: () => ReactNode
  /** A wizard's panel hands the validator on to its frame. */
  onSetFormValidator?: (validator: FormValidator) => void
  disabledPadding?: boolean
}

const titleTypes = ['title', 'title-icon-button']

/**
 * From the `lg` width on, a title or a lone entry gets 12 and any other entry 6, half of that.
 */
const getSpan = ({ grid, type }: FormDescriptor, isOnlyEntry: boolean) =>
  grid ?? { lg: isOnlyEntry || titleTypes.includes(type) ? 12 : 6 }

/** Names that stay with their entries when others come and go. */
const getKeys = (entries: FormDescriptors) => {
  // Entries may share a name or have none, so equal keys are numbered in order: two plain "space"
  // entries end in "space 1" and "space 2". The parent's name and the item's position keep the
  // same field of two array items apart.
  const counts: Record<string, number> = {}
  return entries.map((entry) => {
    if (!entry) return ''
    const { type, name, id, _parentName, _itemIndex } = entry
    const key = [_parentName, _itemIndex, name || id || type].join(' ')
    counts[key] = (counts[key] ?? 0) + 1
    return `${key} ${counts[key]}`
  })
}

/** Of forms that are checked together, the first leads to its error: an iPhone opens only one sheet at a time. */
let isErrorShown = false

/** A form made from a list of descriptors. Its owner keeps the data. */
export const FormGenerator = (props: FormGeneratorProps) => {
  const { descriptors, data, onFormChange, disabledDone = false, isLoading = false, onSetFormValidator } = props
  const [errors, setErrors] = useState<FormErrors>({})
  const [collapsedMap, setCollapsedMap] = useState<CollapsedMap>({})
  const [isSlideOpen, setIsSlideOpen] = useState(false)
  // A ref, so that fields can come and go without another render. The positions have gaps, as not
  // every entry has a handle.
  const handles = useRef(new Map<number, FieldHandle>())
  const [form] = useState(() => createFormData(data))
  const onEdited = useContext(FormEditedContext)
  // Without a dependency list this runs after every render, before the browser or phone paints, so
  // `form` works with the latest data and callbacks.
  useLayoutEffect(() => form.follow({ data, onFormChange, onEdited }))

  // Builds on the current map, not the rendered one, since one check may open several sections in
  // a row.
  const onCollaspeChange = (id: string, isCollapsed: boolean) =>
    setCollapsedMap((current) => ({ ...current, [id]: isCollapsed }))
  const change = form.change as OnFormChange
  const entries = convertFormDescriptorsToBasic(descriptors, data, change, collapsedMap, onCollaspeChange)
  const keys = getKeys(entries)
  const lastIndex = entries.findLastIndex((entry) => (entry ? entry.name && !entry.hide : false))
  const hasErrors = Object.keys(errors).length > 0

  // Typing is handed over first, and the data is then read from `form`: the `data` of this render
  // may not have that last change yet.
  const onPerformValidation = () => {
    finishTyping()
    const found = onValidateAllField(entries, form.getData(), translate, onCollaspeChange)
    setErrors(found)
    return Object.keys(found).length > 0
  }
  const submit = useAfterRender(() => {
    const isInvalid = onPerformValidation()
    if (!isInvalid || props.debug) props.onDone?.()
  })
  // The owner gets the held typing before the submission is requested, so that `onDone` does not
  // run with a value that lacks it.
  const onSubmit = () => {
    finishTyping()
    submit()
  }

  const validate = useEffectEvent(onPerformValidation)
  const handOverValidator = useEffectEvent(() => void onSetFormValidator?.(() => validate()))
  // Once: it always checks the latest data.
  useEffect(() => handOverValidator(), [])

  // Two entries matter here. The first one with a message is announced and may be no field at all,
  // such as a "validation" entry; the focus goes to the first one with a handle that is really at
  // fault.
  const showFirstError = useEffectEvent(() => {
    const hasMessage = (entry: FormDescriptors[number]): entry is FormDescriptor =>
      Boolean(entry && !entry.hide && getEntryError(errors, entry))
    // The items of an array share their messages, but not their faults.
    const isAtFault = (entry: FormDescriptor) =>
      !entry._parentName || Boolean(validateField(entry, getEntryValue(data, entry), translate))
    const first = entries.find(hasMessage)
    if (!first || isErrorShown) return
    isErrorShown = true
    // The flag outlasts the current synchronous run, so other forms whose effects follow in the
    // same pass find it set. The next check starts afresh.
    queueMicrotask(() => {
      isErrorShown = false
    })
    // If only the second of two parents lacks its name, both show the message, but the focus skips
    // the first.
    const index = entries.findIndex((entry, at) => handles.current.has(at) && hasMessage(entry) && isAtFault(entry))
    if (index < 0) Keyboard.dismiss()
    else handles.current.get(index)?.focus()
    showFocusedError()
    // Reads as "Name: Input required", or as the message alone when the entry has no label.
    AccessibilityInfo.announceForAccessibility([first.label, getEntryError(errors, first)].filter(Boolean).join(': '))
  })
  // Depends on the errors alone. If it ran on every change, typing in another field would pull the
  // focus back to the first error.
  useEffect(() => showFirstError(), [errors])

  const submitInput = useEffectEvent<SubmitInput>((index, entry, value) => {
    // With handles at 0, 2 and 5, the field at 2 leads to 5. After 5 nothing is left, `Math.min()`
    // gives Infinity, and no handle is found.
    const next = Math.min(...[...handles.current.keys()].filter((position) => position > index))
    const handle = handles.current.get(next)
    if (handle) handle.focus()
    else Keyboard.dismiss()
    // Must come before `onSubmit`, whose check has to see this value.
    form.changeEntry(entry, value)
    if (!handle && !disabledDone) onSubmit()
  })
  // Created once, so the memoized entries get the same function on each render, while the effect
  // event inside it still sees the latest props.
  const [onSubmitInput] = useState(
    (): SubmitInput =>
      (...input) =>
        submitInput(...input),
  )

  const start = props.renderStartDescriptor?.()
  const end = props.renderEndDescriptor?.()
  const footer =
    props.renderFooter?.(onSubmit, onPerformValidation, hasErrors) ??
    (!props.hideFooter && (
      <View style={styles.footer}>
        <Button disabled={!data || disabledDone} loading={isLoading} onPress={onSubmit}>
          {translate('done')}
        </Button>
      </View>
    ))
  return (
    <>
      <FormKeyboardAwareScrollView
        onRefresh={props.onRefresh}
        disabledKeyboardAware={props.disabledKeyboardAware}
        extraScrollHeight={props.extraScrollHeight}
        keyboardAwareProps={props.keyboardAwareProps}
        isSlideOpen={isSlideOpen}
      >
        <View style={!props.disabledPadding && styles.padded}>
          <Grid container spacing={gridSpacing}>
            {start && <Grid item>{start}</Grid>}
            {entries.map(
              (entry, index) =>
                entry &&
                !entry.hide &&
                !entry._collapsed && (
                  <Grid item key={keys[index]} {...getSpan(entry, entries.length <= 1)} style={styles.item}>
                    <FormEntry
                      index={index}
                      desc={entry}
                      value={getEntryValue(data, entry)}
                      error={getEntryError(errors, entry)}
                      isLoading={isLoading}
                      onChange={form.changeEntry}
                      onSubmitInput={onSubmitInput}
                      lastIndexVisible={index === lastIndex}
                      onOpenSlideChange={setIsSlideOpen}
                      handles={handles}
                    />
                  </Grid>
                ),
            )}
            {end && <Grid item>{end}</Grid>}
            {hasErrors && !props.hideError && (
              <Grid item>
                <AlertMessage status="error" typographyProps={{ sub: true }}>
                  {translate('form_error')}
                </AlertMessage>
              </Grid>
            )}
          </Grid>
        </View>
      </FormKeyboardAwareScrollView>
      {footer && <SecondTapGuard>{footer}</SecondTapGuard>}
    </>
  )
}

const gridSpacing = 8

const styles = StyleSheet.create({
  padded: { marginHorizontal: 16 },
  item: { justifyContent: 'center' },
  footer: { alignItems: 'center', marginTop: 8 },
})
