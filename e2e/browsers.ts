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
