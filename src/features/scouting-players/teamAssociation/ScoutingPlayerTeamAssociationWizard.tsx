import { useScouting } from '#/club/scouting/ScoutingContext'
import { Wizard } from '#/forms/Wizard'
import { translate } from '#/i18n/toolkit'
import { useNavigatorContext } from '#/navigation/NavigatorContext'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { TeamChoicePanel } from '../wizard/TeamChoicePanel'
import { configScoutingPlayerTeamAssociationWizard } from './teamAssociationStore'

/** Puts a player who has no team into the squad of one. */
export const ScoutingPlayerTeamAssociationWizard = (inputs: { userId: string; onLeave: () => void }) => {
  const { dao, accountSubscriptionId } = useSdk()
  const { onSetReloadScoutedPlayers, onSetReloadScoutingPlayersManagement } = useNavigatorContext()
  const seasons = useScouting(({ defaultSeasonId, onLazyGetSeasons }) => ({ defaultSeasonId, onLazyGetSeasons }))
  const { state, actions, loadingMap } = useLocalStore(configScoutingPlayerTeamAssociationWizard, {
    ...inputs,
    ...seasons,
    dao,
    accountSubscriptionId,
    onSetReloadScoutedPlayers,
    onSetReloadScoutingPlayersManagement,
  })
  return (
    <Wizard
      isLoading={Boolean(loadingMap.onDone)}
      onDone={() => actions.onDone()}
      onLeave={inputs.onLeave}
      panels={[
        {
          id: 'method',
          title: translate('informations'),
          hasPaperBackground: true,
          disabledDone: !state.selectedTeam || !state.selectedSeasonId,
          children: (
            <TeamChoicePanel
              selectionId="player-team-association-select-button"
              wizardIndex={0}
              {...state}
              onSelectTeam={actions.onSelectTeam}
              onSelectSeason={actions.onSelectSeason}
            />
          ),
        },
      ]}
    />
  )
}
