/*
 * Starts the app's services, works out the product from the app's constants and nests the session
 * providers around the screens. AppContextProvider hands the session to a function, which passes
 * it on to SdkContextProvider; the screens inside read it from context.
 */
import { useState } from 'react'
import { retrieveAppProducts } from '#/navigation/editionProducts'
import { guessProductsFromContants, guessProductVariantFromConstants } from '#/platform/appIdentity'
import { AppContextProvider } from '#/session/AppContextProvider'
import { AppStateContextProvider } from '#/session/AppStateContext'
import { ParseContextProvider } from '#/session/ParseContextProvider'
import { SdkContextProvider } from '#/session/SdkContextProvider'
import { ModalManagerContextProvider } from '#/ui/ModalManagerContext'
import { CommonContextProvider } from './CommonContextProvider'
import { DatePlugins } from './DatePlugins'
import { Root } from './Root'
import { startServices } from './startServices'

export const App = () => {
  // The function itself is passed, not its result, so React calls it for the first drawing and
  // keeps the locale it returns.
  const [deviceLocale] = useState(startServices)
  const [appProduct] = useState(() =>
    retrieveAppProducts(guessProductsFromContants(), guessProductVariantFromConstants()),
  )
  // The same element at each change of the session: only what reads the session is drawn again.
  const screens = (
    <CommonContextProvider>
      <Root />
    </CommonContextProvider>
  )
  // The locale stands after the spread session, so it wins over the session's own entry and the
  // device's locale fills in when that is null or undefined. DatePlugins gets the device's locale
  // only.
  return (
    <>
      <DatePlugins locale={deviceLocale} />
      <AppStateContextProvider>
        <ModalManagerContextProvider>
          <ParseContextProvider appProduct={appProduct}>
            <AppContextProvider>
              {(session) => (
                <SdkContextProvider {...session} locale={session.locale ?? deviceLocale}>
                  {screens}
                </SdkContextProvider>
              )}
            </AppContextProvider>
          </ParseContextProvider>
        </ModalManagerContextProvider>
      </AppStateContextProvider>
    </>
  )
}
