/*
 * Shows the user's documents as a tab of the bottom bar.
 */
import { MyDocumentRoot } from './MyDocumentRoot'

export const MyDocumentTabRoot = () => <MyDocumentRoot type="BottomTab" />
