// A browser has no protected store: secrets live as long as the tab, so that a reload stays signed in and no secret
// stays behind.
export const secureStore = {
  isAvailable: async () => typeof sessionStorage !== 'undefined',
  read: async (key: string): Promise<string | null> => sessionStorage.getItem(key),
  write: async (key: string, text: string) => sessionStorage.setItem(key, text),
  remove: async (key: string) => sessionStorage.removeItem(key),
}
