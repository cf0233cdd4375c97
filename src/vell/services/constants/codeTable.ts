type Code = string | number

/** A row of a code table. The filter, attachment and contract tables add members of their own. */
export type CodeOption = {
  readonly label: string
  /** The code as the server sends it. */
  readonly value?: Code
  /** A second code, or the only one where a row has no `value`. */
  readonly code?: Code
  readonly color?: string
}

/** `{ SIGNED: '已签约' }` becomes the row `SIGNED: { label: '已签约', value: 'SIGNED' }`; every row also gets `extra`. */
export function codeTable<Codes extends string, const Extra extends object = object>(
  labels: Record<Codes, string>,
  extra?: Extra,
) {
  const rows = Object.entries(labels).map(([value, label]) => [value, { label, value, ...extra }])
  return Object.fromEntries(rows) as {
    readonly [Value in Codes]: { readonly label: string; readonly value: Value } & Extra
  }
}

/** Codes without labels, each under its own name. */
export function codeMap<Codes extends string>(...codes: Codes[]) {
  return Object.fromEntries(codes.map((code) => [code, code])) as { readonly [Value in Codes]: Value }
}

/** The text for a server's code, in a table or in a plain map of labels; nothing for a code that it lacks. */
export function labelOf(
  table: Readonly<Record<string, CodeOption | string>>,
  code: Code | null | undefined,
): string | undefined {
  if (code == null) return undefined
  for (const [key, row] of Object.entries(table)) {
    const [rowCode, label] = typeof row === 'string' ? [key, row] : [row.value ?? row.code, row.label]
    if (String(rowCode) === String(code)) return label
  }
}
