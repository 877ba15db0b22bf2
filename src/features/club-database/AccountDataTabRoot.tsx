/*
 * Offers the BottomTab form as a component that needs no props.
 */
import { AccountDataRoot } from './AccountDataRoot'

export const AccountDataTabRoot = () => <AccountDataRoot type="BottomTab" />
