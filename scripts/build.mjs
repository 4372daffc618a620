import { installPackages } from './install.mjs'

installPackages()
const { build } = await import('vite')
await build({ logLevel: 'warn' })
console.log('\n  dist/ is what hosts open: index.html on phones and pads, index_pc.html on PCs.\n')
