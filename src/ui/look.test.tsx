/*
 * Renders a broad sample of the UI components in a real browser and saves one screenshot for the
 * light theme and one for the dark. It compares nothing: a run fails only when rendering or taking
 * the picture throws, so the pictures have to be looked at. The sample is one static tree, and a
 * wrapper puts it into a theme and a frame of phone width. Each run goes through the same steps:
 * render, wait, shoot.
 */
import { View } from 'react-native'
import { test } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { generateTheme } from '#/ui/theme/generateTheme'
import { ThemeContext } from '#/ui/theme/ThemeContext'
import { Avatar } from './components/Avatar'
import { Button } from './components/Button'
import { Card } from './components/Card'
import { Divider } from './components/Divider'
import { EmptyComponent } from './components/EmptyComponent'
import { Grid } from './components/Grid'
import { Heading } from './components/Heading'
import { HStack } from './components/HStack'
import { IconButton } from './components/IconButton'
import { Skeleton } from './components/Skeleton'
import { Spinner } from './components/Spinner'
import { Stack } from './components/Stack'
import { Typography } from './components/Typography'

/**
 * Builds the theme with the app's own generateTheme, so a change of its colour rules shows in the
 * pictures. The two palettes differ in their primary and secondary colours as well as in the dark
 * flag.
 */
const themed = (isDark: boolean, children: React.ReactNode) => {
  const theme = generateTheme(
    isDark
      ? { isDark, primary: '#f44336', secondary: '#ffffff' }
      : { isDark, primary: '#232153', secondary: '#d50000' },
  )
  // The components read their theme from this context, so it must surround all of them. The cast
  // to never turns off type checking of the value: a field that a component needs and that is
  // absent here shows up as undefined at run time, not as a compile error. getSpacing counts in
  // steps of 4, so getSpacing(2) is 8; the default covers undefined and the ?? covers null, both
  // giving 4.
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

/**
 * Holds the variants, sizes and states side by side, with texts chosen for their length: one
 * wraps, one is cut off, and one button label is too long for its line. The press handlers are
 * empty because nothing is pressed here. A new variant is covered only once it is added to this
 * tree.
 */
const Kit = () => (
  <Stack spacing={2}>
    <Card>
      <Heading>Training on Tuesday</Heading>
      <Typography sub>Secondary line, 18:30</Typography>
      <Typography>Body text that is long enough to wrap onto a second line on a narrow phone screen.</Typography>
      <Typography isTruncated color="primary">
        A single line that is cut off because it is much longer than the card is wide
      </Typography>
    </Card>
    <HStack spacing={2}>
      <Button onPress={() => {}}>Save</Button>
      <Button onPress={() => {}} variant="half-contained">
        Half
      </Button>
      <Button onPress={() => {}} variant="outlined" borderRadius="full" startIconName="plus">
        Pill
      </Button>
      <Button onPress={() => {}} variant="ghost" endIconName="chevron-right">
        Ghost
      </Button>
      <Button onPress={() => {}} variant="underline">
        Link
      </Button>
      <Button onPress={() => {}} loading>
        Loading
      </Button>
      <Button disabled onPress={() => {}}>
        Disabled
      </Button>
      <Button onPress={() => {}} notSelected>
        Not selected
      </Button>
      <Button onPress={() => {}} isSmall displayDot variant="outlined" startIconName="filter-variant">
        Small
      </Button>
      <Button onPress={() => {}} color="#F06424">
        Orange
      </Button>
      <Button onPress={() => {}} color="text">
        Text
      </Button>
    </HStack>
    <Button onPress={() => {}} borderRadius="full" startIconName="account-plus">
      A very long label that does not fit on one line of a phone and so has to wrap
    </Button>
    <HStack spacing={2}>
      <IconButton iconName="plus" onPress={() => {}} />
      <IconButton iconName="close" variant="ghost" onPress={() => {}} />
      <IconButton iconName="pencil" variant="outlined" size="sm" onPress={() => {}} />
      <IconButton iconName="delete" size="xs" onPress={() => {}} />
      <IconButton
        iconName="filter-variant"
        variant="ghost"
        displayedNumber={3}
        displayNumberBackground
        onPress={() => {}}
      />
      <IconButton iconName="sync" loading onPress={() => {}} />
      <IconButton iconName="bell-ring" displayDot variant="half-contained" onPress={() => {}} />
    </HStack>
    <HStack spacing={2}>
      <Avatar>M</Avatar>
      <Avatar size="lg" borderWidth={3} borderColor="#22c55e" badgeIconName="check">
        7
      </Avatar>
      <Avatar size="sm" />
      <Avatar
        size="md"
        bgColor="#fdba74"
        badge={<View style={{ width: 10, height: 10, borderRadius: 5, backgroundColor: 'red' }} />}
      >
        ab
      </Avatar>
      <Spinner />
    </HStack>
    <Card onPress={() => {}}>
      <Typography>Pressable card</Typography>
      <Divider enabledMargin />
      <Typography color="sub">More</Typography>
    </Card>
    <Grid container spacing={8}>
      <Grid item xs={6}>
        <Skeleton />
      </Grid>
      <Grid item xs={6}>
        <Skeleton />
      </Grid>
      <Grid item xs={12}>
        <Skeleton height={2} disabledBorderRadius endColor="primary" />
      </Grid>
    </Grid>
    <EmptyComponent />
  </Stack>
)

// Runs once per theme; the flag also picks the file name, so the two runs don't overwrite each
// other's picture.
test.each([false, true])('look dark=%s', async (isDark) => {
  await render(themed(isDark, <Kit />))
  // A fixed pause before the picture. Nothing checks that the page has settled, so whatever takes
  // longer than 1.2 seconds is caught half done.
  await new Promise((r) => setTimeout(r, 1200))
  // A failure is thrown again with its message and its serialised fields in one line, since an
  // Error turned to JSON alone would lose its message.
  await page.screenshot({ path: `../../.data/kit/kit-${isDark ? 'dark' : 'light'}.png` }).catch((e) => {
    throw new Error('SHOT ' + String(e?.message ?? e) + JSON.stringify(e))
  })
})
