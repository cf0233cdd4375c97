/** A browser keeps by itself what it has fetched. */
export const keepPicture = async (_uri: string, _key: string) => undefined
