/*
 * Installs missing packages, then serves the client with Vite, imported late for that reason.
 * `strictPort` makes a taken port an error instead of moving on to the next.
 */
import { installPackages } from './install.mjs'

installPackages()
const { createServer } = await import('vite')
const port = Number(process.env.PORT) || 5173
const server = await createServer({ server: { port, strictPort: true } })
try {
  await server.listen()
} catch (error) {
  if (!/in use/.test(String(error))) throw error
  console.error(`Port ${port} is taken. Free it, or choose another: PORT=${port + 1} npm start`)
  process.exit(1)
}
console.log(`\n  The client and its sandbox: ${server.resolvedUrls.local[0]}\n  Ctrl+C stops them.\n`)
