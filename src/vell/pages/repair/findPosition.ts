import { geolocation, offerSettings } from '@/services/geolocation'

/** Where the repairer stands. Without a permission he is shown the way to the settings. */
export async function findPosition() {
  try {
    return await geolocation.current()
  } catch (error) {
    if (await geolocation.canLocate()) throw error
    void offerSettings()
    throw new Error()
  }
}
