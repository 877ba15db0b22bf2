/*
 * Connects the version button to the app context, leaving only the text colour to the caller.
 */
import { useAppContext } from '#/session/AppContext'
import { DebugButtonVersion } from './DebugButtonVersion'

/** The app's version. Developers change the session from here. */
export const AppVersion = ({ textColor }: { textColor?: string }) => {
  // The button spells two of its props with a double n, so these values change name on the way.
  const { isQA, isImpersonated, onSwitchEnv, onConnectMe, onSetIsImpersonated } = useAppContext()
  return (
    <DebugButtonVersion
      textColor={textColor}
      isQA={isQA}
      isImpersonnated={isImpersonated}
      onSwitchEnv={onSwitchEnv}
      onConnectMe={onConnectMe}
      onSetIsImpersonnated={onSetIsImpersonated}
    />
  )
}
