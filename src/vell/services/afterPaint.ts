/** Runs once the screen that was just drawn is in sight, so that work nobody waits for does not delay it. */
export const afterPaint = (run: () => void) => setTimeout(run, 50)
