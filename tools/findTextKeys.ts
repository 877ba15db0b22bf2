/*
 * Finds the texts that a module asks for by reading its syntax tree, without running it. One walk
 * over the whole tree collects the calls, the scopes they stand in and the local names of imported
 * translators. Only then is the first argument of each translator call followed back to written
 * strings, because a constant or a caller may stand below its use. What can't be followed becomes
 * "*" in the key.
 */
import { readFileSync } from 'node:fs'
import { basename } from 'node:path'
import { parseSync } from 'vite'

/** A place that asks for a text. Parts of the key that only the running app knows are written "*". */
export type TextUse = {
  catalogue: 'toolkit' | 'app'
  key: string
  /** What fills the placeholders; null when the call does not tell by itself. */
  placeholders: string[] | null
  hasFallback: boolean
}

// biome-ignore lint/suspicious/noExplicitAny: any node of the syntax tree
type Node = any
/** Where a name gets its value: a part of an expression, or of what the callers of a function hand on. */
type Binding = { path: Path } & ({ value: Node; scope: Scope } | { callee: string; index: number })
/** Null stands for every member, as of a table that is read with a stored value. */
type Path = (string | null)[]
type Scope = { names: Map<string, Binding>; parent: Scope | null }
type Call = { callee: string; args: Node[]; scope: Scope }
/** `seen` ends the search in functions that call themselves. */
type Found = { node: Node; scope: Scope; seen: Binding[] }

type Translator = { catalogue: TextUse['catalogue']; before: string; after: string }

const toolkit = (before = '', after = ''): Translator => ({ catalogue: 'toolkit', before, after })
const translators: Record<string, Record<string, Translator>> = {
  toolkit: {
    translate: toolkit(),
    translateSDK: toolkit(),
    translateScouting: toolkit('scouting.'),
    translateExercise: toolkit('exercise.'),
  },
  labels: { translateEnumValue: toolkit('', '.*') },
  app: { translate: { catalogue: 'app', before: '', after: '' } },
}

const unknown = '*'
const isFunction = (node: Node) => /^(ArrowFunctionExpression|FunctionExpression|FunctionDeclaration)$/.test(node.type)
const isLoop = ({ type, property }: Node) =>
  type === 'MemberExpression' && /^(map|flatMap|forEach|filter)$/.test(property.name)
const nameOf = (key: Node): string => key.name ?? String(key.value)

/** `<Row titleKey="a" />` hands on the same as `Row({ titleKey: 'a' })`. */
const propsOf = (element: Node): Node => ({
  type: 'ObjectExpression',
  properties: element.attributes.flatMap(({ type, name, value }: Node) =>
    type === 'JSXAttribute' && value ? [{ type: 'Property', key: name, value: value.expression ?? value }] : [],
  ),
})

