/** A member of a record whose names its owner chooses, as by `labelKey` and `valueKey`. */
export const read = (record: object | null | undefined, key: string) =>
  (record as Record<string, unknown> | null | undefined)?.[key]

/** The same to be shown. */
export const readText = (record: object | null | undefined, key: string) => String(read(record, key) ?? '')
