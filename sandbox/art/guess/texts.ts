/*
 * Works out which texts an expression may come to by walking its syntax tree, without running it.
 * `of` starts an attempt through `ways`, and `read` turns each node into a list of possible
 * values, with a gap for what can't be told. When a parameter turns up whose function has no
 * binding, `named` throws `Unbound`; `ways` catches it, reads the arguments at that function's
 * calls and starts again once for each. The attempt's bindings, its step count and the nodes being
 * read are shared on the object, so attempts may nest but not overlap.
 */
import type { ESTree } from 'vite'
import { type Call, type Code, EACH, type FunctionNode, isFunction, keyOf, type Node, nameOf } from './code.ts'
import { added, type Bound, GAP, joined, type List, listOf, methods, numbers, texts, type Value } from './values.ts'

/** Nobody knows with what it is called. */
const ANY: Value[][] = []

/** Thrown where a parameter is needed of a function of which no call is looked at yet. */
class Unbound {
  /**
   * Carries the function itself, which `ways` needs to look up its calls.
   */
  constructor(readonly of: FunctionNode) {}
}

/** So many functions that call each other are looked through. */
const DEEPEST = 6
/** So many values a text is made of; more, and nobody spelt them out. */
const MOST = 5000

/** Finds out what texts expressions may be, by following names, calls and tables. */
export class Texts {
  /**
   * The bindings of the attempt that is running. An object or function handed over as an argument
   * keeps the older bindings it was read with; a parameter found out since then is looked up here,
   * or it would be thrown as unbound again and again.
   */
  private outer: Bound = new Map()
  /**
   * The nodes that `once` is in the middle of, by which it notices a circle.
   */
  private readonly running = new Set<Node>()
  private steps = 0

  constructor(private readonly code: Code) {}

  /** Every text that an expression may be, however the functions round it are called. */
  of(node: Node): Set<string> {
    return new Set(this.ways(new Map(), (bound) => texts(this.read(node, bound))).flat())
  }

  /** Does something once for each way in which the functions round it are called. */
  private ways<T>(bound: Bound, act: (bound: Bound) => T, depth = 0): T[] {
    // Attempts nest, since reading a call's arguments starts attempts of its own; the outer one's
    // bindings are put back at the end.
    const before = this.outer
    this.outer = bound
    // Each attempt gets the full allowance, however much the one before it used up.
    this.steps = 0
    try {
      return [act(bound)]
    } catch (needs) {
      if (!(needs instanceof Unbound)) throw needs
      const { of } = needs
      // At the depth limit no calls are looked up, which leads to `ANY` below and so ends the
      // search.
      const calls = (depth < DEEPEST && this.code.callsOf(of)) || []
      // A call may itself sit in a function with unknown parameters, so its arguments are read
      // through `ways` too, and what that finds out is kept in `inner`.
      const called = calls.flatMap((call) =>
        this.ways(
          bound,
          (inner) => this.given(call, inner).map((one) => new Map([...inner, [of, one]])),
          depth + 1,
        ).flat(),
      )
      // Without a call to learn from, the function is still bound, to `ANY`, so that its
      // parameters read as gaps and aren't thrown again.
      const all = called.length ? distinct(called, of) : [new Map([...bound, [of, ANY]])]
      // Starts over from the top, as the half-done reading was lost with the throw. For a function
      // called with `go` and with `key`, `act` runs once for each.
      return all.flatMap((inner) => this.ways(inner, act, depth + 1))
    } finally {
      this.outer = before
    }
  }

