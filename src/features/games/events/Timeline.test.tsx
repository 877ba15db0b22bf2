/*
 * Renders the timeline in a browser and compares the text on the screen, joined in document order,
 * with what is expected. Events come from computeTimeline over shared sample data, so these tests
 * cover the computation together with the drawing. The dense display is checked both as a stored
 * preference and as a forced mode, and the last test feeds in broken drawings.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import type { GenericEventAction } from '#/club/games/gameEventRecords'
import type { GamePeriod } from '#/club/games/gameRecords'
import { userPreferences } from '#/session/PreferenceManager'
import { computeTimeline } from './gameTimeline'
import { Timeline, type TimelineProps } from './Timeline'
import { descriptors, headedGoal, periods, users } from './testEvents'

/**
 * Repeats the key in Timeline.tsx, which isn't exported; a change there has to be made here too.
 */
const DENSE_PREFERENCE = 'mobile.app.game.events.display_dense'

/**
 * The same periods go into the computation and the component, since events are grouped by the id
 * of their period.
 */
const show = (actions: GenericEventAction[], props: Partial<TimelineProps> = {}, played: GamePeriod[] = periods) => {
  const events = computeTimeline(actions, descriptors, 'home', 'en-GB', users, played)
  return render(<Timeline events={events} periods={played} {...props} />)
}

/** Every text on the screen but the icons' glyphs, which are blank until their font is there. */
const getText = (container: HTMLElement) =>
  [...container.querySelectorAll('[dir]')]
    .map(({ textContent }) => textContent)
    .filter((text) => text.trim() && !/\p{Co}/u.test(text))
    .join(' | ')

// The tests rely on an unset preference at their start: the dense test stores true, and the forced
// one later expects undefined.
beforeEach(() => userPreferences.init())

test('ends each period with the time that is over', async () => {
  const [full] = periods
  // Passed last but expected first on the screen. Its 900 seconds read as 15' and the extra 180 as
  // + 3', and they don't count towards the 45' and 90' of the halves.
  const warmup: GamePeriod = { type: 'warmup', generic: { id: 'w', order: 0, duration: 900 }, extraDuration: 180 }
  // The away score is left out on purpose of the expected text "2 - 0", where a missing side reads
  // as 0.
  const scored = full.children?.map((period) => ({ ...period, score: { home: 2 } as GamePeriod['score'] }))
  const onPressPeriod = vi.fn()
  const { container } = await show([headedGoal], { onPressPeriod }, [{ ...full, children: scored }, warmup])
  expect(getText(container)).toBe(
    "Timeline | Display compact events | Warm-up | 15' | + 3' | 45'+2' | Reyes Ana | Head | Kiki | Corner | 45' | 2 - 0 | No game event in this period | 90' | 2 - 0",
  )
  await page.getByText("90'").click()
  expect(onPressPeriod).toHaveBeenCalledOnce()
})

test('the dense display leaves details out and is remembered', async () => {
  // Without children only the scorer's own fields remain. The own goal must survive the switch to
  // the dense display, while the head and the corner disappear.
  const ownGoal = { ...headedGoal, props: { adv_player: 'true', body_part: 'head' }, children: [] }
  const { container } = await show([ownGoal])
  expect(getText(container)).toContain("45'+2' | Reyes Ana | Own goal | Head | Corner")
  await page.getByRole('switch').click()
  await expect.poll(() => getText(container)).toContain("45'+2' | Reyes Ana | Own goal | 45'")
  expect(userPreferences.get(DENSE_PREFERENCE)).toBe(true)
})

test('forced, it offers no choice and leaves the remembered one alone', async () => {
  const { container } = await show([headedGoal], { forceSimpleMode: true })
  expect(getText(container)).toMatch(/^Timeline \| 45'\+2' \| Reyes Ana \| Kiki \| 45'/)
  expect(userPreferences.get(DENSE_PREFERENCE)).toBeUndefined()
})

test('a drawing that cannot be read is left out', async () => {
  // No periods are given, so the rows stand in one plain list.
  const events = computeTimeline([headedGoal], descriptors, 'home', 'en-GB', users, [])
  // One drawing is cut off, one holds a script and one isn't an SVG at all. The rows must still
  // show their names, and neither the script nor the paragraph may end up in the page.
  const drawings = ['<svg><path d="M0 0"', '<svg><script>alert(1)</script></svg>', '<p>markup</p>']
  const { container } = await render(
    <Timeline events={drawings.map((iconSvg, id) => ({ ...events[0], id: `${id}`, iconSvg }))} />,
  )
  expect(container.querySelector('script, p')).toBeNull()
  await expect.element(page.getByText('Reyes Ana').last()).toBeVisible()
})
