/** Only an iPhone's own alerts need a replacement. */
export const useSystemAlert = () => undefined
