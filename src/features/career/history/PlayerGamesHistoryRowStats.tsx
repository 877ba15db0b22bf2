/*
 * Lists the facts of one game below its row: lineup name and video on top, then the appearance
 * badge, position, minutes, cards, goals and assists. Facts that may be unknown disappear, whereas
 * the counts stay and show 0.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { FootballAssistIcon, RedCard, YellowCard } from '#/club/games/icons/gameRoleIcons'
import { translateSportPosition } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { useSdk } from '#/session/SdkContext'
import { Divider } from '#/ui/components/Divider'
import { GameIcon } from '#/ui/components/GameIcon'
import { Icon } from '#/ui/components/Icon'
import { TextWithIcon } from '#/ui/components/TextWithIcon'
import { Typography } from '#/ui/components/Typography'
import { CENTER_ROW } from '#/ui/theme/layout'
import { THEME_SPACING, THEME_SPACING_2 } from '#/ui/theme/spacing'
import type { CareerGame } from '../careerRecords'
import { PlayerGameAppearance } from './PlayerGameAppearance'

/** What the player did in a game. */
export const PlayerGamesHistoryRowStats = ({ game }: { game: CareerGame }) => {
  // The sport decides both the wording of the position and the icon beside the goals.
  const { sportId } = useSdk()
  const { lineupName, videoType, positionId, minutesPlayed, statistics } = game
  // Minutes are tested by type, not truthiness, so 0 minutes is still shown while null and
  // undefined are not. The goalkeeper position is left out. The video check yields null instead of
  // using a bare "and", because an empty string would end up as text directly inside a View, which
  // React Native rejects. Missing statistics read as 0, so an unrecorded count looks the same as
  // none.
  return (
    <>
      <View style={styles.items}>
        <TextWithIcon iconName="strategy" text={lineupName} />
        {videoType ? <TextWithIcon iconName="play-circle-outline" text={translate('video.label')} /> : null}
      </View>
      <Divider style={styles.divider} />
      <View style={styles.items}>
        <PlayerGameAppearance game={game} />
        {positionId && positionId !== 'goalkeeper' ? (
          <Item icon={<Icon name="soccer-field" />}>{translateSportPosition(sportId, positionId)}</Item>
        ) : null}
        {typeof minutesPlayed === 'number' && (
          <Item icon={<Icon name="timer-outline" />}>{translate('x_minutes_short', { count: minutesPlayed })}</Item>
        )}
        <View style={[CENTER_ROW, styles.item]}>
          <Item icon={<YellowCard />}>{statistics?.yellowCards ?? 0}</Item>
          <Item icon={<RedCard />}>{statistics?.redCards ?? 0}</Item>
        </View>
        <Item icon={<GameIcon sportId={sportId} />}>{statistics?.goals ?? 0}</Item>
        <Item icon={<FootballAssistIcon />}>{statistics?.assists ?? 0}</Item>
      </View>
    </>
  )
}

/**
 * An icon with its value. Numbers go inside Typography, so a 0 is drawn as text like any other
 * count.
 */
const Item = ({ icon, children }: { icon: ReactNode; children: string | number }) => (
  <View style={[CENTER_ROW, styles.item]}>
    {icon}
    <Typography>{children}</Typography>
  </View>
)

/**
 * The items wrap onto further lines on narrow screens, hence separate gaps for columns and rows.
 */
const styles = StyleSheet.create({
  items: {
    ...CENTER_ROW,
    flexWrap: 'wrap',
    justifyContent: 'center',
    columnGap: THEME_SPACING_2 * 1.5,
    rowGap: THEME_SPACING,
  },
  item: { gap: THEME_SPACING },
  divider: { opacity: 0.5, marginVertical: THEME_SPACING },
})
