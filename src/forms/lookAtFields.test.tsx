/*
 * Saves pictures of the address, link, date and period fields in a browser, in a light and a dark
 * theme. All four stand on one page; the test then opens the months, picks one, opens the address
 * search and types into it. Each press builds on what the one before has left on the screen, so
 * the order matters. Nothing is compared, but a missing element fails the run.
 */
import dayjs from 'dayjs'
import { test } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import '#/app/DatePlugins'
import { SdkContext } from '#/session/SdkContext'
import { ThemeContextProvider } from '#/ui/theme/ThemeContextProvider'
import { AutocompleteAddressInput } from './AutocompleteAddressInput'
import { InlineDateTimePicker } from './InlineDateTimePicker'
import { LinkInput } from './LinkInput'
import { RangePickerForm } from './RangePickerForm'

/**
 * The wait comes before the picture; callers lengthen it where a slide has to open or an answer
 * has to arrive.
 */
const shot = async (name: string, wait = 500) => {
  await new Promise((r) => setTimeout(r, wait))
  await page.screenshot({ path: `/work/main/screenshots/fields/${name}.png` })
}
for (const isDark of [false, true])
  test(`x ${isDark}`, async () => {
    const theme = { isDark, primary: isDark ? '#8fa2ff' : '#232153' }
    const n = isDark ? 'dark' : 'light'
    // Answers every request with the same two places, whatever was typed, so the fields need no
    // server.
    const dao = { get: async () => [{ place_id: 'a', description: '12 Main Street, Harbour Town' }, { place_id: 'b', description: 'Harbour Park, Harbour Town' }] }
    await render(
      <ThemeContextProvider theme={theme} onThemeParametersChange={() => theme}>
        <SdkContext value={{ dao, locale: 'en-GB' } as never}>
          <div style={{ position: 'absolute', inset: 0, padding: 16, background: isDark ? '#1e1e1e' : '#fff' }}>
            <AutocompleteAddressInput label="Place" onChange={() => undefined} />
            <LinkInput label="Link" value="https://club.example/plan" />
            <InlineDateTimePicker mode="date" date={new Date()} isOpen onDateChange={() => undefined} onOpenPicker={() => undefined} onClosePicker={() => undefined} />
            <RangePickerForm label="Period" minDate={dayjs().subtract(3, 'month')} maxDate={dayjs()} onChange={() => undefined} />
          </div>
        </SdkContext>
      </ThemeContextProvider>,
    )
    await shot(`a-${n}`)
    await page.getByRole('button', { name: /December/ }).first().click()
    await shot(`months-${n}`, 800)
    await page.getByText('2026 - November').click()
    await page.getByRole('button', { name: /Place/ }).click()
    await shot(`place-empty-${n}`, 800)
    await page.getByRole('searchbox').fill('harb')
    // The longest wait here: the typed text has to lead to a request, and its answer has to be
    // drawn.
    await shot(`place-${n}`, 2200)
  })
