/*
 * Looks up a drawing by sport and falls back to a general glyph of several people when the sport
 * has none.
 */
import { SportId } from '#/model/enums'
import { fencer, horse, judoka, surfboard, teamPlayer } from '#/ui/icons/sportDrawings'
import { Icon } from './Icon'
import { type SportIconProps, SvgIcon } from './SvgIcon'

/**
 * Many sports share `teamPlayer`; the `undefined` in the type makes readers handle a sport that is
 * not listed.
 */
const drawings: Record<string, string | undefined> = {
  [SportId.Handball]: teamPlayer,
  [SportId.Football]: teamPlayer,
  [SportId.Volleyball]: teamPlayer,
  [SportId.FieldHockey]: teamPlayer,
  [SportId.Rugby]: teamPlayer,
  [SportId.Omnisports]: teamPlayer,
  [SportId.HealthSport]: teamPlayer,
  [SportId.Swimming]: teamPlayer,
  [SportId.Futsal]: teamPlayer,
  [SportId.Basketball]: teamPlayer,
  [SportId.Baseball]: teamPlayer,
  [SportId.Equitation]: horse,
  [SportId.Judo]: judoka,
  [SportId.Surf]: surfboard,
  [SportId.Escrime]: fencer,
}

/** The players of the sport. */
export const PlayerIcon = ({ sportId, ...props }: SportIconProps) => {
  // A missing `sportId` skips the lookup, so it ends at the same glyph as an unlisted sport.
  const drawing = sportId && drawings[sportId]
  return drawing ? <SvgIcon {...props} xml={drawing} /> : <Icon {...props} name="account-multiple-outline" />
}
