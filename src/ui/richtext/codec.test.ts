/*
 * Tests the encoder and decoder of stored rich text. Tables fix the exact text written and the
 * exact document read, including input that isn't a document at all. After them, generated
 * documents must survive a round trip, and generated junk must not make either direction throw.
 * The generators draw from a seeded sequence, so a failure comes back at the next run.
 */
import { expect, test } from 'vitest'
import { decodeRichText, encodeRichText, type RichTextElement, type RichTextNode } from './codec'

const paragraph = (...children: RichTextNode[]): RichTextNode[] => [{ type: 'p', children }]

// These strings are the stored format, so a changed expectation means that texts already stored
// may read differently. Marks are a list, other styles an object after it. The size "regular" is
// left out when it stands alone, but written as null beside a colour. The letter é stays as it is,
// while 中 and ⚽ become escapes.
test.each<[string, RichTextNode[] | null, string]>([
  ['no document', null, ''],
  ['a blank document', paragraph({ text: ' \n' }), ''],
  ['an empty list', [], '[]'],
  ['every mark', paragraph({ text: 'a', strikethrough: true, bold: true }), '[["p",[["t","a",["b","s"]]]]]'],
  [
    'colours and sizes',
    paragraph(
      { text: 'a', backgroundColor: '#fff', size: 'huge' },
      { text: 'b', size: 'regular' },
      { text: 'c', size: 'regular', color: 'red' },
    ),
    '[["p",[["t","a",[],{"bg":"#fff","s":"h"}],["t","b"],["t","c",[],{"c":"red","s":null}]]]]',
  ],
  [
    'a ticked item',
    [{ type: 'li', align: 'center', checked: true, children: [{ text: 'é 中 ⚽' }] }],
    String.raw`[["li",[["t","é \\u4e2d \\u26bd"]],{"align":"c","on":1}]]`,
  ],
  [
    'stickers, whose text goes unless it has a style',
    [
      { type: 'svg', svg: 'ball', children: [{ text: 'x' }] },
      { type: 'svg', svg: 'ball', children: [{ text: 'x', color: 'red' }] },
    ],
    '[["svg",[],{"svg":"ball"}],["svg",[["t","x",[],{"c":"red"}]],{"svg":"ball"}]]',
  ],
])('writes %s', (_name, document, text) => {
  expect(encodeRichText(document)).toBe(text)
})

// The set is filled in place: "known" stays first, and new labels follow in the order they are
// met. The second "b" adds nothing to the set, yet it is still written to the text.
test('collects the tags of a document, each once', () => {
  const tag = (label: string): RichTextElement => ({ type: 'tag', label, children: [{ text: '' }] })
  const tags = new Set(['known'])
  const text = encodeRichText(
    [{ type: 'ul', children: [{ type: 'li', children: [tag('b'), tag('a')] }] }, tag('b')],
    tags,
  )
  expect([...tags]).toEqual(['known', 'b', 'a'])
  expect(text).toBe('[["ul",[["li",[["#","b"],["#","a"]]]]],["#","b"]]')
})

// What isn't stored rich text, such as a plain sentence or 42, becomes one paragraph. A single
// node without a list around it is accepted. In the last row the unknown h3 leaves a null in its
// place, missing children become an empty text, and the unknown alignment turns into left.
test.each<[string | null, RichTextNode[]]>([
  [null, paragraph({ text: '' })],
  ['Good header', paragraph({ text: 'Good header' })],
  ['42', paragraph({ text: '42' })],
  [String.raw`Fast \u26BD`, paragraph({ text: 'Fast ⚽' })],
  ['["t","a"]', [{ text: 'a' }]],
  [
    '[["p"],["h3",[]],["h1",[["a","https://club.example","Site"]],{"align":"x"}]]',
    [
      { type: 'p', children: [{ text: '' }] },
      null,
      {
        type: 'h1',
        align: 'left',
        children: [{ type: 'a', url: 'https://club.example', label: 'Site', children: [{ text: '' }] }],
      },
    ],
  ],
])('reads %s', (text, document) => {
  expect(decodeRichText(text)).toEqual(document)
})

/** The same numbers at every run. */
const createRandom = (seed: number) => {
  let state = seed
  return (below: number) => {
    // The state stays below 2147483648, so the quotient below is less than 1 and the result less
    // than the bound. Seed 7 gives 1282168116, which is 0.597 of the range, so random(5) returns
    // 2.
    state = (state * 1103515245 + 12345) % 2147483648
    return Math.floor((state / 2147483648) * below)
  }
}

