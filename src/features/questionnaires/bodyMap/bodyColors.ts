/*
 * Gives each body type one colour for buttons and list entries and another for its points.
 */
import { kvColor } from '#/ui/theme/kvColor'
import type { BodyType } from './bodyParts'

export const buttonColors: Record<BodyType, string> = { MUSCULAIRE: '#66bb6a', ARTICULATION: '#29b6f6' }

export const pointColors: Record<BodyType, string> = {
  MUSCULAIRE: kvColor.green.main,
  ARTICULATION: kvColor.blue.main,
}
