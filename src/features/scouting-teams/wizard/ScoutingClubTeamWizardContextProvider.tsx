/*
 * Creates the store of a club or team wizard and offers it to the components below. The wizard's
 * inputs are joined with session data and navigator callbacks for the store's actions, while the
 * context value leaves those extras out.
 */
import type { ReactNode } from 'react'
import { useScouting } from '#/club/scouting/ScoutingContext'
import { useNavigatorContext } from '#/navigation/NavigatorContext'
import { useSdk } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { useLocalStore } from '#/store/useLocalStore'
import { clubTeamWizardConfig } from './clubTeamWizardStore'
import { type ClubTeamWizardInputs, ScoutingClubTeamWizardContext } from './ScoutingClubTeamWizardContext'

type Props = ClubTeamWizardInputs & { children: ReactNode }

export const ScoutingClubTeamWizardContextProvider = ({ children, ...inputs }: Props) => {
  const { dao, accountSubscriptionId, sportId } = useSdk()
  const onLazyGetCountries = useScouting((scouting) => scouting.onLazyGetCountries)
  const { onSetReloadAccountClubs, onSetReloadScoutingTeamId, onSetCreatedTeamOrClubDatabase } = useNavigatorContext()
  // The rest, maps, carries the loadingMap and errorMap that the components read.
  const { state, actions, ...maps } = useLocalStore(clubTeamWizardConfig, {
    ...inputs,
    dao,
    accountSubscriptionId,
    sportId,
    onLazyGetCountries,
    onSetReloadAccountClubs,
    onSetReloadScoutingTeamId,
    onSetCreatedTeamOrClubDatabase,
  })
  // The inputs are spread first, so state or actions would win over an input of the same name.
  return (
    <StoreProvider context={ScoutingClubTeamWizardContext} value={{ ...inputs, ...state, ...actions, ...maps }}>
      {children}
    </StoreProvider>
  )
}
