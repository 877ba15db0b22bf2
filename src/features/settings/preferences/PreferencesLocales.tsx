/*
 * Lets the user choose a language and warns when the app has no translation for it. The options,
 * the current choice and the warning all rest on the same list of untranslated locales. Select
 * handles the choosing, while renderSelect replaces its closed state with a row that opens it.
 */
import { StyleSheet } from 'react-native'
import { FormControlWrapper } from '#/forms/FieldFrame'
import { Select } from '#/forms/Select'
import { getLocaleOptions, UNTRANSLATED_LOCALES } from '#/i18n/locales'
import { translate } from '#/i18n/toolkit'
import { Chip } from '#/ui/components/Chip'
import { Icon } from '#/ui/components/Icon'
import { Skeleton } from '#/ui/components/Skeleton'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { getPreferenceCurrentLocale } from './getPreferenceCurrentLocale'

/**
 * The locale may be null or match none of the options; both cases are handled below.
 */
type Props = { locale: string | null; loading: boolean; onChangeLocale: (locale: string) => void }

const isTranslated = (locale: string) => !UNTRANSLATED_LOCALES.includes(locale)

export const PreferencesLocales = ({ locale, loading, onChangeLocale }: Props) => {
  // Untranslated languages stay selectable and carry a chip that says so.
  const options = getLocaleOptions().map((option) => ({
    ...option,
    icon: isTranslated(option.value) ? null : <Chip size="xs">{translate('profile.preferences.not_translated')}</Chip>,
  }))
  const current = getPreferenceCurrentLocale(locale, options)
  // The warning appears in two cases: the current language is untranslated, or no option matches
  // the locale. The same object goes to the select and to the frame around the row.
  const error =
    current && isTranslated(current.value)
      ? null
      : { hasError: true, text: translate('profile.preferences.locale_not_translated') }
  const label = translate('locale')
  // Falls back from the option's label to the bare locale code, and to a dash when the locale is
  // null or empty. The accessible name uses the same text, so it agrees with what is seen.
  const shownLocale = current?.label ?? (locale || '-')
  return (
    <Select
      label={label}
      options={options}
      value={current?.value}
      error={error}
      isLoading={loading}
      disabledClearable
      disabledSingleLocalState
      onChange={onChangeLocale}
      renderSelect={(open) => (
        <FormControlWrapper label={label} error={error}>
          <Touchable
            role="button"
            aria-label={`${label}, ${shownLocale}`}
            disabled={loading}
            onPress={() => open()}
            style={styles.row}
          >
            {loading ? <Skeleton width={150} height={16} /> : <Typography>{shownLocale}</Typography>}
            <Icon name="chevron-right" size="md" />
          </Touchable>
        </FormControlWrapper>
      )}
    />
  )
}

/**
 * The row keeps its height of 44 while the lower skeleton stands in for the text, so loading
 * doesn't make it shrink.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 44 },
})
