/** @jest-environment jsdom */

/** Whether a press has brought each of the browser's entries: the page before, the app, and what the app adds. */
const entries = [true, true]
let place = 1
let isPressing = false

/** Plays Safari: its Back button passes over entries that no press has brought, and over the page that added them. */
async function pressBack() {
  const target = entries[place] ? place - 1 : entries.lastIndexOf(true, place) - 1
  history.go(target - place)
  // The app answers by a step of its own.
  for (let turn = 0; turn < 20; turn++) await new Promise((resolve) => setTimeout(resolve))
}

function click() {
  isPressing = true
  document.body.click()
  isPressing = false
}

it('asks the newest handler first, keeps the page while one takes the press, then really goes back', async () => {
  history.replaceState(null, '', '/before')
  history.pushState(null, '', '/app')
  const { pushState, go } = history
  history.pushState = (...entry) => {
    entries.splice(++place, Infinity, isPressing)
    pushState.apply(history, entry)
  }
  history.go = (steps = 0) => {
    place += steps
    go.call(history, steps)
  }
  const { onBackPress, coverFrameEntries } = await import('./index.web')
  const asked: string[] = []
  const removeList = onBackPress(() => asked.push('list') > 0)
  const removeHint = onBackPress(() => asked.push('hint') < 0)
  const removeDialog = onBackPress(() => asked.push('dialog') > 0)
  while (!history.state) await new Promise((resolve) => setTimeout(resolve))
  // After a step within a frame this is still the last entry's when the event comes.
  Object.defineProperty(history, 'state', { value: history.state })

  click()
  await pressBack()
  removeDialog()
  coverFrameEntries() // those of a web page that this Back has closed
  await pressBack()
  window.dispatchEvent(new Event('pagehide')) // to another address, and back to this page as it was
  await pressBack()
  expect(asked).toEqual(['dialog', 'hint', 'list', 'hint', 'list'])
  expect(location.pathname).toBe('/app')

  removeHint()
  removeList()
  await pressBack()
  expect(location.pathname).toBe('/before')
})
