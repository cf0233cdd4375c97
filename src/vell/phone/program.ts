const host = globalThis as { devicePrograms?: Record<string, unknown> }

/**
 * Makers' programs that the build may lack (push, payment, WeChat ...), by facility. One that is missing behaves
 * as on a phone without it. Browser journeys bring theirs as `window.devicePrograms` before the page loads.
 */
export const programOf = <Program>(facility: string) =>
  host.devicePrograms?.[facility] as Partial<Program> | undefined

/** For shells that bring a maker's program, and for tests; nothing takes it away again. */
export function setProgram<Program>(facility: string, program?: Partial<Program>) {
  host.devicePrograms = { ...host.devicePrograms, [facility]: program }
}
