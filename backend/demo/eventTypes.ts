/**
 * Lists the kinds of sessions and of monitoring entries a demo club can choose from, each with a
 * label, a colour and an icon. The two small helpers run while the lists are built at load, so
 * they have to stand above them.
 */
const svg = (drawing: string) => `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 24 24">${drawing}</svg>`

/**
 * The drawing has to fit a field of 24 by 24. Only the beach session passes false for
 * activeInAccount; the others rely on the default.
 */
const type = (id: string, label: string, color: string, drawing: string, order: number, activeInAccount = true) => ({
  id,
  label,
  color,
  svg: svg(drawing),
  order,
  activeInAccount,
})

/** Kinds of trainings and player sessions. */
export const sessionTypes = [
  type(
    'tactical',
    'Tactical',
    '#2563eb',
    '<path d="M4 4H8V8H4ZM16 4H20V8H16ZM10 16H14V20H10ZM7 9 11 15H13L17 9 15 8 12 13 9 8Z"/>',
    1,
  ),
  type('technical', 'Technical', '#0d9488', '<path d="M12 3 22 21H2Z"/>', 2),
  type(
    'strength',
    'Strength',
    '#b45309',
    '<path d="M2 9H5V15H2ZM6 7H9V17H6ZM10 11H14V13H10ZM15 7H18V17H15ZM19 9H22V15H19Z"/>',
    3,
  ),
  type('recovery', 'Recovery', '#7c3aed', '<path d="M10 3H14V10H21V14H14V21H10V14H3V10H10Z"/>', 4),
  type(
    'individual',
    'Individual',
    '#be185d',
    '<path d="M12 3A4 4 0 1 1 12 11A4 4 0 1 1 12 3ZM4 21A8 8 0 0 1 20 21Z"/>',
    5,
  ),
  type(
    'physiotherapy',
    'Physiotherapy',
    '#16a34a',
    '<path d="M7 5H17V8H7ZM2 10H22V14H2ZM5 16H8V21H5ZM16 16H19V21H16Z"/>',
    6,
  ),
  type('beach', 'Beach session', '#ca8a04', '<path d="M2 18H22V21H2Z"/>', 7, false),
]
/**
 * Has to match an id in sessionTypes; as a plain string it is not checked by the compiler.
 */
export const defaultSessionType = 'tactical'

/**
 * The order starts again at 1, so it ranks entries only within their own list.
 */
export const monitoringTypes = [
  type('wellness', 'Wellness', '#f97316', '<path d="M12 21 3 11A5 5 0 0 1 12 6A5 5 0 0 1 21 11Z"/>', 1),
  type('weight', 'Weight', '#64748b', '<path fill-rule="evenodd" d="M4 5H20V20H4ZM8 8H16L13 12H11Z"/>', 2),
  type('other', 'Other', '#a3a3a3', '<path d="M4 10H8V14H4ZM10 10H14V14H10ZM16 10H20V14H16Z"/>', 3),
]
