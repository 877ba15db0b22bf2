/*
 * Drives the filter sheet in a real browser page, from opening it to validating. A small owner
 * component holds the filters and the open state as a calendar screen would, and one mock receives
 * both display and filter changes. The tests check that a draft is dropped on closing, that at
 * least one event type must stay ticked, and that a session type unknown to the account can be
 * removed.
 */
import { useState } from 'react'
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import type { CalendarFilters } from '#/club/calendar/calendarRecords'
import { EventTypesContext } from '#/club/events/EventTypesContext'
import { defaultAppConfiguration } from '#/session/profile/featureAccess'
import { SdkContext, type SdkContextValue } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { getCalendarFilters } from '../calendarFilters'
import { UserCalendarFilters } from './UserCalendarFilters'

const teams = [
  { id: '31', name: 'U19' },
  { id: '32', name: 'First team' },
]
const eventTypes = ['training', 'scoutingevent', 'event'] as const
const sessionTypes = [{ id: 'tactical', label: 'Tactical' }]
/**
 * A partial context with what these tests need: the training permission makes the session types
 * section available.
 */
const coach = {
  profileUserType: 'coach',
  permissions: { training: true },
  featureAccess: defaultAppConfiguration,
} as unknown as SdkContextValue

type OwnerProps = { saved?: Partial<CalendarFilters>; onChange: (change: unknown) => void }

const Owner = ({ saved, onChange }: OwnerProps) => {
  const [isOpen, setIsOpen] = useState(false)
  const [filters, setFilters] = useState(getCalendarFilters(teams, [...eventTypes], [], true, saved))
  return (
    <UserCalendarFilters
      teams={teams}
      eventTypes={[...eventTypes]}
      filters={filters}
      onFiltersChange={(chosen) => {
        // The mock sees the change first, then the state takes it over so that the sheet gets the
        // new filters.
        onChange(chosen)
        setFilters(chosen)
      }}
      calendarDisplay="week"
      onDisplayChange={onChange}
      enabledOtherTeams
      isOpen={isOpen}
      onOpenFilter={() => setIsOpen(true)}
      onCloseFilters={() => setIsOpen(false)}
    />
  )
}

const start = async (saved?: Partial<CalendarFilters>) => {
  const changes = vi.fn()
  await render(
    <SdkContext value={coach}>
      <StoreProvider context={EventTypesContext} value={{ sessionTypes, loadingMap: {}, errorMap: {} } as never}>
        <Owner saved={saved} onChange={changes} />
      </StoreProvider>
    </SdkContext>,
  )
  return changes
}

const open = () => page.getByRole('button', { name: 'Filters' }).click()
/**
 * Exact names keep a box from being confused with one whose label merely contains the same words.
 */
const box = (name: string) => page.getByRole('checkbox', { name, exact: true })
const validate = page.getByRole('button', { name: 'Validate' })

test('nothing changes until the filters are validated', async () => {
  const changes = await start()
  await open()
  await box('U19').click()
  await page.getByLabelText('Display session colors').click()
  // Escape closes the sheet without validating, so both clicks above must be forgotten.
  await userEvent.keyboard('{Escape}')
  expect(changes).not.toHaveBeenCalled()

  await open()
  await expect.element(box('U19')).toBeChecked()
  await expect.element(page.getByLabelText('Display session colors')).toBeChecked()
  await box('Other teams').click()
  // The first "Select All" belongs to the teams, and "Other teams" counts towards it.
  await expect.element(box('Select All').first()).not.toBeChecked()
  await page.getByLabelText('Display by week').click()
  await box('Player observation').click()
  await validate.click()
  // The shared mock also proves the order: the display is reported before the filters. Both teams
  // are still there, because the U19 click belonged to the dropped draft.
  expect(changes.mock.calls).toEqual([
    ['month'],
    [
      expect.objectContaining({
        teamIds: ['31', '32'],
        otherTeams: false,
        sessionColor: true,
        scoutEventContext: 'player',
      }),
    ],
  ])
})

test('a calendar shows at least one kind of event', async () => {
  await start()
  await open()
  // The last "Select All" belongs to the event types. All of them start ticked, so one click
  // clears them.
  const all = box('Select All').last()
  await all.click()
  await expect.element(validate).toBeDisabled()
  // With the scouting type cleared, the sections that refine it disappear as well.
  await expect.element(page.getByText('Report type')).not.toBeInTheDocument()
  await box('Training').click()
  await expect.element(validate).toBeEnabled()
})

test('a saved session type that the account no longer has can be seen and given up', async () => {
  const changes = await start({ sessionTypes: ['gone', 'tactical'] })
  await open()
  // "gone" is missing from the known session types, so it appears under the label for unknown
  // values.
  await page.getByText(/Unknown value/).click()
  await page.getByRole('button', { name: 'Unknown value', exact: true }).click()
  await page.getByRole('button', { name: 'Done' }).click()
  await validate.click()
  expect(changes).toHaveBeenLastCalledWith(expect.objectContaining({ sessionTypes: ['tactical'] }))
})
