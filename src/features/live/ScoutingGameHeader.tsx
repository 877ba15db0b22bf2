import dayjs from 'dayjs'
import type { Maybe } from '#/model/Maybe'
import { useSdk } from '#/session/SdkContext'
import { useToday } from '#/session/useToday'
import { ScoutingGameVideoPlayer, type ScoutingGameVideoPlayerProps } from './ScoutingGameVideoPlayer'

type Props = Omit<ScoutingGameVideoPlayerProps, 'gameFixtureId'> & {
  /** The game in the feed of sports data. */
  gameFixtureId?: string
  gameStartDate?: string | null
}

/** Nothing is recorded or sent before the day of the game. */
const isSoon = (date: Maybe<string>, today: string) =>
  Boolean(date) && dayjs(date).isBefore(dayjs(today).endOf('day').add(4, 'hour'))

/** The video of a game above its tabs. */
export const ScoutingGameHeader = ({ gameFixtureId, gameStartDate, ...props }: Props) => {
  const { featureAccess } = useSdk()
  const today = useToday()
  if (!featureAccess.scouting.live || !gameFixtureId || !isSoon(gameStartDate, today)) return null
  return <ScoutingGameVideoPlayer key={gameFixtureId} gameFixtureId={gameFixtureId} {...props} />
}
