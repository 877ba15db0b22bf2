/** Whether it opens a page or a file of the web. Addresses of other kinds could start a call, or another app. */
export const isWebAddress = (address: string | null | undefined): address is string =>
  /^https?:\/\//i.test(address ?? '')
