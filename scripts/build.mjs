/*
 * Installs missing packages, then runs Vite's build. Vite is imported dynamically because a static
 * import would be resolved before `installPackages` runs.
 */
import { installPackages } from './install.mjs'

installPackages()
const { build } = await import('vite')
console.log('\n  Draws all pictures, speaks all voices and builds the client. The first time this takes minutes.')
await build({ logLevel: 'warn' })
console.log('\n  dist/ is what hosts open: index.html on phones and pads, index_pc.html on PCs.\n')
