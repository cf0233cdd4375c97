import { lookUpPermission } from '@/phone/permissions'
import { canReadSimCards, getSimCards } from '@/phone/simCard'
import { Farm } from '@/services/farm'
import { checkPermission, PERMISSION } from '@/services/permission'

let isDone = false

async function isAllowed() {
  const { PHONE_STATE } = PERMISSION
  // A browser has no SIM cards to ask about, and nobody is asked for what can't be read.
  if ((await lookUpPermission(PHONE_STATE.permission)) === 'never_ask_again') return false
  return !canReadSimCards() || checkPermission(PHONE_STATE, false)
}

async function report() {
  if (!(await isAllowed())) return Farm.plant({ key: 'vell_app_sim_cards_phone_state_reject' })
  try {
    const simCards = await getSimCards()
    Farm.plant({ key: 'vell_app_sim_cards_info', method: 'view', params: { simCards } })
  } catch (error) {
    Farm.plant({ key: 'vell_app_sim_cards_info_error', params: { error: String(error) } })
  }
}

/** Reports the SIM cards once for each start of the app, but not at a user's very first one. */
export function reportSimCards(loginHistory: string[]) {
  if (isDone || loginHistory.length < 2) return
  isDone = true
  report().catch((error: unknown) => console.log(error))
}
