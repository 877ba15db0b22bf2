/** The tab that a consultation or an allergy opens with. */
export const computeDefaultRoute = (initialRouteName: string | undefined, hasMedicalPermissions: boolean) =>
  initialRouteName === 'Documents' && hasMedicalPermissions ? 'Documents' : 'Informations'
