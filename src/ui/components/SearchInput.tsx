/*
 * Draws a search bar whose text lives in `useSearchText`, between the keystrokes and the owner's
 * `searchValue`. A keystroke is held until the typing pauses, then reported; submitting and
 * clearing report at once. What the owner sends back is compared with the last report, to tell an
 * echo from a change of its own.
 */
import '#/platform/focusRing'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { StyleSheet, TextInput, type TextInputProps, View } from 'react-native'
import { INPUT_CONTAINER_HEIGHT, INPUT_HEIGHT } from '#/forms/inputSizes'
import { translate } from '#/i18n/toolkit'
import { useTheme } from '#/ui/theme/useTheme'
import { computeElevation } from './Card'
import { Icon } from './Icon'
import { IconButton } from './IconButton'
import { Spinner } from './Spinner'

export type SearchInputProps = Pick<
  TextInputProps,
  'textContentType' | 'autoComplete' | 'keyboardType' | 'autoCorrect'
> & {
  /** Told once the typing has paused for a second. */
  onSearchChange: (text: string) => void
  /**
   * Null and undefined count as an empty text. An owner that never passes a value leaves the text
   * to the field.
   */
  searchValue?: string | null
  placeholder?: string
  /** Busy, and locked meanwhile. */
  loading?: boolean
  /** Busy, while typing goes on. */
  loadingSearch?: boolean
  disabled?: boolean
  /** Lies over the content. */
  isFloating?: boolean
  autoFocus?: boolean
  /** Tells every keystroke. */
  disabledDecounce?: boolean
  iconName?: string
  /** Applied last. */
  textInputProps?: TextInputProps
}

const pause = 1000
/** A field focused while its sheet still opens would show no keyboard. */
const focusDelay = 100

export const SearchInput = ({
  onSearchChange,
  searchValue,
  placeholder,
  loading = false,
  loadingSearch = false,
  disabled = false,
  isFloating,
  autoFocus,
  disabledDecounce,
  iconName = 'magnify',
  textInputProps,
  ...keyboardProps
}: SearchInputProps) => {
  const { isDark, background } = useTheme()
  const { text, change, report } = useSearchText(searchValue ?? '', onSearchChange, disabledDecounce)
  const field = useRef<TextInput>(null)
  // The cleanup cancels the focus if the bar goes away within the 100 ms.
  useEffect(() => {
    if (!autoFocus) return
    const timer = setTimeout(() => field.current?.focus(), focusDelay)
    return () => clearTimeout(timer)
  }, [autoFocus])

  const { bar, color, hintColor } = isDark ? looks.dark : looks.light
  const isBusy = loading || loadingSearch
  const hint = placeholder ?? translate('search')
  return (
    <View
      accessibilityRole="search"
      style={[
        styles.bar,
        { backgroundColor: isFloating ? background.paper : bar },
        isFloating && [styles.floating, computeElevation(isDark, false, 3)],
      ]}
    >
      <TextInput
        ref={field}
        value={text}
        onChangeText={change}
        onSubmitEditing={() => report(text)}
        placeholder={hint}
        placeholderTextColor={hintColor}
        aria-label={hint}
        role="searchbox"
        inputMode="search"
        returnKeyType="search"
        editable={!loading && !disabled}
        style={[styles.field, { color }]}
        {...keyboardProps}
        {...textInputProps}
      />
      {text ? (
        <IconButton
          iconName="close"
          variant="ghost"
          size="xs"
          color={color}
          disabled={isBusy}
          onPress={() => report('')}
          accessibilityLabel={translate('clear')}
        />
      ) : null}
      {isBusy ? <Spinner size={17} /> : <Icon name={iconName} color={hintColor} />}
    </View>
  )
}

/**
 * Kept in one state object, so that a report or a change by the owner replaces the text and drops
 * what is held in a single step.
 */
type Typing = {
  /**
   * The owner's text as last seen, kept to notice when it changes.
   */
  ownersText: string
  text: string
  /** Not reported yet. */
  held?: { text: string }
  /** Not yet come back from the owner. */
  reported?: string
}

const useSearchText = (ownersText: string, onSearchChange: (text: string) => void, isImmediate?: boolean) => {
  const [typing, setTyping] = useState<Typing>({ ownersText, text: ownersText })
  // Setting state during rendering makes React render again before anything is drawn. Both
  // outcomes store the new `ownersText`, so the condition is false the next time and the loop
  // ends.
  if (typing.ownersText !== ownersText) {
    // The owner's own change wins over the typing; a late echo doesn't, or it would take back the letters typed since.
    const isEcho = typing.reported === ownersText
    // Say "ab" was reported and "abc" typed since. When "ab" comes back, "abc" stays and its timer
    // runs on, as `held` is the same object. If "xy" comes instead, it replaces the text, and
    // dropping `held` cancels the timer.
    setTyping(isEcho ? { ...typing, ownersText, reported: undefined } : { ownersText, text: ownersText })
  }
  // Leaves `held` out, which stops a waiting timer, so a text sent with Enter isn't reported a
  // second time after the pause.
  const report = (text: string) => {
    setTyping({ ownersText, text, reported: text })
    onSearchChange(text)
  }
  // Makes a new `held` object per keystroke, which restarts the effect below and with it the full
  // second.
  const hold = (text: string) => setTyping({ ...typing, text, held: { text } })

  const { text, held } = typing
  // Lets the timer call the latest `report`, with the current owner's text and callback, without
  // restarting when these change.
  const reportHeld = useEffectEvent(report)
  useEffect(() => {
    if (!held) return
    const timer = setTimeout(() => reportHeld(held.text), pause)
    return () => clearTimeout(timer)
  }, [held])
  return { text, change: isImmediate ? report : hold, report }
}

const looks = {
  light: { bar: '#eeeeee', color: '#000000', hintColor: '#757575' },
  dark: { bar: '#424242', color: '#ffffff', hintColor: '#9e9e9e' },
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    width: '100%',
    minHeight: INPUT_CONTAINER_HEIGHT,
    paddingHorizontal: 12,
    borderRadius: 20,
  },
  floating: { marginBottom: 3 },
  // In a browser a text field is wider than a narrow bar.
  field: { flex: 1, minWidth: 0, minHeight: INPUT_HEIGHT, marginLeft: 6 },
})
