import type { DownloadRequest } from './types'

/** Bytes; a refusal is a line of text, and no larger file is read for one. */
const longest = 10_000

/** Fails when what has arrived is the server's refusal. */
export async function expectFile(
  { refusalIn }: DownloadRequest,
  arrived: { size: number; text: () => Promise<string> },
) {
  if (!refusalIn || arrived.size >= longest) return
  // iPhones refuse to read as a text what is none: then it is the file.
  const words = refusalIn(await arrived.text().catch(() => ''))
  if (words !== undefined) throw new Refusal(words)
}

export class Refusal extends Error {}

const failure = '下载失败，请稍后再试'

/** Only the server's own words are for the user. */
export function toFailure(cause: unknown) {
  return new Error((cause instanceof Refusal && cause.message) || failure, { cause })
}
