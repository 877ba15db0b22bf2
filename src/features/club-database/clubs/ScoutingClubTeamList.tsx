/*
 * Shows each club as a section of a grouped list, with its teams as the items, and loads further
 * pages as the end comes near. The store of configScoutingClubTeamList holds the clubs and the
 * page counters; the component feeds it the session, the country and the reload mark, and reads
 * its loading and error maps to choose between placeholders, error card and empty message. Presses
 * and creation go back to the owner through callbacks.
 */
import { StyleSheet, View } from 'react-native'
import type { Club, ClubTeam } from '#/api/services/clubDatabase'
import { getCountryLabelWithEmoji } from '#/club/people/personLabels'
import { useScouting } from '#/club/scouting/ScoutingContext'
import { getScoutingPlayerCardFooterColor } from '#/club/scouting-players/card/scoutingPlayerCardRules'
import { translateGender, translateScoutingAgeCategory, translateScoutingCompetition } from '#/i18n/labels'
import { translate, translateScouting } from '#/i18n/toolkit'
import { useNavigatorContext } from '#/navigation/NavigatorContext'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { useRefreshControl } from '#/navigation/views/useRefreshControl'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { CARD_BORDER_RADIUS, Card } from '#/ui/components/Card'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { GroupedList } from '#/ui/components/GroupedList'
import { Image } from '#/ui/components/Image'
import { Skeleton } from '#/ui/components/Skeleton'
import { SpeedDial, type SpeedDialProps } from '#/ui/components/SpeedDial'
import { Typography } from '#/ui/components/Typography'
import { FLEX1 } from '#/ui/theme/layout'
import { THEME_SPACING_2, VIEW_SPACING } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'
import { ClubTeamRow } from './ClubTeamRow'
import { configScoutingClubTeamList } from './clubTeamListStore'

type Props = {
  enabledCreate: boolean
  /** Clubs of this country alone. */
  countryCode?: string
  /**
   * Gets the country the list is limited to, if any, so that the new club can start from it.
   */
  onNavigateToCreateClub: (countryCode?: string) => void
  onNavigateToCreateTeam: (countryCode?: string) => void
  /** Without it the clubs don't react. */
  onPressClub?: (club: Club) => void
  /** Without it the teams don't react. */
  onPressTeam?: (team: ClubTeam, club: Club) => void
  /**
   * An empty title draws no heading at all.
   */
  title?: string
  /** Clubs alone. */
  disabledTeams?: boolean
  /**
   * The mark follows the id alone and also shows on rows that don't react to a press.
   */
  selectedClubId?: string
  selectedTeamId?: string
  /** Within the window. */
  speedDialPosition?: SpeedDialProps['positionModal']
}

/**
 * The list reads the items of a section from data. The club travels along for the header, the
 * footer and the press on a team.
 */
type Section = { club: Club; data: ClubTeam[] }

/**
 * Counts rows, not clubs: the headers and teams of a few large clubs can fill it.
 */
const rowsAtFirst = 25

