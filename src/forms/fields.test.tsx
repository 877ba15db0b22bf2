/*
 * Drives the form fields in a browser through their labels, roles and texts. Most fields sit in an
 * `Owner`, which passes each report to the shared `onChange` mock, then stores it and hands it
 * back, so later steps work on the result of earlier ones. The file dialog and the opening of
 * windows are replaced by spies on browser prototypes and globals, which have to be restored
 * before other tests use them. The address test signs in first and searches through a real client.
 */
import '#/app/DatePlugins'
import { type ReactNode, useState } from 'react'
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { APIClient } from '#/api/APIClient'
import type { DayOfWeeks } from '#/model/enums'
import { ToastRef } from '#/navigation/toasts'
import { userPreferences } from '#/session/PreferenceManager'
import { SdkContext } from '#/session/SdkContext'
import { settings } from '#/settings'
import { AutocompleteAddressInput } from './AutocompleteAddressInput'
import { ColorPicker } from './ColorPicker'
import { DateTimePicker } from './DateTimePicker'
import { DaysInput } from './DaysInput'
import { DurationInput } from './DurationInput'
import { FileInput } from './FileInput'
import { LinkInput } from './LinkInput'
import { PasswordInput } from './PasswordInput'
import { RangePickerForm } from './RangePickerForm'
import { SelectButtons } from './SelectButtons'

const onChange = vi.fn()
// The mock is shared by the tests, so calls left over from one would break the counts and the
// `not.toHaveBeenCalled` checks of another.
beforeEach(() => onChange.mockReset())

/** The owner of a field: keeps what it reports. */
const Owner = <Value,>({ start, children }: OwnerProps<Value>) => {
  const [value, setValue] = useState(start)
  return children(value, (next) => {
    onChange(next)
    setValue(next)
  })
}
type OwnerProps<Value> = { start: Value; children: (value: Value, set: (next: Value) => void) => ReactNode }

/**
 * A text has to match the whole name, while a pattern can find several buttons at once.
 */
const button = (name: string | RegExp) => page.getByRole('button', { name, exact: typeof name === 'string' })

test('a date is chosen in a dialog and keeps its time', async () => {
  // Openings and dates go into one list, so that their order is checked too.
  const steps: unknown[] = []
  await render(
    <Owner start={new Date(2024, 4, 10, 18, 30) as Date | null}>
      {(date, setDate) => (
        <DateTimePicker
          label="Start"
          date={date}
          enabledClearable
          maximumDate={new Date(2024, 5, 20, 12, 0)}
          onOpenChanged={(isOpen) => steps.push(isOpen)}
          onDateChange={(next) => {
            steps.push(next)
            setDate(next)
          }}
        />
      )}
    </Owner>,
  )
  // Several elements can bear this label while the dialog is open, so the steps fill the last one.
  const input = () => page.getByLabelText('Start', { exact: true })
  await button('Start, May 10, 2024').click()
  await input().last().fill('2024-06-01')
  await button('Close').last().click()
  // Closing drops the typed day without a report. `splice(0)` also empties the list, so each check
  // sees just the events of its own step.
  expect(steps.splice(0)).toEqual([true, false])

  await button('Start, May 10, 2024').click()
  await input().last().fill('2024-06-01')
  await button('Ok').click()
  // The picker closes before it reports, and the new day takes over 18:30 from the old value.
  expect(steps.splice(0)).toEqual([true, false, new Date(2024, 5, 1, 18, 30)])

  await button('Start, June 1, 2024').click()
  await input().last().fill('2024-06-20')
  await button('Ok').click()
  // June 20 at 18:30 lies past the maximum of 12:00 on that day, so the maximum itself is
  // reported.
  expect(steps.splice(0)).toEqual([true, false, new Date(2024, 5, 20, 12, 0)])

  await button('Clear').click()
  // Clearing tells the owner that the picker is closed, then reports null, though no dialog was
  // open.
  expect(steps).toEqual([false, null])
  expect(button('Clear').query()).toBeNull()
})

