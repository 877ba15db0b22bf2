import dayjs from 'dayjs'
import { StyleSheet, View } from 'react-native'
import { GameRowItem } from '#/club/games/GameRowItem'
import { translate, translateScouting } from '#/i18n/toolkit'
import { PlayerCareerGameVersion } from '#/model/enums'
import { Card } from '#/ui/components/Card'
import { CompetitionIcon } from '#/ui/components/CompetitionIcon'
import { IconButton } from '#/ui/components/IconButton'
import { Image } from '#/ui/components/Image'
import { SlideActions } from '#/ui/components/SlideActions'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { useShowHideModal } from '#/ui/components/useShowHideModal'
import { CENTER_ROW } from '#/ui/theme/layout'
import { THEME_SPACING, THEME_SPACING_2 } from '#/ui/theme/spacing'
import type { CareerCompetition, CareerGame, CareerTeam } from '../careerRecords'
import { type GamesHistoryNavigation, getGameCardActions } from './gameCardActions'
import { PlayerGamesHistoryRowStats } from './PlayerGamesHistoryRowStats'

type Props = {
  game: CareerGame
  competition?: CareerCompetition
  homeTeam?: CareerTeam
  awayTeam?: CareerTeam
  navigation: GamesHistoryNavigation
  isWidget: boolean
}

export const PlayerGamesHistoryRow = ({ game, competition, homeTeam, awayTeam, navigation, isWidget }: Props) => {
  const { onNavigateToGame, onNavigateToTeam, onNavigateToCompetition } = navigation
  const [isOpen, open, close] = useShowHideModal()
  const actions = getGameCardActions(game, navigation)
  const date = dayjs(game.date)
  const canOpenTeams = onNavigateToTeam && game.gameVersion === PlayerCareerGameVersion.V2
  const teams = [homeTeam, awayTeam]
  return (
    <Card style={isWidget && styles.square}>
      <View style={[CENTER_ROW, styles.head]}>
        <Typography sub numberOfLines={1}>
          {translateScouting('format_date_time', { date: date.format('L'), time: date.format('LT') })}
        </Typography>
        {competition && (
          <Touchable
            disabled={!competition.competitionId || !onNavigateToCompetition}
            onPress={() => onNavigateToCompetition?.(competition)}
            style={[CENTER_ROW, styles.competition]}
          >
            <Image
              source={{ uri: competition.logoUrl }}
              style={styles.logo}
              contentFit="contain"
              fallbackImage={<CompetitionIcon />}
            />
            <Typography numberOfLines={1} style={styles.shrink}>
              {competition.name}
            </Typography>
          </Touchable>
        )}
        {actions.length > 0 && (
          <IconButton
            variant="ghost"
            size="sm"
            iconName="dots-vertical"
            accessibilityLabel={translate('actions')}
            onPress={open}
            style={styles.menu}
          />
        )}
      </View>
      <GameRowItem
        game={{
          id: game.id,
          // Only a team that the career lists has a page of its own.
          home: { ...homeTeam, name: homeTeam?.name || game.homeTeamName },
          away: { ...awayTeam, name: awayTeam?.name || game.awayTeamName },
          homeScore: { score: game.score?.home },
          awayScore: { score: game.score?.away },
        }}
        onPressTeam={
          canOpenTeams
            ? (teamId) => {
                const team = teams.find((candidate) => candidate?.teamId === teamId)
                if (team) onNavigateToTeam(team)
              }
            : undefined
        }
        onPressScore={onNavigateToGame && (() => onNavigateToGame(game))}
      />
      <PlayerGamesHistoryRowStats game={game} />
      <SlideActions isOpen={isOpen} onClose={close} options={actions} />
    </Card>
  )
}

const styles = StyleSheet.create({
  square: { borderRadius: 0 },
  head: { gap: THEME_SPACING_2, minHeight: 32 },
  competition: { flex: 1, gap: THEME_SPACING },
  logo: { width: 20, height: 20, alignItems: 'center', justifyContent: 'center' },
  shrink: { flexShrink: 1 },
  menu: { marginLeft: 'auto' },
})