const readModule = (path: string, code: string) => {
  const { program, errors } = parseSync(path, code)
  // Stops here, since a tree with errors could leave out keys without a sign.
  if (errors.length) throw new Error(`${path}: ${errors[0].message}`)
  const calls: Call[] = []
  const imported = new Map<string, Translator>()

  // Ties each name in a pattern to its source, with the path grown by one key per level: in `{
  // row: { title = 'x' } }` title gets the path row, title. Defaults aren't kept, and array
  // patterns and rest elements bind nothing.
  const bind = (pattern: Node, names: Scope['names'], source: Binding) => {
    if (pattern?.type === 'Identifier') names.set(pattern.name, source)
    if (pattern?.type === 'AssignmentPattern') bind(pattern.left, names, source)
    if (pattern?.type === 'ObjectPattern')
      for (const { key, value } of pattern.properties)
        if (key) bind(value, names, { ...source, path: [...source.path, nameOf(key)] })
  }

  const visitFunction = (node: Node, scope: Scope, callee = '', list?: Node) => {
    const inner: Scope = { names: new Map(), parent: scope }
    node.params.forEach((param: Node, index: number) => {
      const isElement = list && index === 0
      // The first parameter of a loop's callback stands for each member of the list, which is read
      // in the scope outside. Other parameters wait for the callers of `callee`; an unnamed
      // function has '' there, which matches no call, so they end as "*".
      bind(param, inner.names, isElement ? { value: list, scope, path: [null] } : { callee, index, path: [] })
    })
    visitAll([node.params, node.body], inner)
  }

  const visitAll = (nodes: Node, scope: Scope) => {
    for (const node of Object.values(nodes)) if (node && typeof node === 'object') visit(node, scope)
  }

  const visit = (node: Node, scope: Scope, name?: string) => {
    if (isFunction(node)) {
      visitFunction(node, scope, node.id?.name ?? name)
    } else if (node.type === 'ImportDeclaration') {
      // The last part of the import path picks the table, so `#/i18n/labels` and `./labels` count
      // alike, while a path that starts with `../` is passed over.
      const known = /^(#\/i18n|\.)\//.test(node.source.value) ? translators[basename(node.source.value)] : undefined
      for (const { imported: original, local } of node.specifiers)
        if (original && known?.[original.name]) imported.set(local.name, known[original.name])
    } else if (node.type === 'VariableDeclarator') {
      bind(node.id, scope.names, { value: node.init, scope, path: [] })
      if (node.init) visit(node.init, scope, node.id.name)
    } else if (node.type === 'CallExpression' && isLoop(node.callee) && isFunction(node.arguments[0] ?? {})) {
      visit(node.callee, scope)
      visitFunction(node.arguments[0], scope, undefined, node.callee.object)
    } else {
      if (node.type === 'CallExpression') calls.push({ callee: node.callee.name, args: node.arguments, scope })
      if (node.type === 'JSXOpeningElement') calls.push({ callee: node.name.name, args: [propsOf(node)], scope })
      visitAll(node, scope)
    }
  }

  visitAll(program.body, { names: new Map(), parent: null })
  return { calls, imported }
}

/**
 * A spread stays in the result whatever the key, because it might hold that member: key 'a' of `{
 * a: 'x', b: 'y', ...rest }` gives 'x' and null, the mark for unknown. A key that a plain object
 * lacks gives nothing at all.
 */
const memberOf = ({ node, ...rest }: Found, key: string | null): Found[] => {
  const isList = node?.type === 'ArrayExpression' && key === null
  if (isList) return node.elements.map((element: Node) => ({ node: element, ...rest }))
  if (node?.type !== 'ObjectExpression') return [{ node: null, ...rest }]
  return node.properties
    .filter((property: Node) => property.type !== 'Property' || key === null || nameOf(property.key) === key)
    .map((property: Node) => ({ node: property.value ?? null, ...rest }))
}

/**
 * Combines the pieces in order: [['a', 'b'], ['1', '2']] gives a1, a2, b1 and b2.
 */
const join = (pieces: string[][]) =>
  pieces.reduce((starts, ends) => starts.flatMap((start) => ends.map((end) => start + end)), [''])

/** Follows constants, tables, local helpers and their callers to the written texts. */
const createReader = (calls: Call[]) => {
  // Resolves again after each key, as a member can itself be a name, a choice or another table.
  const read = (from: Found, path: Path): Found[] =>
    path.reduce((found, key) => found.flatMap((object) => memberOf(object, key)).flatMap(resolve), resolve(from))

  const resolveName = ({ node, scope, seen }: Found): Found[] => {
    let owner: Scope | null = scope
    while (owner && !owner.names.has(node.name)) owner = owner.parent
    const binding = owner?.names.get(node.name)
    if (!binding) return [{ node: null, scope, seen }]
    // A name met again on its own trail adds nothing, which ends recursion while the other
    // branches still give their texts.
    if (seen.includes(binding)) return []
    const next = [...seen, binding]
    if ('value' in binding) return read({ node: binding.value, scope: binding.scope, seen: next }, binding.path)
    // Callers are matched by name, and those that leave this argument out are skipped.
    const callers = calls.filter(({ callee, args }) => callee === binding.callee && args.length > binding.index)
    // Without a caller in this module, as for an exported component, the value stays unknown.
    if (!callers.length) return [{ node: null, scope, seen }]
    return callers.flatMap((call) =>
      read({ node: call.args[binding.index], scope: call.scope, seen: next }, binding.path),
    )
  }

  const resolve = (from: Found): Found[] => {
    const { node } = from
    const follow = (next: Node) => resolve({ ...from, node: next })
    switch (node?.type) {
      case 'TSAsExpression':
      case 'TSNonNullExpression':
      case 'TSSatisfiesExpression':
      case 'ParenthesizedExpression':
      case 'ChainExpression':
        return follow(node.expression)
      case 'ConditionalExpression':
        return [...follow(node.consequent), ...follow(node.alternate)]
      case 'LogicalExpression':
        // The left side of && is the result only when it is falsy, so it holds no key; with || and
        // ?? either side can.
        return node.operator === '&&' ? follow(node.right) : [...follow(node.left), ...follow(node.right)]
      case 'Identifier':
        return resolveName(from)
      case 'MemberExpression': {
        // Only a literal in brackets is a known key: `table['coach']` reads one member,
        // `table[role]` gives null and reads them all.
        const key = node.computed ? (node.property.value ?? null) : node.property.name
        return read({ ...from, node: node.object }, [key === null ? null : String(key)])
      }
      case 'CallExpression': {
        // table.get(value): any value of the map
        const isMapRead = node.callee.type === 'MemberExpression' && node.callee.property.name === 'get'
        const maps = isMapRead ? follow(node.callee.object) : [{ ...from, node: null }]
        // A map resolves to its `new Map(...)` node, whose first argument holds the entries:
        // [['a', 'x'], ['b', 'y']] gives 'x' and 'y'. For other calls the null node passes through
        // and ends as "*".
        return maps.flatMap((map) =>
          read({ ...map, node: map.node?.arguments?.[0] ?? null }, [null]).flatMap((entry) =>
            resolve({ ...entry, node: entry.node?.elements?.[1] ?? null }),
          ),
        )
      }
      default:
        return [from]
    }
  }

  const textsOf = (from: Found): string[] =>
    resolve(from).flatMap(({ node, ...rest }) => {
      const inside = (child: Node) => textsOf({ node: child, ...rest })
      if (node?.type === 'Literal') return typeof node.value === 'string' ? [node.value] : []
      if (node?.type === 'BinaryExpression') return join([inside(node.left), inside(node.right)])
      if (node?.type !== 'TemplateLiteral') return [unknown]
      const written = node.quasis.map(({ value }: Node) => [value.cooked])
      const filled = node.expressions.map(inside)
      // There is one more written piece than expressions, so the last stands alone.
      // `role.${isCoach ? 'coach' : 'player'}.title` gives role.coach.title and role.player.title.
      return join(written.flatMap((text: string[], index: number) => (filled[index] ? [text, filled[index]] : [text])))
    })
  return textsOf
}

/**
 * An empty list means that the call fills nothing; null means that a variable or a spread hides
 * the names.
 */
const namesIn = (options: Node): string[] | null => {
  if (!options || options.name === 'undefined') return []
  if (options.type !== 'ObjectExpression') return null
  const isWhole = options.properties.every((property: Node) => property.type === 'Property')
  return isWhole ? options.properties.map(({ key }: Node) => nameOf(key)) : null
}

export const findTextKeys = (path: string, code = readFileSync(path, 'utf8')): TextUse[] => {
  // The names in `translators` all contain "translate", and an import spells the original name
  // even when it renames it, so other files needn't be parsed.
  if (!code.includes('translate')) return []
  const { calls, imported } = readModule(path, code)
  const textsOf = createReader(calls)
  return calls.flatMap(({ callee, args, scope }) => {
    const translator = imported.get(callee)
    if (!translator) return []
    const { before, after } = translator
    // Several branches or callers can lead to the same text, which counts once per call.
    return [...new Set(textsOf({ node: args[0], scope, seen: [] }))].map((text) => {
      // The app's own translate reaches the toolkit by a prefix: 'sdk.save' becomes the toolkit's
      // key 'save', while 'save' stays with the app.
      const isToolkit = translator.catalogue === 'toolkit' || text.startsWith('sdk.')
      return {
        catalogue: isToolkit ? 'toolkit' : 'app',
        key: translator.catalogue === 'app' ? text.replace(/^sdk\./, '') : before + text + after,
        placeholders: after ? null : namesIn(args[1]),
        hasFallback: args.length > 2,
      }
    })
  })
}
