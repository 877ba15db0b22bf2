/*
 * Shows the app's version in small centred text, followed by the build number in brackets when
 * there is one.
 */
import { AppIdentity } from '#/session/appIdentity'
import { Typography } from '#/ui/components/Typography'

export const AppVersion = ({ textColor }: { textColor?: string }) => {
  const buildNumber = AppIdentity.getBuildNumber()
  return (
    <Typography fontSize="xs" textAlign="center" color={textColor}>
      {AppIdentity.getVersion()}
      {buildNumber && ` (${buildNumber})`}
    </Typography>
  )
}
