import type { VersionName } from './appVersions'

/** What the platform can do to the app and mostly does not. Change one here or in a test to see it happen. */
export const switches = {
  /** A new login ends the older ones of the same phone with code 4002. */
  singleLogin: false,
  /** Phones that have no account yet must read a picture before the SMS goes out; set, everybody must. */
  alwaysAskImageCode: false,
  /** The app version that the version check offers to everybody. */
  upgrade: undefined as VersionName | undefined,
  /** The user's traffic flag, sent back with every call. */
  trafficFlag: 'stable',
  /** So many more idle machines for the store, to see the app with a large fleet. FURTHER_MACHINES sets it too. */
  furtherMachines: Number(process.env.FURTHER_MACHINES) || 0,
}
