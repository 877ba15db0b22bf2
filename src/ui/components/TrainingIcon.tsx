/*
 * Picks the drawing for a training from a table keyed by sport and hands it to `SvgIcon`; without
 * a sport, or with one the table lacks, it is the cone.
 */
import { SportId } from '#/model/enums'
import { cone, dumbbell, foils, judoGrip, jump, wave } from '#/ui/icons/sportDrawings'
import { type SportIconProps, SvgIcon } from './SvgIcon'

const drawings: Record<string, string | undefined> = {
  [SportId.Equitation]: jump,
  [SportId.Surf]: wave,
  [SportId.Omnisports]: dumbbell,
  [SportId.HealthSport]: dumbbell,
  [SportId.Swimming]: dumbbell,
  [SportId.Judo]: judoGrip,
  [SportId.Escrime]: foils,
}

/** A training of the sport. */
export const TrainingIcon = ({ sportId, ...props }: SportIconProps) => (
  <SvgIcon {...props} xml={(sportId && drawings[sportId]) || cone} />
)
