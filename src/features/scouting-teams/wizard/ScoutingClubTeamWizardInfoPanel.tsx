/*
 * Lets the user pick an existing club or fill in the form for a new one, depending on what the
 * wizard allows. All values live in the wizard store, and this panel only selects a slice and
 * passes changes back to its actions. A chosen club hides the form and makes the panel valid. The
 * form's own validator is kept in a ref and consulted when the panel is checked.
 */
import { useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { useScouting } from '#/club/scouting/ScoutingContext'
import { FormGenerator, type FormValidator } from '#/forms/FormGenerator'
import { type SetPanelValidator, usePanelValidator } from '#/forms/usePanelValidator'
import { translate, translateScouting } from '#/i18n/toolkit'
import { Divider } from '#/ui/components/Divider'
import { Typography } from '#/ui/components/Typography'
import { THEME_SPACING_2, THEME_SPACING_4 } from '#/ui/theme/spacing'
import { getClubFormDescriptors } from './clubTeamFormDescriptors'
import { ScoutingClubSelectButton } from './ScoutingClubSelectButton'
import { useClubTeamWizard } from './ScoutingClubTeamWizardContext'

type Props = {
  /**
   * The position of the wizard panel for which the validator is registered.
   */
  panelIndex: number
  /**
   * Hands the validator to an owner that combines several parts, as ScoutingTeamWizardPanel does.
   */
  onSetPanelValidator?: SetPanelValidator
  /** The owner scrolls. */
  disabledScroll?: boolean
}

/** The club: one that exists, or a new one. */
export const ScoutingClubTeamWizardInfoPanel = ({ panelIndex, onSetPanelValidator, disabledScroll }: Props) => {
  const countries = useScouting((scouting) => scouting.countries)
  const wizard = useClubTeamWizard((store) => ({
    clubFormInformations: store.clubFormInformations,
    selectedClubId: store.selectedClubId,
    selectedClub: store.selectedClub,
    disabledCreateClub: Boolean(store.disabledCreateClub),
    disabledSelectClub: Boolean(store.disabledSelectClub),
    isEditingTeam: Boolean(store.editTeamId),
    isLoadingClub: Boolean(store.loadingMap.onLazyGetClub),
    isLoadingCountries: Boolean(store.loadingMap.onInitCountries),
    haveCountriesFailed: Boolean(store.errorMap.onInitCountries),
    onInitCountries: store.onInitCountries,
    onClubFormChange: store.onClubFormChange,
    onSetSelectedClub: store.onSetSelectedClub,
    onNavigateToSearch: store.onNavigateToSearch,
  }))
  const { selectedClubId, disabledCreateClub, disabledSelectClub } = wizard
  // A selected club takes the place of the form, and removing it brings the form back unless new
  // clubs are disabled.
  const canCreate = !selectedClubId && !disabledCreateClub
  // Decides on the headings and the divider. With neither way disabled and no club selected both
  // parts show; with disabledSelectClub only the form is left, without a heading of its own.
  const hasBothWays = canCreate && !disabledSelectClub

  const formValidator = useRef<FormValidator>(null)
  usePanelValidator(
    panelIndex,
    () => {
      // True means errors here. A selected club is checked first, because the form is then gone
      // and its last validator may still be in the ref. With no club selected, disabledCreateClub
      // is itself an error, since nothing else can supply one. Otherwise the form answers, and a
      // form that has not yet handed over its validator counts as an error.
      if (selectedClubId) return false
      return disabledCreateClub || (formValidator.current?.() ?? true)
    },
    onSetPanelValidator,
  )
  return (
    <>
      {!disabledSelectClub && (
        <View style={styles.picker}>
          {hasBothWays && <Typography bold>{translateScouting('club.search_an_existing_club')}</Typography>}
          <ScoutingClubSelectButton
            value={selectedClubId}
            club={wizard.selectedClub}
            disabled={wizard.isEditingTeam}
            loading={wizard.isLoadingClub}
            onChange={wizard.onSetSelectedClub}
            onNavigateToSearch={wizard.onNavigateToSearch}
          />
        </View>
      )}
      {hasBothWays && (
        <>
          <View style={styles.or}>
            <Divider style={styles.line} />
            <Typography bold>{translate('or')}</Typography>
            <Divider style={styles.line} />
          </View>
          <Typography bold style={styles.title}>
            {translateScouting('club.create_new_club')}
          </Typography>
        </>
      )}
      {canCreate && (
        <FormGenerator
          hideFooter
          disabledKeyboardAware={disabledScroll}
          descriptors={getClubFormDescriptors(countries, {
            isLoading: wizard.isLoadingCountries,
            hasFailed: wizard.haveCountriesFailed,
            // Passes the force argument, as this is a retry after the countries failed to load.
            retry: () => wizard.onInitCountries(true),
          })}
          data={wizard.clubFormInformations}
          onFormChange={(name, value) => wizard.onClubFormChange(name, value)}
          onSetFormValidator={(validator) => {
            // A ref is enough, as the validator is read only during a check and needs no new
            // render.
            formValidator.current = validator
          }}
        />
      )}
    </>
  )
}

const styles = StyleSheet.create({
  picker: { gap: THEME_SPACING_2, marginHorizontal: THEME_SPACING_4 },
  or: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: THEME_SPACING_2,
    marginHorizontal: THEME_SPACING_4,
    marginVertical: THEME_SPACING_4,
  },
  line: { flex: 1 },
  title: { marginHorizontal: THEME_SPACING_4, marginBottom: THEME_SPACING_2 },
})
