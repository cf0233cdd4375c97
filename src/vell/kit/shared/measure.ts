export type Layout = { x: number; y: number; width: number; height: number }

type Measurable = {
  measureInWindow(answer: (x: number, y: number, width: number, height: number) => void): void
}

/** Where a view stands in the window; nothing when it is gone. */
export function measure(view: Measurable | null | undefined): Promise<Layout | undefined> {
  return new Promise((resolve) => {
    if (!view) return resolve(undefined)
    view.measureInWindow((x, y, width, height) => resolve({ x, y, width, height }))
  })
}
