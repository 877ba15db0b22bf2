import { cloneElement } from 'react'
import type { ColoredIcon } from './Button'
import { Icon } from './Icon'

type Props = { icon?: string | ColoredIcon | null; size: number; color: string }

/** A glyph by its name, or a drawing in the same colour and size. */
export const AnyIcon = ({ icon, size, color }: Props) => {
  if (!icon) return null
  return typeof icon === 'string' ? <Icon name={icon} size={size} color={color} /> : cloneElement(icon, { color, size })
}
