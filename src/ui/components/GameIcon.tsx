/*
 * Draws the ball or medal that stands for a sport. Field hockey is the exception, as it comes from
 * the `Icon` set instead of the drawings.
 */
import { SportId } from '#/model/enums'
import { basketball, football, handball, medal, rugbyBall, volleyball } from '#/ui/icons/sportDrawings'
import { Icon } from './Icon'
import { type SportIconProps, SvgIcon } from './SvgIcon'

/**
 * Football isn't listed because it is the fallback: a missing `sportId` and a sport without an
 * entry here both end up with the football.
 */
const drawings: Record<string, string | undefined> = {
  [SportId.Volleyball]: volleyball,
  [SportId.Rugby]: rugbyBall,
  [SportId.Handball]: handball,
  [SportId.Basketball]: basketball,
  [SportId.Omnisports]: medal,
  [SportId.HealthSport]: medal,
  [SportId.Swimming]: medal,
  [SportId.Equitation]: medal,
  [SportId.Tennis]: medal,
  [SportId.Cycling]: medal,
  [SportId.Surf]: medal,
  [SportId.Judo]: medal,
  [SportId.Escrime]: medal,
  [SportId.Taekwondo]: medal,
  [SportId.Pentathlon]: medal,
  [SportId.Baseball]: medal,
}

/** A game of the sport. */
export const GameIcon = ({ sportId, ...props }: SportIconProps) =>
  sportId === SportId.FieldHockey ? (
    <Icon {...props} name="hockey-sticks" />
  ) : (
    <SvgIcon {...props} xml={drawings[sportId ?? SportId.Football] ?? football} />
  )
