/*
 * Draws the form for a batch of new players from the create-players store: a select that sets one
 * gender for every row, then a card for each row with the same list of fields. A change in a card
 * goes to the store under the row's id and returns as a new row object in the next render. In the
 * other direction each card hands up its validator, and the panel runs those of the rows that hold
 * something when its own validation is asked for. A row that is already created stays in the list
 * but is dimmed and inert.
 */
import dayjs from 'dayjs'
import { memo, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { listSettablePositionGroup } from '#/club/games/listSettablePositionGroup'
import { getCountryLabelWithEmoji } from '#/club/people/personLabels'
import { useScouting } from '#/club/scouting/ScoutingContext'
import type { FormDescriptor } from '#/forms/FormDescriptor'
import { FormGenerator, type FormValidator } from '#/forms/FormGenerator'
import { FormKeyboardAwareScrollView } from '#/forms/FormKeyboardAwareScrollView'
import { Select } from '#/forms/Select'
import type { SelectOption } from '#/forms/SelectOption'
import { usePanelValidator } from '#/forms/usePanelValidator'
import { useReportEdited } from '#/forms/useReportEdited'
import { translateScoutingGender, translateSportPositionGroup } from '#/i18n/labels'
import { translate, translateScouting } from '#/i18n/toolkit'
import { Gender } from '#/model/enums'
import { getInertProps } from '#/platform/inert'
import { useSdk } from '#/session/SdkContext'
import { useToday } from '#/session/useToday'
import { Button } from '#/ui/components/Button'
import { Card } from '#/ui/components/Card'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { removeOnce } from '#/ui/components/removeOnce'
import { THEME_SPACING_2, VIEW_SPACING } from '#/ui/theme/spacing'
import { useCreatePlayers } from './CreateScoutingPlayersContext'
import { hasEntries, type PlayerToCreate } from './createPlayersStore'

/**
 * Shared by the paired fields. The space after gender uses it too, which fills the other half of
 * that line so that last name and first name stand side by side.
 */
const line = { xs: 12, sm: 6 } as const

/**
 * A function and not a constant, so that the labels are translated on render and not once when the
 * module loads.
 */
const getGenderOpts = () => Object.values(Gender).map((value) => ({ value, label: translateScoutingGender(value) }))

/**
 * Index 0 gives 1 and index 98 gives 99, the same range to which the store's readField limits a
 * typed number.
 */
const getShirtNumberOpts = () =>
  Array.from({ length: 99 }, (_, index) => ({ value: index + 1, label: String(index + 1) }))

/**
 * Each name is also the key under which the store writes the value into the row, so it has to
 * match a field of PlayerToCreate. The birth date limits are counted back from today: on
 * 2026-07-01 they run from 1966-07-01 to 2017-07-01. The position field is hidden when the sport
 * has no position groups to choose from.
 */
const getPlayersDescriptor = (
  countrySelect: FormDescriptor<'select'>['props'],
  positions: SelectOption<string>[],
  today: string,
): FormDescriptor[] => [
  {
    type: 'select',
    name: 'gender',
    label: translate('gender.label'),
    grid: line,
    props: { options: getGenderOpts(), disabledClearable: true },
  },
  { type: 'space', grid: line },
  { type: 'text', name: 'lastName', label: translate('lastname'), required: true, grid: line },
  { type: 'text', name: 'firstName', label: translate('firstname'), grid: line },
  {
    type: 'select',
    name: 'shirtNumber',
    label: translateScouting('player.shirt_number'),
    grid: line,
    props: { options: getShirtNumberOpts(), enabledSearch: true },
  },
  {
    type: 'select',
    name: 'nationalityCountryCode',
    label: translate('citizenship'),
    grid: line,
    props: { ...countrySelect, enabledSearch: true },
  },
  {
    type: 'date',
    name: 'birthDate',
    label: translate('birthDate'),
    props: {
      enabledClearable: true,
      minimumDate: dayjs(today).subtract(60, 'year').toDate(),
      maximumDate: dayjs(today).subtract(9, 'year').toDate(),
    },
  },
  {
    type: 'select',
    name: 'positionGroupId',
    label: translateScouting('player.position'),
    hide: positions.length === 0,
    props: { options: positions },
  },
]

/** A card for each player, and a gender for all of them. */
export const CreateScoutingPlayersPanel = () => {
  const { sportId } = useSdk()
  const { countries, isLoading, hasFailed, onLazyGetCountries } = useScouting((scouting) => ({
    countries: scouting.countries,
    isLoading: Boolean(scouting.loadingMap.onLazyGetCountries),
    hasFailed: Boolean(scouting.errorMap.onLazyGetCountries),
    onLazyGetCountries: scouting.onLazyGetCountries,
  }))
  const store = useCreatePlayers((players) => ({
    playersToCreate: players.playersToCreate,
    defaultGender: players.defaultGender,
    createdRowIds: players.createdRowIds,
    onChangeAllPlayersGender: players.onChangeAllPlayersGender,
    onChangePlayerInfo: players.onChangePlayerInfo,
    onAddPlayer: players.onAddPlayer,
    onRemovePlayer: players.onRemovePlayer,
  }))
  const { playersToCreate, onAddPlayer } = store
  // Keeps the array of the first render for comparison. The store's row actions build a new array
  // each time, so a different identity means something was touched, even if the value was typed
  // back to what it was.
  const [firstRows] = useState(playersToCreate)
  // Created rows count as an edit too, because their players still wait to be put into the squad.
  useReportEdited(store.createdRowIds.length > 0 || playersToCreate !== firstRows)

  // Kept in a ref, so that a card can register its validator without causing a render. The entry
  // of a removed row stays in the map but is never called, since the check starts from the ids in
  // playersToCreate. There, map runs every validator before some looks at the results; some alone
  // would stop at the first card with an error. A blank row is skipped, while one with just a
  // first name is checked and lacks its required last name.
  const validators = useRef(new Map<string, FormValidator>())
  const setValidator = (id: string, validator: FormValidator) => {
    validators.current.set(id, validator)
  }
  // Every card shows its own error.
  usePanelValidator(0, () =>
    playersToCreate
      .filter(hasEntries)
      .map(({ id }) => validators.current.get(id)?.())
      .some(Boolean),
  )

  // Only countries with a parentCode are offered; the others are dropped from the list.
  const countrySelect = {
    options: countries
      .filter(({ parentCode }) => parentCode)
      .map((country) => ({ value: country.code, label: getCountryLabelWithEmoji(country) })),
    isLoading,
    loadingError: hasFailed,
    loadingErrorRetry: () => onLazyGetCountries(true),
  }
  const positions = listSettablePositionGroup(sportId).map((value) => ({
    value,
    label: translateSportPositionGroup(sportId, value),
  }))
  // One list serves all the cards, since nothing in it depends on a row. What differs comes in
  // through the data of each form.
  const descriptors = getPlayersDescriptor(countrySelect, positions, useToday())
  // One element for two places: inside the empty state when no row is left, otherwise below the
  // last card.
  const addButton = (
    <Button variant="ghost" startIconName="account-plus" onPress={() => onAddPlayer()}>
      {translate('create_players.add_player')}
    </Button>
  )

  // The cards are keyed by row id and not by index, so removing one from the middle leaves the
  // form state of the others with the right player.
  return (
    <FormKeyboardAwareScrollView>
      <View style={styles.rows}>
        <Card style={styles.card}>
          <Select
            label={translate('create_players.all_players_gender')}
            value={store.defaultGender}
            options={getGenderOpts()}
            disabledClearable
            onChange={(gender) => store.onChangeAllPlayersGender(gender)}
          />
        </Card>
        {playersToCreate.map((player) => (
          <PlayerRow
            key={player.id}
            player={player}
            isCreated={store.createdRowIds.includes(player.id)}
            descriptors={descriptors}
            onSetValidator={setValidator}
            onRemovePlayer={store.onRemovePlayer}
            onChangePlayerInfo={store.onChangePlayerInfo}
          />
        ))}
        {playersToCreate.length === 0 ? (
          <EmptyComponent title={translate('create_players.empty_players_to_create')}>{addButton}</EmptyComponent>
        ) : (
          addButton
        )}
      </View>
    </FormKeyboardAwareScrollView>
  )
}

/**
 * The callbacks take the row id, so the panel can hand the same functions to every card.
 */
type RowProps = {
  player: PlayerToCreate
  /** Only the squad still lacks him: changes would go nowhere. */
  isCreated: boolean
  descriptors: FormDescriptor[]
  /**
   * The card calls this with its form's validator, and a later call for the same id replaces the
   * earlier one.
   */
  onSetValidator: (id: string, validator: FormValidator) => void
  onRemovePlayer: (id: string) => void
  /**
   * The field is the name from the descriptor and the value is passed on as the form gives it;
   * limiting the shirt number is left to the store.
   */
  onChangePlayerInfo: (id: string, field: string, value: unknown) => void
}

/** A keystroke draws its own card again, not the others. */
const PlayerRow = memo(({ player, isCreated, descriptors, ...actions }: RowProps) => (
  <View {...getInertProps(isCreated)} style={isCreated && styles.created}>
    <Card style={styles.card}>
      <FormGenerator
        hideFooter
        disabledPadding
        disabledKeyboardAware
        descriptors={descriptors}
        data={player}
        onSetFormValidator={(validator) => actions.onSetValidator(player.id, validator)}
        onFormChange={(name, value) => actions.onChangePlayerInfo(player.id, name, value)}
      />
      <Button
        variant="ghost"
        startIconName="delete"
        onPress={() => removeOnce(() => actions.onRemovePlayer(player.id))}
      >
        {translate('delete')}
      </Button>
    </Card>
  </View>
))

/**
 * The created style keeps touches off the whole card, on top of the inert props. The delete button
 * lies inside the same view, so a created row can't be removed either.
 */
const styles = StyleSheet.create({
  rows: { gap: VIEW_SPACING, padding: VIEW_SPACING },
  card: { padding: VIEW_SPACING, gap: THEME_SPACING_2 },
  created: { opacity: 0.5, pointerEvents: 'none' },
})
