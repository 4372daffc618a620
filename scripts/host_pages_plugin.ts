import type { Plugin } from 'vite'

/** The names under which hosts open the client: phones and pads the first, the PC shell the second. */
const NAMES = ['index.html', 'index_pc.html']

/** Puts the client's page into the build under both names. It finds out by itself where it runs. */
export function hostPages(): Plugin {
  return {
    name: 'host-pages',
    apply: (_, { command, mode }) => command === 'build' && mode !== 'test',
    enforce: 'post',
    generateBundle(_, bundle) {
      const page = bundle['client.html']
      if (page?.type !== 'asset') return
      for (const fileName of NAMES) this.emitFile({ type: 'asset', fileName, source: page.source })
      delete bundle['client.html']
    },
  }
}
