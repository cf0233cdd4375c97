export interface UpdatePackage {
  label: string
  /** The app version that the package is for. */
  appVersion: string
  isMandatory: boolean
  description: string
  /** An earlier install of it has failed. */
  failedInstall: boolean
}

export type SyncStatus =
  'upToDate' | 'awaitingUser' | 'ignored' | 'downloading' | 'installed' | 'inProgress' | 'failed'

export interface UpdateDialog {
  title: string
  optionalMessage: string
  optionalInstallText: string
  optionalIgnoreText: string
  mandatoryMessage: string
  mandatoryContinueText: string
  /** Stands before the package's own description. */
  descriptionPrefix: string
}

export interface SyncOptions {
  key: string
  /** Asks the user first. Without it the package is installed at once or silently. */
  dialog?: UpdateDialog
}

export interface HotUpdate {
  /** The package offered under the deployment key, if any. */
  check(key: string): Promise<UpdatePackage | null>
  /** The package that runs; null for the app as it was installed. */
  current(): Promise<UpdatePackage | null>
  /** Forgets what was downloaded and is not yet installed. */
  clearUpdates(): Promise<void>
  /**
   * Downloads what is offered. "installed" means ready for the next start: call `restart` to run it now.
   * Both numbers of bytes are 0 when the server does not tell the size; the share, 0 to 1, is always right.
   */
  sync(
    options: SyncOptions,
    onStatus: (status: SyncStatus) => void,
    onProgress: (received: number, total: number, share: number) => void,
  ): Promise<void>
  restart(onlyIfPending?: boolean): Promise<void>
  /** Tells that the running package has started well. */
  appReady(): Promise<void>
}
