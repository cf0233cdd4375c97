let last = 0

/** Something on this phone has turned out to be older than the server's: a colleague has moved it on. */
export const noteNews = () => void (last = Date.now())

export const hasNewsSince = (time: number) => last >= time
