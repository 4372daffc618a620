import { hideSecrets } from '../../common/secrets'
import { stage } from '../../engine/stage'
import { E_UI_TYPE } from '../../terrok/ui/open_request'

/** A line for each field of a record, none for no record. */
export function fieldsOf(record: object | null | undefined, text: (value: unknown) => string = JSON.stringify): string {
  const shown = Object.entries(hideSecrets(record ?? {}) as object)
  return shown.map(([name, value]) => `${name}: ${text(value)}\n`).join('')
}

/** The pages on each layer. */
export function layers(): string {
  const named = stage.children.filter((_, i) => E_UI_TYPE[i])
  return named.map((layer, i) => `${E_UI_TYPE[i]}： ${pagesOf(layer)}\n`).join('')
}

function pagesOf({ children }: { children: readonly { name: string }[] }): string {
  if (!children.length) return ' 无子节点'
  return children.map(({ name }) => `\n—— ${name || '未命名'}`).join('')
}
