/*
 * Shows the form for the player's own data. Values and the change handler come from the wizard
 * store, the countries with their loading state from the scouting context, and formDescriptors
 * turns both into the fields that WizardForm draws.
 */
import { getCountryLabelWithEmoji } from '#/club/people/personLabels'
import { useScouting } from '#/club/scouting/ScoutingContext'
import { useScoutingPlayerStatusOptions } from '#/club/scouting-players/status/useScoutingPlayerStatusOptions'
import { WizardForm } from '#/forms/WizardForm'
import { noOp } from '#/session/PreferenceManager'
import { useSdk } from '#/session/SdkContext'
import { formDescriptors } from './playerDescriptors'
import { usePlayerWizard } from './ScoutingPlayerWizardContext'

export const ScoutingPlayerWizardInfoPanel = () => {
  const { featureAccess, sportId } = useSdk()
  const statusOptions = useScoutingPlayerStatusOptions()
  const { userId, player, onFormChange, onDone } = usePlayerWizard((wizard) => ({
    userId: wizard.userId,
    player: wizard.editablePlayerInfos,
    onFormChange: wizard.onFormChange,
    onDone: wizard.onDone,
  }))
  const countries = useScouting((scouting) => ({
    countries: scouting.countries,
    isLoading: Boolean(scouting.loadingMap.onLazyGetCountries),
    loadingError: scouting.errorMap.onLazyGetCountries,
    onLazyGetCountries: scouting.onLazyGetCountries,
  }))
  // Only a userId among the inputs makes this an edit. A player created during this visit does not
  // set it, so the form keeps its creation fields.
  const isEditing = Boolean(userId)
  const descriptors = formDescriptors({
    isEditing,
    countrySelectStatus: {
      options: countries.countries.map((country) => ({
        value: country.code,
        label: getCountryLabelWithEmoji(country),
      })),
      isLoading: countries.isLoading,
      loadingError: countries.loadingError,
      // The retry forces a new load. Its rejection is swallowed here because the failure is shown
      // through loadingError.
      loadingErrorRetry: () => countries.onLazyGetCountries(true).catch(noOp),
    },
    statusOptions,
    showStatus: !isEditing && featureAccess.scouting.actions.change_status,
    showSearchCheck: !isEditing && Boolean(player.lastName) && featureAccess.scouting.search,
    sportId,
  })
  return <WizardForm descriptors={descriptors} data={player} onFormChange={onFormChange} onDone={() => onDone()} />
}
