/** The installed package, as the server, the web pages and the about screen see it. */
export const app = { name: 'vell', displayName: 'Quarlo', version: '6.1.3', versionCode: 90 } as const
