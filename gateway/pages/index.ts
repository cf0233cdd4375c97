import { Hono } from 'hono'
import { html } from 'hono/html'

/** Stand-ins for the platform's web pages, which have an origin of their own. */
export const pages = new Hono()

pages.get('*', (context) => {
  const { pathname, searchParams } = new URL(context.req.url)
  return context.html(
    html`<!doctype html>
      <html lang="zh-CN">
        <head>
          <meta charset="utf-8" />
          <meta name="viewport" content="width=device-width, initial-scale=1" />
          <title>平台页面</title>
          <style>
            body {
              margin: 0;
              padding: 24px 16px;
              font:
                14px/1.6 system-ui,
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
              font-size: 18px;
            }
            dt {
              color: #7a8494;
            }
            dd {
              margin: 0 0 8px;
              overflow-wrap: anywhere;
            }
          </style>
        </head>
        <body>
          <main>
            <h1>平台页面</h1>
            <p>${pathname}</p>
            <dl>
              ${[...searchParams].map(
                ([name, value]) =>
                  html`<dt>${name}</dt>
                    <dd>${value}</dd>`,
              )}
            </dl>
          </main>
        </body>
      </html>`,
  )
})