type Random = ReturnType<typeof createRandom>

const pick = <Item>(random: Random, items: readonly Item[]) => items[random(items.length)]
/**
 * Adds the part about one time in three. The argument is built before the call, so a pick inside
 * it uses up a number even when the part is dropped.
 */
const maybe = <Part extends object>(random: Random, part: Part) => (random(3) === 0 ? part : {})

/**
 * One to eight pieces, never empty. They are chosen to upset the escaping: quotes, line breaks,
 * half of a surrogate pair, and a backslash that may land before a "u" and look like an escape.
 */
const createText = (random: Random) =>
  Array.from({ length: 1 + random(8) }, () =>
    pick(random, ['x', 'É', ' ', '"', '\\', '\n', '中', '⚽', '🏃', '\ud83c', '[', 'u']),
  ).join('')

const createNode = (random: Random, depth: number): RichTextNode => {
  // Kinds 0 to 2 have no generated children. Below depth 3 only these are drawn, which ends the
  // recursion.
  const kind = random(depth > 3 ? 3 : 6)
  if (kind === 0) return { type: 'tag', label: createText(random), children: [{ text: '' }] }
  if (kind === 1) return { type: 'a', url: createText(random), label: createText(random), children: [{ text: '' }] }
  if (kind === 2) {
    // The size "regular" isn't among the choices, because on its own it isn't written and so
    // couldn't come back.
    return {
      text: createText(random),
      ...maybe(random, { bold: true }),
      ...maybe(random, { italic: true }),
      ...maybe(random, { underline: true }),
      ...maybe(random, { code: true }),
      ...maybe(random, { strikethrough: true }),
      ...maybe(random, { color: '#123456' }),
      ...maybe(random, { backgroundColor: 'red' }),
      ...maybe(random, { size: pick(random, ['small', 'large', 'huge'] as const) }),
    }
  }
  // At least one child, since an element without children is read back with an empty text in it
  // and would differ.
  return {
    type: pick(random, ['p', 'h1', 'h2', 'ul', 'ol', 'cl', 'li'] as const),
    children: Array.from({ length: 1 + random(4) }, () => createNode(random, depth + 1)),
    ...maybe(random, { align: pick(random, ['left', 'center', 'right', 'justify'] as const) }),
    ...maybe(random, { checked: true }),
  }
}

test('any document comes back as it was', () => {
  const random = createRandom(7)
  for (let run = 0; run < 2000; run++) {
    // The first node keeps a random blank paragraph from counting as an empty document.
    const document = [{ text: 'x' }, ...Array.from({ length: random(5) }, () => createNode(random, 0))]
    expect(decodeRichText(encodeRichText(document))).toEqual(document)
  }
})

// Decoding must cope with any JSON, and encoding with any value, even one that breaks its
// parameter type.
test('nothing stored or typed makes it fail', () => {
  const random = createRandom(11)
  // Real type names and values of the wrong kind, so that junk often looks almost valid and gets
  // past the first checks.
  const crumbs: unknown[] = [
    null,
    0,
    1,
    true,
    '',
    'p',
    't',
    'a',
    '#',
    'li',
    'svg',
    {},
    { align: 1, on: {}, toString: 1 },
  ]
  // Arrays of up to four entries, nested until a crumb is drawn or depth 5 is reached.
  const createJunk = (depth: number): unknown =>
    depth > 4 || random(3) === 0 ? pick(random, crumbs) : Array.from({ length: random(5) }, () => createJunk(depth + 1))
  for (let run = 0; run < 2000; run++) {
    const junk = createJunk(0)
    const document = decodeRichText(JSON.stringify(junk))
    // What was decoded from junk must also survive being written and read again.
    expect(decodeRichText(encodeRichText(document))).toBeDefined()
    expect(encodeRichText(junk as never)).toBeTypeOf('string')
  }
  // So many levels that a walk calling itself once per level could exhaust the call stack.
  const deep = 20_000
  // The outermost pair is itself one node, hence the length of 1.
  expect(decodeRichText(`${'["p",['.repeat(deep)}${']]'.repeat(deep)}`)).toHaveLength(1)
  let nested: RichTextNode = { text: 'deep' }
  // Built from the inside out in a loop, each level wrapping the one before.
  for (let level = 0; level < deep; level++) nested = { type: 'li', children: [nested] }
  expect(encodeRichText([nested])).toContain('li')
})
