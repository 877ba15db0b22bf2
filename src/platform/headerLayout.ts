/** The phones' own header keeps its title clear of the buttons. */
export const headerLayout = {}