test('date and time are chosen one by one', async () => {
  await render(
    <Owner start={null as Date | null}>
      {(date, setDate) => (
        <DateTimePicker mode="datetime" label="Start" placeholder="Choose" date={date} onDateChange={setDate} />
      )}
    </Owner>,
  )
  // In this mode the field has two buttons whose names begin with "Start": the first for the day,
  // the last for the time.
  const halves = button(/^Start/)
  const choose = async (text: string) => {
    await page.getByLabelText('Start', { exact: true }).last().fill(text)
    await button('Ok').click()
  }
  await halves.first().click()
  await choose('2024-06-01')
  await halves.last().click()
  await choose('07:45')
  expect(onChange).toHaveBeenCalledTimes(2)
  // The text form stops at seconds, so milliseconds left over from the current time can't fail the
  // comparison.
  expect(onChange.mock.lastCall?.[0].toString()).toBe(new Date(2024, 5, 1, 7, 45, 0).toString())
})

test('a duration is typed in minutes and seconds, and can be emptied', async () => {
  await render(
    <Owner start={null as number | null}>
      {(value, setValue) => <DurationInput value={value} onChange={setValue} onSubmit={setValue} defaultValue={90} />}
    </Owner>,
  )
  const [minutes, seconds] = [page.getByLabelText('Minutes'), page.getByLabelText('Seconds')]
  // The default of 90 seconds is 1 minute 30; it shows as a hint and isn't the value.
  await expect.element(minutes).toHaveAttribute('placeholder', '1')
  await minutes.fill('5')
  // The typed 5 is stored as 300 seconds and comes back as '5' and '0', so the second box fills by
  // itself.
  await expect.element(seconds).toHaveValue('0')
  await seconds.fill('20')
  // 5 * 60 + 20 = 320.
  expect(onChange).toHaveBeenLastCalledWith(320)
  await button('Clear').click()
  expect(onChange).toHaveBeenLastCalledWith(null)
  await expect.element(minutes).toHaveValue('')
})

test('days keep the order of the taps and show in the order of the week', async () => {
  // Day 7 is Sunday in ISO counting. The preferences outlive the test, and `onTestFinished` puts
  // them back even when a check fails.
  userPreferences.init({ 'web.global.isoFdow': 7 })
  onTestFinished(() => userPreferences.init({}))
  await render(
    <Owner start={[] as DayOfWeeks[]}>{(days, setDays) => <DaysInput value={days} onChange={setDays} />}</Owner>,
  )
  const names = page.getByRole('checkbox')
  await expect.element(names.first()).toHaveAccessibleName('Sunday')
  await page.getByRole('checkbox', { name: 'Friday' }).click()
  await page.getByRole('checkbox', { name: 'Monday' }).click()
  // A new day is added at the end of the value; sorting happens for the shown text alone.
  expect(onChange).toHaveBeenLastCalledWith(['FRIDAY', 'MONDAY'])
  await expect.element(page.getByText('Monday, Friday')).toBeVisible()
  await page.getByRole('checkbox', { name: 'Friday' }).click()
  expect(onChange).toHaveBeenLastCalledWith(['MONDAY'])
})

test('a generated password is shown and meets the listed rules', async () => {
  await render(
    <Owner start={'abc' as string | null}>
      {(value, setValue) => (
        <PasswordInput
          value={value}
          onChangeText={setValue}
          label="Password"
          displayPasswordCondition
          allowGeneratePassword
        />
      )}
    </Owner>,
  )
  const field = page.getByLabelText('Password', { exact: true })
  await expect.element(field).toHaveAttribute('type', 'password')
  await expect.element(page.getByText('The password must:')).toBeVisible()
  await button('Create').click()
  // A generated password is shown in the clear so that it can be read, and the list of rules goes
  // because they are now met.
  await expect.element(field).toHaveAttribute('type', 'text')
  expect(page.getByText('The password must:').query()).toBeNull()
  await button('Hide').click()
  await expect.element(field).toHaveAttribute('type', 'password')
})

