import { useSdk } from '#/session/SdkContext'

/** Above and below the agenda's cards. */
export const CARD_MARGIN = 8

const oneRowHeight = 155
const buttonRowHeight = 44

/**
 * Kept free from the start, so that what is below doesn't move when the events arrive. Players often have two rows of
 * buttons on a card: whether they come, and a questionnaire.
 */
export const useTodayStripHeight = () => {
  const { profileUserType } = useSdk()
  return profileUserType === 'player' ? oneRowHeight + buttonRowHeight : oneRowHeight
}
