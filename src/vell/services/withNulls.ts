/**
 * For a record that goes back to the server: what its user has emptied is told as null. JSON leaves out what is
 * undefined, and the old value would stay.
 */
export const withNulls = <Values extends object>(values: Values) =>
  Object.fromEntries(Object.entries(values).map(([name, value]) => [name, value ?? null])) as {
    [Name in keyof Values]: Exclude<Values[Name], undefined> | (undefined extends Values[Name] ? null : never)
  }
