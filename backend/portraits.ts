/*
 * Draws a cartoon face as SVG text from nothing but a person's id. The id is turned into a seed,
 * and the seed picks one entry from each list of colours and hair cuts. Reordering a list or
 * changing its length can therefore give people other faces.
 */
import { choose } from './demo/clubEvents'

const backgrounds = ['#c7d2fe', '#bae6fd', '#bbf7d0', '#fde68a', '#fecaca', '#ddd6fe', '#a5f3fc', '#fed7aa']
const skins = ['#f6d3b8', '#eab893', '#d19a6c', '#a86f45', '#7c4a2b', '#5b3620']
const hairs = ['#1c1917', '#3f2a1d', '#6b4423', '#a16a36', '#d9a441', '#57534e']
const shirts = ['#232153', '#0f766e', '#9f1239', '#1d4ed8', '#4d7c0f', '#7e22ce']

/** Short, curly, parted, long. */
const cuts = [
  'M27 44c-2-24 14-32 23-32s25 8 23 32c-4-10-8-14-12-16-8 3-18 3-23 0-5 3-9 8-11 16z',
  'M26 46c-7-7-3-17 3-21 3-12 15-15 21-13 7-3 18 2 21 12 7 5 9 15 3 22-2-9-6-14-11-17-9 3-20 3-26 0-5 4-9 9-11 17z',
  'M27 45c-3-20 8-33 24-33 14 0 25 10 22 33-3-8-6-12-9-15-12 1-22-3-27-9-2 8-7 14-10 24z',
  'M25 64c-6-30 2-52 25-52s31 22 25 52c-3-1-5-3-5-6 2-12 0-22-6-29-9 3-20 3-28 0-6 7-8 17-6 29 0 3-2 5-5 6z',
]

/** A face that always is the same for one person. */
export const drawPortrait = (id: string) => {
  // Neighbours' ids differ at the end alone, which the front of a text weighs more than its end.
  const seed = [...id].reverse().join('')
  // The trait's name keeps the picks apart. Skins and hairs both have 6 entries, so with the bare
  // seed both calls would be the same and each skin would come with one fixed hair colour.
  const pick = (choices: string[], trait: string) => choices[choose(seed + trait, choices.length)]
  const skin = pick(skins, 'skin')
  const hair = pick(hairs, 'hair')
  // Later shapes cover earlier ones, so the order matters: neck over shirt, head over neck, hair
  // over head.
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 100 100" width="400" height="400">
<rect width="100" height="100" fill="${pick(backgrounds, 'background')}"/>
<path d="M12 100c2-20 18-26 38-26s36 6 38 26z" fill="${pick(shirts, 'shirt')}"/>
<path d="M41 62h18v14c-4 6-14 6-18 0z" fill="${skin}"/>
<ellipse cx="50" cy="45" rx="21" ry="25" fill="${skin}"/>
<path d="${pick(cuts, 'cut')}" fill="${hair}"/>
<g fill="#1c1917"><circle cx="42" cy="47" r="2"/><circle cx="58" cy="47" r="2"/></g>
<path d="M42 58c4 4 12 4 16 0" fill="none" stroke="#1c1917" stroke-width="1.8" stroke-linecap="round"/>
</svg>`
}
