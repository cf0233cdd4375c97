import { html } from 'hono/html'

export type Content = ReturnType<typeof html>

/** The frame of every page: readable on a phone, in the app's colours. */
export const layout = (title: string, content: Content) =>
  html`<!doctype html>
    <html lang="zh-CN">
      <head>
        <meta charset="utf-8" />
        <meta name="viewport" content="width=device-width, initial-scale=1" />
        <title>${title}</title>
        <link rel="stylesheet" href="/static/pages.css" />
      </head>
      <body>
        <main>${content}</main>
      </body>
    </html>`
