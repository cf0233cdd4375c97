/** @jest-environment jsdom */
import { onBackPress } from './index.web'

const pressBack = async () => {
  const moved = new Promise((resolve) => window.addEventListener('popstate', resolve, { once: true }))
  history.back()
  await moved
}

it('asks the newest handler first, keeps the page while one takes the press, then really goes back', async () => {
  history.replaceState(null, '', '/before')
  history.pushState(null, '', '/app')
  const asked: string[] = []
  const removeList = onBackPress(() => asked.push('list') > 0)
  const removeHint = onBackPress(() => asked.push('hint') < 0)
  const removeDialog = onBackPress(() => asked.push('dialog') > 0)
  while (!history.state) await new Promise((resolve) => setTimeout(resolve))

  await pressBack()
  removeDialog()
  await pressBack()
  expect(asked).toEqual(['dialog', 'hint', 'list'])
  expect(location.pathname).toBe('/app')

  removeHint()
  removeList()
  await pressBack()
  while (location.pathname === '/app')
    await new Promise((resolve) => window.addEventListener('popstate', resolve, { once: true }))
  expect(location.pathname).toBe('/before')
})
