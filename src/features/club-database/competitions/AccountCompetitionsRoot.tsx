import { AppFeature } from '#/model/enums'
import { Navigation } from '#/navigation/Navigation'
import { FeatureUpdater } from '#/navigation/views/FeatureUpdater'
import { AccountCompetitionsContextProvider } from './AccountCompetitionsContextProvider'
import { AccountCompetitionsList } from './AccountCompetitionsList'

/** The competitions that the account has entered, with the ways to their pages and their wizard. */
export const AccountCompetitionsRoot = () => (
  <FeatureUpdater featureId={AppFeature.GameV2}>
    <AccountCompetitionsContextProvider>
      <AccountCompetitionsList
        onNavigateToCompetition={(competitionId, label) =>
          Navigation.onNavigate('Competition', { competitionId, label })
        }
        onNavigateToCompetitionCrud={(competitionId) =>
          Navigation.onNavigate('CompetitionWizard', competitionId ? { competitionId } : undefined)
        }
      />
    </AccountCompetitionsContextProvider>
  </FeatureUpdater>
)