/** The clubs that the account has entered, each with its teams below it. */
export const ScoutingClubTeamList = (props: Props) => {
  const { countryCode, disabledTeams, onPressClub, onPressTeam } = props
  const { background } = useTheme()
  const { dao, accountSubscriptionId, sportId } = useSdk()
  // A new value makes the store drop its clubs and begin again at the first page, as after one was
  // saved.
  const { reloadAccountClubs } = useNavigatorContext()
  // The countries serve only the labels of the clubs. Until they are there, the label is made from
  // the bare country code.
  const { countriesMap, onLazyGetCountries } = useScouting((scouting) => ({
    countriesMap: scouting.countriesMap,
    onLazyGetCountries: scouting.onLazyGetCountries,
  }))
  // The store gets the loader of the countries too and starts it itself. If that fails, the clubs
  // still appear.
  const { state, actions, loadingMap, errorMap } = useLocalStore(configScoutingClubTeamList, {
    dao,
    accountSubscriptionId,
    sportId,
    countryCode,
    reloadAccountClubs,
    onLazyGetCountries,
  })
  // Pages count from 0. With totalPage 2, page 0 lets page 1 be asked for, as 1 < 2; after that 2
  // < 2 stops the loading.
  const { clubs, page, totalPage } = state
  const [refreshing, refresh] = useRefreshControl(actions.onRefresh)
  // Both the first load and later pages count. While either runs, reaching the end asks for
  // nothing and the empty message stays away, so it can't flash up before the first answer.
  const isLoading = Boolean(loadingMap.onInit || loadingMap.onGetClubs)
  // Only a failed load of clubs brings up the error card. It stays below the clubs already loaded,
  // which remain usable.
  const hasFailed = Boolean(errorMap.onGetClubs)

  // With disabledTeams the sections have no items, but the header still counts the club's teams.
  // The keys carry the index so that a team listed under two clubs doesn't clash with itself
  // unless both places match. The footer is drawn for every club, even when empty, because its
  // margin makes the gap to the next one.
  return (
    <View style={FLEX1}>
      {props.title ? (
        <Typography bold textAlign="center" role="heading" style={styles.title}>
          {props.title}
        </Typography>
      ) : null}
      <GroupedList<ClubTeam, Section>
        sections={clubs.map((club) => ({ club, data: disabledTeams ? [] : club.teams }))}
        keyExtractor={({ id }, index) => `${index}-${id}`}
        stickySectionHeadersEnabled={false}
        initialNumToRender={rowsAtFirst}
        contentContainerStyle={styles.list}
        refreshing={refreshing}
        onRefresh={refresh}
        onEndReachedThreshold={0.1}
        onEndReached={() => {
          // After a failure the error card, which moves the end of the list, waits for the person.
          if (!isLoading && !hasFailed && page + 1 < totalPage) actions.onGetClubs(page + 1)
        }}
        renderSectionHeader={({ section: { club } }) => (
          <ClubTeamRow
            name={club.name}
            details={[
              getCountryLabelWithEmoji(countriesMap[club.countryCode ?? ''], club.countryCode ?? ''),
              translate('x_teams', { count: club.teams.length }),
            ]}
            picture={
              <Image source={{ uri: club.logo }} fallbackIcon="image" contentFit="contain" style={styles.logo} />
            }
            isOfficial={club.isOfficial}
            isSelected={club.id === props.selectedClubId}
            backgroundColor={disabledTeams ? undefined : getScoutingPlayerCardFooterColor(background.paper, true)}
            style={!disabledTeams && styles.joined}
            onPress={onPressClub && (() => onPressClub(club))}
          />
        )}
        renderItem={({ item: team, index, section: { club } }) => (
          <ClubTeamRow
            name={team.name}
            details={[
              translateScoutingAgeCategory(team.ageCategory),
              translateScoutingCompetition(team.competitionType),
              translateGender(team.gender),
            ]}
            isOfficial={team.isOfficial}
            isSelected={team.id === props.selectedTeamId}
            style={[styles.team, index === club.teams.length - 1 && styles.lastTeam]}
            onPress={onPressTeam && (() => onPressTeam(team, club))}
          />
        )}
        renderSectionFooter={({ section: { club } }) => (
          <View style={styles.foot}>
            {!disabledTeams && club.teams.length === 0 && (
              <Card style={[styles.team, styles.lastTeam, styles.noTeam]}>
                <Typography sub>{translateScouting('team.no_team')}</Typography>
              </Card>
            )}
          </View>
        )}
        ListEmptyComponent={
          isLoading || hasFailed ? null : <EmptyComponent title={translateScouting('club.no_club')} />
        }
        ListFooterComponent={
          isLoading ? (
            <View style={styles.placeholders} role="progressbar" aria-busy>
              <Skeleton height={50} />
              <Skeleton height={50} />
              <Skeleton height={50} />
            </View>
          ) : hasFailed ? (
            <ErrorComponent onReload={() => actions.onGetClubs()} />
          ) : null
        }
      />
      {props.enabledCreate && (
        <SpeedDial
          iconName="plus"
          positionModal={props.speedDialPosition}
          options={[
            {
              id: 'create-club',
              iconName: 'account-group',
              text: translateScouting('club.create_new_club'),
              // Reads the country at the time of the press, so a changed limit is passed on
              // without further work.
              action: () => props.onNavigateToCreateClub(countryCode),
            },
            {
              id: 'create-team',
              iconName: 'account-multiple',
              text: translateScouting('team.create_new_team'),
              action: () => props.onNavigateToCreateTeam(countryCode),
            },
          ]}
        />
      )}
    </View>
  )
}

const logoSize = 30
/**
 * The teams start this far to the right of their club's card. That is why joined squares only the
 * card's lower right corner: no team lies under the left one, which stays round.
 */
const indent = 24

/**
 * Team cards are square so that they close up into one block, and lastTeam rounds the lower
 * corners of its end. With one team, index 0 equals length - 1, so it is rounded at once. The card
 * for a club without teams combines the same styles to look like a last team.
 */
const styles = StyleSheet.create({
  title: { padding: VIEW_SPACING },
  /** The last club can be scrolled above the round button. */
  list: { padding: VIEW_SPACING, paddingBottom: 80 },
  logo: { width: logoSize, height: logoSize, borderRadius: 4 },
  joined: { borderBottomRightRadius: 0 },
  team: { marginLeft: indent, borderRadius: 0 },
  lastTeam: { borderBottomLeftRadius: CARD_BORDER_RADIUS, borderBottomRightRadius: CARD_BORDER_RADIUS },
  noTeam: { padding: THEME_SPACING_2 },
  foot: { marginBottom: VIEW_SPACING },
  placeholders: { gap: VIEW_SPACING },
})
