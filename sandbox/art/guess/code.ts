/*
 * Parses sources into trees and answers two questions about them: where a name gets its value, and
 * which calls reach a function. Adding a file links each node to its parent and notes calls,
 * settings, renamed imports and methods by name. The lookups then climb the parents and search
 * those notes, following imports into other added files. Both keep their answers, misses included,
 * so all files have to be added before the first question: a later one would not change an answer
 * already given.
 */
import { dirname, join } from 'node:path'
import { type ESTree, parseSync } from 'vite'

export type Node = ESTree.Node
export type FunctionNode = ESTree.Function | ESTree.ArrowFunctionExpression

/** Where a name gets its value. */
export type Declaration =
  /** One of these; `path` leads into it where a pattern takes it apart. */
  | { values: Node[]; path: string[] }
  /** Each that is in this list, in turn. */
  | { each: Node; path: string[] }
  /** A function, a class or an enumeration. */
  | { code: Node }
  /** A function's parameter. */
  | { of: FunctionNode; index: number; isRest: boolean; path: string[]; preset?: Node }

export const isFunction = (node: Node): node is FunctionNode =>
  node.type === 'ArrowFunctionExpression' || node.type === 'FunctionExpression' || node.type === 'FunctionDeclaration'

/** A call of a function, or of another one that it is handed to. */
export interface Call {
  node: ESTree.CallExpression | ESTree.NewExpression
  /**
   * False for draw in draw(1), true in list.map(draw), where the arguments are not the function's
   * own.
   */
  isHanded: boolean
}

/** `b` of `a.b` and of `{ b: 1 }`. */
export const keyOf = (key: Node) =>
  key.type === 'Identifier' || key.type === 'PrivateIdentifier'
    ? key.name
    : key.type === 'Literal'
      ? String(key.value)
      : ''

/** Sources as trees, in which names are looked up as the language does it, through imports, too. */
export class Code {
  private readonly programs = new Map<string, ESTree.Program>()
  /**
   * Holds just the root of each file; fileOf climbs there from a node.
   */
  private readonly files = new WeakMap<Node, string>()
  /** Calls by what they call or hand on, and settings by what they set. */
  private readonly uses = new Map<string, Node[]>()
  /**
   * How many functions stand under each key in all files together; a call of .name can be told for
   * sure where it is 1.
   */
  private readonly methods = new Map<string, number>()
  /**
   * Names already sought in each scope. A miss is kept as undefined, so that it isn't sought
   * again.
   */
  private readonly scopes = new WeakMap<Node, Map<string, Declaration | undefined>>()
  private readonly found = new WeakMap<FunctionNode, Call[] | undefined>()
  /** Other names that imports give. */
  private readonly aliases = new Map<string, Set<string>>()

  /** Takes in a file, and shows each of its nodes. */
  add(file: string, text: string, show: (node: Node) => void) {
    const { program } = parseSync(file, text)
    // Imports are resolved with join, which tidies paths, so files must be added under tidy names,
    // too: src/a.ts would be found, ./src/a.ts would not.
    this.programs.set(file, program)
    this.files.set(program, file)
    this.link(program, show)
  }

  /** The calls of a function; nothing if they can't be told. */
  callsOf(of: FunctionNode): Call[] | undefined {
    // Asks has and not get, since undefined is an answer as well: the calls can't be told.
    if (!this.found.has(of)) this.found.set(of, this.findCalls(of))
    return this.found.get(of)
  }

  /** Looks a name up, from the node outwards; `this.name` in the class round the node. */
  declaration(node: Node, name: string): Declaration | undefined {
    for (let at = node.parent, from = node; at; from = at, at = at.parent) {
      if (name.startsWith('this.') ? at.type !== 'ClassBody' : !SCOPES.has(at.type)) continue
      // What a loop runs over is worked out before its variable has a value, so a name in there
      // belongs to a scope further out.
      if (at.type === 'ForOfStatement' && from === at.right) continue
      let names = this.scopes.get(at)
      if (!names) this.scopes.set(at, (names = new Map()))
      if (!names.has(name)) names.set(name, this.within(at, name))
      const found = names.get(name)
      if (found) return found
    }
  }

  private link(node: Node, show: (node: Node) => void) {
    show(node)
    this.note(node)
    for (const key in node) {
      const inner = node[key as keyof Node] as unknown
      // Types say nothing of what a text is.
      if (key === 'parent' || !inner || typeof inner !== 'object' || TYPES.has(key)) continue
      for (const one of (Array.isArray(inner) ? inner : [inner]) as (Node | null)[])
        if (one?.type) {
          // Set before going deeper, so that show can climb from its node to the root. The nodes
          // below it have no parents yet at that moment.
          one.parent = node
          this.link(one, show)
        }
    }
  }

