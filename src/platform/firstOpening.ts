/** Whether this link or notification opens the app for the first time. iPhones tell each of them once. */
export const isFirstOpening = async (_kind: 'link' | 'notification', _id: string) => true
