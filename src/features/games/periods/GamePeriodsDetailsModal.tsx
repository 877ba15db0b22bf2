/*
 * Puts the periods editor into a full-screen modal and keeps it above the keyboard. A request to
 * close goes to the editor's `leave` first; `onCloseModal` is called from there.
 */
import { type ReactNode, useRef } from 'react'
import { View } from 'react-native'
import type { GameV2 } from '#/club/games/gameRecords'
import { FullScreenModal } from '#/ui/components/FullScreenModal'
import { SafeArea } from '#/ui/components/SafeArea'
import { useKeyboardHeight } from '#/ui/components/useKeyboardHeight'
import { FLEX1 } from '#/ui/theme/layout'
import { GamePeriodsDetails, type PeriodsDetailsHandle } from './GamePeriodsDetails'

type Props = { game: GameV2; onCloseModal: () => void }

/** Shows the periods of a game over its screen, open as long as it is mounted. */
export const GamePeriodsDetailsModal = ({ game, onCloseModal }: Props) => {
  // Null until the editor is mounted; a close request before that does nothing.
  const details = useRef<PeriodsDetailsHandle>(null)
  return (
    <FullScreenModal isOpen avoidAndroidStatusBar onClose={() => details.current?.leave()}>
      <SafeArea isFullScreen>
        <AboveKeyboard>
          <GamePeriodsDetails ref={details} game={game} onClose={onCloseModal} />
        </AboveKeyboard>
      </SafeArea>
    </FullScreenModal>
  )
}

/**
 * A component of its own, so a change of keyboard height renders this padding again and not the
 * whole modal.
 */
const AboveKeyboard = ({ children }: { children: ReactNode }) => (
  <View style={[FLEX1, { paddingBottom: useKeyboardHeight() }]}>{children}</View>
)
