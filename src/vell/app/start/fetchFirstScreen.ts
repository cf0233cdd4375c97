import type { UserInfo } from '@/services/apis/types'
import { readToken } from '@/services/request/authorization'
import { storage } from '@/services/storage'
import { roots } from './roots'

async function guess() {
  if (!(await readToken())) return () => import('../login/Login')
  const user = await storage.getItem<UserInfo>('USER_INFO_KEY')
  return user?.identity === 'MERCHANT' ? roots.merchant : roots.staff
}

/** Fetches the file of the screen that will most likely come first, while the app is still setting itself up. */
export async function fetchFirstScreen() {
  try {
    const load = await guess()
    await load()
  } catch {
    // The screen itself asks again and tells of a failure.
  }
}
