/*
 * Draws the managed players as a paged list, with the header above it and a speed dial over it. It
 * keeps no state: players, page and flags come in as props, and scrolling, pulling, retrying and
 * pressing go back out as store actions or navigation callbacks. The loading and failure flags
 * together choose between placeholders, an error card, the empty message and the speed dial.
 * Reaching the end of the list asks for the next page as long as one is left and nothing is
 * loading or failed.
 */
import { StyleSheet, View } from 'react-native'
import type { PressFixtureAction } from '#/club/scouting/onNavigateToScoutingFixtureAction'
import { ScoutingPlayerManagementCard } from '#/club/scouting-players/card/ScoutingPlayerManagementCard'
import type { ScoutingPlayerTab } from '#/club/scouting-players/scoutingPlayerTabs'
import { ErrorRetryUserStatus } from '#/club/scouting-players/status/ErrorRetryUserStatus'
import { translate, translateScouting } from '#/i18n/toolkit'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import type { BoundActions } from '#/store/useLocalStore'
import { Button } from '#/ui/components/Button'
import { CardPlaceholders } from '#/ui/components/CardPlaceholders'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { Skeleton } from '#/ui/components/Skeleton'
import { SpeedDial, type SpeedDialProps } from '#/ui/components/SpeedDial'
import { Typography } from '#/ui/components/Typography'
import { FLEX1 } from '#/ui/theme/layout'
import { PlayerColumns } from './PlayerColumns'
import { isFiltered } from './playersManagementFilters'
import type { PlayersManagementActions, PlayersManagementState } from './playersManagementStore'
import { ScoutingPlayersManagementHeader } from './ScoutingPlayersManagementHeader'

/**
 * What the list needs from its surroundings. The scouted players tab picks its two press callbacks
 * from this type, so changing those affects both lists.
 */
export type PlayersManagementNavigation = {
  onPressScoutingUser: (userId: string, label: string, tab?: ScoutingPlayerTab) => void
  onPressFixtureAction: PressFixtureAction
  onNavigateToSearch: () => void
  onNavigateToCreatePlayer: () => void
  speedDialPosition: SpeedDialProps['positionModal']
}

/**
 * Everything sits in one flat object, because the whole of it is spread onto the header below.
 */
type Props = PlayersManagementState &
  BoundActions<PlayersManagementActions> &
  PlayersManagementNavigation & {
    canCreatePlayer: boolean
    isLoading: boolean
    isRefreshing: boolean
    isDownloading: boolean
    hasFailed: boolean
  }

export const ScoutingPlayersManagementView = (props: Props) => {
  const { players, page, totalPage, totalPlayers, isLoading, hasFailed, isDisplayDense, isDisplayNickname } = props
  // Pages count from 0. With 31 players in pages of 30, totalPage is 2: from page 0 the end of the
  // list asks for page 1, and from page 1 nothing more, since 1 + 1 is not below 2. The error card
  // uses the same function to try again when some players are already shown.
  const loadNextPage = () => props.onGetPlayers(page + 1)
  // Creating a player must stay first: a person without that right gets options.slice(1), which
  // drops whatever stands at the head of the array.
  const options = [
    {
      id: 'create-player',
      iconName: 'account-plus',
      text: translateScouting('player-management.create_player'),
      action: props.onNavigateToCreatePlayer,
    },
    {
      id: 'download-csv',
      iconName: 'download',
      text: translateScouting('player-management.download_csv'),
      // The arrow function keeps any argument of the press from reaching the store action.
      action: () => props.onDownloadCSV(),
    },
  ]
  // The empty message needs both flags to be false, so that it does not claim there are no players
  // before an answer has come. After a failure the footer's retry depends on what is on screen:
  // with players it asks for the next page, without any it runs onInit again. Since rows are drawn
  // from the players alone, extraData is what makes them follow the two display switches.
  return (
    <View style={FLEX1}>
      <ScoutingPlayersManagementHeader {...props} />
      <PlayerColumns
        // A list remembers where its rows were: those of another order begin at the top, in a new one.
        key={JSON.stringify([props.filters, props.sort])}
        data={players}
        extraData={[isDisplayDense, isDisplayNickname]}
        keyExtractor={({ korVelUserId }) => korVelUserId}
        renderItem={({ item: player }) => (
          <View style={!isDisplayDense && styles.card}>
            <ScoutingPlayerManagementCard
              disabledMargin
              player={player}
              isDisplayDense={isDisplayDense}
              isDisplayNickname={isDisplayNickname}
              onPressScoutingUser={props.onPressScoutingUser}
              onPressFixtureAction={props.onPressFixtureAction}
            />
          </View>
        )}
        ListHeaderComponent={
          <>
            <ErrorRetryUserStatus userIds={players.map(({ korVelUserId }) => korVelUserId)} />
            {!hasFailed && totalPlayers !== 0 && <Count isLoading={isLoading} count={totalPlayers} />}
          </>
        }
        ListEmptyComponent={
          isLoading || hasFailed ? null : (
            <EmptyComponent
              title={translateScouting(
                `player-management.${isFiltered(props.filters) ? 'empty_title_filters' : 'empty_title'}`,
              )}
              subTitle={translateScouting('player-management.empty_description')}
            >
              <Button startIconName="account-search-outline" onPress={props.onNavigateToSearch}>
                {translateScouting('search.search_player')}
              </Button>
            </EmptyComponent>
          )
        }
        ListFooterComponent={
          isLoading ? (
            <CardPlaceholders />
          ) : hasFailed ? (
            <ErrorComponent
              message={translateScouting('e_get_data')}
              onReload={players.length > 0 ? loadNextPage : props.onInit}
            />
          ) : null
        }
        refreshing={props.isRefreshing}
        onRefresh={props.onRefresh}
        onEndReachedThreshold={0.1}
        onEndReached={() => {
          // After a failure the error card, which moves the end of the list, waits for the person.
          if (!isLoading && !hasFailed && page + 1 < totalPage) loadNextPage()
        }}
      />
      {!isLoading && !hasFailed && (
        <SpeedDial
          iconName="dots-vertical"
          options={props.canCreatePlayer ? options : options.slice(1)}
          loading={props.isDownloading}
          positionModal={props.speedDialPosition}
        />
      )}
    </View>
  )
}

/**
 * A placeholder takes the place of the number during any load, next pages included. The caller
 * leaves the count out altogether after a failure or when the total is 0, where the error card or
 * the empty message speaks instead.
 */
const Count = ({ isLoading, count }: { isLoading: boolean; count: number }) =>
  isLoading ? (
    <Skeleton width={100} height={lineHeight} />
  ) : (
    <Typography>{translate('x_players', { count })}</Typography>
  )

/**
 * Declared after Count, which works because it is read only when Count renders, once the module
 * has been evaluated.
 */
const lineHeight = 20

/**
 * Applied to normal cards only; dense ones take the height of their content.
 */
const styles = StyleSheet.create({ card: { minHeight: 185 } })
