/** A query may also stand alone, without the "?" before its first name. */
const secretInAddress = /\b((?:token|refresh|refreshToken|jwtToken|jwt)=)[^&#\s"']+/gi

/** Who has been to the doctor. */
const patientInAddress = /\/users\/[^/\s]+\/(injuries-v2|allergies)[^\s"']*/gi
const treatedInAddress = /\/(treatments\/list|rehab-plan\/users)\/[^\s"']*/gi

/** Takes tokens and patients out of the addresses in a text. */
export const hideSecrets = (text: string) =>
  text.replace(secretInAddress, '$1***').replace(patientInAddress, '/users/***/$1').replace(treatedInAddress, '/$1/***')
