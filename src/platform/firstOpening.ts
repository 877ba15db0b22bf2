type Kind = 'link' | 'notification'

/** Whether what opens the app does so for the first time. iPhones tell each link and notification once. */
export const firstOpening = {
  isDue: async (_kind: Kind, _id: string) => true,
  /** From now on it counts as done. */
  finish: async (_kind: Kind, _id: string): Promise<void> => undefined,
}
