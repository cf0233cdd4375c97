/** The scheme in small letters. Browsers skip blanks and control characters in it, so they are skipped here too. */
export function schemeOf(url: string) {
  const compact = [...url.slice(0, 200)].filter((letter) => letter > ' ' && letter !== '\u007f').join('')
  return /^([a-z][a-z\d+.-]*):/i.exec(compact)?.[1]?.toLowerCase()
}

const refused = ['javascript', 'vbscript', 'data', 'blob', 'file', 'filesystem']

/** False for links that would run script or show foreign text as the app's own. */
export const isSafeLink = (url: string) => {
  const scheme = schemeOf(url)
  return scheme !== undefined && !refused.includes(scheme)
}

/** Android's browsers know a way of their own to write links for programs: "intent://pay#Intent;scheme=bank;end". */
export const programLink = (url: string) =>
  url.replace(/^intent:([^#]*)#Intent;(?:.*;)?scheme=([^;]+);.*$/i, '$2:$1')

/**
 * A photo, a file or a page at a plain address: released packages load none, so hosts that have a name are asked by
 * https, as browsers do on a safe page. This machine and those that have only a number stay as they are.
 */
export const overHttps = (url: string) =>
  url.replace(/^http:\/\/((?:[\w-]+\.)+[a-z]{2,})(?::80(?!\d))?(?=[:/?#]|$)/i, 'https://$1')

/**
 * With all written as addresses need it, and what is written so already left alone. Android refuses blanks and
 * brackets; iOS 16 also Chinese, or writes it all anew, and "%26" becomes "%2526".
 */
export const strictAddress = (address: string) =>
  address.replace(/%(?![\da-f]{2})|["<>[\\\]^`{|}]|[^!-~]+/gi, encodeURIComponent)
