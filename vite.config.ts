import { defineConfig } from 'vite'
import { sandbox } from './sandbox/server.ts'
import { pages } from './scripts/pages_plugin.ts'

export default defineConfig({
  appType: 'mpa',
  plugins: [pages(), sandbox()],
  // All of it is named here, so that no first run finds a package half-way and loads the page again.
  optimizeDeps: {
    entries: ['client.html', 'index.html'],
    include: [
      'pixi.js',
      'pixi.js/filters',
      'pixi.js/unsafe-eval',
      'pixi-filters/*',
      'howler',
      'd3-ease',
      '@noble/hashes/legacy.js',
      '@noble/hashes/utils.js',
    ],
  },
  server: {
    watch: { ignored: ['**/.cache/**', '**/dist/**'] },
    warmup: { clientFiles: ['src/main.ts', 'sandbox/host/main.ts'] },
  },
  build: { rolldownOptions: { input: 'client.html' }, chunkSizeWarningLimit: 1000 },
})
