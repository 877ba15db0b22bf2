import { useState } from 'react'
import { retrieveAppProducts } from '#/navigation/editionProducts'
import { Root } from '#/navigation/Root'
import { guessProductsFromContants, guessProductVariantFromConstants } from '#/platform/appIdentity'
import { AppContextProvider } from '#/session/AppContextProvider'
import { AppStateContextProvider } from '#/session/AppStateContext'
import { ParseContextProvider } from '#/session/ParseContextProvider'
import { SdkContextProvider } from '#/session/SdkContextProvider'
import { ModalManagerContextProvider } from '#/ui/ModalManagerContext'
import { CommonContextProvider } from './CommonContextProvider'
import { DatePlugins } from './DatePlugins'
import { startServices } from './startServices'

export const App = () => {
  const [deviceLocale] = useState(startServices)
  const [appProduct] = useState(() =>
    retrieveAppProducts(guessProductsFromContants(), guessProductVariantFromConstants()),
  )
  return (
    <>
      <DatePlugins locale={deviceLocale} />
      <AppStateContextProvider>
        <ModalManagerContextProvider>
          <ParseContextProvider appProduct={appProduct}>
            <AppContextProvider>
              {(session) => (
                <SdkContextProvider {...session} locale={session.locale ?? deviceLocale}>
                  <CommonContextProvider>
                    <Root />
                  </CommonContextProvider>
                </SdkContextProvider>
              )}
            </AppContextProvider>
          </ParseContextProvider>
        </ModalManagerContextProvider>
      </AppStateContextProvider>
    </>
  )
}
