/*
 * Gives a translated name to a button that shows just a glyph, by looking up the glyph's text key
 * in one table. The table's keys also form the type, so a new entry extends the type and the
 * lookup together. A glyph outside the table, or none at all, gives undefined, and the caller then
 * has to find a name elsewhere.
 */
import { translate } from '#/i18n/toolkit'

/**
 * Glyphs may share a key: 'refresh', 'reload' and 'sync' are all read out as 'retry'.
 */
const textKeys = {
  'account-plus': 'add',
  'account-plus-outline': 'add',
  'arrow-left': 'go_back',
  bookmark: 'favorite',
  'bookmark-outline': 'favorite',
  'calendar-plus': 'add',
  'chevron-left': 'previous',
  'chevron-right': 'next',
  check: 'validate',
  'check-circle': 'select_all',
  'check-circle-outline': 'select_all',
  close: 'close',
  'close-circle': 'close',
  cog: 'settings',
  delete: 'delete',
  'delete-outline': 'delete',
  'dots-vertical': 'options',
  eye: 'see',
  'eye-off': 'hide',
  'file-download-outline': 'save_file.save',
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
  'sort-ascending': 'sort_by.change_sort_order',
  'sort-descending': 'sort_by.change_sort_order',
  star: 'favorite',
  'star-outline': 'favorite',
  stop: 'stop',
  sync: 'retry',
}

/** Glyphs that say by themselves what their button does. */
export type NamedGlyph = keyof typeof textKeys

/** What a screen reader says for a button that shows nothing but this glyph. */
export const getGlyphName = (glyph?: string) =>
  glyph && glyph in textKeys ? translate(textKeys[glyph as NamedGlyph]) : undefined
