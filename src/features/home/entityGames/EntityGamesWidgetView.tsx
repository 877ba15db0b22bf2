/*
 * Lays out the games of the followed entity as a grid in the shared widget frame, with the
 * settings panel in the frame's filter slot. Links, store state and store actions arrive merged in
 * one props object; changes made in the panel go straight to the store actions and come back as
 * new props. Navigation to the search, to the full list of games or to an action on a game is left
 * to the links.
 */
import { StyleSheet } from 'react-native'
import type { GameSearchItem } from '#/club/games/gameSearchRecords'
import { SearchGameRow } from '#/club/games/SearchGameRow'
import type { PressFixtureAction } from '#/club/scouting/onNavigateToScoutingFixtureAction'
import { translate } from '#/i18n/toolkit'
import { DashboardWidgetType, type FullTextUnifiedDataType, GameLookup } from '#/model/enums'
import { useSdk } from '#/session/SdkContext'
import type { BoundActions } from '#/store/useLocalStore'
import { Button } from '#/ui/components/Button'
import { Card } from '#/ui/components/Card'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { Grid } from '#/ui/components/Grid'
import { Skeleton } from '#/ui/components/Skeleton'
import { Typography } from '#/ui/components/Typography'
import { FULLY_CENTER } from '#/ui/theme/layout'
import { THEME_SPACING, THEME_SPACING_3 } from '#/ui/theme/spacing'
import { retrieveWidgetTitle } from '../retrieveWidgetTitle'
import { WidgetWrapper } from '../WidgetWrapper'
import { EntityGamesWidgetSettings } from './EntityGamesWidgetSettings'
import {
  ENTITY_SELECTION_ID,
  type EntityGamesActions,
  type EntityGamesState,
  getCurrentEntity,
} from './entityGamesStore'

export type EntityGamesLinks = {
  /**
   * The search files the pick under this id, where the widget looks for it afterwards.
   */
  onNavigateToSearchScoutingEntity: (selectionId: string) => void
  onNavigateToScoutingEntityFixtures: (
    entityId: string,
    entityType: FullTextUnifiedDataType,
    label: string,
    phase: GameLookup,
  ) => void
  onPressTeam: (teamId: string, label: string) => void
  onPressCompetition: (competitionId: string, label: string) => void
  onPressFixtureAction: PressFixtureAction
}

/**
 * Links, state and actions share one object, so their names must not collide: the container
 * spreads the three in turn, and the later one would win.
 */
type Props = EntityGamesLinks &
  EntityGamesState &
  BoundActions<EntityGamesActions> & { games: GameSearchItem[]; isLoading: boolean; hasFailed: boolean }

export const EntityGamesWidgetWidgetView = ({ games, isLoading, hasFailed, ...props }: Props) => {
  const { entities, futureCount, pastCount, onRefresh, onPressTeam, onPressCompetition, onPressFixtureAction } = props
  const isScout = useSdk().featureAccess.feature.scouting
  // Undefined when nothing is followed. The widget then counts as empty even if the search still
  // holds games of an entity that was removed.
  const entity = getCurrentEntity(entities)
  // Shared by the empty card and the panel's add button, so a pick from either place comes back
  // under the same key.
  const choose = () => props.onNavigateToSearchScoutingEntity(ENTITY_SELECTION_ID)
  // The full list opens on the side with more games: four future and two past open the future,
  // while three and three open the past, because the comparison is strict.
  const phase = futureCount > pastCount ? GameLookup.Future : GameLookup.Past
  // Two kinds of empty need different replies. An entity without games gets the plain notice,
  // since there is nothing to set up; without an entity the user gets a button that leads to the
  // search.
  return (
    <WidgetWrapper
      type={DashboardWidgetType.ScoutingEntityFixtures}
      subtitle={entity?.label}
      loading={isLoading}
      renderLoading={<Placeholder />}
      error={hasFailed}
      errorProps={{
        onReload: onRefresh,
        widgetName: retrieveWidgetTitle(DashboardWidgetType.ScoutingEntityFixtures),
      }}
      empty={!entity || games.length === 0}
      renderEmpty={entity ? <EmptyComponent /> : <NotConfigured onPress={choose} />}
      onPullToRefresh={onRefresh}
      renderFilters={(isOpen, onClose) => (
        <EntityGamesWidgetSettings
          isOpen={isOpen}
          onClose={onClose}
          entities={entities}
          futureCount={futureCount}
          onSetFutureCount={props.onSetFutureCount}
          onChangeEntity={props.onChangeEntity}
          onRemoveEntity={props.onRemoveEntity}
          onPressAdd={choose}
        />
      )}
    >
      <Grid container spacing={THEME_SPACING}>
        {games.map((game) => (
          <Grid key={game.eventId} item xs={12} lg={6}>
            <SearchGameRow
              gameData={game}
              isScout={isScout}
              disabledMargin
              onPressTeam={onPressTeam}
              onPressCompetition={onPressCompetition}
              onPressFixtureAction={onPressFixtureAction}
            />
          </Grid>
        ))}
      </Grid>
      {entity && (
        <Card
          style={styles.more}
          onPress={() => props.onNavigateToScoutingEntityFixtures(entity.id, entity.type, entity.label, phase)}
        >
          <Typography>{translate('see_more')}</Typography>
        </Card>
      )}
    </WidgetWrapper>
  )
}

/**
 * Takes the press handler from outside, so the card need not know the selection id.
 */
const NotConfigured = ({ onPress }: { onPress: () => void }) => (
  <Card style={styles.empty}>
    <Typography textAlign="center">{translate('dashboard.scouting_entity_fixtures.not_configured')}</Typography>
    <Button variant="outlined" borderRadius="full" onPress={onPress}>
      {translate('dashboard.scouting_entity_fixtures.select_entity')}
    </Button>
  </Card>
)

const rowHeight = 90

/**
 * Uses the same grid settings as the loaded games, so the columns keep their places when the games
 * replace the four blocks. The words in the list merely serve as stable keys.
 */
const Placeholder = () => (
  <Grid container spacing={THEME_SPACING}>
    {['first', 'second', 'third', 'fourth'].map((place) => (
      <Grid key={place} item xs={12} lg={6}>
        <Skeleton height={rowHeight} />
      </Grid>
    ))}
  </Grid>
)

const styles = StyleSheet.create({
  more: { alignSelf: 'center', marginTop: THEME_SPACING },
  empty: { ...FULLY_CENTER, gap: THEME_SPACING_3 },
})
