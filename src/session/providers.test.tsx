/*
 * Checks that a change made through the app context reaches the SDK context, with locker mode,
 * locale and texts in step. `Session` nests the real providers around a parse value made by hand
 * and passes the session on to `SdkContextProvider`. `Account` sits beneath them all, so its
 * button writes through `useAppContext` and its text reads the outcome back through `useSdk`.
 */
import { useState } from 'react'
import { Pressable, Text } from 'react-native'
import { expect, test } from 'vitest'
import { render } from 'vitest-browser-react'
import { translate } from '#/i18n/toolkit'
import { ModalManagerContextProvider } from '#/ui/ModalManagerContext'
import { type AppContextState, useAppContext } from './AppContext'
import { AppContextProvider } from './AppContextProvider'
import { type FeatureStatus, ParseContext } from './ParseContext'
import { useSdk } from './SdkContext'
import { SdkContextProvider } from './SdkContextProvider'

const Session = ({ features, changes }: { features: FeatureStatus[]; changes: Partial<AppContextState> }) => {
  // Keyed by `featureId`: the third case gives `{ locker_mode: { ... } }`, an empty list gives
  // `{}`. The cast is needed because no other field of the context is filled in.
  const parse = { featureUpdaterMap: Object.fromEntries(features.map((status) => [status.featureId, status])) }
  return (
    <ModalManagerContextProvider>
      <ParseContext value={parse as never}>
        <AppContextProvider>
          {(session) => (
            <SdkContextProvider {...session} locale={session.locale ?? 'en-GB'}>
              <Account changes={changes} />
            </SdkContextProvider>
          )}
        </AppContextProvider>
      </ParseContext>
    </ModalManagerContextProvider>
  )
}

const Account = ({ changes }: { changes: Partial<AppContextState> }) => {
  const { onSetValues } = useAppContext()
  const { lockerModeEnabled, translateLocale, locale } = useSdk()
  return (
    <>
      <Pressable onPress={() => onSetValues(changes)}>
        <Text>Change</Text>
      </Pressable>
      <Text>{`locked ${lockerModeEnabled}, ${locale}, ${translateLocale}`}</Text>
      <Cancel key={locale} />
    </>
  )
}

/** Keeps the text that it was first drawn with. */
const Cancel = () => {
  // The initializer runs once per mount, and `key={locale}` in `Account` forces a new mount for
  // each locale. If the French texts arrived after that mount, 'Cancel' would stay on display and
  // the last expectation would fail.
  const [text] = useState(() => translate('cancel'))
  return <Text>{text}</Text>
}

test.each([
  ['coach', [], true],
  ['scout', [], false],
  ['coach', [{ featureId: 'locker_mode', isDisabled: true }], false],
] as const)('locker mode of a %s with the switches %j', async (profileUserType, features, isLocked) => {
  const screen = await render(
    <Session features={[...features]} changes={{ profileUserType, lockerModeEnabled: true, locale: 'fr-FR' }} />,
  )
  await expect.element(screen.getByText('Cancel')).toBeVisible()
  await expect.element(screen.getByText('locked false, en-GB, en-GB')).toBeVisible()
  await screen.getByText('Change').click()
  await expect.element(screen.getByText(`locked ${isLocked}, fr-FR, fr-FR`)).toBeVisible()
  // The first display in the new language has its texts already.
  await expect.element(screen.getByText('Annuler')).toBeVisible()
})