test('choice buttons and colours', async () => {
  const options = ['a', 'b', 'c'].map((value) => ({ value, label: `Module ${value}` }))
  await render(
    <>
      <Owner start={['c'] as string[]}>
        {(value, setValue) => <SelectButtons multiple options={options} value={value} onChange={setValue} />}
      </Owner>
      <Owner start={'' as string | null}>
        {(value, setValue) => <ColorPicker value={value} onChange={setValue} />}
      </Owner>
    </>,
  )
  await button('Module a').click()
  // A new choice goes behind the present ones, not into the order of the options. Both owners
  // report to the same mock, so the last call is what counts.
  expect(onChange).toHaveBeenLastCalledWith(['c', 'a'])
  await button('Module c').click()
  expect(onChange).toHaveBeenLastCalledWith(['a'])
  await expect.element(page.getByRole('radio', { name: 'None' })).toBeChecked()
  await page.getByRole('radio', { name: '#86efac' }).click()
  expect(onChange).toHaveBeenLastCalledWith('#86efac')
  await expect.element(page.getByRole('radio', { name: 'None' })).not.toBeChecked()
})

/** Presses a button and answers the browser's file dialog, which a test can't see. */
const chooseFile = async (buttonName: string, name: string, type: string, content: string) => {
  // Taken before the spy is set, so that the 'change' event below reaches the real method and not
  // the spy again.
  const { dispatchEvent } = HTMLInputElement.prototype
  const dialog = vi.spyOn(HTMLInputElement.prototype, 'dispatchEvent')
  // The dialog is opened by an event on a file input, which is caught here and answered at once.
  // It must be a `function`, because `this` is that input.
  dialog.mockImplementation(function (this: HTMLInputElement) {
    // A `FileList` has no constructor; a `DataTransfer` is the way to get one with a file of one's
    // own.
    const transfer = new DataTransfer()
    transfer.items.add(new File([content], name, { type }))
    this.files = transfer.files
    return dispatchEvent.call(this, new Event('change'))
  })
  await button(buttonName).click()
  dialog.mockRestore()
}

test('a file that is too large or of another kind is refused before it reaches the form', async () => {
  await render(
    <Owner start={null as { name?: string | null } | null}>
      {(file, setFile) => <FileInput value={file} onChange={setFile} maxSize={10} allowedMimeTypes={['text/plain']} />}
    </Owner>,
  )
  // The text has 13 bytes and the limit is 10, so the size alone is at fault; the next file is
  // small enough but of the wrong type.
  await chooseFile('Add a file', 'plan.txt', 'text/plain', 'more than ten')
  await expect.element(page.getByText('Invalid file')).toBeVisible()
  await chooseFile('Add a file', 'plan.exe', 'application/x-msdownload', 'short')
  await expect.element(page.getByText('Invalid file')).toBeVisible()
  // Checked after both refusals and before the good file, whose report would hide an earlier one.
  expect(onChange).not.toHaveBeenCalled()

  await chooseFile('Add a file', 'plan.txt', 'text/plain', 'short')
  await expect.element(page.getByText('plan.txt')).toBeVisible()
  // A good file also takes away the message of the refused one.
  expect(page.getByText('Invalid file').query()).toBeNull()
  expect(onChange).toHaveBeenCalledWith(expect.objectContaining({ name: 'plan.txt', size: 5, mimeType: 'text/plain' }))
  await button('Delete').click()
  expect(onChange).toHaveBeenLastCalledWith(null)
})

test('a double tap opens the gallery once', async () => {
  await render(<FileInput type="avatar" onChange={onChange} />)
  const opened: EventTarget[] = []
  const dialog = vi.spyOn(HTMLInputElement.prototype, 'dispatchEvent')
  // The event is recorded and left unanswered, so the first request is still pending when the
  // second click comes. The comparison only supplies the boolean that `dispatchEvent` returns.
  dialog.mockImplementation(function (this: HTMLInputElement) {
    return opened.push(this) > 0
  })
  // The clock stands still, so both clicks fall on the same moment however slowly the test runs.
  const now = vi.spyOn(Date, 'now').mockReturnValue(Date.now())
  await button('Open gallery').last().dblClick()
  now.mockRestore()
  dialog.mockRestore()
  expect(opened).toHaveLength(1)
  // Ends the pending request, which could otherwise get in the way of later picks. It has to come
  // after the restore, as the spy would merely record the event.
  opened[0].dispatchEvent(new Event('cancel'))
})

