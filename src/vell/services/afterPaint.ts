/** Later than the screen that was just drawn comes into sight: what nobody waits for does not hold it up. */
export const afterPaint = (run: () => void) => setTimeout(run, 50)
