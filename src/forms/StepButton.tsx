import { Button, type ButtonProps } from '#/ui/components/Button'
import { useSecondTapPause } from '#/ui/components/useSecondTapPause'

/** Leads from one step of a form to another, or ends it. Give each step its own: it waits for a second tap to pass. */
export const StepButton = ({ onPress, ...props }: ButtonProps) => {
  const isPausing = useSecondTapPause()
  // Without a press it looks the same.
  return <Button borderRadius="full" {...props} onPress={isPausing ? null : onPress} />
}
