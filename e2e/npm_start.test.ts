/*
 * Runs the start command as a child process, waits until it prints its address, and expects the
 * login at that address.
 */
import { spawn } from 'node:child_process'
import { expect } from 'vitest'
import { test } from './flow'

test('npm start serves the client from its sources', async ({ open }) => {
  const PORT = String(20_000 + (process.pid % 10_000))
  const server = spawn('npm', ['start'], { env: { ...process.env, PORT }, detached: true })
  try {
    let said = ''
    server.stdout.on('data', (words) => (said += words))
    await expect.poll(() => said).toContain(`http://localhost:${PORT}/`)
    const flow = await open({ at: `http://localhost:${PORT}/` })
    await flow.see('login_view')
  } finally {
    // A negative number signals the whole process group that `detached` made, so what npm has
    // started ends with it.
    process.kill(-server.pid!)
  }
})
