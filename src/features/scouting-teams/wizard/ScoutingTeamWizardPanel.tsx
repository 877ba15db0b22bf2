/*
 * Puts the club part and the team part on one scrolling page and checks them as a single panel.
 * Each part hands its validator up, and the page registers one that runs both.
 */
import { useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { FormKeyboardAwareScrollView } from '#/forms/FormKeyboardAwareScrollView'
import { usePanelValidator } from '#/forms/usePanelValidator'
import type { WizardValidator } from '#/forms/WizardContext'
import { translate, translateScouting } from '#/i18n/toolkit'
import { Heading } from '#/ui/components/Heading'
import { THEME_SPACING_4 } from '#/ui/theme/spacing'
import { ScoutingClubTeamWizardInfoPanel } from './ScoutingClubTeamWizardInfoPanel'
import { ScoutingClubTeamWizardTeamsPanels } from './ScoutingClubTeamWizardTeamsPanels'

/**
 * Shared by the page and both parts, since the wizard that uses this page has just one panel.
 */
const PANEL_INDEX = 0

/** A team and its club on one page. */
export const ScoutingTeamWizardPanel = () => {
  const clubValidator = useRef<WizardValidator>(null)
  const teamValidator = useRef<WizardValidator>(null)
  // True means errors, so one invalid part is enough to block the page. A part that has not yet
  // handed over its validator counts as invalid.
  usePanelValidator(PANEL_INDEX, () => {
    // Both parts show their errors.
    const hasErrors = [clubValidator, teamValidator].map(({ current: check }) => check?.() ?? true)
    return hasErrors.some(Boolean)
  })
  // The page supplies the keyboard-aware scrolling, hence disabledScroll on both parts.
  return (
    <FormKeyboardAwareScrollView>
      <View style={styles.part}>
        <Heading style={styles.heading}>{translateScouting('club.label')}</Heading>
        <ScoutingClubTeamWizardInfoPanel
          disabledScroll
          panelIndex={PANEL_INDEX}
          onSetPanelValidator={(_index, validator) => {
            clubValidator.current = validator
          }}
        />
      </View>
      <View style={styles.part}>
        <Heading style={styles.heading}>{translate('team')}</Heading>
        <ScoutingClubTeamWizardTeamsPanels
          disabledCard
          disabledScroll
          panelIndex={PANEL_INDEX}
          onSetPanelValidator={(_index, validator) => {
            teamValidator.current = validator
          }}
        />
      </View>
    </FormKeyboardAwareScrollView>
  )
}

const styles = StyleSheet.create({
  part: { marginBottom: THEME_SPACING_4 },
  heading: { marginHorizontal: THEME_SPACING_4, marginBottom: THEME_SPACING_4 },
})
