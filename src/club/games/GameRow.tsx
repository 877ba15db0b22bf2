/*
 * Puts a game on a card: a header with date and competition, the row of teams and score, and
 * optional footers inside and below. It keeps the props that concern the card and passes the rest
 * on to the row item. The choice between one big button and several small ones is made here: a
 * press handler for the card turns off the presses inside it. Without a game nothing is rendered,
 * not even the footer.
 */
import dayjs from 'dayjs'
import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { translateScouting } from '#/i18n/toolkit'
import { Card } from '#/ui/components/Card'
import { CompetitionIcon } from '#/ui/components/CompetitionIcon'
import { Image } from '#/ui/components/Image'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { CENTER_ROW, SB_ROW } from '#/ui/theme/layout'
import { THEME_SPACING } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'
import { GameRowItem, type GameRowItemProps } from './GameRowItem'
import type { GameRowRecord, GenericCompetitionLight } from './gameSearchRecords'

/**
 * `game` is left out to be declared again as optional, and `readOnly` because it follows from
 * `onPressCard` and callers must not set it against that.
 */
export type GameRowProps = Omit<GameRowItemProps, 'game' | 'readOnly'> & {
  game?: GameRowRecord | null
  competition?: GenericCompetitionLight | null
  onPressCompetition?: (id: string, name: string) => void
  /** Makes the card one button, without others in it. */
  onPressCard?: (game: GameRowRecord) => void
  /** Neither surface nor press. */
  disabledCard?: boolean
  /**
   * Drops the vertical margin between cards. `style` still applies.
   */
  disabledMargin?: boolean
  style?: StyleProp<ViewStyle>
  /** At the bottom of the card. */
  innerFooter?: ReactNode
  /** Below the card. */
  footer?: ReactNode
}

/** A game on a card: when, in which competition, who, and how it ended. */
export const GameRow = ({
  game,
  competition,
  onPressCompetition,
  onPressCard,
  disabledCard,
  disabledMargin,
  style,
  innerFooter,
  footer,
  ...item
}: GameRowProps) => {
  if (!game) return null
  // The default serves the header alone. `item` still holds just what the caller gave, so
  // GameRowItem applies its own default, and the two should stay equal.
  const { numberOfLines = 2 } = item
  // Also holds together with `disabledCard`. The plain view has no press handler and the row is
  // read-only, so then nothing can be pressed.
  const readOnly = Boolean(onPressCard)
  // dayjs reads undefined as the current moment, so a game without a date must not reach it, or
  // the card would show today's date.
  const date = game.date ? dayjs(game.date) : null
  // The caller's style comes last and so wins over the margin where both set the same key.
  const cardStyle = [!disabledMargin && styles.margin, style]
  const content = (
    <>
      <View style={styles.header}>
        <Typography fontSize="xs" numberOfLines={numberOfLines} style={styles.date}>
          {date && translateScouting('format_date_time', { date: date.format('L'), time: date.format('LT') })}
        </Typography>
        {competition && (
          <Competition
            competition={competition}
            numberOfLines={numberOfLines}
            onPress={readOnly ? undefined : onPressCompetition}
          />
        )}
      </View>
      <View style={styles.teams}>
        <GameRowItem {...item} game={game} readOnly={readOnly} />
      </View>
      {innerFooter}
    </>
  )
  return (
    <>
      {disabledCard ? (
        <View style={cardStyle}>{content}</View>
      ) : (
        <Card style={cardStyle} onPress={onPressCard && (() => onPressCard(game))}>
          {content}
        </Card>
      )}
      {footer}
    </>
  )
}

type CompetitionProps = {
  competition: GenericCompetitionLight
  numberOfLines: number
  onPress: GameRowProps['onPressCompetition']
}

/**
 * Logo and name form one touch target. A mere competition type is shown in the same way but stays
 * disabled, even with a handler. A missing name is handed on as an empty string, since the
 * callback demands text.
 */
const Competition = ({ competition, numberOfLines, onPress }: CompetitionProps) => {
  const { textColor } = useTheme()
  const { id, name, logo, isCompetitionType } = competition
  return (
    <Touchable
      disabled={!onPress || isCompetitionType}
      onPress={() => onPress?.(id, name ?? '')}
      hitSlop={competitionTouchMargin}
      style={styles.competition}
    >
      <Image
        source={{ uri: logo }}
        style={styles.logo}
        contentFit="contain"
        fallbackImage={<CompetitionIcon size={iconSize} color={textColor} />}
      />
      <Typography fontSize="xs" numberOfLines={numberOfLines} style={styles.name}>
        {name}
      </Typography>
    </Touchable>
  )
}

const logoSize = 20
const iconSize = 16
const competitionTouchMargin = 10

const styles = StyleSheet.create({
  margin: { marginVertical: 4 },
  header: { ...SB_ROW, gap: THEME_SPACING },
  date: { flexShrink: 0 },
  competition: { ...CENTER_ROW, flexShrink: 1, gap: 4 },
  logo: { width: logoSize, height: logoSize },
  name: { flexShrink: 1 },
  teams: { marginVertical: 10 },
})
