/*
 * Chooses the icon of a calendar event. A drawing of the session type comes before everything
 * else; after it the event type decides between a component of its own and a named glyph. The
 * colour is worked out once and handed to whichever icon is returned.
 */
import type { ReactElement } from 'react'
import { CalendarEventTypes } from '#/model/enums'
import { GatheringIcon } from '#/ui/components/GatheringIcon'
import { Icon } from '#/ui/components/Icon'
import { QuestionnaireIcon } from '#/ui/components/QuestionnaireIcon'
import { TrainingIcon } from '#/ui/components/TrainingIcon'
import { EventTypesSvg } from './EventTypesSvg'
import { getEventColor, isScoutEventLinkedToGame } from './eventPresentation'
import type { CalendarEventData } from './eventRecords'
import { GameSideIcon } from './GameSideIcon'
import { GameV2Icon } from './GameV2Icon'
import { PerformanceIcon } from './PerformanceIcon'

const SESSION_ICON_SIZE = 16

/**
 * Keyed by the values of `CalendarEventTypes`; a type missing both here and in the switch gets the
 * blank calendar.
 */
const glyphs: Partial<Record<CalendarEventTypes, string>> = {
  course: 'book-open-page-variant',
  birthday: 'cake-variant',
  event: 'calendar-account-outline',
  userreview: 'account-multiple-outline',
  busy: 'calendar-minus',
}

export const getEventIcon = (
  type: CalendarEventTypes,
  sportId: string | null | undefined,
  isColored = false,
  additionalData?: CalendarEventData | null,
  /** The drawing of the session type, which takes the icon's place. */
  sessionTypeSvg?: string | null,
  givenColor?: string | null,
): ReactElement => {
  // `givenColor` counts only with `isColored`; an empty one gives way to the event's own colour.
  // Uncoloured icons get `undefined`, which leaves the colour to the icon.
  const color = isColored ? givenColor || getEventColor(type, additionalData) : undefined
  if (sessionTypeSvg) return <EventTypesSvg svg={sessionTypeSvg} size={SESSION_ICON_SIZE} color={color} />
  const { gameSide: side, gameContext: context } = additionalData ?? {}
  // Shared by games and by scouting events linked to one. Creating the element renders nothing
  // until it is returned.
  const game = <GameV2Icon context={context} side={side} sportId={sportId} color={color} />
  switch (type) {
    case CalendarEventTypes.PerformanceTest:
      return <PerformanceIcon color={color} />
    case CalendarEventTypes.Game:
      return <GameSideIcon side={side} sportId={sportId} color={color} />
    case CalendarEventTypes.GameV2:
      return game
    case CalendarEventTypes.Training:
    case CalendarEventTypes.PlayerSession:
      return <TrainingIcon sportId={sportId} color={color} />
    case CalendarEventTypes.PlayerMonitoring:
      return <QuestionnaireIcon color={color} />
    case CalendarEventTypes.Gathering:
      return <GatheringIcon color={color} />
    case CalendarEventTypes.ScoutingEvent:
      // A scouting event linked to a game looks like that game; others show the search glyph.
      return isScoutEventLinkedToGame(additionalData) ? game : <Icon name="account-search" color={color} />
    default:
      return <Icon name={glyphs[type] ?? 'calendar-blank'} color={color} />
  }
}
