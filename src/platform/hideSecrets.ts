const secretInAddress = /([?&](?:token|refresh|refreshToken|jwtToken)=)[^&#\s"']+/gi

/** Who has been to the doctor. */
const patientInAddress = /\/users\/[^/\s]+\/(injuries-v2|allergies)[^\s"']*/gi

/** Takes tokens and patients out of the addresses in a text. */
export const hideSecrets = (text: string) =>
  text.replace(secretInAddress, '$1***').replace(patientInAddress, '/users/***/$1')
