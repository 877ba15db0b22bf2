import { kvColor } from '#/ui/theme/kvColor'
import type { BodyType } from './bodyParts'

export const buttonColors: Record<BodyType, string> = { MUSCULAIRE: '#66bb6a', ARTICULATION: '#29b6f6' }

/** `text` can be read on the page; `text` of the dark theme is the type's own colour. */
export const pointColors: Record<BodyType, { main: string; text: string }> = {
  MUSCULAIRE: { main: kvColor.green.main, text: '#15803d' },
  ARTICULATION: { main: kvColor.blue.main, text: '#1d4ed8' },
}
