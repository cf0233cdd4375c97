import { readToken } from '@/services/request/authorization'
import { roots } from './roots'

/** Fetches the file of the screen that most users see first, while the app is still setting itself up. */
export async function fetchFirstScreen() {
  const load = (await readToken()) ? roots.staff : () => import('../login/Login')
  await load().catch(() => undefined) // the screen itself asks again and tells of a failure
}
