import { defineConfig } from 'vite'
import { sandbox } from './sandbox/server.ts'
import { hostPages } from './scripts/host_pages_plugin.ts'
import { pages } from './scripts/pages_plugin.ts'

export default defineConfig({
  appType: 'mpa',
  // Hosts keep the built client in whatever folder they like.
  base: './',
  plugins: [pages(), sandbox(), hostPages()],
  // All of it is named here, so that no first run finds a package half-way and loads the page again.
  optimizeDeps: {
    entries: ['client.html', 'index.html'],
    include: [
      'pixi.js',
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
  build: {
    target: ['chrome80', 'safari14'],
    // The texts of all packages that the client ships.
    license: { fileName: 'licenses.md' },
    rolldownOptions: {
      input: 'client.html',
      // Lowered class fields are plain assignments: definitions make nodes five times slower to build.
      transform: { assumptions: { setPublicClassFields: true } },
      // Models load the sound late, so that their tests run without a browser; the client has it from the start. And
      // drawing all the art takes its time.
      checks: { ineffectiveDynamicImport: false, pluginTimings: false },
    },
    chunkSizeWarningLimit: 1000,
  },
})
