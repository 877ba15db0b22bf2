// These would run as a part of the page.
const scriptSchemes = ['javascript:', 'data:', 'vbscript:']

/** Phones know no address without a scheme either. */
export const openAddress = async (address: string) => {
  if (scriptSchemes.includes(new URL(address).protocol)) throw new Error('Not an address to open')
  window.open(address, '_blank', 'noopener')
}
