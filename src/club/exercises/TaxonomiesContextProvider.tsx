/*
 * Runs the taxonomies store on the inputs it is given and shares it with its children, with state
 * and actions side by side in one flat value for `useTaxonomies` to select from.
 */
import type { ReactNode } from 'react'
import { StoreProvider } from '#/store/storeContext'
import { useLocalStore } from '#/store/useLocalStore'
import { TaxonomiesContext } from './TaxonomiesContext'
import { configTaxonomies, type TaxonomiesInputs } from './taxonomiesStore'

export const TaxonomiesContextProvider = ({ children, ...inputs }: TaxonomiesInputs & { children: ReactNode }) => {
  const { state, actions, ...maps } = useLocalStore(configTaxonomies, inputs)
  return (
    <StoreProvider context={TaxonomiesContext} value={{ ...state, ...actions, ...maps }}>
      {children}
    </StoreProvider>
  )
}
