/** People leave out the scheme when they type an address. */
export const completeAddress = (link: string) => (link.includes('://') ? link : `https://${link.trim()}`)

/** What stands before the first slash. */
export const extractHost = (link: string) => link.replace(/^.*?:\/\//, '').split('/')[0]
