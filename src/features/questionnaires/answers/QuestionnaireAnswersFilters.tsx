/*
 * Shows the filter panel of the answers and reports each change through onChangeFilters, keeping
 * no state of its own. The current filters, the reference and the kind of event decide which
 * controls appear. Switches for boolean filters come from one list of rows, while representation,
 * view type and table sizes have controls of their own.
 */
import { StyleSheet, View } from 'react-native'
import { Select } from '#/forms/Select'
import { translate } from '#/i18n/toolkit'
import type { BoundActions } from '#/store/protocol'
import { Slide } from '#/ui/components/Slide'
import { Switch } from '#/ui/components/Switch'
import { Typography } from '#/ui/components/Typography'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import type { AnswersFilters, TableSize } from './answersFilters'
import type { AnswersActions, AnswersReference } from './answersStore'

/**
 * Derived from the store's action, so the signature here follows any change made there.
 */
type ChangeFilters = BoundActions<AnswersActions>['onChangeFilters']
type Props = {
  isOpen: boolean
  onClose: () => void
  filters: AnswersFilters
  reference: AnswersReference
  isPlayerSession: boolean
  canSeeScoutingPlayerStatus: boolean
  onChangeFilters: ChangeFilters
}

/**
 * The names of the filters with a boolean value. The others map to never and drop out of the
 * union: useShortLabel stays, tableFontSize goes.
 */
type Flag = { [Key in keyof AnswersFilters]: AnswersFilters[Key] extends boolean ? Key : never }[keyof AnswersFilters]

/** How the staff want to read the answers. */
export const QuestionnaireAnswersFilters = (props: Props) => {
  const { isOpen, onClose, filters, reference, isPlayerSession, onChangeFilters } = props
  const { representation, viewType } = filters
  const isTable = representation === 'table'
  const isRaw = reference !== 'player'
  // Each row holds its condition, the filter it switches and the end of its translation key. Cards
  // by player with the raw reference and no scouting status give four switches: short labels,
  // hiding players without data, and both alert filters. Hiding a switch does not reset its
  // filter.
  const flags: [isShown: boolean, flag: Flag, text: string][] = [
    [true, 'useShortLabel', 'useShortLabel'],
    [isTable, 'showAnswerDate', 'show_answer_date'],
    [isTable || viewType === 'player', 'hidePlayerWithoutData', 'hide_player_without_data'],
    [isTable || viewType === 'question', 'hideQuestionWithoutData', 'hide_question_without_data'],
    [isRaw && !isTable, 'onlyDisplayAlert', 'alert_only'],
    [isRaw, 'onlyDisplayAlertColor', 'alert_color_only'],
    [
      props.canSeeScoutingPlayerStatus && viewType !== 'question',
      'showScoutingPlayerStatus',
      'show_scouting_player_status',
    ],
  ]
  // Changing between cards and table also closes the panel, whereas the other controls leave it
  // open.
  const changeRepresentation = () => {
    onChangeFilters('representation', representation === 'card' ? 'table' : 'card')
    onClose()
  }
  return (
    <Slide isOpen={isOpen} onClose={onClose} modalProps={{ 'aria-label': translate('filters') }}>
      <View style={styles.options}>
        <Title name="representation" />
        {!isPlayerSession && (
          <Switch label={translate('questionnaire.table_view')} value={isTable} onPress={changeRepresentation} />
        )}
        {!isTable && (
          <Switch
            label={translate('questionnaire.player_view')}
            value={viewType === 'player'}
            onPress={() => onChangeFilters('viewType', viewType === 'question' ? 'player' : 'question')}
          />
        )}
        <Title name="options_and_filters" />
        {flags.map(([isShown, flag, text]) =>
          isShown ? (
            <Switch
              key={flag}
              label={translate(`questionnaire.${text}`)}
              value={filters[flag]}
              onPress={(isOn) => onChangeFilters(flag, isOn)}
            />
          ) : null,
        )}
        {isTable && !isPlayerSession && <TableFilters filters={filters} onChangeFilters={onChangeFilters} />}
      </View>
    </Slide>
  )
}

const Title = ({ name }: { name: string }) => (
  <Typography bold role="heading">
    {translate(`questionnaire.section.${name}`)}
  </Typography>
)

const tableSizes: TableSize[] = ['sm', 'md', 'lg']
/**
 * The const assertion keeps the literal keys, so filters[key] is known to be a TableSize and the
 * key is accepted by onChangeFilters.
 */
const sizeFilters = [
  ['tableFontSize', 'fontSize'],
  ['tableCellWidth', 'cellWidth'],
] as const

/**
 * The size check in onChange keeps an empty selection from being stored as a size.
 */
const TableFilters = ({ filters, onChangeFilters }: Pick<Props, 'filters' | 'onChangeFilters'>) => (
  <>
    <Title name="display" />
    {sizeFilters.map(([key, label]) => (
      <Select
        key={key}
        disabledClearable
        label={translate(label)}
        options={tableSizes.map((value) => ({ value, label: translate(`sizes.${value}`) }))}
        value={filters[key]}
        onChange={(size) => size && onChangeFilters(key, size)}
      />
    ))}
  </>
)

const styles = StyleSheet.create({ options: { gap: VIEW_SPACING, paddingHorizontal: VIEW_SPACING } })
