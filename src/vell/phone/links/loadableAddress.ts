import { overHttps, strictAddress } from './rules'

/** The very text by which the phone's own programs load a page or a file: whoever judges an address judges this one. */
export const loadableAddress = (address: string) => strictAddress(overHttps(address))
