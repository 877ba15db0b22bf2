/*
 * Builds the store of one consultation and shares it with the children. It gathers what the store
 * depends on from the session, the navigator, the medical data and the players, and passes it all
 * in as props. A change of medicalNavigator among them is what makes the store take over or reread
 * the consultation.
 */
import type { ReactNode } from 'react'
import { useMedical } from '#/club/medical/MedicalContext'
import { usePlayers } from '#/club/players/PlayersContext'
import { useNavigatorContext } from '#/navigation/NavigatorContext'
import { useSdk } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { useLocalStore } from '#/store/useLocalStore'
import { MedicalConsultationContext } from './ConsultationContext'
import { medicalConsultationCtx } from './consultationStore'

type Props = { userId: string; consultationId: string; onGoBack: () => void; children: ReactNode }

export const MedicalConsultationContextProvider = ({ userId, consultationId, onGoBack, children }: Props) => {
  const { dao, accountSubscriptionId } = useSdk()
  const { medicalNavigator, onSetMedicalViewState } = useNavigatorContext()
  const onLazyGetMedicalData = useMedical((medical) => medical.onLazyGetMedicalData)
  const onLazyGetPlayers = usePlayers((players) => players.onLazyGetPlayers)
  const { state, actions, ...maps } = useLocalStore(medicalConsultationCtx, {
    userId,
    consultationId,
    onGoBack,
    dao,
    accountSubscriptionId,
    medicalNavigator,
    onSetMedicalViewState,
    onLazyGetMedicalData,
    onLazyGetPlayers,
  })
  // The maps carry loadingMap and errorMap, which the loader reads. The two ids come last, since
  // they are props and not part of the store's state.
  return (
    <StoreProvider
      context={MedicalConsultationContext}
      value={{ ...state, ...actions, ...maps, userId, consultationId }}
    >
      {children}
    </StoreProvider>
  )
}
