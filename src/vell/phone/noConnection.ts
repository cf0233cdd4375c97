/** What the user reads where the network has let something down. */
export const NO_CONNECTION = '网络拥堵，请检查网络连接'

/** What he reads in a browser whose page is older than the server's files: those that it still needs are gone. */
export const OUTDATED = '应用已更新，请重新加载页面。未提交的内容将不会保留'
