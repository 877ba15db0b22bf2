/*
 * Shows the player list as a stack screen, without tab bar height.
 */
import { PlayersRoot } from './PlayersRoot'

export const PlayersStackRoot = () => <PlayersRoot type="Stack" />
