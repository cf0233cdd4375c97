import { render, waitFor } from '@testing-library/react-native'
import type { ReactNode } from 'react'
import { App } from './App'
import { topNavigation } from './navigation'

let mockIsLoggedIn: boolean | undefined
jest.mock('./start/firstRoute', () => ({
  firstRoute: async () => (mockIsLoggedIn ? '/init-screen' : '/login'),
  fetchWidgets: async () => undefined,
}))
// It would look for the user, who is none here.
jest.mock('./start/InitScreen', () => ({ __esModule: true, default: () => null }))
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
