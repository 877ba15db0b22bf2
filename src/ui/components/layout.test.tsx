/*
 * Renders the layout components in a browser and compares measured boxes and shown texts with
 * numbers worked out by hand. The grid and stack tests pin their container to the top of the page,
 * so that positions can be compared as they are. The tests of ViewWrapper check which of its
 * states wins and how a refresh and an exit behave while it loads.
 */
import { useState } from 'react'
import { Text, View } from 'react-native'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { Grid } from './Grid'
import { Stack } from './Stack'
import { ViewWrapper, type ViewWrapperProps } from './ViewWrapper'

const getBox = (text: string) => {
  // Nothing is rounded here, so the exact comparisons below hold only while the layout falls on
  // whole pixels.
  const { left, top, width } = page.getByText(text).element().getBoundingClientRect()
  return [left, top, width]
}

test('the grid shares its width, wraps and hides by the window’s width', async () => {
  await render(
    <View style={{ position: 'absolute', left: 0, top: 0, width: 331 }}>
      <Grid container spacing={8}>
        {['one', 'two', 'three'].map((name) => (
          <Grid key={name} item xs={4}>
            <Text style={{ height: 20 }}>{name}</Text>
          </Grid>
        ))}
        <Grid item xs={6} md={false}>
          <Text>hidden on phones</Text>
        </Grid>
        <Grid item xs={12} lg={6}>
          <Text>last</Text>
        </Grid>
      </Grid>
    </View>,
  )
  // A size of 4 out of 12 columns gets 110 whole pixels of the 331. Half of the spacing of 8 comes
  // off each inner side: the outer items keep 106, the middle one 102, and the third begins at 220
  // + 4 = 224.
  await expect.poll(() => getBox('one')).toEqual([0, 0, 106])
  expect(getBox('two')).toEqual([114, 0, 102])
  expect(getBox('three')).toEqual([224, 0, 106])
  // The line above is 20 high and the gap adds 8. The hidden item takes no room, and 'last' keeps
  // its 12 columns because the window is narrower than lg.
  expect(getBox('last')).toEqual([0, 28, 331])
  expect(page.getByText('hidden on phones').query()).toBeNull()
})

test('a stack spaces mapped children too, and none after the last', async () => {
  await render(
    <Stack spacing={2} style={{ position: 'absolute', top: 0 }}>
      {null}
      <Text style={{ height: 10 }}>first</Text>
      {['second', 'third'].map((name) => (
        <Text key={name} style={{ height: 10 }}>
          {name}
        </Text>
      ))}
    </Stack>,
  )
  // Each top is the one before plus a height of 10 and a gap of 8; the null child adds no gap.
  expect(['first', 'second', 'third'].map((name) => getBox(name)[1])).toEqual([0, 18, 36])
  // The last child ends at 36 + 10, so a trailing gap would make this 54.
  expect(page.getByText('first').element().parentElement?.parentElement?.clientHeight).toBe(46)
})

/**
 * Each row drops the flag that won in the row before, which fixes the precedence: loading, error,
 * empty, content.
 */
const states: [ViewWrapperProps, string][] = [
  [{ isLoading: true, showError: true, isEmpty: true }, 'loading'],
  [{ showError: true, isEmpty: true }, 'error'],
  [{ isEmpty: true }, 'empty'],
  [{}, 'content'],
]

test.each(states)('a screen shows one thing: %o', async (props, shown) => {
  const screen = await render(
    <ViewWrapper
      {...props}
      renderLoading={<Text>loading</Text>}
      renderError={<Text>error</Text>}
      renderEmpty={<Text>empty</Text>}
    >
      <Text>content</Text>
    </ViewWrapper>,
  )
  expect(screen.container.textContent).toBe(shown)
})

test('the content stays while it is refreshed, and a failed refresh ends as well', async () => {
  // Filled in by reload, so that the test decides when the refresh fails.
  let fail = () => {}
  const Screen = () => {
    const [isLoading, setIsLoading] = useState(false)
    const reload = () => {
      // Never set back to false: once the refresh is over, the loading view has to take the place
      // of the content.
      setIsLoading(true)
      return new Promise((_, reject) => {
        fail = () => reject(new Error('offline'))
      })
    }
    return (
      <ViewWrapper hasScrollView onRefresh={reload} isLoading={isLoading} renderLoading={<Text>loading</Text>}>
        <Text>content</Text>
      </ViewWrapper>
    )
  }
  await render(<Screen />)
  const refresh = page.getByRole('button', { name: 'reload' })
  ;(refresh.element() as HTMLElement).click()
  await expect.element(page.getByRole('progressbar')).toBeVisible()
  await expect.element(page.getByText('content')).toBeVisible()
  fail()
  // The rejected promise ended the refresh, so the flag that is still set now counts as ordinary
  // loading.
  await expect.element(page.getByText('loading')).toBeVisible()
})

test('what has a way out of its error can be left while it loads', async () => {
  const onExit = vi.fn()
  await render(<ViewWrapper isLoading errorProps={{ onExit }} />)
  await page.getByRole('button', { name: 'Close' }).click()
  expect(onExit).toHaveBeenCalledOnce()
})
