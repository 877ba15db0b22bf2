/*
 * Connects the competition wizard's store to its panel, for creating as well as editing. Countries
 * and confederations come from the scouting context, the form data and the map from confederation
 * to countries from the local store. Loading, saving and failure of the store's actions are turned
 * into the flags of the wizard frame and of the two selects.
 */
import { retrieveConfederationOptions, retrieveCountryOptions } from '#/club/competitions/competitionOptions'
import { useScouting } from '#/club/scouting/ScoutingContext'
import { SinglePanelWizard } from '#/forms/SinglePanelWizard'
import { translate } from '#/i18n/toolkit'
import { useNavigatorContext } from '#/navigation/NavigatorContext'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { CompetitionWizardInfoPanel } from './CompetitionWizardInfoPanel'
import { groupCountryOptions } from './competitionForm'
import { configCompetitionWizard } from './competitionWizardStore'

type Props = {
  /** Absent for a new competition. */
  competitionId?: string
  onLeave: () => void
}

export const CompetitionWizard = ({ competitionId, onLeave }: Props) => {
  const { dao, locale, accountSubscriptionId, sportId } = useSdk()
  const { onSetCreatedCompetition } = useNavigatorContext()
  // The rest object collects the two lazy loaders, which go to the store as props; the lists
  // themselves are used only to build options below.
  const { countries, confederationsMap, ...loaders } = useScouting((scouting) => ({
    countries: scouting.countries,
    confederationsMap: scouting.confederationsMap,
    onLazyGetCountries: scouting.onLazyGetCountries,
    onLazyGetConfederations: scouting.onLazyGetConfederations,
  }))
  const { state, actions, loadingMap, errorMap } = useLocalStore(configCompetitionWizard, {
    ...loaders,
    competitionId,
    onLeave,
    dao,
    locale,
    accountSubscriptionId,
    sportId,
    onSetCreatedCompetition,
  })
  // The map grows out of the store, not the scouting context, and is looked up by the
  // confederation chosen in the form. While there is no entry for it, the countries stay
  // ungrouped.
  const { data, confederationCountryMap } = state
  return (
    <SinglePanelWizard
      isLoading={Boolean(loadingMap.onInit || loadingMap.onRefresh)}
      isSaving={Boolean(loadingMap.onDone)}
      hasFailed={Boolean(errorMap.onInit || errorMap.onRefresh)}
      errorMessage={translate('account_data.competition.wizard.error_get')}
      onRetry={() => actions.onRefresh()}
      onDone={() => actions.onDone()}
      onLeave={onLeave}
    >
      <CompetitionWizardInfoPanel
        data={data}
        onFormChange={actions.onFormChange}
        confederationSelect={{
          options: retrieveConfederationOptions(confederationsMap),
          loading: Boolean(loadingMap.onGetConfedrations),
          error: Boolean(errorMap.onGetConfedrations),
          // A failed list is retried on its own, without reloading the form.
          retryFunc: () => actions.onGetConfedrations(),
        }}
        countrySelect={{
          options: groupCountryOptions(
            retrieveCountryOptions(countries),
            confederationCountryMap[data.confederation ?? ''],
          ),
          loading: Boolean(loadingMap.onGetCountries || loadingMap.onGetConfedration),
          error: Boolean(errorMap.onGetCountries),
          // Retries the countries only. The select also shows loading while a confederation is
          // fetched, as its answer can regroup the options.
          retryFunc: () => actions.onGetCountries(),
        }}
      />
    </SinglePanelWizard>
  )
}
