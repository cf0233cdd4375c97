// What phones lack. Only what runs with this in a browser or in Node runs on all phones, too.

/**
 * What React Native's engine lacks, Safari on an iPhone of three years ago, or the last Chrome for Windows 7: the app has to
 * run in all of them.
 */
const missing = [
  'AbortSignal.timeout',
  'ArrayBuffer.prototype.resize',
  'ArrayBuffer.prototype.transfer',
  'Array.fromAsync',
  'Array.prototype.toReversed',
  'Array.prototype.toSorted',
  'Array.prototype.toSpliced',
  'Array.prototype.with',
  'Atomics',
  'Blob.prototype.bytes',
  'FinalizationRegistry',
  'Float16Array',
  'Intl.DateTimeFormat.prototype.formatRange',
  'Intl.DisplayNames',
  'Intl.DurationFormat',
  'Intl.ListFormat',
  'Intl.Locale',
  'Intl.NumberFormat.prototype.formatRange',
  'Intl.PluralRules',
  'Intl.RelativeTimeFormat',
  'Intl.Segmenter',
  'Intl.supportedValuesOf',
  ...'drop every filter find flatMap forEach map reduce some take toArray'
    .split(' ')
    .map((name) => `Iterator.prototype.${name}`),
  'Iterator',
  'Map.groupBy',
  'Map.prototype.getOrInsert',
  'Map.prototype.getOrInsertComputed',
  'Math.sumPrecise',
  'Object.groupBy',
  'RegExp.escape',
  'Response.prototype.bytes',
  'Temporal',
  'Uint8Array.fromBase64',
  'Uint8Array.fromHex',
  'Uint8Array.prototype.__proto__.toReversed',
  'Uint8Array.prototype.__proto__.toSorted',
  'Uint8Array.prototype.__proto__.with',
  'Uint8Array.prototype.toBase64',
  'Uint8Array.prototype.toHex',
  'WeakMap.prototype.getOrInsert',
  'WeakMap.prototype.getOrInsertComputed',
  // React Native has these, Safari doesn't.
  'AbortSignal.any',
  'Promise.try',
  'Promise.withResolvers',
  'Set.prototype.difference',
  'Set.prototype.intersection',
  'Set.prototype.isDisjointFrom',
  'Set.prototype.isSubsetOf',
  'Set.prototype.isSupersetOf',
  'Set.prototype.symmetricDifference',
  'Set.prototype.union',
  'URL.canParse',
  'URL.parse',
  'requestIdleCallback',
]

/** React Native's `finally` calls what it is given without looking: `finally(undefined)` rejects. */
function makeFinallyStrict() {
  const { prototype } = Promise
  prototype.finally = function (end) {
    return this.then(
      (value) => Promise.resolve(end()).then(() => value),
      (reason) => Promise.resolve(end()).then(() => Promise.reject(reason)),
    )
  }
}

/** The text of a script that makes the browser's page, its worker or a context of Node's `vm` so poor. It runs first. */
const phoneEngine = `{
  for (const path of ${JSON.stringify(missing)}) {
    const names = path.split('.')
    const last = names.pop()
    delete names.reduce((owner, name) => owner?.[name], globalThis)?.[last]
  }
  ;(${makeFinallyStrict})()
}
`

module.exports = { phoneEngine, makeFinallyStrict }
