import type { IHostEngine } from '../engine'

let engine: IHostEngine | undefined

/** The engine that the framework was started with; absent before. */
export function getEngine(): IHostEngine | undefined {
  return engine
}

/** Called once a start. */
export function setEngine(started: IHostEngine) {
  engine = started
}
