import { Icon } from './Icon'

export const NotesIcon = ({ size, color }: { size?: number; color?: string }) => (
  <Icon name="note-multiple-outline" size={size} color={color} />
)
