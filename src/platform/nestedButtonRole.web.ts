/**
 * "button" would be drawn as a <button>, and HTML allows none inside another. The space keeps the role and avoids that
 * element.
 */
export const nestedButtonRole = 'button '
