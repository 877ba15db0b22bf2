/*
 * Lays out the account's clubs, games and competitions as tabs and hides those that the user's
 * rights don't open. The right to create a performance or a scouting shows all three, while the
 * scouting feature alone shows just the clubs and teams.
 */
import { translate } from '#/i18n/app'
import { NavigationTabs } from '#/navigation/views/NavigationTabs'
import { useAppContext } from '#/session/AppContext'
import { AccountClubRoot } from './clubs/AccountClubRoot'
import { AccountCompetitionsRoot } from './competitions/AccountCompetitionsRoot'
import { AccountGamesRoot } from './games/AccountGamesRoot'

export const AccountDataView = () => {
  const { feature, game } = useAppContext().featureAccess
  // Either right is enough. With neither of them, and without the scouting feature, all three tabs
  // are hidden.
  const createsGames = game.actions.create_performance || game.actions.create_scouting
  return (
    <NavigationTabs
      disabledHideAction
      userPreferenceKey="mobile.app.tabs.account-data"
      tabs={[
        {
          name: 'ClubsTeams',
          title: translate('database.clubs_teams'),
          component: AccountClubRoot,
          hide: !feature.scouting && !createsGames,
        },
        {
          name: 'Games',
          title: translate('database.game_list'),
          component: AccountGamesRoot,
          hide: !createsGames,
        },
        {
          name: 'Competitions',
          title: translate('database.competitions'),
          component: AccountCompetitionsRoot,
          hide: !createsGames,
        },
      ]}
    />
  )
}
