import { useState } from 'react'
import { View } from 'react-native'
import { expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { alert } from '#/platform/alert'
import { generateTheme } from '#/ui/theme/generateTheme'
import { ThemeContext } from '#/ui/theme/ThemeContext'
import { Button } from './components/Button'
import { FullScreenModal } from './components/FullScreenModal'
import { Modal } from './components/Modal'
import { Slide } from './components/Slide'
import { SlideActions } from './components/SlideActions'
import { Typography } from './components/Typography'

const wait = (ms: number) => new Promise((r) => setTimeout(r, ms))
const shot = (name: string) => page.screenshot({ path: `../../.data/kit/${name}.png` })
const Themed = ({ isDark, children }: { isDark: boolean; children: React.ReactNode }) => {
  const theme = generateTheme(
    isDark
      ? { isDark, primary: '#f44336', secondary: '#ffffff' }
      : { isDark, primary: '#232153', secondary: '#d50000' },
  )
  return (
    <ThemeContext.Provider
      value={
        { ...theme, getSpacing: (n = 1) => 4 * (n ?? 1), colorSchemeMode: 'dark', profileThemeEnabled: false } as never
      }
    >
      <View style={{ width: 390, minHeight: 844, padding: 12, backgroundColor: theme.background.default }}>
        {children}
      </View>
    </ThemeContext.Provider>
  )
}
const options = [
  { id: 't', type: 'title' as const, text: 'Game' },
  { id: 1, text: 'Edit', iconName: 'pencil' },
  { id: 2, text: 'Share with the staff', subText: 'They get a message', iconName: 'share-variant', selected: true },
  { id: 'd', type: 'divider' as const },
  { id: 3, text: 'Delete', iconName: 'delete', color: '#dc2626' },
  { id: 4, text: 'Archive', iconName: 'file', disabled: true },
  { id: 5, text: 'Loading', iconName: 'file', loading: true },
]
test.each([false, true])('look dark=%s', async (isDark) => {
  const name = isDark ? 'dark' : 'light'
  const close = () => {}
  const screen = await render(
    <Themed isDark={isDark}>
      <Typography>Behind</Typography>
      <SlideActions
        isOpen
        onClose={close}
        title="Actions of the game"
        options={options}
        renderFooter={<Button onPress={close}>Close</Button>}
      />
    </Themed>,
  )
  await wait(600)
  await shot(`actions-${name}`)
  await screen.rerender(
    <Themed isDark={isDark}>
      <Typography>Behind</Typography>
      <Modal
        isOpen
        onClose={close}
        title="A title of a dialog that is quite long and needs two lines"
        renderFooter={() => (
          <Button flex={1} onPress={close}>
            Save
          </Button>
        )}
      >
        <Typography>{'Some text in the body of the dialog. '.repeat(80)}</Typography>
      </Modal>
    </Themed>,
  )
  await wait(600)
  await shot(`modal-${name}`)
  await screen.rerender(
    <Themed isDark={isDark}>
      <Typography>Behind</Typography>
      <Slide isOpen onClose={close} title="Long sheet" isLoading>
        <Typography>{'Some text in the body of the dialog. '.repeat(180)}</Typography>
      </Slide>
    </Themed>,
  )
  await wait(600)
  await shot(`slide-${name}`)
  alert('Delete the game?', 'This cannot be undone.', [
    { text: 'Cancel', style: 'cancel' },
    { text: 'Delete', style: 'destructive' },
  ])
  await wait(100)
  await shot(`alert-${name}`)
  await page.getByRole('button', { name: 'Cancel' }).click()
  await screen.rerender(
    <Themed isDark={isDark}>
      <FullScreenModal isOpen onClose={close} avoidAndroidStatusBar>
        <Typography>Full</Typography>
      </FullScreenModal>
    </Themed>,
  )
  await wait(600)
  await userEvent.keyboard('{Tab}')
  await shot(`full-${name}`)
})
