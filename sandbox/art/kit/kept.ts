import { createHash, randomUUID } from 'node:crypto'
import { mkdir, readFile, rename, writeFile } from 'node:fs/promises'
import { dirname, join } from 'node:path'

const running = new Map<string, Promise<Buffer>>()

/**
 * Makes a file from its source once, and keeps it on disk: `name` is its place there, # the source's digest, so that a
 * changed recipe never meets an old file.
 */
export function kept(name: string, source: string | Buffer, make: () => Promise<Buffer>): Promise<Buffer> {
  const file = join(process.cwd(), '.cache', name.replace('#', createHash('sha1').update(source).digest('hex')))
  let made = running.get(file)
  if (!made) {
    made = fromDiskOrNew(file, make).finally(() => running.delete(file))
    running.set(file, made)
  }
  return made
}

async function fromDiskOrNew(file: string, make: () => Promise<Buffer>): Promise<Buffer> {
  const old = await readFile(file).catch(() => undefined)
  if (old) return old
  const made = await make()
  // Written aside first: others may be reading or writing the same file.
  await mkdir(dirname(file), { recursive: true })
  const aside = `${file}.${randomUUID()}`
  await writeFile(aside, made)
  await rename(aside, file)
  return made
}
