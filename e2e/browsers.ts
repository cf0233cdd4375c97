// What other browsers lack or forbid.
import type { Page } from '@playwright/test'
import { phoneEngine } from '../scripts/tools/phoneEngine.cjs'

/** Every journey runs with what phones have, and no more. */
export const playPhone = (page: Page) => page.context().addInitScript({ content: phoneEngine })

/** The worker that reads documents has no more either. */
export const playPhoneInWorker = (page: Page) =>
  page.context().route(/\/pdf-\w+\.js/, async (route) => {
    const response = await route.fetch()
    await route.fulfill({ response, body: phoneEngine + (await response.text()) })
  })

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

/**
 * Counts the pictures that lie unpacked in the page at once, and the pixels of the largest. Phones end a page that holds
 * many: a photo takes 50 MB there.
 */
export async function countPictures(page: Page) {
  await page.addInitScript(() => {
    const pictures = { most: 0, largest: 0 }
    const canvases = new Set<HTMLCanvasElement>()
    let open = 0
    const note = ({ width, height }: { width: number; height: number }) => {
      const drawn = [...canvases].filter((canvas) => canvas.width * canvas.height > 100_000)
      pictures.most = Math.max(pictures.most, open + drawn.length)
      pictures.largest = Math.max(pictures.largest, width * height)
    }
    const create = window.createImageBitmap
    const counted = async (...given: Parameters<typeof create>) => {
      open++
      const picture = await create(...given)
      note(picture)
      const close = picture.close.bind(picture)
      picture.close = () => {
        open--
        close()
      }
      return picture
    }
    const { getContext } = HTMLCanvasElement.prototype
    function drawnOn(this: HTMLCanvasElement, ...given: Parameters<typeof getContext>) {
      canvases.add(this)
      note(this)
      return getContext.apply(this, given)
    }
    Object.assign(window, { pictures, createImageBitmap: counted })
    Object.assign(HTMLCanvasElement.prototype, { getContext: drawnOn })
  })
  return () =>
    page.evaluate(() => (window as unknown as { pictures: { most: number; largest: number } }).pictures)
}
