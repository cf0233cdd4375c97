import { AppState, type AppStateStatus } from 'react-native'

const listeners = new Set<(state: AppStateStatus) => void>()
jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
  listeners.add(listener)
  return { remove: () => listeners.delete(listener) } as never
})

/** As when the user leaves the app for another one, locks the phone, or comes back. */
export function turnApp(state: AppStateStatus) {
  AppState.currentState = state
  listeners.forEach((listener) => listener(state))
}

export const isHeard = () => listeners.size > 0