  private read(node: Node, bound: Bound): Value[] {
    // Past the limit each further node is a gap, so a huge table ends the attempt soon but doesn't
    // fail it.
    if (this.steps++ > MOST) return [GAP]
    switch (node.type) {
      case 'Literal':
        // Null gives no value at all, not the text `null`; `text` makes a gap of that where a text
        // is needed.
        return node.value === null ? [] : [String(node.value)]
      case 'TemplateLiteral': {
        const gaps = node.expressions.map((gap) => this.text(gap, bound))
        // It can't be told which choices go together.
        const isMixed = gaps.filter(({ length }) => length > 1).length > 1
        // Two parts with two choices each both become gaps, while a part with a single choice
        // keeps its text.
        const parts = isMixed ? gaps.map((gap) => (gap.length > 1 ? [GAP] : gap)) : gaps
        // There is one more piece of fixed text than there are gaps, so the last piece is joined
        // with an empty part.
        return node.quasis.reduce(
          (before, { value }, i) => joined(joined(before, [value.cooked ?? '']), parts[i] ?? ['']),
          [''],
        )
      }
      case 'BinaryExpression':
        return node.operator === '+' ? added(this.text(node.left, bound), this.text(node.right, bound)) : [GAP]
      case 'ConditionalExpression':
        // The condition isn't looked at: both ends count as possible.
        return [...this.read(node.consequent, bound), ...this.read(node.alternate, bound)]
      case 'LogicalExpression':
        // The left side of `&&` is left out, for it would come through only when it is falsy; `||`
        // and `??` may give either side.
        return [...(node.operator === '&&' ? [] : this.read(node.left, bound)), ...this.read(node.right, bound)]
      case 'TSAsExpression':
      case 'TSSatisfiesExpression':
      case 'TSNonNullExpression':
      case 'ParenthesizedExpression':
      case 'ChainExpression':
        return this.read(node.expression, bound)
      case 'AwaitExpression':
        return this.read(node.argument, bound)
      case 'ObjectExpression':
      case 'ArrowFunctionExpression':
      case 'FunctionExpression':
        // Kept unread together with its bindings, so that its members or results are read later as
        // seen from where it was written.
        return [{ node, bound }]
      case 'ArrayExpression':
        return [this.list(node.elements, bound)]
      case 'Identifier':
        return node.name === 'undefined' ? [] : this.named(node, node.name, bound)
      case 'MemberExpression': {
        const keys = node.computed ? this.text(node.property, bound) : [keyOf(node.property)]
        if (node.object.type === 'ThisExpression') return this.named(node, `this.${keys[0]}`, bound)
        return this.property(this.read(node.object, bound), keys)
      }
      case 'CallExpression':
        return this.called(node, bound)
      default:
        return [GAP]
    }
  }

  /**
   * Unlike `read`, this never gives an empty list: no value becomes a gap.
   */
  private text(node: Node, bound: Bound): string[] {
    const all = texts(this.read(node, bound))
    return all.length ? all : [GAP]
  }

  /**
   * Each place in the list holds all the values possible there. A spread of unknown length makes
   * the whole list loose, as places can't be trusted after it.
   */
  private list(elements: (Node | null)[], bound: Bound): List {
    let isLoose = false
    const list = elements.flatMap((one) => {
      // A hole keeps its place as an empty set of choices. The brackets round each set matter,
      // because `flatMap` takes one level away.
      if (one?.type !== 'SpreadElement') return [one ? this.read(one, bound) : []]
      const inner = listOf(this.read(one.argument, bound))
      isLoose ||= !!inner.isLoose
      return inner.list
    })
    return { list, isLoose }
  }

  private named(node: Node, name: string, bound: Bound): Value[] {
    const found = this.code.declaration(node, name)
    if (!found) return [GAP]
    if ('code' in found) {
      const isGetter = name.startsWith('this.') && isFunction(found.code)
      const value = { node: found.code, bound }
      return isGetter ? this.result(value, []) : [value]
    }
    if ('of' in found) {
      const given = bound.get(found.of) ?? this.outer.get(found.of)
      if (!given) throw new Unbound(found.of)
      // Compared by identity: a call without arguments also gives an empty list, but that one must
      // go on to the preset below.
      if (given === ANY) return [GAP]
      if (found.isRest) return [{ list: given.slice(found.index) }]
      const value = this.picked(given[found.index] ?? [], found.path)
      // The preset counts only when the call gave nothing for this parameter; with neither, it is
      // a gap.
      return value.length ? value : found.preset ? this.read(found.preset, bound) : [GAP]
    }
    // Guarded, because a variable may be built from itself, as in `path = path + 'x'`.
    return this.once(node, () => {
      if ('each' in found) return this.picked(listOf(this.read(found.each, bound)).list.flat(), found.path)
      return this.picked(
        found.values.flatMap((value) => this.read(value, bound)),
        found.path,
      )
    })
  }

