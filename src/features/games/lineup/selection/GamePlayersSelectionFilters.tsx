/*
 * Lets the user narrow the candidates by status, team, form type and group. The options come from
 * the SDK's teams, the form types store and the candidates themselves, and become descriptors that
 * SlideForm draws. Edits gather in a pending copy, which is handed to onFiltersChange on saving.
 */
import { type FormType, useFormTypes } from '#/club/players/FormTypesContext'
import { PlayerStatusBadge } from '#/club/players/PlayerStatusBadge'
import type { FormDescriptor } from '#/forms/FormDescriptor'
import type { SelectOption } from '#/forms/SelectOption'
import { SlideForm } from '#/forms/SlideForm'
import { useFormState } from '#/forms/useFormState'
import { translate } from '#/i18n/toolkit'
import { compareLabels } from '#/model/compareTexts'
import { useSdk } from '#/session/SdkContext'
import { type CandidateFilters, computeGroupsOptions, computeStatusOptions } from './candidateFilters'
import type { LineupCandidate } from './lineupCandidates'

type Props = {
  isOpen: boolean
  /** The team is one of the account's. */
  isPerfTeam: boolean
  gameTeamIds: string[]
  filters: CandidateFilters
  availablePlayers: LineupCandidate[]
  onFiltersChange: (filters: CandidateFilters) => void
  onResetFilters: () => void
  onClose: () => void
}

/**
 * Missing form types give an empty list, which makes the caller leave that select out. The sort
 * works on the fresh array from map, so the store's own array keeps its order.
 */
export const computeFormTypesOptions = (formTypes: FormType[] | null | undefined): SelectOption<string>[] =>
  (formTypes ?? [])
    .map(({ id, label }) => ({ value: id, label, icon: <PlayerStatusBadge status={id} /> }))
    .sort(compareLabels)

export const GamePlayersSelectionFilters = (props: Props) => {
  const { teamsMap } = useSdk()
  const formTypes = useFormTypes((store) => store.formTypes)
  const [pending, setValue] = useFormState(props.filters)

  // An id that teamsMap does not know yields an empty array, which flatMap drops: of three ids
  // with one unknown, two options remain.
  const teamOptions = props.gameTeamIds
    .flatMap((teamId) => teamsMap[teamId] ?? [])
    .map(({ teamId, fullName }) => ({ value: teamId, label: fullName ?? '' }))
    .sort(compareLabels)
  const formOptions = computeFormTypesOptions(formTypes)
  // Built from the available players, so the choices follow the candidates at hand.
  const groupOptions = computeGroupsOptions(props.availablePlayers)
  // Each select allows several values, and its name is the key of CandidateFilters that an edit
  // writes to.
  const select = (name: keyof CandidateFilters, label: string, options: SelectOption[]): FormDescriptor => ({
    type: 'select',
    name,
    label: translate(label),
    props: { options, multiple: true },
  })
  // Status is always offered. The others need a team of the account and something to choose from,
  // and for teams that means at least two, since one team would filter nothing. A failed condition
  // leaves false in the array.
  const filtersDescriptors = [
    select('status', 'game.status', computeStatusOptions()),
    props.isPerfTeam && teamOptions.length > 1 && select('teamIds', 'teams', teamOptions),
    props.isPerfTeam && formOptions.length > 0 && select('formIds', 'player_status.title', formOptions),
    props.isPerfTeam && groupOptions.length > 0 && select('groupIds', 'groups', groupOptions),
  ]
  // A select that reports null or undefined is stored as an empty array, so the pending filters
  // keep holding lists.
  return (
    <SlideForm
      showFilter={props.isOpen}
      descriptors={filtersDescriptors}
      data={pending}
      onFormChange={(name, value) => setValue(name as keyof CandidateFilters, (value as string[]) ?? [])}
      disabledKeyboardAware
      disabledPadding
      onSaveFilters={() => props.onFiltersChange(pending)}
      onResetFilter={props.onResetFilters}
      onHideFilter={props.onClose}
    />
  )
}
