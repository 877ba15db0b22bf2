/*
 * Shows one found game as a card: a line with date and competition, the game row, and a slide-in
 * menu of actions. The record is unpacked once, and its parts feed the header, the reshaped item
 * for the row and the conditions that hide menu entries. Menu entries and a press on the score go
 * through one helper, so the parent gets the same details whichever action is chosen.
 */
import dayjs from 'dayjs'
import { StyleSheet, View } from 'react-native'
import { GameRowItem } from '#/club/games/GameRowItem'
import { ScoutingFixtureAction } from '#/club/scouting/onNavigateToScoutingFixtureAction'
import type { FoundEntityGame } from '#/club/search/SearchGamesContext'
import { translate, translateScouting } from '#/i18n/toolkit'
import { GameContext } from '#/model/enums'
import { useSdk } from '#/session/SdkContext'
import { Card } from '#/ui/components/Card'
import { IconButton } from '#/ui/components/IconButton'
import { SlideActions } from '#/ui/components/SlideActions'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { useShowHideModal } from '#/ui/components/useShowHideModal'
import { CENTER_ROW } from '#/ui/theme/layout'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'
import type { EntityGamesLinks } from './EntityGamesWidgetView'

type Props = Pick<EntityGamesLinks, 'onPressTeam' | 'onPressCompetition' | 'onPressFixtureAction'> & {
  game: FoundEntityGame
}

/** When a game is played, in which competition, how it ended, and what a scout can do about it. */
export const EntityGameRow = ({ game, onPressTeam, onPressCompetition, onPressFixtureAction }: Props) => {
  const { featureAccess } = useSdk()
  const { background } = useTheme()
  const [isMenuOpen, openMenu, closeMenu] = useShowHideModal()
  // The record nests what the row wants flat: id, title and start come from genericEvent, while
  // the scores lie beside it. The item for GameRowItem is put together from both, and a missing
  // score stays undefined.
  const { genericEvent, context, contexts, videoType, competition, competitionType, score, penaltyScore } = game
  const { id: fixtureId, title, startDate } = genericEvent
  // Parsed once for the shown text and for the comparison with the current time. That comparison
  // runs while rendering, so a card left on screen does not offer the report at kick-off until
  // something renders it again.
  const date = dayjs(startDate)
  // Games from these two contexts rule out the report and assignment entries, even for a user with
  // scouting access.
  const isOwn = context === GameContext.Performance || context === GameContext.Analysis
  // Assigning a scout needs just this, while a report also needs the start to have passed: a game
  // tomorrow offers the assignment but no report yet. The video entry depends on videoType alone.
  const isForScouts = featureAccess.feature.scouting && !isOwn
  // Takes the action and returns the press handler, so act(...) can be called during render
  // without reaching the parent. A game without a title sends an empty label.
  const act = (action: ScoutingFixtureAction) => () =>
    onPressFixtureAction(action, { fixtureId, label: title ?? '', context, contexts, videoType })
  // The competition can be pressed when it has an id. The handler tests the id again, which also
  // narrows its type for the call. Without a competition name, that of the competition type stands
  // in.
  return (
    <Card>
      <View style={styles.header}>
        <Typography fontSize="xs" isTruncated style={styles.date}>
          {translateScouting('format_date_time', { date: date.format('L'), time: date.format('LT') })}
        </Typography>
        <Touchable
          disabled={!competition?.id}
          onPress={() => competition?.id && onPressCompetition(competition.id, competition.name)}
          style={styles.competition}
        >
          <Typography fontSize="xs" isTruncated>
            {competition?.name ?? competitionType?.name}
          </Typography>
        </Touchable>
        <IconButton
          isSmall
          variant="ghost"
          iconName="dots-vertical"
          accessibilityLabel={translate('actions')}
          onPress={openMenu}
        />
      </View>
      <GameRowItem
        game={{
          ...game,
          id: fixtureId,
          label: title,
          date: startDate,
          homeScore: { score: score?.home, penaltyScore: penaltyScore?.home },
          awayScore: { score: score?.away, penaltyScore: penaltyScore?.away },
        }}
        backgroundColor={background.paper}
        onPressTeam={onPressTeam}
        onPressScore={act(ScoutingFixtureAction.Game)}
      />
      <SlideActions
        isOpen={isMenuOpen}
        onClose={closeMenu}
        options={[
          {
            id: 'game',
            text: translate('see_detail'),
            iconName: 'eye-outline',
            action: act(ScoutingFixtureAction.Game),
          },
          {
            id: 'report',
            text: translateScouting('start_report'),
            iconName: 'file-document-edit-outline',
            hidden: !isForScouts || date.isAfter(dayjs()),
            action: act(ScoutingFixtureAction.Report),
          },
          {
            id: 'assign',
            text: translateScouting('add_scout_assignation'),
            iconName: 'clipboard-account',
            hidden: !isForScouts,
            action: act(ScoutingFixtureAction.AssignScout),
          },
          {
            id: 'video',
            text: translateScouting('view_game_videos'),
            iconName: 'play-circle-outline',
            hidden: !videoType,
            action: act(ScoutingFixtureAction.Video),
          },
        ]}
      />
    </Card>
  )
}

/**
 * The date keeps its width and the competition takes the rest, so a long competition name is what
 * gets truncated.
 */
const styles = StyleSheet.create({
  header: { ...CENTER_ROW, gap: THEME_SPACING_2 },
  date: { flexShrink: 0 },
  competition: { flex: 1, alignItems: 'flex-end' },
})
