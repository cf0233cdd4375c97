// What other browsers lack or forbid.
import type { Page } from '@playwright/test'

/** Safari on an iPhone of three years ago has none of these. */
const young = [
  'AbortSignal.any',
  'Array.fromAsync',
  'Blob.prototype.bytes',
  'Float16Array',
  'Iterator',
  'Map.groupBy',
  'Map.prototype.getOrInsert',
  'Map.prototype.getOrInsertComputed',
  'Math.sumPrecise',
  'Object.groupBy',
  'Promise.try',
  'Promise.withResolvers',
  'Response.prototype.bytes',
  'Set.prototype.difference',
  'Set.prototype.union',
  'URL.canParse',
  'URL.parse',
  'Uint8Array.fromBase64',
  'Uint8Array.prototype.toBase64',
  'Uint8Array.prototype.toHex',
  'WeakMap.prototype.getOrInsertComputed',
  'requestIdleCallback',
]

const forget = `for (const path of ${JSON.stringify(young)}) {
  const names = path.split('.')
  const last = names.pop()
  delete names.reduce((owner, name) => owner?.[name], globalThis)?.[last]
}
`

/** Neither the page nor the worker that reads documents finds what is younger than the phone. */
export async function takeOldPhone(page: Page) {
  await page.addInitScript({ content: forget })
  await page.context().route(/\/pdf-\w+\.js/, async (route) => {
    const response = await route.fetch()
    await route.fulfill({ response, body: forget + (await response.text()) })
  })
}

/** As Safari does, the browser opens new tabs and file dialogs only within the press itself. */
export const openWithinPresses = (page: Page) =>
  page.addInitScript({
    content: `for (const [owner, name] of [
      [window, 'open'],
      [HTMLInputElement.prototype, 'click'],
      [HTMLInputElement.prototype, 'dispatchEvent'],
    ]) {
      const open = owner[name]
      owner[name] = function (...given) {
        return window.event?.type === 'click' ? open.apply(this, given) : null
      }
    }`,
  })
