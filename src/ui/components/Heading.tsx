/*
 * Typography preset as a bold, medium-sized heading; the caller's props override each preset.
 */
import { Typography, type TypographyProps } from './Typography'

export const Heading = (props: TypographyProps) => <Typography bold fontSize="md" role="heading" {...props} />
