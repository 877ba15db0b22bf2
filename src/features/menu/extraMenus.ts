/*
 * Maps a fixed set of profile entries to a title key, an icon and a screen, and derives the id
 * type from that table. One function supplies what is displayed, the other what a press does, so a
 * new row in the table extends both.
 */
import { translate } from '#/i18n/toolkit'
import { Navigation } from '#/navigation/Navigation'

/** Entries of the profile that nobody can move. */
const extraMenus = {
  Notifications: { title: 'notifications.title', icon: 'bell-ring', screen: 'Notifications' },
  Preferences: { title: 'profile.preferences.title', icon: 'cog', screen: 'Preferences' },
  /** Opens a sheet. */
  Theme: { title: 'profile.theme.title', icon: 'palette', screen: null },
  Analytics: { title: 'profile.error_report.title', icon: 'home-analytics', screen: 'ErrorReport' },
  Diagnosis: { title: 'profile.diagnosis.title', icon: 'wrench', screen: 'Diagnosis' },
  About: { title: 'profile.useful_links', icon: 'information-outline', screen: 'About' },
} as const

export type ExtraMenuId = keyof typeof extraMenus

export const describeExtraMenu = (id: ExtraMenuId) => {
  const { title, icon } = extraMenus[id]
  return { title: translate(title), icon }
}

export const openExtraMenu = (id: ExtraMenuId) => {
  const { screen } = extraMenus[id]
  // Theme has null here, so nothing is navigated and its sheet has to be opened by the caller.
  if (screen) Navigation.onNavigate(screen)
}
