import dayjs from 'dayjs'
import { useSdk } from '#/session/SdkContext'
import { MatchVideo, type MatchVideoProps } from './MatchVideo'

type Props = Omit<MatchVideoProps, 'gameFixtureId'> & {
  /** The game in the feed of sports data. */
  gameFixtureId?: string
  gameStartDate?: string | null
}

/** Nothing is recorded or sent before the day of the game. */
const isSoon = (date: string | null | undefined) =>
  Boolean(date) && dayjs(date).isBefore(dayjs().endOf('day').add(4, 'hour'))

/** The video of a game above its tabs. */
export const ScoutingGameHeader = ({ gameFixtureId, gameStartDate, ...props }: Props) => {
  const { featureAccess } = useSdk()
  if (!featureAccess.scouting.live || !gameFixtureId || !isSoon(gameStartDate)) return null
  return <MatchVideo key={gameFixtureId} gameFixtureId={gameFixtureId} {...props} />
}
