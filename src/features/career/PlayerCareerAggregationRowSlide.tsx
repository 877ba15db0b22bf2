/*
 * Shows the figures of one career row as a grid of tiles in a slide. The figures arrive already
 * summed, and the one value worked out here is the share of time on the field, from minutes played
 * and minutes possible. The row that owns the slide decides when it is open and supplies the
 * title. Each figure goes through Tile, which also handles a value that can't be computed.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { GameEventsDefinitionIcon } from '#/club/games/icons/GameEventsDefinitionIcon'
import { FootballAssistIcon, RedCard, YellowCard } from '#/club/games/icons/gameRoleIcons'
import { translate, translateScouting } from '#/i18n/toolkit'
import { GameEventTypeDefinition } from '#/model/enums'
import { useSdk } from '#/session/SdkContext'
import { GameIcon } from '#/ui/components/GameIcon'
import { Icon } from '#/ui/components/Icon'
import { Slide } from '#/ui/components/Slide'
import { Typography } from '#/ui/components/Typography'
import { CENTER_ROW } from '#/ui/theme/layout'
import { THEME_SPACING, THEME_SPACING_2 } from '#/ui/theme/spacing'
import type { CareerStatistics } from './careerMaps'

/**
 * The percentage is derived from minutesPlayed and minutesTotal. With 105 of 90 minutes it is
 * 116.67, rounded to 117. A minutesTotal of 0 gives null instead of a division by zero, and the
 * tile then shows a dash.
 */
type Props = { title: string; stats: CareerStatistics; isOpen: boolean; onClose: () => void }

/** Above 100 when a player has played extra time. */
const getPercentOnField = ({ minutesPlayed, minutesTotal }: CareerStatistics) =>
  minutesTotal > 0 ? Math.round((minutesPlayed * 100) / minutesTotal) : null

/** All the figures of one line of a career. */
export const PlayerCareerAggregationRowSlide = ({ title, stats, isOpen, onClose }: Props) => {
  // Needed just for the icon of the games tile, which depends on the sport.
  const { sportId } = useSdk()
  return (
    <Slide isOpen={isOpen} onClose={onClose} title={title}>
      <View style={styles.tiles}>
        <Tile
          label={translateScouting('player.gamesPlayed')}
          value={stats.gamesPlayed}
          icon={<GameIcon sportId={sportId} />}
        />
        <Tile
          label={translateScouting('player.gamesStarted')}
          value={stats.gamesStarted}
          icon={<Icon name="account-check-outline" />}
        />
        <Tile
          label={translateScouting('player.gamesFull')}
          value={stats.gamesFull}
          icon={<Icon name="alarm-check" />}
        />
        <Tile
          label={translateScouting('player.minutesPlayed')}
          value={translate('x_minutes_numerical', { count: stats.minutesPlayed })}
          icon={<Icon name="timer-outline" />}
        />
        <Tile
          label={translateScouting('player.percentOnField')}
          value={getPercentOnField(stats)}
          icon={<Icon name="percent" />}
        />
        <Tile
          label={translateScouting('player.goals')}
          value={stats.goals}
          icon={<GameEventsDefinitionIcon def={GameEventTypeDefinition.GOALS} />}
        />
        <Tile label={translateScouting('player.assists')} value={stats.assists} icon={<FootballAssistIcon />} />
        <Tile label={translateScouting('game.redCards')} value={stats.redCards} icon={<RedCard />} />
        <Tile label={translateScouting('game.yellowCards')} value={stats.yellowCards} icon={<YellowCard />} />
      </View>
    </Slide>
  )
}

/**
 * Null alone turns into a dash. A count of 0 is a real result and is shown as 0, which is why the
 * value is tested with ?? and not with ||.
 */
const Tile = ({ label, value, icon }: { label: string; value: string | number | null; icon: ReactNode }) => (
  <View style={styles.tile}>
    <View style={[CENTER_ROW, styles.value]}>
      <Typography bold fontSize="lg">
        {value ?? '-'}
      </Typography>
      {icon}
    </View>
    <Typography sub textAlign="center">
      {label}
    </Typography>
  </View>
)

/**
 * A width of 33% puts three tiles on a line, so the nine tiles make three lines. The side padding
 * keeps long labels of neighbours apart.
 */
const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', rowGap: THEME_SPACING_2 * 2 },
  tile: { width: '33%', alignItems: 'center', paddingHorizontal: THEME_SPACING },
  value: { gap: THEME_SPACING },
})
