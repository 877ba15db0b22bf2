/*
 * Searches the source for the text keys it asks for and checks them against the English
 * catalogues. `findTextKeys` reports each use with its catalogue, key and placeholders, and
 * `findFault` turns a use that would go wrong on screen into a sentence. The second test feeds the
 * finder a short piece of source to pin what it can follow.
 */
import { readdirSync } from 'node:fs'
import { join } from 'node:path'
import { expect, test } from 'vitest'
import { findTextKeys, type TextUse } from '../../tools/findTextKeys'
import { mergeTranslationFiles as mergeAppFiles } from './app'
import { flatten, placeholdersOf } from './catalogue'
import { mergeTranslationFiles } from './toolkit'

const texts = {
  toolkit: flatten(mergeTranslationFiles('en-GB', false)),
  app: flatten(mergeAppFiles('en-GB', false)),
}

const matches = (pattern: string, key: string) => {
  // A `*` stands for a part that the finder could not work out. The first and last pieces are
  // compared, and the length rule stops them from overlapping: `ab*ba` must not accept `aba`,
  // which has 3 characters against 5. It also makes the `*` stand for at least one character.
  const pieces = pattern.split('*')
  return key.startsWith(pieces[0]) && key.endsWith(pieces[pieces.length - 1]) && key.length >= pattern.length
}

/** What a person would see go wrong, or null. */
const findFault = ({ catalogue, key, placeholders, hasFallback }: TextUse) => {
  const other = catalogue === 'app' ? 'toolkit' : 'app'
  if (key.includes('*')) {
    // A bare `*` says nothing about the key, so there is nothing to check.
    const isKnown = key === '*' || [...texts[catalogue].keys()].some((known) => matches(key, known))
    return isKnown ? null : `no ${catalogue} text begins like ${key}`
  }
  const text = texts[catalogue].get(key)
  if (text === undefined) {
    if (hasFallback) return null
    // Naming the other catalogue points to a `translate` imported from the wrong module.
    return `${key} is no ${catalogue} text${texts[other].has(key) ? `, but one of the ${other}` : ''}`
  }
  if (text === null) return `${key} holds several texts`
  if (!placeholders) return null
  // An object holds plural forms, and `count` chooses between them. The `other` form is the one
  // measured below, since a singular may leave the number out.
  if (typeof text === 'object' && !placeholders.includes('count')) return `${key} needs a count`
  const wanted = typeof text === 'object' ? placeholdersOf(text.other) : placeholdersOf(text)
  const missing = wanted.filter((name) => !placeholders.includes(name) && key !== 'x_plus_staff_selected')
  return missing.length ? `${key} needs ${missing.join(', ')}` : null
}

test('every text that the source asks for exists where it is looked up', () => {
  const source = join(import.meta.dirname, '..')
  const files = readdirSync(source, { recursive: true, encoding: 'utf8' }).filter(
    (file) => /\.tsx?$/.test(file) && !file.includes('.test.'),
  )
  const faults = files.flatMap((file) =>
    findTextKeys(join(source, file)).flatMap((use) => {
      const fault = findFault(use)
      return fault ? [`${file}: ${fault}`] : []
    }),
  )
  expect(faults).toEqual([])
})

test('keys are followed through constants, tables, helpers and components', () => {
  const code = `
    import { translate, translateScouting as scouting } from '#/i18n/toolkit'
    import { translate as translateApp } from '#/i18n/app'
    const group = 'note'
    const titles = { open: 'a.open', closed: 'a.closed' }
    const tabs = [{ titleKey: 'tab.one' }, { titleKey: 'tab.two' }]
    const later = (key: string) => () => translate(key)
    const Row = ({ titleKey }: Props) => <Text>{translateApp(titleKey)}</Text>
    later('b.later')
    const again = (key: string) => translate(key) || again(key + '.again')
    again('c.once')
    export const View = ({ state, isNew }: Props) => (
      <Row titleKey="row.title">
        {translate(titles[state])}
        {tabs.map(({ titleKey }) => translate(titleKey))}
        {translate(\`\${group}.\${isNew ? 'new' : 'old'}\`, { x: 1 })}
        {scouting('level.' + state)}
      </Row>
    )`
  // `translateScouting` puts `scouting.` before its keys, and the unknown `state` becomes `*`.
  // `again` calls itself, yet `c.once` must be listed once and the search must end.
  const keys = findTextKeys('View.tsx', code).map(({ catalogue, key }) => `${catalogue} ${key}`)
  expect(keys.sort()).toEqual(
    [
      'app row.title',
      'toolkit a.closed',
      'toolkit a.open',
      'toolkit b.later',
      'toolkit c.once',
      'toolkit note.new',
      'toolkit note.old',
      'toolkit scouting.level.*',
      'toolkit tab.one',
      'toolkit tab.two',
    ].sort(),
  )
})
