import { applicationId } from 'expo-application'
import Constants from 'expo-constants'
import { channel, runtimeVersion, updateId } from 'expo-updates'

/** What the build configuration and the running over-the-air update say of this app. */
export const buildFacts = {
  config: Constants.expoConfig,
  applicationId,
  update: { channel, runtimeVersion, id: updateId },
}
