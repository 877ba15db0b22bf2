/*
 * Keeps an editable copy of the filters in state and renews it during render when its sources
 * change. Callers get the draft and a function that merges partial changes into it; nothing here
 * writes back to the filters.
 */
import { useState } from 'react'
import type { CalendarDisplay, CalendarFilters } from '#/club/calendar/calendarRecords'
import type { CalendarTeam } from '#/club/events/eventRecords'
import { type FilterDraft, readFilters, readReopenedFilters } from './userCalendarFilterValues'

type Sources = {
  filters: CalendarFilters
  teams: CalendarTeam[]
  calendarDisplay?: CalendarDisplay
  isOpen: boolean
}

/** The draft follows the filters, which also change while the sheet is closed: with the season, or once they are loaded. */
export const useFilterDraft = ({ filters, teams, calendarDisplay, isOpen }: Sources) => {
  const [draft, setDraft] = useState(() => readFilters(filters, calendarDisplay))
  // Compared as text, so a new object with equal content does not throw away what the user has
  // changed.
  const content = JSON.stringify(filters)
  const occasion = JSON.stringify([teams.map(({ id }) => id), calendarDisplay])
  const [seen, setSeen] = useState({ content, occasion, isOpen })
  // State set during render makes React render again at once. Storing the new values makes this
  // condition false on that pass, which ends the loop.
  if (seen.content !== content || seen.occasion !== occasion || seen.isOpen !== isOpen) {
    setSeen({ content, occasion, isOpen })
    // New filter content replaces the whole draft. Other teams, another display or opening the
    // sheet renew only the part from readReopenedFilters, and closing alone changes nothing.
    if (seen.content !== content) setDraft(readFilters(filters, calendarDisplay))
    else if (seen.occasion !== occasion || isOpen) {
      setDraft((current) => ({ ...current, ...readReopenedFilters(filters, calendarDisplay) }))
    }
  }
  const change = (changes: Partial<FilterDraft>) => setDraft((current) => ({ ...current, ...changes }))
  return [draft, change] as const
}
