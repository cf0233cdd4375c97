import type { Manifest } from 'expo-updates'
import { comeToFront } from '../appState'
import { programOf } from '../program'
import { restartApp } from '../shell'
import { systemAlert } from '../systemAlert'
import { wantsUpdate } from './dialog'
import type { HotUpdate, UpdatePackage } from './types'

export type * from './types'

const scripted = () => programOf<HotUpdate>('hotUpdate')

/** The publisher writes these into the manifest's metadata. */
interface Metadata {
  label?: string
  description?: string
  mandatory?: string
  /** In bytes. */
  size?: string
}

const metadataOf = (manifest: Partial<Manifest>) =>
  'metadata' in manifest ? (manifest.metadata as Metadata) : {}

function toPackage(manifest: Partial<Manifest>, failedInstall: boolean): UpdatePackage {
  const { label, description = '', mandatory } = metadataOf(manifest)
  return {
    label: label ?? manifest.id ?? '',
    appVersion: 'runtimeVersion' in manifest ? String(manifest.runtimeVersion) : '',
    isMandatory: mandatory === 'true',
    description,
    failedInstall,
  }
}

/** The package that the next start brings: its id, or `EMBEDDED` for the app as it was installed. */
let next: string | undefined
const EMBEDDED = 'embedded'

/**
 * A package that has failed to start before is not offered again: the service itself keeps the list. One that was taken
 * back goes at the next start, without a word.
 */
async function find(key: string) {
  const Updates = await import('expo-updates')
  if (!Updates.isEnabled) return undefined
  await Updates.setExtraParamAsync('deployment', key)
  const { manifest, isRollBackToEmbedded } = await Updates.checkForUpdateAsync()
  if (isRollBackToEmbedded && next !== EMBEDDED) {
    await Updates.fetchUpdateAsync()
    next = EMBEDDED
  }
  return manifest
}

export const hotUpdate: HotUpdate = {
  async check(key) {
    const program = scripted()
    if (program?.check) return program.check(key)
    const manifest = await find(key)
    return manifest && manifest.id !== next ? toPackage(manifest, false) : null
  },

  async current() {
    const program = scripted()
    if (program?.current) return program.current()
    const Updates = await import('expo-updates')
    if (!Updates.isEnabled || (Updates.isEmbeddedLaunch && !Updates.isEmergencyLaunch)) return null
    return toPackage(Updates.manifest, Updates.isEmergencyLaunch)
  },

  /** The service replaces an older download by itself. */
  clearUpdates: async () => scripted()?.clearUpdates?.(),

  async sync(options, onStatus, onProgress) {
    const program = scripted()
    if (program?.sync) return program.sync(options, onStatus, onProgress)
    try {
      const manifest = await find(options.key)
      if (!manifest) return onStatus('upToDate')
      if (manifest.id === next) return onStatus('installed')
      if (options.dialog) {
        onStatus('awaitingUser')
        if (!(await wantsUpdate(toPackage(manifest, false), options.dialog, systemAlert)))
          return onStatus('ignored')
      }
      onStatus('downloading')
      const Updates = await import('expo-updates')
      const total = Number(metadataOf(manifest).size ?? 0)
      const subscription = Updates.addUpdatesStateChangeListener(({ context }) => {
        if (context.isDownloading) {
          onProgress(Math.round(total * context.downloadProgress), total, context.downloadProgress)
        }
      })
      const { isNew } = await Updates.fetchUpdateAsync().finally(() => subscription.remove())
      if (isNew) next = manifest.id
      onStatus(isNew ? 'installed' : 'upToDate')
    } catch (error) {
      if (__DEV__) console.warn(error)
      onStatus('failed')
    }
  },

  async restart(onlyIfPending = false) {
    const program = scripted()
    if (program?.restart) return program.restart(onlyIfPending)
    if (onlyIfPending && !next) return
    const Updates = await import('expo-updates')
    await comeToFront() // in the background the app can't restart
    await restartApp(Updates.isEnabled ? () => Updates.reloadAsync() : undefined)
  },

  /** The service watches the start by itself; only a scripted one wants to know. */
  appReady: async () => scripted()?.appReady?.(),
}
