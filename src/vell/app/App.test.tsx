import { render, waitFor } from '@testing-library/react-native'
import type { ReactNode } from 'react'
import { store } from '@/services/store'
import { App } from './App'
import { topNavigation } from './navigation'

let mockIsLoggedIn: boolean | undefined
jest.mock('./start/firstRoute', () => ({
  firstRoute: async () => (mockIsLoggedIn ? '/init-screen' : '/login'),
  fetchWidgets: async () => undefined,
}))
// The real one would load the user, and there is none here.
jest.mock('./start/InitScreen', () => ({ __esModule: true, default: () => null }))
let mockLink: string | null = null
jest.mock('@/phone/links', () => ({ getInitialLink: async () => mockLink }))
jest.mock('@/kit/SafeArea', () => ({ SafeArea: ({ children }: { children: ReactNode }) => children }))

const opensOn = (name: string) => waitFor(() => expect(topNavigation.getState()?.routes[0]?.name).toBe(name))

test('who has logged in since the start finds no login when Android draws the app anew', async () => {
  const { unmount } = render(<App />)
  await opensOn('/login')
  unmount()
  mockIsLoggedIn = true
  render(<App />)
  await opensOn('/init-screen')
})

test('buttons and links find the new drawing, also when the old one ends after it has begun', async () => {
  const home = () => topNavigation.getState()?.routes[0]?.key
  const { unmount } = render(<App />)
  await waitFor(() => expect(home()).toBeDefined())
  const old = home()
  render(<App />)
  await waitFor(() => expect(home()).not.toBe(old))
  const current = home()
  unmount()
  expect(home()).toBe(current)
})

test('each link that opens the app is followed, also where its code had run on without a screen', async () => {
  store.setState({ token: 't', userInfo: { id: 7 } })
  for (const id of ['1', '2']) {
    mockLink = `ovplinth://app/customer/detail?id=${id}`
    const { unmount } = render(<App />)
    await waitFor(() =>
      expect(topNavigation.getState()?.routes.at(-1)).toMatchObject({
        name: '/customer/detail',
        params: { id },
      }),
    )
    unmount()
  }
})
