type Measures = {
  box: number
  text: number
  /** Of the text in the screen's own points. */
  pixels: number
  speed: number
  /** Runs out to the left and comes in again from the right. */
  consecutive?: boolean
}

export type Run = { from: number; to: number; duration: number }

/** How a line moves through its box: once, and then over and over. Nothing for one that fits. */
export function marqueeRuns({ box, text, pixels, speed, consecutive }: Measures) {
  const overflow = text - box
  if (!box || !text || overflow <= 0) return undefined
  const duration = pixels / speed
  if (!consecutive) {
    const run: Run = { from: 0, to: -overflow, duration }
    return { first: run, next: run }
  }
  const over = (length: number) => (duration * length) / overflow
  return {
    first: { from: 0, to: -text, duration: over(text) },
    next: { from: box, to: -text, duration: over(box + text) },
  }
}
