import { install } from './install.mjs'

await install()
const { createServer } = await import('vite')
const server = await createServer()
try {
  await server.listen()
} catch (error) {
  if (!/already in use/.test(String(error))) throw error
  console.error(`Port ${server.config.server.port} is taken. Free it, or choose another: PORT=5174 npm start`)
  process.exit(1)
}
const [address] = server.resolvedUrls.local
console.log(`\n  The client and its sandbox: ${address}\n  Stop with Ctrl+C.\n`)
