/*
 * Asks the unified search for names as a signed-in person and compares the labels, order included.
 * The table covers case, accents, special letters and beginnings of words; the second test covers
 * what an account has entered, seen from inside and outside that account.
 */
import { expect, test } from 'vitest'
import type { SearchEntity } from '#/club/search/SearchContext'
import { footballAccount } from './demo/club'
import { openClub } from './testClub'

/**
 * The club is opened once and the returned function signs people in to it, so a coach and a scout
 * from the same call share their data. Calling `openSearch` again opens another club.
 */
const openSearch = () => {
  const signIn = openClub()
  return async (name: string) => {
    const send = await signIn(name)
    const ask = (path: string, body: object) => send('POST', path, body)
    const find = async (query: string, types = ['player', 'team', 'club', 'competition_v2']) => {
      const answer = await ask('/fulltext/unified/search', { query, types, includeAccountData: true })
      const { results }: { results: SearchEntity[] } = await answer.json()
      return results.map(({ label }) => label)
    }
    return { ask, find }
  }
}

test.each([
  ['ERIC zeman', ['Éric Zeman']],
  ['éric zeman', ['Éric Zeman']],
  ['sæther', ['Ørjan Sæther']],
  ['orjan', ['Ørjan Sæther']],
  ['hill cas', ['Castle Hill', 'Castle Hill FC']],
  ['ete', ["Tournoi de l'Été"]],
  ['astle', []],
])('%s finds %j', async (query, labels) => {
  const { find } = await openSearch()('coach')
  expect(await find(query)).toEqual(labels)
})

test('what an account has entered is found by its own people alone', async () => {
  const signIn = openSearch()
  const [coach, scout] = [await signIn('coach'), await signIn('scout')]
  const team = { name: 'Pier Reserves', competitionType: 'club', ageCategory: 'pro', gender: 'M', sportId: 'football' }
  const club = { name: 'Old Pier', countryCode: 'IE', logo: { attachment: null }, teams: [team] }
  expect((await coach.ask(`/game/account-subscriptions/${footballAccount}/clubs`, club)).status).toBe(201)
  expect((await scout.ask(`/game/account-subscriptions/${footballAccount}/clubs`, club)).status).toBe(403)
  // 'pier' begins a word in both names. The team comes first because `find` asks for teams before
  // clubs.
  expect(await coach.find('pier')).toEqual(['Pier Reserves', 'Old Pier'])
  expect(await scout.find('pier')).toEqual([])
  // A query of spaces and a dash contains no word, which is refused instead of matching
  // everything.
  expect((await coach.ask('/fulltext/unified/search', { query: ' - ', types: ['team'] })).status).toBe(400)
})
