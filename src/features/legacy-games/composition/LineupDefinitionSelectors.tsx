/*
 * Offers two linked choices: the number of players, then a formation for that number. The sizes on
 * offer are taken from the formations themselves, so each one leads to at least one formation.
 * Both values belong to the parent, and each choice goes straight back to it.
 */
import { StyleSheet, View } from 'react-native'
import type { LineupDefinition } from '#/club/account/AccountContext'
import { Select } from '#/forms/Select'
import { translate } from '#/i18n/toolkit'
import { compareLabels } from '#/model/compareTexts'
import { VIEW_SPACING } from '#/ui/theme/spacing'

type Props = {
  lineupDefinitions: LineupDefinition[]
  editedLineupDefinitionId: string | null
  numberOfPlayerOnLineup: number | undefined
  onChangeLineupDefinitionId: (lineupDefinitionId: string) => void
  onChangeNumberOfPlayerOnLineup: (count: number) => void
  isLoading: boolean
}

/** The sizes of team for which there are formations. */
export const groupLineupDefinitionsByPositionsLength = (lineupDefinitions: LineupDefinition[]) =>
  [...new Set(lineupDefinitions.map(({ positions }) => positions.length))]
    .filter((count) => count > 0)
    .sort((one, other) => one - other)
    .map((value) => ({ value, label: String(value) }))

/** Chooses how many play, and how they stand. */
export const LineupDefinitionSelectors = (props: Props) => {
  const { lineupDefinitions, numberOfPlayerOnLineup: count, isLoading } = props
  // Only formations with exactly the chosen number of positions are kept. While no number is
  // chosen nothing matches and the list is empty.
  const formations = lineupDefinitions
    .filter(({ positions }) => positions.length === count)
    .map(({ id, name }) => ({ value: id, label: name ?? '' }))
    .sort(compareLabels)
  // Formations with 11, 7, 11 and 0 positions give the sizes 7 and 11: duplicates and empty ones
  // go, and the sort compares numbers, as a plain text sort would put 11 before 7. The second
  // select waits for a size. Both handlers ignore an empty value, so a callback always gets a real
  // choice.
  return (
    <View style={styles.row}>
      <View style={styles.half}>
        <Select
          disabledClearable
          label={translate('game.nb_of_players')}
          options={groupLineupDefinitionsByPositionsLength(lineupDefinitions)}
          value={count}
          isDisabled={isLoading}
          onChange={(value) => value && props.onChangeNumberOfPlayerOnLineup(value)}
        />
      </View>
      <View style={styles.half}>
        <Select
          disabledClearable
          label={translate('game.new_lineup')}
          options={formations}
          value={props.editedLineupDefinitionId}
          isDisabled={isLoading || !count}
          onChange={(value) => value && props.onChangeLineupDefinitionId(value)}
        />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: VIEW_SPACING },
  half: { flex: 1 },
})