  /** What needs itself can't be told. */
  private once(node: Node, read: () => Value[]): Value[] {
    if (this.running.has(node)) return [GAP]
    this.running.add(node)
    // `Unbound` may fly through here, and the next attempt reads the same node again; left in the
    // set, it would then look like a circle.
    try {
      return read()
    } finally {
      this.running.delete(node)
    }
  }

  /** What a pattern, `{ a: [, b] }`, takes out of a value. */
  private picked(values: Value[], path: string[]): Value[] {
    return path.reduce((from, key) => this.property(from, [key]), values)
  }

  private property(values: Value[], keys: string[]): Value[] {
    return values.flatMap((value) => {
      if (typeof value === 'string') return [GAP]
      if ('list' in value) {
        // Only plain numbers on a list with firm places pick single entries. Any other key may
        // mean any entry, so all are given.
        const isKnown = !value.isLoose && keys.every((key) => /^\d+$/.test(key))
        return isKnown ? keys.flatMap((key) => value.list[Number(key)] ?? []) : value.list.flat()
      }
      const { node } = value
      if (node.type === 'TSEnumDeclaration')
        return node.body.members.flatMap(({ id, initializer }) =>
          !keys.includes(keyOf(id)) ? [] : initializer ? this.read(initializer, value.bound) : [GAP],
        )
      if (node.type !== 'ObjectExpression') return [GAP]
      // Read with the bindings the object was written under, not those of the place that asks for
      // the member.
      const all = this.entries(node, value.bound)
      // A member whose own name has a gap in it might be the one asked for, so it is taken along.
      const own = all.filter(([names]) => names.some((name) => name.includes(GAP) || keys.includes(name)))
      // A key that can't be told may be any.
      return (keys.some((key) => key.includes(GAP)) ? all : own).flatMap(([, read]) => read())
    })
  }

  /** The names of an object's members, and what they may be. */
  private entries({ properties }: ESTree.ObjectExpression, bound: Bound): [string[], () => Value[]][] {
    // The values are wrapped in functions, so only members that are picked get read, and the
    // others can't use up steps or throw `Unbound`. A later member doesn't replace an earlier one
    // of the same name: both stay possible.
    return properties.flatMap((one): [string[], () => Value[]][] => {
      if (one.type === 'Property')
        return [[one.computed ? this.text(one.key, bound) : [keyOf(one.key)], () => this.read(one.value, bound)]]
      // A spread of anything but an object literal adds no members.
      return this.read(one.argument, bound).flatMap((from): [string[], () => Value[]][] =>
        typeof from === 'object' && 'node' in from && from.node.type === 'ObjectExpression'
          ? this.entries(from.node, from.bound)
          : [],
      )
    })
  }

  /** What a function gets from a call: from `map` and its like several times. */
  private given({ node, isHanded }: Call, bound: Bound): Value[][][] {
    // When the function isn't handed to another call, `node` is its own call and the arguments are
    // simply its own.
    if (!isHanded) return [this.list(node.arguments, bound).list]
    const { callee } = node
    if (callee.type !== 'MemberExpression') return [ANY]
    const isFilled = isArrayFrom(callee)
    if (!isFilled && !EACH.test(nameOf(callee)!)) return [ANY]
    const { list, isLoose } = isFilled
      ? this.filled([this.read(node.arguments[0], bound)])
      : listOf(this.read(callee.object, bound))
    // Each entry stands for one call, with its index as the second argument: `['x', 'y'].map(art)`
    // gives `x` with `0` and `y` with `1`. In a loose list the index is a gap.
    return list.length ? list.map((one, i) => [one, [isLoose ? GAP : String(i)]]) : [ANY]
  }

