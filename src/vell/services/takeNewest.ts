import { instant } from './instant'

const taken = new Map<string, number>()

/**
 * For a figure that several screens ask for: `take` gets each answer, but not a slow one that comes after the answer to a
 * later call.
 */
export async function takeNewest<Reply>(
  figure: string,
  ask: () => Promise<Reply>,
  take: (reply: Reply) => void,
) {
  const askedAt = instant()
  const reply = await ask()
  if (askedAt > (taken.get(figure) ?? 0)) {
    taken.set(figure, askedAt)
    take(reply)
  }
  return reply
}
