import { useLegacyGame } from '../LegacyGameContext'
import { LegacyGameEvents } from './LegacyGameEvents'

/** The tab of a game with what has happened in it. */
export const GameEventsRoot = () => <LegacyGameEvents isEditable={useLegacyGame((store) => store.isCoach)} />