  private called(node: ESTree.CallExpression, bound: Bound): Value[] {
    const { callee } = node
    // Put off until needed, since some of the calls below never look at the arguments.
    const given = () => this.list(node.arguments, bound).list
    // The value for this device's layout.
    if (callee.type === 'Identifier' && callee.name === 'v') return given().flat()
    if (callee.type === 'Identifier' && callee.name === 'String') return given()[0] ?? []
    if (callee.type === 'MemberExpression') {
      const owner = nameOf(callee.object)
      const name = nameOf(callee)!.slice(1)
      if (owner === 'Object' && /^(keys|values|entries)$/.test(name)) return [this.members(given()[0], name)]
      if (isArrayFrom(callee)) return [this.filled(given())]
      const known = methods[name]
      if (known) return known(this.read(callee.object, bound), given, (one, ...args) => this.result(one, args))
    }
    // The arguments are bound straight to the function that is called, so no search for its other
    // calls is needed here.
    return this.read(callee, bound).flatMap((one) => this.result(one, given()))
  }

  private members(values: Value[], what: string): List {
    const list = values.flatMap((value) => {
      if (typeof value !== 'object' || !('node' in value) || value.node.type !== 'ObjectExpression') return [[GAP]]
      return this.entries(value.node, value.bound).map(([names, read]): Value[] =>
        what === 'keys' ? names : what === 'values' ? read() : [{ list: [names, read()] }],
      )
    })
    return { list }
  }

  /** `Array.from({ length: 6 }, (_, i) => …)` */
  private filled([from = [], make]: Value[][]): List {
    // Only an object can tell a length; texts and lists go on to `listOf`.
    const lengths = from.some((one) => typeof one === 'object' && 'node' in one)
      ? texts(this.property(from, ['length']))
      : []
    const { list } = lengths.length ? { list: numbers(lengths) } : listOf(from)
    // Where a length was given, the entry is its own index; otherwise the place in the list serves
    // as the index.
    return { list: make ? list.map((one, i) => this.result(make[0], [one, lengths.length ? one : [String(i)]])) : list }
  }

  /** What a function gives back. */
  private result(made: Value | undefined, given: Value[][]): Value[] {
    if (typeof made !== 'object' || !('node' in made) || !isFunction(made.node)) return [GAP]
    const { node } = made
    const bound = new Map([...made.bound, [node, given]])
    // A function that calls itself meets its own node in `once` and gives a gap there, so
    // recursion ends.
    return this.once(node, () => results(node).flatMap((one) => this.read(one, bound)))
  }
}

const isArrayFrom = (callee: ESTree.MemberExpression) => nameOf(callee) === '.from' && nameOf(callee.object) === 'Array'

/**
 * Ways that hand `of` the same arguments would only repeat the work, so the first of them stands
 * for all. Nodes are shortened to their start, as their links to parents run in circles and
 * `JSON.stringify` would throw.
 */
function distinct(all: Bound[], of: FunctionNode): Bound[] {
  const seen = new Set<string>()
  const short = (_: string, value: unknown) =>
    typeof value === 'object' && value && 'node' in value ? (value.node as Node).start : value
  return all.filter((bound) => {
    const key = JSON.stringify(bound.get(of), short)
    return !seen.has(key) && seen.add(key)
  })
}

/** What a function's body gives back. */
function results({ body }: FunctionNode): Node[] {
  // A mere declaration, such as an overload, has no body and gives nothing back.
  if (!body) return []
  return body.type === 'BlockStatement' ? returned(body) : [body as Node]
}

function returned(node: Node): Node[] {
  if (node.type === 'ReturnStatement') return node.argument ? [node.argument] : []
  // The returns of a function inside belong to that one, so the search stops at its edge.
  if (isFunction(node)) return []
  // `parent` has to be skipped, or the search would climb back up and never end.
  return Object.entries(node)
    .filter(([key]) => key !== 'parent')
    .flatMap(([, inner]) => inner)
    .flatMap((inner) => (inner?.type ? returned(inner) : []))
}
