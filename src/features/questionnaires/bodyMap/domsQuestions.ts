/** The indicators that tell whether the player's muscles are sore, before and after an event. */
export const HAS_DOMS_PRE = '49d9d708-cb0c-42ab-a04f-205a7422b2de'
export const HAS_DOMS_POST = 'd1fca664-f38d-4504-b2a8-5eb707ba954b'

export const isDomsQuestion = (question: { indicatorCategoryId?: string | null } | undefined) =>
  question?.indicatorCategoryId === HAS_DOMS_PRE || question?.indicatorCategoryId === HAS_DOMS_POST
