import { context } from '@/services/context'

// The tab's own navigation only knows the other tabs.
export const push = async (name: string, params: object = {}) =>
  (await context()).navigation.push(name, params)

export const navigate = async (name: string, params?: object) =>
  (await context()).navigation.navigate(name, params)
