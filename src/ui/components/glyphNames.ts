import { translate } from '#/i18n/toolkit'

const textKeys: Record<string, string> = {
  'account-plus': 'add',
  'arrow-left': 'go_back',
  'calendar-plus': 'add',
  'chevron-left': 'previous',
  'chevron-right': 'next',
  check: 'validate',
  close: 'close',
  'close-circle': 'close',
  cog: 'settings',
  delete: 'delete',
  'delete-outline': 'delete',
  'dots-vertical': 'options',
  eye: 'see',
  'eye-off': 'hide',
  'filter-variant': 'filters',
  'help-circle-outline': 'help_and_information',
  'information-outline': 'information',
  link: 'open_browser.open_in_browser',
  'lock-plus-outline': 'create',
  magnify: 'search',
  minus: 'remove',
  pause: 'pause',
  pencil: 'edit',
  'pencil-outline': 'edit',
  play: 'play',
  plus: 'add',
  refresh: 'retry',
  reload: 'retry',
  stop: 'stop',
  sync: 'retry',
}

/** What a screen reader says for a button that shows nothing but this glyph. */
export const getGlyphName = (glyph?: string | null) => {
  if (!glyph) return undefined
  const key = textKeys[glyph]
  return key ? translate(key) : glyph.replaceAll('-', ' ')
}
