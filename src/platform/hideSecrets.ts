const secretInAddress = /([?&](?:token|refresh|refreshToken|jwtToken)=)[^&#\s"']+/gi

/** Takes tokens out of the addresses in a text. */
export const hideSecrets = (text: string) => text.replace(secretInAddress, '$1***')
