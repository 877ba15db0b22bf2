/*
 * Lists the team forms of the wizard and checks them as one panel. Teams come from the store, and
 * each edit goes back there with the id of its team. Each form hands over a validator, which is
 * kept by team id until the panel is checked. When only one team is allowed, adding and deleting
 * are left out.
 */
import { useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import type { FormValidator } from '#/forms/FormGenerator'
import { FormKeyboardAwareScrollView } from '#/forms/FormKeyboardAwareScrollView'
import { type SetPanelValidator, usePanelValidator } from '#/forms/usePanelValidator'
import { translateScouting } from '#/i18n/toolkit'
import { Button } from '#/ui/components/Button'
import { removeOnce } from '#/ui/components/removeOnce'
import { Typography } from '#/ui/components/Typography'
import { THEME_SPACING_2, THEME_SPACING_4 } from '#/ui/theme/spacing'
import { SCOUTING_WIZARD_CLUB_MAX_TEAMS } from './clubTeamRules'
import { useClubTeamWizard } from './ScoutingClubTeamWizardContext'
import { ScoutingClubTeamWizardTeamItem } from './ScoutingClubTeamWizardTeamItem'

type Props = {
  panelIndex: number
  onSetPanelValidator?: SetPanelValidator
  disabledCard?: boolean
  /** The owner scrolls. */
  disabledScroll?: boolean
}

/** The teams of a new club, or the one team that goes into an existing one. */
export const ScoutingClubTeamWizardTeamsPanels = (props: Props) => {
  const { panelIndex, onSetPanelValidator, disabledCard, disabledScroll } = props
  // Selecting an existing club has the same effect as forceOneTeam: no add button, no limit notice
  // and no delete on the card.
  const { teams, hasOneTeam, onAddTeam, onRemoveTeam, onTeamFormChange } = useClubTeamWizard((store) => ({
    teams: store.teams,
    hasOneTeam: Boolean(store.forceOneTeam || store.selectedClubId),
    onAddTeam: store.onAddTeam,
    onRemoveTeam: store.onRemoveTeam,
    onTeamFormChange: store.onTeamFormChange,
  }))
  // Entries of removed teams may stay behind. They do no harm, because the check goes through the
  // current teams and looks up their ids.
  const validators = useRef<Record<string, FormValidator | undefined>>({})
  // All are run, so that every card shows its errors.
  const check = () => teams.map(({ id }) => validators.current[id]?.() ?? true).some(Boolean)
  // True means errors: results of false, true and false for three teams make the whole panel
  // invalid. A team whose form has not handed over a validator counts as invalid too.
  usePanelValidator(panelIndex, check, onSetPanelValidator)

  // At the limit the button stays visible but disabled, and the notice tells why.
  const isFull = teams.length >= SCOUTING_WIZARD_CLUB_MAX_TEAMS
  return (
    <FormKeyboardAwareScrollView disabledKeyboardAware={disabledScroll}>
      <View style={styles.list}>
        {!hasOneTeam && (
          <Button borderRadius="full" startIconName="plus" disabled={isFull} onPress={() => onAddTeam()}>
            {translateScouting('club.add_team')}
          </Button>
        )}
        {!hasOneTeam && isFull && (
          <Typography textAlign="center">{translateScouting('club.maximum_team_react')}</Typography>
        )}
        {teams.map((team) => (
          <ScoutingClubTeamWizardTeamItem
            key={team.id}
            team={team}
            disabledCard={disabledCard}
            onPressDelete={hasOneTeam ? undefined : () => removeOnce(() => onRemoveTeam(team.id))}
            onTeamFormChange={(name, value) => onTeamFormChange(team.id, name, value)}
            onSetFormValidator={(validator) => {
              // Stored under the team's id and not its position, so removing a team does not mix
              // up the others.
              validators.current[team.id] = validator
            }}
          />
        ))}
      </View>
    </FormKeyboardAwareScrollView>
  )
}

const styles = StyleSheet.create({ list: { gap: THEME_SPACING_2, marginHorizontal: THEME_SPACING_4 } })
