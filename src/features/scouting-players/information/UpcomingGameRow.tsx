/*
 * Shows one coming game with its date, competition and teams, and offers what can be done about
 * it. The dots open a sheet with three actions; the score leads to the game as well, and a team's
 * name to that team. Whatever is chosen for the game goes through act, which adds the game's data
 * and leaves navigation to the parent's handler.
 */
import dayjs from 'dayjs'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { GameRowItem } from '#/club/games/GameRowItem'
import { onNavigateToScoutingEntity, ScoutingEntityType } from '#/club/scouting/onNavigateToScoutingEntity'
import { type PressFixtureAction, ScoutingFixtureAction } from '#/club/scouting/onNavigateToScoutingFixtureAction'
import type { GameSearchItem } from '#/club/scouting-players/upcomingGames'
import { translate, translateScouting } from '#/i18n/toolkit'
import { Card } from '#/ui/components/Card'
import { IconButton } from '#/ui/components/IconButton'
import { SlideActions } from '#/ui/components/SlideActions'
import { Typography } from '#/ui/components/Typography'
import { SB_ROW } from '#/ui/theme/layout'

type Props = { game: GameSearchItem; ownTeamId: string; onPressFixtureAction: PressFixtureAction }

/** A game to come, with what a scout can plan for it. */
export const UpcomingGameRow = ({ game, ownTeamId, onPressFixtureAction }: Props) => {
  const [isOpen, setIsOpen] = useState(false)
  const { genericEvent, context, contexts, videoType, competition, competitionType } = game
  // Id, title and date sit in the nested event, while the row item and the action data want them
  // at the top level.
  const { id, title, startDate } = genericEvent
  // Every action carries the same data, so the target knows the game and its contexts. A missing
  // title becomes an empty string, which addPlayer then drops from its label.
  const act = (action: ScoutingFixtureAction) =>
    onPressFixtureAction(action, { fixtureId: id, label: title ?? '', context, contexts, videoType })
  // "llll" belongs to dayjs's localizedFormat plugin, which must be loaded before this renders.
  // Without a competition the type's name is shown, and without both just the date. The scores are
  // empty objects because the game is still to be played.
  return (
    <Card style={styles.card}>
      <View style={SB_ROW}>
        <Typography sub numberOfLines={2} style={styles.when}>
          {[dayjs(startDate).format('llll'), competition?.name ?? competitionType?.name].filter(Boolean).join(' - ')}
        </Typography>
        <IconButton
          variant="ghost"
          isSmall
          iconName="dots-vertical"
          accessibilityLabel={translate('actions')}
          onPress={() => setIsOpen(true)}
        />
      </View>
      <GameRowItem
        game={{ ...game, id, label: title, date: startDate, homeScore: {}, awayScore: {} }}
        ownTeamId={ownTeamId}
        onPressScore={() => act(ScoutingFixtureAction.Game)}
        onPressTeam={(teamId, name) =>
          onNavigateToScoutingEntity(ScoutingEntityType.Team, { id: teamId, label: name ?? undefined })
        }
      />
      <SlideActions
        isOpen={isOpen}
        onClose={() => setIsOpen(false)}
        options={[
          {
            id: 'see',
            text: translate('see_detail'),
            iconName: 'eye-outline',
            action: () => act(ScoutingFixtureAction.Game),
          },
          {
            id: 'report',
            text: translateScouting('start_report'),
            iconName: 'file-document-edit-outline',
            // This is Report and not PlayerReport, so addPlayer passes it on without adding a
            // player.
            action: () => act(ScoutingFixtureAction.Report),
          },
          {
            id: 'assign',
            text: translateScouting('add_scout_assignation'),
            iconName: 'clipboard-account',
            // One of the actions to which addPlayer adds the player's name and user.
            action: () => act(ScoutingFixtureAction.AssignScout),
          },
        ]}
      />
    </Card>
  )
}

const styles = StyleSheet.create({ card: { borderRadius: 0 }, when: { flexShrink: 1 } })
