import { storage } from '@/services/storage'

export const WINDOW_SECONDS = 60
const PHONE_KEY = 'login:getCode:phone'
const TIME_KEY = 'login:getCode:timestamp'

/** For a minute after a code went out to a number, no second one is sent. Survives a restart of the app. */
export function openWindow(phone: string) {
  storage.setItem(PHONE_KEY, phone)
  storage.setItem(TIME_KEY, Date.now())
}

/** The seconds until the number may be sent a new code; 0 when it may be now. */
export async function secondsLeft(phone: string) {
  const [sentTo, sentAt] = await Promise.all([
    storage.getItem<string>(PHONE_KEY),
    storage.getItem<number>(TIME_KEY),
  ]).catch(() => [])
  const elapsed = typeof sentAt === 'number' ? Math.trunc((Date.now() - sentAt) / 1000) : 0
  return sentTo === phone && elapsed > 0 && elapsed < WINDOW_SECONDS ? WINDOW_SECONDS - elapsed : 0
}
