/*
 * Shows the administrative documents as a bottom tab.
 */
import { AdministrativeDocumentsRoot } from './AdministrativeDocumentsRoot'

export const MyAdministrativeDocumentsTabRoot = () => <AdministrativeDocumentsRoot type="BottomTab" />
