/** What a browser loads for a text: it takes "\" for "/" and leaves line breaks out. Whoever judges an address judges this. */
export function loadableAddress(address: string) {
  try {
    return new URL(address).href
  } catch {
    return address
  }
}
