import { retrieveConfederationOptions, retrieveCountryOptions } from '#/club/competitions/competitionOptions'
import { useScouting } from '#/club/scouting/ScoutingContext'
import { Wizard } from '#/forms/Wizard'
import { translate } from '#/i18n/toolkit'
import { useNavigatorContext } from '#/navigation/NavigatorContext'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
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
  const { data, confederationCountryMap } = state
  const isSaving = Boolean(loadingMap.onDone)
  const panel = (
    <CompetitionWizardInfoPanel
      data={data}
      onFormChange={actions.onFormChange}
      confederationSelect={{
        options: retrieveConfederationOptions(confederationsMap),
        loading: Boolean(loadingMap.onGetConfedrations),
        error: Boolean(errorMap.onGetConfedrations),
        retryFunc: () => actions.onGetConfedrations(),
      }}
      countrySelect={{
        options: groupCountryOptions(
          retrieveCountryOptions(countries),
          confederationCountryMap[data.confederation ?? ''],
        ),
        loading: Boolean(loadingMap.onGetCountries || loadingMap.onGetConfedration),
        error: Boolean(errorMap.onGetCountries),
        retryFunc: () => actions.onGetCountries(),
      }}
    />
  )
  return (
    <ViewWrapper
      disabledPadding
      disabledSafeArea
      isLoading={Boolean(loadingMap.onInit || loadingMap.onRefresh)}
      showError={Boolean(errorMap.onInit || errorMap.onRefresh)}
      errorProps={{
        message: translate('account_data.competition.wizard.error_get'),
        onReload: () => actions.onRefresh(),
        onExit: onLeave,
      }}
      isViewDisabled={isSaving}
    >
      <Wizard
        panels={[
          {
            id: 'info',
            title: translate('informations'),
            allowDoneHeader: true,
            hasPaperBackground: true,
            children: panel,
          },
        ]}
        isLoading={isSaving}
        onDone={() => actions.onDone()}
        onLeave={onLeave}
      />
    </ViewWrapper>
  )
}
