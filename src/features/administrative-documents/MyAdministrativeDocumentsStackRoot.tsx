/*
 * Shows the administrative documents as a stack screen.
 */
import { AdministrativeDocumentsRoot } from './AdministrativeDocumentsRoot'

export const MyAdministrativeDocumentsStackRoot = () => <AdministrativeDocumentsRoot type="Stack" />
