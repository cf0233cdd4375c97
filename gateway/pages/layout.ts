import { html } from 'hono/html'

type Content = ReturnType<typeof html>

/** The frame of every page: readable on a phone, in the app's colours. */
export const layout = (title: string, content: Content) =>
  html`<!doctype html>
    <html lang="zh-CN">
      <head>
        <meta charset="utf-8" />
        <meta name="viewport" content="width=device-width, initial-scale=1" />
        <title>${title}</title>
        <style>
          body {
            margin: 0;
            padding: 16px;
            font:
              15px/1.7 system-ui,
              'PingFang SC',
              'Noto Sans SC',
              sans-serif;
            color: #1f2733;
            background: #f5f6f8;
          }
          main {
            padding: 16px;
            border-radius: 8px;
            background: #fff;
          }
          h1 {
            margin: 0 0 8px;
            font-size: 20px;
          }
          h2 {
            margin: 20px 0 4px;
            font-size: 16px;
          }
          p {
            margin: 0 0 8px;
          }
          dt {
            color: #7a8494;
            font-size: 13px;
          }
          dd {
            margin: 0 0 8px;
            overflow-wrap: anywhere;
          }
        </style>
      </head>
      <body>
        <main>${content}</main>
      </body>
    </html>`
