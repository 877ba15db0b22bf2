/*
 * Draws the filter button of a calendar and the sheet behind it, where teams, event types,
 * scouting details, session types and display are chosen. The sheet works on a draft: every
 * control reads it and reports a partial change, while the filters in the props stay as they are.
 * On validation the draft is merged into those filters and handed to the parent, which also owns
 * the open state. Sections appear or disappear with the user's profile, the permissions and the
 * draft itself.
 */
import { Children, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { CalendarDisplay, type CalendarFilters } from '#/club/calendar/calendarRecords'
import { getEventTypeLabel, sortTeamsByNameAndClub } from '#/club/events/eventPresentation'
import type { CalendarTeam } from '#/club/events/eventRecords'
import { getEventIcon } from '#/club/events/getEventIcon'
import { getAssignationReportTypeIcon } from '#/club/scouting-events/reportIcons'
import { type FiltersSection, FiltersSlider } from '#/forms/FiltersSlider'
import { translate, translateScouting } from '#/i18n/toolkit'
import { CalendarEventTypes } from '#/model/enums'
import { useSdk } from '#/session/SdkContext'
import { Button } from '#/ui/components/Button'
import { Checkbox, type CheckboxProps } from '#/ui/components/Checkbox'
import { Icon } from '#/ui/components/Icon'
import { IconButton } from '#/ui/components/IconButton'
import { Switch } from '#/ui/components/Switch'
import { Typography } from '#/ui/components/Typography'
import { THEME_SPACING, THEME_SPACING_2 } from '#/ui/theme/spacing'
import { UserCalendarFilterSessionTypes } from './UserCalendarFilterSessionTypes'
import { useFilterDraft } from './useFilterDraft'
import {
  applyDraft,
  CALENDAR_TEAM_OTHER,
  type FilterDraft,
  getCheckedKeys,
  getEventValues,
  getInitialEvents,
  getInitialTeams,
  scoutEventContexts,
  scoutingReportTypes,
  toggleKey,
} from './userCalendarFilterValues'

/** The calendars of others. */
export type OtherCalendar = 'players' | 'staffs'

export type UserCalendarFiltersProps = {
  teams: CalendarTeam[]
  /**
   * The types offered as boxes. Those chosen at present are in the filters.
   */
  eventTypes: CalendarEventTypes[]
  filters: CalendarFilters
  onFiltersChange: (filters: CalendarFilters) => void
  /** Whose calendars they are, when not the user's own. */
  type?: OtherCalendar | 'scouts'
  hasMultiClub?: boolean
  /** The calendar also shows teams outside the account. */
  enabledOtherTeams?: boolean
  /**
   * Controlled by the parent: the button and the sheet merely ask for a change through the
   * callbacks.
   */
  isOpen: boolean
  onCloseFilters: () => void
  /** Something else opens the sheet. */
  hideButton?: boolean
  onOpenFilter?: () => void
  title?: string
  /**
   * Disables the filter button, the boxes and validation. The switches stay usable, as they change
   * nothing but the draft.
   */
  loading?: boolean
  /**
   * When missing, the week switch is hidden and validating reports no display.
   */
  calendarDisplay?: CalendarDisplay
  onDisplayChange?: (display: CalendarDisplay) => void
  /**
   * Shows the switch for small events.
   */
  enabledEventSize?: boolean
  otherCalendars?: OtherCalendar[]
  onPressOtherCalendar?: (kind: OtherCalendar) => void
}

/** The sheet that chooses what a calendar shows. Nothing changes until the user validates. */
export const UserCalendarFilters = (props: UserCalendarFiltersProps) => {
  // These filters are the ones in force. What the user is editing is in the draft below.
  const { filters, loading, isOpen, onCloseFilters, calendarDisplay, onDisplayChange } = props
  const { profileUserType, permissions, featureAccess } = useSdk()
  const [draft, change] = useFilterDraft(props)
  const { eventTypes, sessionTypes } = draft

  const isForPlayers = props.type === 'players'
  // Reads the draft and not the filters, so both scouting sections go as soon as the type is
  // unticked. They are left out altogether for the calendars of players.
  const hidesScouting = isForPlayers || !eventTypes.scoutingevent
  // Session types that are already chosen keep the section available without the permissions, or
  // the user couldn't remove them.
  const canFilterSessions = sessionTypes.length > 0 || permissions?.training || permissions?.player_sessions
  const hasSessions = eventTypes.training || eventTypes.playersession
  // The props that the box sections share, spread into each of them.
  const part = { ...props, draft, change }

  // The order here is the order in the sheet. Hidden sections stay in the list with a flag, and
  // their conditions are worked out again on each render, so a change to the draft shows at once.
  const sections: FiltersSection[] = [
    {
      title: translate('visible_events'),
      hide: profileUserType !== 'coach' || isForPlayers,
      render: (
        <Switch
          labelPosition="left"
          label={translate('invited_only')}
          startIcon={<Icon name="account-check" />}
          value={draft.onlyInvited}
          onPress={(onlyInvited) => change({ onlyInvited })}
          style={styles.switch}
        />
      ),
    },
    { title: translate('teams'), hide: props.teams.length === 0, render: <TeamBoxes {...part} /> },
    { title: translate('event_types.title'), render: <EventTypeBoxes {...part} /> },
    { title: translate('event_types.scoutingevent'), hide: hidesScouting, render: <ScoutContextBoxes {...part} /> },
    {
      title: translateScouting('assignation.reportType.title'),
      hide: hidesScouting,
      render: <ReportTypeBoxes {...part} />,
    },
    {
      title: translate('sessionType'),
      hide: !hasSessions || !canFilterSessions,
      render: (
        <UserCalendarFilterSessionTypes value={sessionTypes} onChange={(value) => change({ sessionTypes: value })} />
      ),
    },
    {
      title: translate('calendar.other_calendars.label'),
      hide: !props.otherCalendars?.length,
      render: <OtherCalendarButtons {...props} />,
    },
    { title: translate('calendar.display'), render: <DisplaySwitches {...part} /> },
  ]

  // Blocks validation once the user has unticked every type. With ["training"] in force and no box
  // ticked this is true. If the filters in force have no types to begin with, the button isn't
  // blocked for that reason.
  const hasNoType = filters.eventTypes.length > 0 && getCheckedKeys(eventTypes).length === 0
  const validate = () => {
    // The display comes first: the new filters load the range that it asks for.
    if (calendarDisplay) onDisplayChange?.(draft.isWeek ? CalendarDisplay.Week : CalendarDisplay.Month)
    // Starts from the filters in force and lays the draft over them, with the game contexts
    // available to the account as a further input.
    props.onFiltersChange(applyDraft(filters, draft, featureAccess.game.crudAvailableCtx))
    // Closes after the changes are reported, so the parent has received them by then.
    onCloseFilters()
  }

  return (
    <>
      {!props.hideButton && (
        <IconButton iconName="filter-variant" variant="ghost" disabled={loading} onPress={props.onOpenFilter} />
      )}
      <FiltersSlider
        isOpen={isOpen}
        onClose={onCloseFilters}
        title={props.title}
        sections={sections}
        renderFooter={
          <Button borderRadius="full" disabled={loading || hasNoType} onPress={validate} style={styles.validate}>
            {translate('validate')}
          </Button>
        }
      />
    </>
  )
}

/**
 * What a section needs: the sheet's own props, the draft to read and a function that takes just
 * the fields to change.
 */
type PartProps = UserCalendarFiltersProps & { draft: FilterDraft; change: (changes: Partial<FilterDraft>) => void }

const TeamBoxes = ({ teams, hasMultiClub, enabledOtherTeams, loading, draft, change }: PartProps) => {
  // The box for other teams counts when it is offered: with both teams ticked and "other teams"
  // unticked, not all are chosen.
  const isAll = teams.every(({ id }) => draft.teams[id]) && (!enabledOtherTeams || draft.otherTeams)
  // A partial choice is completed first, and a press with everything ticked clears it. The draft's
  // value for other teams is left alone when its box isn't shown, as the user couldn't see it
  // change.
  const toggleAll = () =>
    change({
      teams: getInitialTeams(isAll ? [] : teams.map(({ id }) => id)),
      ...(enabledOtherTeams && { otherTeams: !isAll }),
    })
  return (
    <View style={styles.group}>
      <Box value="all" checked={isAll} disabled={loading} onValueChange={toggleAll}>
        {translate('select_all')}
      </Box>
      <Columns>
        {sortTeamsByNameAndClub(teams).map(({ id, name, clubName }) => (
          <Box
            key={id}
            value={id}
            checked={Boolean(draft.teams[id])}
            disabled={loading}
            onValueChange={() => change({ teams: toggleKey(draft.teams, id) })}
          >
            <View style={styles.text}>
              <Typography numberOfLines={2}>{name}</Typography>
              {hasMultiClub && clubName ? (
                <Typography sub numberOfLines={1}>
                  {clubName}
                </Typography>
              ) : null}
            </View>
          </Box>
        ))}
        {enabledOtherTeams && (
          <Box
            value={CALENDAR_TEAM_OTHER}
            checked={draft.otherTeams}
            disabled={loading}
            onValueChange={() => change({ otherTeams: !draft.otherTeams })}
          >
            {translate('calendar.other_teams')}
          </Box>
        )}
      </Columns>
    </View>
  )
}

/**
 * The boxes for event types, with one above them that ticks or clears them all. Clearing is
 * allowed in the draft, and validation is what then refuses.
 */
const EventTypeBoxes = ({ eventTypes, loading, draft, change }: PartProps) => {
  const { sportId } = useSdk()
  // Compares counts: with three types offered, three ticked keys mean all.
  const isAll = getCheckedKeys(draft.eventTypes).length === eventTypes.length
  return (
    <View style={styles.group}>
      <Box
        value="all"
        checked={isAll}
        disabled={loading}
        onValueChange={() => change({ eventTypes: getInitialEvents(isAll ? [] : eventTypes) })}
      >
        {translate('select_all')}
      </Box>
      <Columns>
        {getEventValues(eventTypes).map(({ value, label }) => (
          <Box
            key={value}
            value={value}
            checked={Boolean(draft.eventTypes[value])}
            disabled={loading}
            onValueChange={() => change({ eventTypes: toggleKey(draft.eventTypes, value) })}
          >
            <IconAndText icon={getEventIcon(value, sportId)}>{label}</IconAndText>
          </Box>
        ))}
      </Columns>
    </View>
  )
}

/**
 * A single choice drawn as rounded boxes: pressing one replaces the context, and pressing the
 * chosen one again keeps it.
 */
const ScoutContextBoxes = ({ loading, draft, change }: PartProps) => {
  const { sportId } = useSdk()
  // Needs an entry for each of the contexts listed below, as the content is looked up by the
  // context itself.
  const contents = {
    all: <IconAndText>{translate('all')}</IconAndText>,
    game: (
      <IconAndText icon={getEventIcon(CalendarEventTypes.GameV2, sportId)}>
        {translate('event_types.scoutingevent_game')}
      </IconAndText>
    ),
    player: (
      <IconAndText icon={getEventIcon(CalendarEventTypes.ScoutingEvent, sportId)}>
        {getEventTypeLabel(CalendarEventTypes.ScoutingEvent, {})}
      </IconAndText>
    ),
  }
  return (
    <View style={styles.group}>
      {scoutEventContexts.map((context) => (
        <Box
          key={context}
          isRounded
          value={context}
          checked={draft.scoutEventContext === context}
          disabled={loading}
          onValueChange={() => change({ scoutEventContext: context })}
        >
          {contents[context]}
        </Box>
      ))}
    </View>
  )
}

/**
 * Works as a single choice like the contexts above. "all" takes the general label, and the other
 * types build their translation key from their own name.
 */
const ReportTypeBoxes = ({ loading, draft, change }: PartProps) => (
  <View style={styles.group}>
    {scoutingReportTypes.map((type) => (
      <Box
        key={type}
        isRounded
        value={type}
        checked={draft.scoutingReportType === type}
        disabled={loading}
        onValueChange={() => change({ scoutingReportType: type })}
      >
        <IconAndText icon={getAssignationReportTypeIcon(type)}>
          {type === 'all' ? translate('all') : translateScouting(`assignation.reportType.${type}`)}
        </IconAndText>
      </Box>
    ))}
  </View>
)

/**
 * Buttons that lead to the calendars of staff or players. They get the sheet's props without the
 * draft, since they leave the sheet instead of filtering.
 */
const OtherCalendarButtons = ({ otherCalendars, onCloseFilters, onPressOtherCalendar }: UserCalendarFiltersProps) => {
  // This list fixes the order on screen, staff before players, whatever the order in the props.
  const kinds = [
    { kind: 'staffs', iconName: 'shield-account' },
    { kind: 'players', iconName: 'account-group' },
  ] as const
  return (
    <View style={styles.buttons}>
      {kinds
        .filter(({ kind }) => otherCalendars?.includes(kind))
        .map(({ kind, iconName }) => (
          <Button
            key={kind}
            flex={1}
            isSmall
            variant="outlined"
            color="text"
            borderRadius="full"
            startIconName={iconName}
            onPress={() => {
              // Closes the sheet before moving on. The draft is not applied, so unvalidated
              // choices don't reach the parent.
              onCloseFilters()
              onPressOtherCalendar?.(kind)
            }}
          >
            {translate(`calendar.other_calendars.${kind}`)}
          </Button>
        ))}
    </View>
  )
}

/**
 * How the calendar looks, as opposed to what it contains. The session color switch is there in any
 * case, and the other two depend on what the calendar supports.
 */
const DisplaySwitches = ({ calendarDisplay, enabledEventSize, draft, change }: PartProps) => {
  // The constant assertion keeps "left" a literal type, which a plain object would widen to
  // string.
  const common = { labelPosition: 'left', style: styles.switch, typographyProps: { marginHorizontal: 0 } } as const
  return (
    <>
      {calendarDisplay && (
        <Switch
          {...common}
          label={translate('calendar.display_per_week')}
          value={draft.isWeek}
          onPress={(isWeek) => change({ isWeek })}
        />
      )}
      {enabledEventSize && (
        <Switch
          {...common}
          label={translate('calendar.display_event_small')}
          value={draft.isSmall}
          onPress={(isSmall) => change({ isSmall })}
        />
      )}
      <Switch
        {...common}
        label={translate('calendar.display_session_color')}
        value={draft.sessionColor}
        onPress={(sessionColor) => change({ sessionColor })}
      />
    </>
  )
}

/** A box in a row of its own height: the kit's box fills what holds it. */
const Box = (props: CheckboxProps) => (
  <View style={styles.box}>
    <Checkbox {...props} />
  </View>
)

/**
 * Lays its children out two to a row. A condition that yields false is passed as a child too, and
 * it is dropped here so that it leaves no empty half-width cell.
 */
const Columns = ({ children }: { children: ReactNode }) => (
  <View style={styles.columns}>
    {Children.map(children, (child) => (child ? <View style={styles.column}>{child}</View> : null))}
  </View>
)

/**
 * Takes plain text, as it is wrapped in a text component here. Without an icon the text starts at
 * the left edge.
 */
const IconAndText = ({ icon, children }: { icon?: ReactNode; children: string }) => (
  <View style={styles.iconAndText}>
    {icon}
    <Typography numberOfLines={2} style={styles.text}>
      {children}
    </Typography>
  </View>
)

/**
 * The columns are set apart by padding inside their 50% width: a horizontal gap would come on top
 * of the two halves and push the second one onto the next line. Text may shrink, so that long
 * names wrap or are cut within their column.
 */
const styles = StyleSheet.create({
  group: { gap: THEME_SPACING },
  columns: { flexDirection: 'row', flexWrap: 'wrap', rowGap: THEME_SPACING },
  column: { width: '50%', paddingRight: THEME_SPACING_2 },
  box: { flexDirection: 'row', minHeight: 36 },
  iconAndText: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: THEME_SPACING },
  text: { flexShrink: 1 },
  buttons: { flexDirection: 'row', gap: THEME_SPACING_2, marginTop: THEME_SPACING },
  switch: { justifyContent: 'space-between', minHeight: 40 },
  validate: { marginTop: THEME_SPACING },
})
