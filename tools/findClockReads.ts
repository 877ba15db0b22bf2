import { existsSync, readFileSync } from 'node:fs'
import { dirname, join } from 'node:path'
import { parseSync } from 'vite'

// The React Compiler keeps what a drawing computed for as long as its inputs are the same. A drawing that asks the
// clock, or calls a rule that does so by itself, goes on showing the first answer.

// biome-ignore lint/suspicious/noExplicitAny: any node of the syntax tree
type Node = any
/** `absent` are parameters for which the caller gave nothing. */
type Scope = { functions: Map<string, Node>; absent?: string[]; parent: Scope | null }
type Module = { path: string; code: string; scope: Scope; imports: Map<string, { path: string; name: string }> }
type Found = { node: Node; scope: Scope; module: Module }

const isFunction = (node: Node) => /^(ArrowFunctionExpression|FunctionExpression|FunctionDeclaration)$/.test(node?.type)
const isDrawing = (name: string) => /^(use)?[A-Z]/.test(name)
const isLoop = ({ type, property }: Node) =>
  type === 'MemberExpression' &&
  /^(map|flatMap|forEach|filter|find|findIndex|some|every|reduce|sort|toSorted)$/.test(property.name)
/** What is handed to them counts once. */
const isKeeper = ({ name }: Node) => /^(use(State|Ref|Reducer)|set[A-Z]\w*)$/.test(name)

const isClock = ({ type, callee, arguments: args }: Node) => {
  if (type === 'NewExpression') return callee.name === 'Date' && args.length === 0
  if (type !== 'CallExpression') return false
  if (callee.type === 'MemberExpression') return callee.object.name === 'Date' && callee.property.name === 'now'
  return callee.name === 'dayjs' && args.length === 0
}

/** `memo(...)` and the like draw what is handed to them. */
const unwrap = (value: Node): Node =>
  value?.type === 'CallExpression' && /^(memo|forwardRef)$/.test(value.callee.name) ? value.arguments[0] : value

/** Those who call drawings and loops' functions give them all that they take. */
const everything = [true, true, true, true]

const declare = (statements: Node[], parent: Scope | null): Scope => {
  const functions = new Map<string, Node>()
  for (const statement of statements) {
    const declared = /^Export/.test(statement.type) ? statement.declaration : statement
    if (isFunction(declared) && declared.id) functions.set(declared.id.name, declared)
    for (const { id, init } of declared?.type === 'VariableDeclaration' ? declared.declarations : [])
      if (isFunction(unwrap(init))) functions.set(id.name, unwrap(init))
  }
  return { functions, parent }
}

const listAbsent = (scope: Scope | null): string[] =>
  scope ? [...(scope.absent ?? []), ...listAbsent(scope.parent)] : []

/** A rule that takes the time gets it only from who has it. */
const isGiven = (arg: Node, scope: Scope) =>
  arg.type !== 'Identifier' || !['undefined', ...listAbsent(scope)].includes(arg.name)

const createReader = (source: string) => {
  const modules = new Map<string, Module>()

  const open = (path: string): Module => {
    const known = modules.get(path)
    if (known) return known
    const code = readFileSync(path, 'utf8')
    const { program, errors } = parseSync(path, code)
    if (errors.length) throw new Error(`${path}: ${errors[0].message}`)
    const module: Module = { path, code, scope: declare(program.body, null), imports: new Map() }
    modules.set(path, module)
    for (const { type, source: from, specifiers } of program.body as Node[]) {
      if (type !== 'ImportDeclaration' || !/^[#.]/.test(from.value)) continue
      const place = from.value.startsWith('#/') ? join(source, from.value.slice(2)) : join(dirname(path), from.value)
      const target = [`${place}.ts`, `${place}.tsx`].find(existsSync)
      for (const { imported, local } of specifiers)
        if (target && imported) module.imports.set(local.name, { path: target, name: imported.name })
    }
    return module
  }

  const resolve = (name: string, scope: Scope | null, module: Module): Found | null => {
    for (let owner = scope; owner; owner = owner.parent) {
      const node = owner.functions.get(name)
      if (node) return { node, scope: owner, module }
    }
    const origin = module.imports.get(name)
    if (!origin) return null
    const other = open(origin.path)
    return resolve(origin.name, other.scope, other)
  }

  const answers = new Map<string, Node[]>()

  /** The places in a function that ask the clock when it is called with these of its values. */
  const findInCall = ({ node, scope, module }: Found, given: boolean[]): Node[] => {
    const call = [module.path, node.start, ...given, ...listAbsent(scope)].join()
    const answer = answers.get(call)
    if (answer) return answer
    // Whoever calls himself gets nothing new by it.
    answers.set(call, [])
    const missing: Node[] = node.params.filter((_: Node, index: number) => !given[index])
    const defaults = missing.flatMap(({ type, right }) => (type === 'AssignmentPattern' ? [right] : []))
    const absent = missing.flatMap(({ type, name }) => (type === 'Identifier' ? [name] : []))
    const inner: Scope = { functions: new Map(), absent, parent: scope }
    const found = [...defaults, node.body].flatMap((part) => find(part, inner, module))
    answers.set(call, found)
    return found
  }

  const findInAll = (nodes: Node, scope: Scope, module: Module): Node[] =>
    Object.values(nodes).flatMap((node) => (node && typeof node === 'object' ? find(node, scope, module) : []))

  const find = (node: Node, scope: Scope, module: Module): Node[] => {
    // What is only defined here runs later.
    if (isFunction(node)) return []
    if (isClock(node)) return [node]
    if (node.type === 'BlockStatement') return findInAll(node.body, declare(node.body, scope), module)
    if (node.type === 'JSXAttribute' && /^render/.test(node.name.name) && isFunction(node.value?.expression))
      return findInCall({ node: node.value.expression, scope, module }, everything)
    if (node.type !== 'CallExpression') return findInAll(node, scope, module)

    const { callee, arguments: args } = node
    if (isKeeper(callee)) return []
    const inside = findInAll(node, scope, module)
    if (isLoop(callee) && isFunction(args[0])) inside.push(...findInCall({ node: args[0], scope, module }, everything))
    const called = callee.type === 'Identifier' && !isDrawing(callee.name) && resolve(callee.name, scope, module)
    const given = args.map((arg: Node) => isGiven(arg, scope))
    return called && findInCall(called, given).length > 0 ? [...inside, node] : inside
  }

  return (path: string) => {
    const module = open(path)
    return [...module.scope.functions].flatMap(([name, node]) => {
      if (!isDrawing(name)) return []
      return findInCall({ node, scope: module.scope, module }, everything).map(({ start, end }) => {
        const line = module.code.slice(0, start).split('\n').length
        return `${path}:${line} ${module.code.slice(start, end).split('\n')[0]}`
      })
    })
  }
}

/** "file:line code" for every drawing that asks the clock, in the given files below `source`. */
export const findClockReads = (source: string, files: string[]): string[] =>
  files.flatMap(createReader(source)).map((place) => place.slice(source.length + 1))
