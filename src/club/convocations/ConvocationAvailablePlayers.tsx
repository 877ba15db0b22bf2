/*
 * Connects the sheet for picking players to its local store, the account's filters and the
 * surrounding wizard. The view gets the store's state and actions; this component adds the choice
 * of filter values and the step to the next panel. Moving on happens in two stages: the selection
 * is sent at once, the wizard follows after a short delay.
 */
import { useContext, useEffect, useEffectEvent, useState } from 'react'
import { useAccount } from '#/club/account/AccountContext'
import { WizardContext } from '#/forms/WizardContext'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { ConvocationAvailablePlayersView } from './ConvocationAvailablePlayersView'
import type { ConvocationPlayerRowProps } from './ConvocationPlayerRow'
import { filterFiltersValues } from './convocationFilterRules'
import { type AvailablePlayersInputs, configConvocationAvailablePlayers } from './convocationStores'

type Props = AvailablePlayersInputs &
  Pick<ConvocationPlayerRowProps, 'renderPlayerSubInfo'> & {
    isOpen: boolean
    isEditing?: boolean
    playerTeamIds?: string[]
  }

/**
 * Milliseconds between sending the selection and moving the wizard.
 */
const closingTime = 200

/** The sheet in which the players of an event are picked. */
export const ConvocationAvailablePlayers = (props: Props) => {
  const { players, selectedPlayerMap, playerTeamIds, hasFilter, isEditing } = props
  const { sportId, isRefereeAccount } = useSdk()
  const accountFilters = useAccount((account) => account.accountFilters)
  const { visiblePanels, activePanelIndex, onDone, onNext } = useContext(WizardContext)
  const { state, actions } = useLocalStore(configConvocationAvailablePlayers, props)
  // Setting it again while it is true changes nothing, so a double tap starts one timer and moves
  // one step.
  const [isMovingOn, setIsMovingOn] = useState(false)
  const isLastPanel = activePanelIndex === visiblePanels.length - 1

  // The wizard's step must already know of the players that were just sent.
  const moveOn = useEffectEvent(() => {
    setIsMovingOn(false)
    if (isLastPanel) onDone?.()
    else onNext()
  })
  useEffect(() => {
    if (!isMovingOn) return
    const timer = setTimeout(() => moveOn(), closingTime)
    // Closing the whole screen in the meantime cancels the step.
    return () => clearTimeout(timer)
  }, [isMovingOn])

  // Offered while nobody is selected yet, outside editing, and if the wizard has more than this
  // panel. With two panels and the second active, the step is "done".
  const isFirstChoice = !isEditing && Object.keys(selectedPlayerMap).length === 0 && visiblePanels.length > 1
  return (
    <ConvocationAvailablePlayersView
      {...state}
      {...actions}
      isOpen={props.isOpen}
      onClose={props.onClose}
      hasPlayers={players.length > 0}
      teamId={props.teamId}
      sportId={sportId}
      filtersValues={
        hasFilter
          ? filterFiltersValues(accountFilters, playerTeamIds, players, sportId, isRefereeAccount)
          : accountFilters
      }
      renderPlayerSubInfo={props.renderPlayerSubInfo}
      wizardStep={isFirstChoice ? (isLastPanel ? 'done' : 'next') : null}
      onSendAndMoveOn={() => {
        // Send first: the wizard's step later reads the selection this call hands over.
        actions.onSendSelectedPlayers()
        setIsMovingOn(true)
      }}
    />
  )
}
