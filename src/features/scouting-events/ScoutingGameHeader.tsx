import type { EventVideoType } from '#/model/enums'

type Props = {
  /** The game in the feed of sports data. */
  gameFixtureId?: string
  videoType?: EventVideoType | string | null
  gameLabel?: string | null
  gameStartDate?: string | null
  forceDisplayVideo?: boolean
  isViewVisible?: boolean
  onLockPortrait: (isLocked: boolean) => void
}

/** The video of a game. */
export const ScoutingGameHeader = (_props: Props) => null
