/*
 * Draws the card that heads a player's page: name, team, position, birth date, laterality and
 * picture, then the data counts and scout actions. The counts and actions appear only where
 * scouting is enabled in the feature access. Presses leave in three ways: scout actions go through
 * the handler given by the parent, counts get the tab callback, and the team row navigates by
 * itself. That row shows the team with its league, an invitation to join one, or nothing.
 */
import { StyleSheet, View } from 'react-native'
import type { ScoutingPlayerRecord } from '#/api/services/scouting'
import { getBirthDateLabel } from '#/club/people/personLabels'
import { onNavigateToScoutingEntity, ScoutingEntityType } from '#/club/scouting/onNavigateToScoutingEntity'
import { type PressFixtureAction, ScoutingFixtureAction } from '#/club/scouting/onNavigateToScoutingFixtureAction'
import { FootIcon } from '#/club/scouting-players/card/FootIcon'
import { PlayerBottomBarActions } from '#/club/scouting-players/card/PlayerBottomBarActions'
import { formatShortDate, translatePlayer, translateScoutingLaterality, translateScoutingPosition } from '#/i18n/labels'
import { translateScouting } from '#/i18n/toolkit'
import { Navigation } from '#/navigation/Navigation'
import { useSdk } from '#/session/SdkContext'
import { useToday } from '#/session/useToday'
import { Icon } from '#/ui/components/Icon'
import { Image } from '#/ui/components/Image'
import { TextWithIcon } from '#/ui/components/TextWithIcon'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { CENTER_ROW, ROW_FLOW } from '#/ui/theme/layout'
import { CARD_PADDING, THEME_SPACING, THEME_SPACING_2 } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'
import { PlayerCardWrapper } from './PlayerCardWrapper'
import { findMostRecentChampionship } from './playerRows'
import { ScoutingPlayerDataCount } from './ScoutingPlayerDataCount'
import type { NavigateToPlayerTab } from './useNavigateToPlayerTab'

/**
 * Both callbacks come from ScoutingPlayerView, so this card and the rest of the page share one way
 * to start an action and one check of the tabs.
 */
type Props = {
  player: ScoutingPlayerRecord
  onPressFixtureAction: PressFixtureAction
  onNavigateToTab: NavigateToPlayerTab
}

/** Who the player is, and what a scout can do about him. */
export const ScoutingPlayerDetails = ({ player, onPressFixtureAction, onNavigateToTab }: Props) => {
  // The feature flag decides on the counts and the action bar together. sportId goes into the
  // position label, as the same position group is translated per sport.
  const { featureAccess, sportId } = useSdk()
  const { background } = useTheme()
  const today = useToday()
  // The record's korvelUserId becomes id here because the action data carries its user under that
  // key.
  const { korvelUserId: id, firstName, lastName, birthDate, positionGroupId } = player
  // No game is involved, so fixtureId is null and the label is the player's name. The null matters
  // further on: addPlayer builds its own label from the name and adds the given one only when
  // there is a fixtureId, so the name isn't written twice.
  const act = (action: ScoutingFixtureAction) =>
    onPressFixtureAction(action, { fixtureId: null, label: translatePlayer(player), user: { id, firstName, lastName } })
  return (
    <PlayerCardWrapper cardProps={{ disabledPadding: true }}>
      <View style={styles.player}>
        <View style={styles.identity}>
          <Typography bold fontSize="xl">
            {translatePlayer(player)}
          </Typography>
          <PlayerTeam player={player} />
          <TextWithIcon
            iconName="soccer-field"
            text={positionGroupId && translateScoutingPosition(positionGroupId, sportId)}
          />
          <TextWithIcon
            iconName="cake-variant-outline"
            text={birthDate ? `${getBirthDateLabel(birthDate, today)} - ${formatShortDate(birthDate)}` : 'N/A'}
          />
          <TextWithIcon CustomIcon={<FootIcon size={18} />} text={translateScoutingLaterality(player.laterality)} />
        </View>
        <Image
          allowGalleryClick
          source={{ uri: player.pictureUrl }}
          style={styles.picture}
          contentFit="contain"
          fallbackIcon="account-outline"
          iconSize={60}
        />
      </View>
      {featureAccess.feature.scouting && (
        <>
          <ScoutingPlayerDataCount userId={id} onNavigateToTab={onNavigateToTab} />
          <PlayerBottomBarActions
            hideBorderRadius
            backgroundColor={background.paper}
            onAssignScout={(isReport) =>
              act(isReport ? ScoutingFixtureAction.PlayerReport : ScoutingFixtureAction.AssignScout)
            }
            onAddToShortlist={() => act(ScoutingFixtureAction.AddToShortlist)}
          />
        </>
      )}
    </PlayerCardWrapper>
  )
}

/**
 * A team in the record wins over everything else. Without one the create_club_team right decides
 * between the link to the association wizard and an empty place.
 */
const PlayerTeam = ({ player: { korvelUserId: userId, team, career } }: { player: ScoutingPlayerRecord }) => {
  // Read above the branches, since a hook has to run on each render, whether the player has a team
  // or not.
  const canCreateTeam = useSdk().featureAccess.scouting.actions.create_club_team
  if (team) {
    // The league is looked up by the id of the current team, so a league played with a former team
    // isn't shown. When none matches, the name stands alone.
    const league = findMostRecentChampionship(career?.club, team.id)
    // A null name becomes undefined, so the label is left out and not passed as null.
    const openTeam = () =>
      onNavigateToScoutingEntity(ScoutingEntityType.Team, { id: team.id, label: team.name ?? undefined })
    return (
      <View style={styles.team}>
        <Image
          source={{ uri: team.logoUrl }}
          style={styles.logo}
          contentFit="contain"
          fallbackIcon="image-outline"
          iconSize={logoSize}
        />
        <Touchable onPress={openTeam}>
          <Typography bold>{team.name}</Typography>
        </Touchable>
        {league && <Typography bold>- {league.name}</Typography>}
      </View>
    )
  }
  // Reached only without a team; a user who may not create one gets no row at all.
  if (!canCreateTeam) return null
  return (
    <Touchable
      style={styles.addToTeam}
      onPress={() => Navigation.onNavigate('ScoutingPlayerTeamAssociationWizard', { userId })}
    >
      <Icon name="account-multiple-plus-outline" size={logoSize} />
      <Typography>{translateScouting('player.add_to_team')}</Typography>
    </Touchable>
  )
}

/**
 * One size for the logo, its fallback and the icon of the invitation. It is read while rendering,
 * after the module has loaded, so it may stand below the components.
 */
const logoSize = 18

/**
 * The identity takes two parts of the width and the picture one, up to 130. With 390 to share they
 * get 260 and 130; on wider cards the identity takes the rest.
 */
const styles = StyleSheet.create({
  player: { flexDirection: 'row', padding: CARD_PADDING, gap: THEME_SPACING_2 },
  identity: { flex: 2, gap: THEME_SPACING },
  picture: { flex: 1, maxWidth: 130, minHeight: 100 },
  team: { ...ROW_FLOW, gap: THEME_SPACING },
  logo: { width: logoSize, height: logoSize },
  addToTeam: { ...CENTER_ROW, gap: THEME_SPACING },
})
