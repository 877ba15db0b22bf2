/*
 * Passes its props to Stack with `horizontal` preset, which a caller's own value overrides.
 */
import { Stack, type StackProps } from './Stack'

export const HStack = (props: StackProps) => <Stack horizontal {...props} />
