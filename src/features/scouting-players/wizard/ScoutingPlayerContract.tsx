/*
 * Edits the contract history of the player held in the wizard's store. Each contract gets a card
 * without state of its own: a changed field produces a copy of the contract, which goes to the
 * store together with its index and comes back as a prop. The one thing kept locally is the
 * history as it was at mount, which tells whether anything was edited.
 */
import dayjs from 'dayjs'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { DateTimePicker } from '#/forms/DateTimePicker'
import { FormControlWrapper } from '#/forms/FieldFrame'
import { FormKeyboardAwareScrollView } from '#/forms/FormKeyboardAwareScrollView'
import { Input } from '#/forms/Input'
import { useReportEdited } from '#/forms/useReportEdited'
import { translate, translateScouting } from '#/i18n/toolkit'
import { Button } from '#/ui/components/Button'
import { Card } from '#/ui/components/Card'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { Grid } from '#/ui/components/Grid'
import { removeOnce } from '#/ui/components/removeOnce'
import { THEME_SPACING_2, VIEW_SPACING } from '#/ui/theme/spacing'
import type { EditableContract } from './playerForm'
import { usePlayerWizard } from './ScoutingPlayerWizardContext'

/** The clubs that have had the player under contract. */
export const ScoutingPlayerContract = () => {
  const { player, ...actions } = usePlayerWizard((wizard) => ({
    player: wizard.editablePlayerInfos,
    onAddNewContract: wizard.onAddNewContract,
    onRemoveContract: wizard.onRemoveContract,
    onUpdateContract: wizard.onUpdateContract,
  }))
  // `useState` ignores its argument after the first render, so this stays the history from the
  // mount while `player` moves on.
  const [firstContracts] = useState(player.contractHistory)
  // The comparison is by reference, so it relies on the store replacing the array with each
  // change. It has to use the raw field and not `contracts`: with no history, undefined equals
  // undefined and nothing counts as edited, whereas the `[]` fallback would differ from undefined
  // at once.
  useReportEdited(player.contractHistory !== firstContracts)
  const contracts = player.contractHistory ?? []
  // The index is both the key and the address given to the store, so it is right only for the list
  // on screen. After contract 0 is removed, the former contract 1 sits at index 0, and a second
  // quick tap would hit that one; `removeOnce` is there for this case.
  return (
    <FormKeyboardAwareScrollView>
      <View style={styles.content}>
        <Button borderRadius="full" startIconName="plus" style={styles.add} onPress={() => actions.onAddNewContract()}>
          {translateScouting('player.add_contract')}
        </Button>
        {contracts.length === 0 && <EmptyComponent title={translateScouting('player.no_contract')} />}
        {contracts.map((contract, index) => (
          <ContractItem
            key={index}
            contract={contract}
            onChange={(changed) => actions.onUpdateContract(index, changed)}
            onRemove={() => removeOnce(() => actions.onRemoveContract(index))}
          />
        ))}
      </View>
    </FormKeyboardAwareScrollView>
  )
}

/**
 * An empty date has to become null before dayjs sees it, because `dayjs(undefined)` is the current
 * time and an unset date would show as today.
 */
const toDate = (date: EditableContract['endDate']) => (date ? dayjs(date).toDate() : null)

type ItemProps = { contract: EditableContract; onChange: (contract: EditableContract) => void; onRemove: () => void }

const ContractItem = ({ contract, onChange, onRemove }: ItemProps) => {
  // Each label is needed twice, for the frame and for the field inside it. The club name's label
  // also serves as the input's accessible name.
  const [clubLabel, startLabel, endLabel] = ['player.club_name', 'startDate', 'endDate'].map((key) =>
    translateScouting(key),
  )
  // Every change spreads the whole contract, since the store receives a full contract and not a
  // single field. The club name is forced to a string: null or undefined becomes '', and a number
  // such as 12 would become '12'. The start date can be cleared, while the end date is marked as
  // required and its picker is not set clearable.
  return (
    <Card style={styles.card}>
      <Grid container spacing={VIEW_SPACING}>
        <Grid item xs={12}>
          <FormControlWrapper label={clubLabel} isRequired>
            <Input
              value={contract.clubName}
              onChangeText={(clubName) => onChange({ ...contract, clubName: clubName == null ? '' : String(clubName) })}
              inputProps={{ 'aria-label': clubLabel }}
            />
          </FormControlWrapper>
        </Grid>
        <Grid item xs={12} lg={6}>
          <FormControlWrapper label={startLabel}>
            <DateTimePicker
              mode="date"
              enabledClearable
              label={startLabel}
              date={toDate(contract.startDate)}
              onDateChange={(startDate) => onChange({ ...contract, startDate })}
            />
          </FormControlWrapper>
        </Grid>
        <Grid item xs={12} lg={6}>
          <FormControlWrapper label={endLabel} isRequired>
            <DateTimePicker
              mode="date"
              label={endLabel}
              date={toDate(contract.endDate)}
              onDateChange={(endDate) => onChange({ ...contract, endDate })}
            />
          </FormControlWrapper>
        </Grid>
      </Grid>
      <Button variant="ghost" borderRadius="full" startIconName="delete-outline" onPress={onRemove}>
        {translate('delete')}
      </Button>
    </Card>
  )
}

const styles = StyleSheet.create({
  content: { padding: VIEW_SPACING, gap: VIEW_SPACING },
  add: { alignSelf: 'center' },
  card: { gap: THEME_SPACING_2 },
})
