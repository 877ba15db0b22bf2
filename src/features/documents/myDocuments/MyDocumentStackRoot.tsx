/*
 * Shows the user's documents as a screen on the stack.
 */
import { MyDocumentRoot } from './MyDocumentRoot'

export const MyDocumentStackRoot = () => <MyDocumentRoot type="Stack" />
