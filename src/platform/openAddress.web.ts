// These would run as a part of the page.
const scriptSchemes = ['javascript:', 'data:', 'vbscript:']

/** Phones know no address without a scheme either. */
export const canOpenAddress = async (address: string) =>
  URL.canParse(address) && !scriptSchemes.includes(new URL(address).protocol)

export const openAddress = async (address: string) => {
  window.open(address, '_blank', 'noopener')
}
