/** What the phone does not tell is an empty text. */
export interface DeviceInfo {
  model: string
  brand: string
  systemVersion: string
  /** The same for every start of the installed app. */
  uniqueId: string
  /** The native shell's version name. */
  appVersion: string
  fontScale: number
  pixelRatio: number
}

export interface Network {
  /** "wifi", "cellular", "none", "unknown" or another word of the system. */
  type: string
  /** "2g" to "5g" on a cellular connection whose generation is known, else empty. */
  cellular: string
}

/** In bytes. */
export interface Memory {
  used: number
  total: number
}
