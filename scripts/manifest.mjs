// Reads what the Android app may do, and which of its parts run without being opened, as stores do: what a library newly
// brings along has to be looked at first, and named below. Writes no project and fetches nothing. So it can't see the
// manifests of those libraries that only come with the first build, such as Google's.
import { existsSync, readdirSync, readFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import { join } from 'node:path'
import { main, root } from './tools/processes.mjs'

const require = createRequire(import.meta.url)
const { getPrebuildConfigAsync } = require('@expo/prebuild-config')
const { compileModsAsync, XML } = require('expo/config-plugins')

const known = `
  permission ACCESS_BACKGROUND_LOCATION   the way of a transport
  permission ACCESS_COARSE_LOCATION
  permission ACCESS_FINE_LOCATION
  permission ACCESS_NETWORK_STATE
  permission CAMERA
  permission FOREGROUND_SERVICE           the notification of a transport on its way
  permission FOREGROUND_SERVICE_LOCATION
  permission INTERNET
  permission MODIFY_AUDIO_SETTINGS        the face check of signing pages, with the next but one
  permission POST_NOTIFICATIONS
  permission READ_EXTERNAL_STORAGE        older phones' albums
  permission READ_MEDIA_IMAGES
  permission READ_MEDIA_VISUAL_USER_SELECTED
  permission RECEIVE_BOOT_COMPLETED       positions that wait for the script outlast a restart of the phone
  permission RECORD_AUDIO
  permission REQUEST_INSTALL_PACKAGES     newer versions of the app
  permission VIBRATE
  permission WAKE_LOCK
  permission WRITE_EXTERNAL_STORAGE

  receiver expo.modules.notifications.service.NotificationsService: expo.modules.notifications.NOTIFICATION_EVENT
  receiver expo.modules.taskManager.TaskBroadcastReceiver: expo.modules.taskManager.TaskBroadcastReceiver.INTENT_ACTION

  service com.google.android.gms.metadata.ModuleDependencies: com.google.android.gms.metadata.MODULE_DEPENDENCIES
  service expo.modules.location.services.LocationTaskService
  service expo.modules.notifications.service.ExpoFirebaseMessagingService: com.google.firebase.MESSAGING_EVENT
  service expo.modules.taskManager.TaskJobService

  provider com.ReactNativeBlobUtil.Utils.FileProvider
  provider com.reactnativecommunity.webview.RNCWebViewFileProvider
  provider expo.modules.clipboard.ClipboardFileProvider
  provider expo.modules.filesystem.FileSystemFileProvider
  provider expo.modules.imagepicker.fileprovider.ImagePickerFileProvider
  provider expo.modules.sharing.SharingFileProvider
`

/** The app's own, as Expo writes it anew. What may stand in android/ already doesn't count. */
async function readApp() {
  const { exp } = await getPrebuildConfigAsync(root, { platforms: ['android'] })
  const options = { projectRoot: join(root, 'none'), introspect: true, platforms: ['android'] }
  const { _internal } = await compileModsAsync(exp, options)
  return _internal.modResults.android.manifest.manifest
}

const packages = (folder) =>
  readdirSync(folder).flatMap((name) =>
    name.startsWith('@') ? packages(join(folder, name)) : join(folder, name, 'android'),
  )

async function readLibraries() {
  const manifests = []
  for (const folder of packages(join(root, 'node_modules'))) {
    const file = join(folder, 'src/main/AndroidManifest.xml')
    if (!existsSync(file)) continue
    const { manifest } = await XML.parseXMLAsync(readFileSync(file, 'utf8'))
    const [, space] =
      /namespace[ =]+["'](.+?)["']/.exec(readFileSync(join(folder, 'build.gradle'), 'utf8')) ?? []
    manifests.push({ ...manifest, space: manifest.$?.package ?? space })
  }
  return manifests
}

/** Each of them with what it does, as the merger of Android's build has it: the app's word counts before a library's. */
function merge(manifests) {
  const parts = new Map()
  const add = (name, actions, { 'tools:node': node }) => {
    const before = parts.get(name)
    if (before?.isFinal) return
    const isFinal = node === 'remove' || node === 'replace'
    parts.set(name, { isGone: node === 'remove', isFinal, actions: [...(before?.actions ?? []), ...actions] })
  }
  for (const { space, application = [], 'uses-permission': permissions = [] } of manifests) {
    for (const { $ } of permissions)
      add(`permission ${$['android:name'].replace('android.permission.', '')}`, [], $)
    for (const kind of ['receiver', 'service', 'provider'])
      for (const { $, 'intent-filter': filters = [] } of application.flatMap((part) => part[kind] ?? [])) {
        const actions = filters.flatMap(({ action = [] }) => action.map((one) => one.$['android:name']))
        add(`${kind} ${$['android:name'].replace(/^\./, `${space}.`)}`, actions, $)
      }
  }
  return [...parts].flatMap(([name, { isGone, actions }]) =>
    isGone ? [] : [name, ...actions.map((action) => `${name}: ${action}`)].slice(actions.length ? 1 : 0),
  )
}

await main(async () => {
  const found = merge([await readApp(), ...(await readLibraries())])
  const names = known.split('\n').map((line) => line.trim().split(/ {2,}/)[0])
  const unknown = [...new Set(found)].filter((name) => !names.includes(name))
  const gone = names.filter((name) => name && !found.includes(name))
  for (const name of unknown)
    console.log(`${name}: does it serve the user? Name it in scripts/manifest.mjs, or take it out.`)
  for (const name of gone)
    console.log(`${name}: nothing asks for it any more. Take it out of scripts/manifest.mjs.`)
  return unknown.length + gone.length ? 1 : 0
})
