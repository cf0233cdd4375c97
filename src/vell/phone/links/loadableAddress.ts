import { overSafeLine } from './rules'

/**
 * With all written as addresses need it, and what is written so already left alone. Android refuses blanks and
 * brackets; iOS 16 also Chinese, or writes it all anew, and "%26" becomes "%2526".
 */
export const strictAddress = (address: string) =>
  address.replace(/%(?![\da-f]{2})|["<>[\\\]^`{|}]|[^!-~]+/gi, encodeURIComponent)

/** The very text by which the phone's own programs load a page or a file: whoever judges an address judges this one. */
export const loadableAddress = (address: string) => strictAddress(overSafeLine(address))