test('a period is chosen on the month grid, which shows the stored one first', async () => {
  const onMonth = vi.fn()
  type Range = { startDate: string; endDate: string }
  const start: Range = { startDate: '2030-03-10', endDate: '2030-03-12' }
  await render(
    <Owner start={start}>
      {(value, setValue) => <RangePickerForm value={value} onChange={setValue} onCurrentMonthChange={onMonth} />}
    </Owner>,
  )
  await expect.element(page.getByText('March 2030')).toBeVisible()
  // The last two characters are the day: each report before the first tap names the first of a
  // month.
  expect(onMonth.mock.calls.map(([month]) => month.slice(-2))).toEqual(['01', '01'])
  // The stored period is whole, so this tap begins a new one; the form hears nothing until the
  // second tap.
  await button('March 20, 2030').click()
  expect(onChange).not.toHaveBeenCalled()
  await expect.element(page.getByText('No date')).toBeVisible()
  await button('Next').click()
  await button('April 2, 2030').click()
  // `Date` counts months from 0, so 2 is March and 3 is April.
  expect(onChange).toHaveBeenCalledWith({
    startDate: new Date(2030, 2, 20).toISOString(),
    endDate: new Date(2030, 3, 2).toISOString(),
  })
  await expect.element(page.getByText('April 2030')).toBeVisible()
})

test.each([
  ['https://club.org/plan', true],
  ['other-app://open?page=https://club.org/plan', false],
])('the link %s is opened: %s', async (link, isOpened) => {
  // Returning null keeps the browser from really opening a window.
  const open = vi.spyOn(window, 'open').mockReturnValue(null)
  const notifyError = vi.fn()
  ToastRef.current = { notifyError } as never
  await render(<LinkInput label="Link" value={link} />)
  await button('Open in browser').click()
  // Either outcome may come a little after the click. Waiting until their sum is 1 makes the count
  // on the next line final.
  await expect.poll(() => open.mock.calls.length + notifyError.mock.calls.length).toBe(1)
  expect(open).toHaveBeenCalledTimes(isOpened ? 1 : 0)
  open.mockRestore()
  ToastRef.current = null
})

const signIn = async () => {
  const answer = await fetch(`${settings.baseUriProd}/login`, {
    method: 'POST',
    body: JSON.stringify({ principal: 'coach@demo.club', credential: 'demo-club' }),
  })
  const { jwtToken, refreshToken } = await answer.json()
  return new APIClient(settings.baseUriProd, [], jwtToken, refreshToken, 'en-GB')
}

test('a place is searched and reported as an address', async () => {
  const dao = await signIn()
  // The spy lets calls through to the real client; it is there to read the address and to replace
  // one answer later.
  const get = vi.spyOn(dao, 'get')
  const onOpenSlideChange = vi.fn()
  await render(
    <SdkContext value={{ dao, locale: 'en-GB' } as never}>
      <AutocompleteAddressInput onChange={onChange} onOpenSlideChange={onOpenSlideChange} />
    </SdkContext>,
  )
  await button('Search an address').click()
  await page.getByRole('searchbox').fill('12 main street')
  await page.getByText('12 Main Street, Harbour Town, United Kingdom').click()
  // The slide closes by itself once a place is chosen.
  await expect.poll(() => onOpenSlideChange.mock.calls).toEqual([[true], [false]])
  // A space is encoded twice here: it becomes %20, and then its percent sign becomes %25, which
  // gives %2520.
  expect(get.mock.calls[0][0]).toContain('?address=12%2520main%2520street&locale=en-GB')
  expect(onChange).toHaveBeenCalledExactlyOnceWith(
    expect.objectContaining({ address: '12 Main Street', city: 'Harbour Town', zipCode: 'HT2 1AB', name: '' }),
  )

  await button('Search an address').click()
  // Just the next request gets this answer, which isn't a list and must lead to the alert. The
  // retry goes to the real client again, which knows no such place.
  get.mockResolvedValueOnce({ message: 'no list' })
  await page.getByRole('searchbox').fill('elsewhere')
  await expect.element(page.getByRole('alert')).toBeVisible()
  await button('Retry').click()
  await expect.element(page.getByText('Address not found')).toBeVisible()
})
