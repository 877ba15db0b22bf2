/*
 * Draws one session template as a pressable card: a colored bar, then the session type, theme,
 * duration, team names and a footer. The color follows from whether the template is a player
 * session, while the type's label and icon and the team names are looked up in the maps passed as
 * props. The card keeps no state; it hands the whole template back through one callback for the
 * card and another for the button, and the parent decides what each does.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { EventTypesSvg } from '#/club/events/EventTypesSvg'
import { getEventColor } from '#/club/events/eventPresentation'
import type { EventTypeMap } from '#/club/events/eventRecords'
import { translate } from '#/i18n/toolkit'
import { CalendarEventTypes } from '#/model/enums'
import type { ProcessedProfile } from '#/session/profile/processProfile'
import { Button } from '#/ui/components/Button'
import { Card } from '#/ui/components/Card'
import { Icon } from '#/ui/components/Icon'
import { Typography } from '#/ui/components/Typography'
import { getReadableColor } from '#/ui/theme/getReadableColor'
import { CENTER_ROW, FLEX1 } from '#/ui/theme/layout'
import { THEME_SPACING, THEME_SPACING_2, THEME_SPACING_3 } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'
import { getTeamNames } from './getTeamNames'
import type { SessionTemplateRecord } from './templateRules'

type Props = {
  template: SessionTemplateRecord
  sessionTypesMap: EventTypeMap
  teamsMap: ProcessedProfile['teamsMap']
  /** The session is made from it already. */
  selected?: boolean
  onPressCard: (template: SessionTemplateRecord) => void
  /**
   * Out of reach while selected is true, since the footer then shows a note in place of the
   * button.
   */
  onPressUse: (template: SessionTemplateRecord) => void
  style?: StyleProp<ViewStyle>
}

export const SessionTemplateCard = (props: Props) => {
  const { template, sessionTypesMap, teamsMap, selected, onPressCard, onPressUse, style } = props
  // Apart from the theme, a missing value drops its line. A duration of 0 still gets one, because
  // the test below asks for a number of at least 0; null and negative values get none.
  const { isPlayerSession, type, theme, duration, teamIds } = template
  // A template without isPlayerSession counts as a team training.
  const color = getEventColor(isPlayerSession ? CalendarEventTypes.PlayerSession : CalendarEventTypes.Training)
  const uiTheme = useTheme()
  // The bar takes the plain color; the type icon and the footer take this variant, fitted to the
  // current theme. Without an event color it stays empty as well.
  const readableColor = color && getReadableColor(color, uiTheme)
  // Undefined for a template without a type or with one that the map doesn't hold; the type line
  // is then left out.
  const sessionType = sessionTypesMap[type ?? '']
  // With teamIds 7 and 9 and only 7 in teamsMap, this is the name of team 7 alone. It is an empty
  // string when no team is known, and the ternary below turns that into null, as React Native
  // rejects bare strings outside a text element.
  const teamNames = getTeamNames(teamIds, teamsMap)
  return (
    <Card style={[styles.card, style]} onPress={() => onPressCard(template)}>
      <View style={[styles.bar, { backgroundColor: color }]} />
      <View style={styles.content}>
        {sessionType && (
          <View style={styles.line}>
            <EventTypesSvg svg={sessionType.svg} size={16} color={readableColor} />
            <Typography isTruncated style={FLEX1}>
              {sessionType.label}
            </Typography>
          </View>
        )}
        <Typography bold fontSize="md" isTruncated>
          {theme}
        </Typography>
        {typeof duration === 'number' && duration >= 0 && (
          <View style={styles.line}>
            <Icon name="clock-outline" size={12} />
            <Typography fontSize="xs">{translate('x_minutes_short', { count: duration })}</Typography>
          </View>
        )}
        {teamNames ? (
          <Typography fontSize="xs" isTruncated>
            {teamNames}
          </Typography>
        ) : null}
        <View style={styles.footer}>
          {selected ? (
            <View style={styles.line}>
              <Icon name="book-check-outline" color={readableColor} />
              <Typography italic color={readableColor}>
                {translate('template.template_selected')}
              </Typography>
            </View>
          ) : (
            <Button
              variant="outlined"
              borderRadius="full"
              isSmall
              color={readableColor}
              startIconName="book-arrow-down-outline"
              onPress={() => onPressUse(template)}
            >
              {translate('template.use_template')}
            </Button>
          )}
        </View>
      </View>
    </Card>
  )
}

/**
 * The footer grows into the height that minHeight leaves over and aligns its content to the end,
 * so the button sits at the bottom even when lines are missing.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', minHeight: 100, padding: 10 },
  bar: { width: 4, borderRadius: 2, marginRight: THEME_SPACING_3 },
  content: { flex: 1, gap: 2 },
  line: { ...CENTER_ROW, gap: THEME_SPACING },
  footer: { flexGrow: 1, justifyContent: 'flex-end', paddingTop: THEME_SPACING_2 },
})
