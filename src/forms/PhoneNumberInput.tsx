/*
 * Presets `Input` for telephone numbers; the caller's props override the presets.
 */
import { Input, type InputProps } from './Input'

export const PhoneNumberInput = (props: InputProps) => (
  <Input inputType="tel" startIconName="cellphone" disabledClearable {...props} />
)
