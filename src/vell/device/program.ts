/**
 * Makers' programs that the build may lack (push, payment, WeChat ...), by facility. What is not here behaves
 * as on a phone without that program. Tests and browser journeys put in their own before the app asks.
 */
export const programs = ((globalThis as { devicePrograms?: Record<string, unknown> }).devicePrograms ??= {})

export const programOf = <Program>(facility: string) => programs[facility] as Partial<Program> | undefined