  private note(node: Node) {
    const add = (name?: string) => name && this.uses.set(name, [...(this.uses.get(name) ?? []), node])
    // list.map(draw) is noted under .map and under draw. The set keeps a call such as draw(draw)
    // from being noted twice under one name.
    if (node.type === 'CallExpression' || node.type === 'NewExpression')
      for (const name of new Set([node.callee, ...node.arguments].map(nameOf))) add(name)
    // After import { a as b }, calls of a are written b(…), so findCalls has to search under both
    // names.
    if (node.type === 'ImportSpecifier' && keyOf(node.imported) !== node.local.name) {
      const name = keyOf(node.imported)
      this.aliases.set(name, (this.aliases.get(name) ?? new Set()).add(node.local.name))
    }
    // x = 1 is noted under "x =" and this.x = 1 under ".x =", which keeps settings apart from
    // calls of the same name.
    if (node.type === 'AssignmentExpression') add(`${nameOf(node.left)} =`)
    if (node.type === 'MethodDefinition' || node.type === 'PropertyDefinition' || node.type === 'Property') {
      const name = keyOf(node.key)
      if (node.value && isFunction(node.value)) this.methods.set(name, (this.methods.get(name) ?? 0) + 1)
    }
  }

  private findCalls(of: FunctionNode): Call[] | undefined {
    const holder = of.parent!
    if (holder.type === 'CallExpression') return [{ node: holder, isHanded: true }]
    const id = holder.type === 'VariableDeclarator' ? holder.id : of.type === 'FunctionDeclaration' ? of.id : undefined
    if (id?.type === 'Identifier')
      return [id.name, ...(this.aliases.get(id.name) ?? [])].flatMap((name) =>
        this.named(name).filter(({ node }) => {
          // The name alone proves nothing, as another scope may have its own. Looking it up from
          // each call keeps those that lead back to this very function.
          const found = this.declaration(node, name)
          return found && ('values' in found ? found.values.includes(of) : 'code' in found && found.code === of)
        }),
      )
    if (holder.type !== 'MethodDefinition' && holder.type !== 'PropertyDefinition' && holder.type !== 'Property') return
    if (holder.type === 'MethodDefinition' && holder.kind === 'constructor') {
      const owner = holder.parent!.parent as ESTree.Class
      return this.named(owner.id?.name ?? '').filter(({ node }) => node.type === 'NewExpression')
    }
    // Of several methods with one name it can't be told which is called, but for those that only their file knows.
    const name = keyOf(holder.key)
    if ('accessibility' in holder && holder.accessibility === 'private')
      return this.named(`.${name}`).filter(({ node }) => this.fileOf(node) === this.fileOf(of))
    // Two classes that each have a draw make the count 2, and the answer undefined. That differs
    // from an empty list, which says that no call was found.
    return this.methods.get(name) === 1 ? this.named(`.${name}`) : undefined
  }

  private named(name: string): Call[] {
    return (this.uses.get(name) ?? []).flatMap((node) =>
      node.type === 'CallExpression' || node.type === 'NewExpression'
        ? [{ node, isHanded: nameOf(node.callee) !== name }]
        : [],
    )
  }

  private fileOf(node: Node): string {
    let top = node
    while (top.parent) top = top.parent
    return this.files.get(top)!
  }

  private within(at: Node, name: string): Declaration | undefined {
    if (at.type === 'ClassBody') return this.own(at, name.slice('this.'.length))
    if (isFunction(at)) return parameter(at, name)
    if (at.type === 'ForOfStatement') {
      const found = at.left.type === 'VariableDeclaration' && inPattern(at.left.declarations[0].id, name)
      return found ? { each: at.right, path: found.path } : undefined
    }
    for (const line of (at as ESTree.BlockStatement).body) {
      const found = this.inLine(line, name)
      if (found) return found
    }
  }

  /** A member of a class, or of the one that it extends. */
  private own(body: ESTree.ClassBody, name: string): Declaration | undefined {
    // Settings are noted without their object, so keeping to the class's own file shuts out
    // members of the same name elsewhere.
    const set = (this.uses.get(`.${name} =`) ?? []).filter((node) => this.fileOf(node) === this.fileOf(body))
    const values = set.flatMap((node) => (node.type === 'AssignmentExpression' ? [node.right] : []))
    for (const one of body.body) {
      if (one.type === 'MethodDefinition' && one.kind === 'constructor') {
        const found = parameter(one.value, name)
        // A parameter becomes a member just when it is declared as one, as in constructor(private
        // name); a plain one of the same name is passed over.
        if (found && 'of' in found && one.value.params[found.index].type === 'TSParameterProperty') return found
      }
      if ((one.type !== 'PropertyDefinition' && one.type !== 'MethodDefinition') || keyOf(one.key) !== name) continue
      if (one.type === 'MethodDefinition' && one.kind === 'get') return { code: one.value }
      if (one.value) values.push(one.value)
    }
    if (values.length) return { values, path: [] }
    const { superClass } = body.parent as ESTree.Class
    // The search starts outside the class, where the name after extends is known. It comes last,
    // so that a member's own values win over inherited ones.
    const above = superClass?.type === 'Identifier' && this.declaration(body.parent!, superClass.name)
    return above && 'code' in above && above.code.type === 'ClassDeclaration'
      ? this.own(above.code.body, name)
      : undefined
  }

