import { expo } from '../../../app.json'

/** The installed package, as the server, the web pages and the about screen see it. */
export const app = {
  name: 'vell',
  displayName: 'Quarlo',
  version: expo.version,
  versionCode: expo.android.versionCode,
}
