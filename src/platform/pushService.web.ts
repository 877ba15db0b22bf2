/** A browser gets no push notifications. */
export const pushService = {
  isAvailable: () => false,
  prepareChannel: async () => null,
  isPermitted: async () => false,
  askPermission: async () => false,
  getToken: async (_projectId: string | undefined): Promise<string> => {
    throw new Error('A browser has no push token')
  },
  stop: async () => undefined,
}