  private inLine(line: Node, name: string): Declaration | undefined {
    switch (line.type) {
      case 'ExportNamedDeclaration':
        return line.declaration ? this.inLine(line.declaration, name) : undefined
      case 'VariableDeclaration':
        for (const { id, init } of line.declarations) {
          const found = inPattern(id, name)
          if (!found) continue
          // A let may be set again later, so each value it gets in this file counts: let a = 1
          // followed by a = 2 gives both 1 and 2.
          const set = line.kind === 'let' ? (this.uses.get(`${name} =`) ?? []) : []
          const later = set.flatMap((node) =>
            node.type === 'AssignmentExpression' && this.fileOf(node) === this.fileOf(line) ? [node.right] : [],
          )
          return { values: init ? [init, ...later] : later, path: found.path }
        }
        return undefined
      case 'FunctionDeclaration':
      case 'ClassDeclaration':
      case 'TSEnumDeclaration':
        return line.id?.name === name ? { code: line } : undefined
      case 'ImportDeclaration':
        // Takes the exported name along, not the local one, since the other file doesn't know what
        // it is called here.
        for (const one of line.specifiers)
          if (one.type === 'ImportSpecifier' && one.local.name === name) return this.imported(line, keyOf(one.imported))
    }
  }

  private imported(line: ESTree.ImportDeclaration, name: string): Declaration | undefined {
    // In src/a/b.ts, '../c' becomes src/c and is found as src/c.ts; a path that already ends in
    // .ts is found by the second try. A package leads to no added file, and so to undefined.
    const path = join(dirname(this.fileOf(line)), line.source.value)
    const program = this.programs.get(`${path}.ts`) ?? this.programs.get(path)
    for (const one of program?.body ?? []) {
      const found = this.inLine(one, name)
      if (found) return found
    }
  }
}

/** Methods of lists that hand each item to a function. */
export const EACH = /^\.(map|flatMap|forEach|filter|find|some|every)$/

/**
 * Nodes that within can search. It reads whatever it has no case for as a list of lines, so a new
 * type whose body isn't one needs a case there.
 */
const SCOPES = new Set<string>([
  'Program',
  'BlockStatement',
  'ForOfStatement',
  'ArrowFunctionExpression',
  'FunctionExpression',
  'FunctionDeclaration',
])
/**
 * Keys of nodes that link skips. What lies below them gets no parent, so names in there can't be
 * looked up.
 */
const TYPES = new Set(['typeAnnotation', 'returnType', 'typeParameters', 'typeArguments'])

/** `a`, or `.b` of `a.b`. */
export const nameOf = (node: Node): string | undefined =>
  node.type === 'Identifier' ? node.name : node.type === 'MemberExpression' ? `.${keyOf(node.property)}` : undefined

function parameter(of: FunctionNode, name: string): Declaration | undefined {
  for (const [index, param] of of.params.entries()) {
    const isRest = param.type === 'RestElement'
    const found = inPattern(
      isRest ? param.argument : param.type === 'TSParameterProperty' ? param.parameter : param,
      name,
    )
    // For b in (x, { a: [, b = 2] }) this gives index 1, the path a, 1 and the preset 2.
    if (found) return { of, index, isRest, ...found }
  }
}

function inPattern(pattern: Node, name: string): { path: string[]; preset?: Node } | undefined {
  if (pattern.type === 'Identifier') return pattern.name === name ? { path: [] } : undefined
  if (pattern.type === 'AssignmentPattern') {
    const found = inPattern(pattern.left, name)
    // The inner preset is spread last and wins: with { a = 1 } = {}, a falls back to 1, not to the
    // whole object.
    return found && { preset: pattern.right, ...found }
  }
  if (pattern.type !== 'ArrayPattern' && pattern.type !== 'ObjectPattern') return undefined
  const parts: (Node | null)[] = pattern.type === 'ArrayPattern' ? pattern.elements : pattern.properties
  // A hole in a list is null but still counts, so the places after it stay right.
  for (const [i, part] of parts.entries()) {
    const found = part && inPattern(part.type === 'Property' ? part.value : part, name)
    if (found) return { ...found, path: [part.type === 'Property' ? keyOf(part.key) : String(i), ...found.path] }
  }
}
