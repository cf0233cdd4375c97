const text = (value: unknown) => (typeof value === 'object' ? JSON.stringify(value) : String(value))

/** "a=1&b=2" in the order of the members. Null and absent ones stay out, an empty text stays in. */
export const objectToQuery = (record: object) =>
  Object.entries(record)
    .filter(([, value]) => value != null)
    .map(([key, value]) => `${encodeURIComponent(key)}=${encodeURIComponent(text(value))}`)
    .join('&')
