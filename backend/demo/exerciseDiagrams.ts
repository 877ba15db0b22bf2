/** Places on a field of 12 by 8: "x y, x y". A path is two places that follow each other in its line. */
type Diagram = { own: string; others?: string; cones?: string; paths: string[]; hasGoal?: boolean }

/**
 * Keys are the names that drawExercise accepts. The x runs from 0 to 12 to the right, the y from 0
 * to 8 downwards.
 */
const diagrams: Record<string, Diagram | undefined> = {
  rondo: {
    own: '6 1, 9 3.2, 7.9 6.8, 4.1 6.8, 3 3.2',
    others: '5.4 3.8, 6.7 4.6',
    paths: ['6 1, 9 3.2, 4.1 6.8'],
  },
  square: {
    own: '3 1.4, 9 1.4, 9 6.6, 3 6.6',
    cones: '2.2 1.4, 9.8 1.4, 9.8 6.6, 2.2 6.6',
    paths: ['3 1.4, 9 1.4, 9 6.6, 3 6.6, 3 1.4'],
  },
  game: {
    own: '1.2 4, 3 1.6, 3 6.4, 4.6 4, 6.6 2.4',
    others: '10.8 4, 9 1.6, 9 6.4, 7.4 4, 5.6 5.6',
    paths: ['1.2 4, 3 1.6, 6.6 2.4'],
    hasGoal: true,
  },
  finishing: {
    own: '4 1.2, 5 4.6, 3 6.6',
    others: '8.6 3.2',
    cones: '6.4 1.2, 6.4 5.4',
    paths: ['3 6.6, 4 1.2, 9.6 1.4', '5 4.6, 10.4 4.2'],
    hasGoal: true,
  },
  circuit: {
    own: '1.2 5.4, 1.2 6.6',
    cones: '2 2, 4 3.4, 6 2, 8 3.4, 10 2, 10 6, 6 6',
    paths: ['2 2, 4 3.4, 6 2, 8 3.4, 10 2, 10 6, 6 6'],
  },
}

const radius = 0.38

/**
 * Turns '6 1, 9 3.2' into [[6, 1], [9, 3.2]]. Missing text becomes an empty list, because the
 * filter drops the one empty piece that split returns. The separator is a comma with exactly one
 * space.
 */
const readPlaces = (text = '') =>
  text
    .split(', ')
    .filter(Boolean)
    .map((place) => place.split(' ').map(Number) as [x: number, y: number])

/** Arrows that end before the player they reach. */
const drawPath = (text: string) =>
  readPlaces(text)
    .map(([x2, y2], index, places) => {
      // The first place has none before it and is paired with itself, so its length is 0 and it
      // draws nothing. The check below also keeps the division from meeting a zero.
      const [x1, y1] = places[index - 1] ?? [x2, y2]
      const length = Math.hypot(x2 - x1, y2 - y1)
      if (length === 0) return ''
      // The share of the line cut off at both ends, always 0.5 units long. From 3 1.4 to 9 1.4 the
      // length is 6 and dx is 0.5, so the arrow runs from x 3.5 to 8.5. Places less than 1 apart
      // would turn the arrow round.
      const gap = (radius + 0.12) / length
      const [dx, dy] = [(x2 - x1) * gap, (y2 - y1) * gap]
      return `<path d="M${x1 + dx} ${y1 + dy}L${x2 - dx} ${y2 - dy}" marker-end="url(#arrow)"/>`
    })
    .join('')
const drawPlayers = (text: string | undefined, color: string) =>
  readPlaces(text)
    .map(([x, y]) => `<circle cx="${x}" cy="${y}" r="${radius}" fill="${color}" stroke="#fff" stroke-width=".08"/>`)
    .join('')
const drawCones = (text: string | undefined) =>
  readPlaces(text)
    .map(([x, y]) => `<path d="M${x} ${y - 0.2}l.22 .4h-.44z" fill="#f97316"/>`)
    .join('')

/** The picture of an exercise as a coach sketches it. */
export const drawExercise = (name: string) => {
  const diagram = diagrams[name]
  if (!diagram) return undefined
  const goal = diagram.hasGoal ? '<path d="M11.4 2.8h.4v2.4h-.4M11.4 1.6h-1.6v4.8h1.6"/>' : ''
  // Later parts cover earlier ones, so players lie above cones and arrows. The marker's id must
  // stay the one drawPath refers to, or the arrows lose their heads.
  return `<svg xmlns="http://www.w3.org/2000/svg" width="1200" height="800" viewBox="0 0 12 8">
  <defs><marker id="arrow" viewBox="0 0 4 4" refX="3" refY="2" markerWidth="4" markerHeight="4" orient="auto"><path d="M0 0l4 2-4 2z" fill="#fde047"/></marker></defs>
  <rect width="12" height="8" fill="#3f8f4f"/><path d="M0 0h2v8H0zm4 0h2v8H4zm4 0h2v8H8z" fill="#4a9c5b"/>
  <g fill="none" stroke="#fff" stroke-width=".07"><rect x=".6" y=".4" width="10.8" height="7.2"/>${goal}</g>
  <g fill="none" stroke="#fde047" stroke-width=".1">${diagram.paths.map(drawPath).join('')}</g>
  ${drawCones(diagram.cones)}${drawPlayers(diagram.own, '#25225b')}${drawPlayers(diagram.others, '#dc2626')}
</svg>`
}
