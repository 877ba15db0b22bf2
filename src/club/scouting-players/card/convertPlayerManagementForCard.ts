import type { CardPlayer } from './ScoutingPlayerCard'

/** As the search among the followed players tells him; the service spells the id this way here. */
export type ManagementPlayer = Omit<CardPlayer, 'korvelUserId' | 'contractEndDate'> & {
  korVelUserId: string
  birthPlace?: string | null
  height?: number | null
  weight?: number | null
  gender?: string | null
}

/** Fields that the record lacks stay absent: the card tells them from empty ones. */
export const convertPlayerManagementForCard = ({ korVelUserId, ...player }: ManagementPlayer): CardPlayer => ({
  ...player,
  korvelUserId: korVelUserId,
})
