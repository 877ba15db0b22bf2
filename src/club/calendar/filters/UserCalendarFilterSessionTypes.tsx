/*
 * Lets the user choose several session types in a select field. The options come from the shared
 * event types store, which also supplies the loading and error states, and the chosen ids are held
 * by the parent. Ids that the store doesn't know are added as options of their own.
 */
import { StyleSheet, View } from 'react-native'
import { useEventTypes } from '#/club/events/EventTypesContext'
import { EventTypesSvg } from '#/club/events/EventTypesSvg'
import type { EventType } from '#/club/events/eventRecords'
import { Select } from '#/forms/Select'
import type { SelectOption } from '#/forms/SelectOption'
import { translate } from '#/i18n/toolkit'
import { noOp } from '#/session/PreferenceManager'

type Props = { value: string[]; onChange: (sessionTypes: string[]) => void }

/** Which kinds of sessions to show. */
export const UserCalendarFilterSessionTypes = ({ value, onChange }: Props) => {
  const { sessionTypes, loadingMap, errorMap, onLazyGetTrainingTypes } = useEventTypes((types) => ({
    sessionTypes: types.sessionTypes,
    loadingMap: types.loadingMap,
    errorMap: types.errorMap,
    onLazyGetTrainingTypes: types.onLazyGetTrainingTypes,
  }))
  // While the types are still loading this list may be empty, and chosen ids then count as unknown
  // until it fills.
  const known = sessionTypes.map(createOption)
  // What the account no longer has stays visible, so that it can be given up.
  const unknown = value
    .filter((id) => !sessionTypes.some((type) => type.id === id))
    .map((id): SelectOption<string> => ({ value: id, label: translate('unknown_value') }))
  // Either request may be running or have failed, the plain one or the lazy one, so both are
  // watched. A retry uses the lazy one and swallows its rejection.
  return (
    <Select<string>
      multiple
      options={[...known, ...unknown]}
      value={value}
      onChange={onChange}
      emptyInputMessage={translate('session_types.select_session_type')}
      isLoading={Boolean(loadingMap.onGetTrainingTypes || loadingMap.onLazyGetTrainingTypes)}
      loadingError={errorMap.onGetTrainingTypes || errorMap.onLazyGetTrainingTypes}
      loadingErrorRetry={() => onLazyGetTrainingTypes().catch(noOp)}
    />
  )
}

/**
 * Defined below the component, which is fine because it is called on render, after the module has
 * run.
 */
const createOption = ({ id, label, color, defaultColor, svg }: EventType): SelectOption<string> => {
  // The type's own color comes before the default, and with neither no dot is drawn.
  const dotColor = color || defaultColor
  return {
    value: id,
    label,
    icon: (
      <View style={styles.icon}>
        {dotColor && <View style={[styles.dot, { backgroundColor: dotColor }]} />}
        <EventTypesSvg svg={svg} />
      </View>
    ),
  }
}

const styles = StyleSheet.create({
  icon: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  dot: { width: 16, height: 16, borderRadius: 8 },
})
