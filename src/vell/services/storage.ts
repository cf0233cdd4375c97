import { getText, removeText, setText } from '@/phone/keyValueStore'

const read = (text: string | null | undefined) => JSON.parse(text ?? '{}') as { value?: unknown }

/** Small values on the device, each kept as the JSON text {"value": ...}. */
export const storage = {
  /** Returns at once; a later read of the key sees the new value. */
  setItem(key: string, value: unknown) {
    setText(key, JSON.stringify({ value })).catch(() => undefined)
  },

  async getItem<Value = unknown>(key: string) {
    return read(await getText(key)).value as Value | null | undefined
  },

  removeItem: (key: string) => removeText(key),

  multiGet: (keys: string[]) =>
    Promise.all(keys.map(async (key) => [key, read(await getText(key))] as const)),

  /** Writes the bare values, without the envelope that `getItem` reads. */
  multiSet(values: Record<string, unknown>) {
    for (const [key, value] of Object.entries(values)) {
      setText(key, JSON.stringify(value)).catch(() => undefined)
    }
  },
}
