/*
 * Draws one event as a card: a coloured bar at the left, a touchable area with the side, date,
 * title and subtitle, and a footer below that area. The icon, side and footer come from the
 * caller's render functions, which get the same row that a press hands to `onClickEvent`. A render
 * function that is left out leaves its place empty.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { CalendarDisplay } from '#/club/calendar/calendarRecords'
import { translate } from '#/i18n/toolkit'
import { CalendarTarget } from '#/model/enums'
import { Card } from '#/ui/components/Card'
import { Icon } from '#/ui/components/Icon'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { kvColor } from '#/ui/theme/kvColor'
import { THEME_SPACING, THEME_SPACING_2 } from '#/ui/theme/spacing'
import type { AgendaEventRow } from './agendaDayMap'
import { CalendarEventDate } from './CalendarEventDate'
import { CalendarEventTitle } from './CalendarEventTitle'

/** What the caller draws in the card of an event. The footer's height must be told by `getEventFooterHeight`. */
export type EventCardRenderers = {
  renderEventIcon?: (row: AgendaEventRow) => ReactNode
  renderEventSide?: (row: AgendaEventRow) => ReactNode
  renderEventFooter?: (row: AgendaEventRow) => ReactNode
}

export type CalendarEventItemProps = EventCardRenderers & {
  event: AgendaEventRow
  calendarDisplay: CalendarDisplay
  /**
   * Without it the touchable area is disabled, but the bar and the texts aren't given the disabled
   * colour.
   */
  onClickEvent?: (row: AgendaEventRow) => void
  /**
   * Stops presses on the content without the change of colours that `disabled` brings.
   */
  notPressable?: boolean
  /**
   * Stops presses and gives the bar and the subtitle the disabled colour. The render functions
   * aren't told of it, so what they draw must take it from elsewhere.
   */
  disabled?: boolean
}

/** The card of one event. It fills the height that it is given. */
export const CalendarEventItem = (props: CalendarEventItemProps) => {
  const { event, calendarDisplay, onClickEvent, renderEventIcon, renderEventSide, renderEventFooter } = props
  const { notPressable, disabled } = props
  const barColor = disabled ? kvColor.disabled : event.color
  return (
    <Card disabledPadding style={[styles.card, calendarDisplay === CalendarDisplay.Week && styles.wideCard]}>
      <View style={[styles.bar, { backgroundColor: barColor }]} />
      {/* The footer has buttons of its own, which screen readers don't find inside another one. */}
      <Touchable
        useNativeFeedback
        disabled={notPressable || disabled || !onClickEvent}
        onPress={() => onClickEvent?.(event)}
        style={styles.content}
      >
        <View style={styles.side}>{renderEventSide?.(event)}</View>
        <View style={styles.texts}>
          <CalendarEventDate {...event} icon={renderEventIcon?.(event)} disabled={disabled} />
          <CalendarEventTitle title={event.title} disabled={disabled} />
          <EventSubtitle event={event} disabled={disabled} />
        </View>
      </Touchable>
      <View style={styles.footer}>{renderEventFooter?.(event)}</View>
    </Card>
  )
}

const EventSubtitle = ({ event, disabled }: Pick<CalendarEventItemProps, 'event' | 'disabled'>) => {
  // For an event whose target is the player, an invitation is not pointed out, even if the row has
  // `isInvited` set.
  const isInvited = event.isInvited && event.event.target !== CalendarTarget.Player
  // The event's own subtitle wins over the word for an invitation. An invited row with the
  // subtitle "Room 2" shows the icon and "Room 2"; with an empty subtitle it shows the icon and
  // the translated word. With neither, the line is left out.
  const text = event.subtitle || (isInvited ? translate('invited') : '')
  if (!text) return null
  const color = disabled ? kvColor.disabled : 'sub'
  return (
    <View style={styles.subtitle}>
      {isInvited && <Icon name="account-check" color={color} />}
      <Typography fontSize="xs" isTruncated color={color} style={styles.text}>
        {text}
      </Typography>
    </View>
  )
}

const CARD_SPACE = 10
const BAR_WIDTH = 4

/**
 * The bar is positioned absolutely and takes no room, so the content and the footer each pad their
 * left side by its inset and width, 10 + 4, plus a gap. The footer adds THEME_SPACING to match the
 * padding of `texts`, which lines both up when the side is empty.
 */
const styles = StyleSheet.create({
  card: { flex: 1, marginRight: CARD_SPACE, marginVertical: THEME_SPACING_2 },
  wideCard: { marginLeft: CARD_SPACE },
  bar: {
    position: 'absolute',
    top: CARD_SPACE,
    bottom: CARD_SPACE,
    left: CARD_SPACE,
    width: BAR_WIDTH,
    borderRadius: BAR_WIDTH / 2,
  },
  /** Reaches under the footer, to the card's edge. */
  content: {
    flex: 1,
    flexDirection: 'row',
    marginBottom: -CARD_SPACE,
    padding: CARD_SPACE,
    paddingLeft: CARD_SPACE + BAR_WIDTH + THEME_SPACING_2,
  },
  side: { justifyContent: 'center' },
  texts: { flex: 1, justifyContent: 'center', paddingHorizontal: THEME_SPACING },
  subtitle: { flexDirection: 'row', alignItems: 'center', gap: THEME_SPACING },
  text: { flexShrink: 1 },
  footer: {
    marginBottom: CARD_SPACE,
    paddingRight: CARD_SPACE + THEME_SPACING,
    paddingLeft: CARD_SPACE + BAR_WIDTH + THEME_SPACING_2 + THEME_SPACING,
  },
})
