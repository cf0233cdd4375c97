import { Hono } from 'hono'
import { html } from 'hono/html'
import { documentPage } from './documents'
import { layout } from './layout'

/** Stand-ins for the platform's web pages, which have an origin of their own. */
export const pages = new Hono()

pages.get('/static/:file{.+}', (context) => {
  const page = documentPage(context.req.param('file').replace(/\.html$/, ''))
  return page ? context.html(layout(page.title, page.content)) : context.notFound()
})

/** A page that nobody has built yet tells what it was asked for. */
pages.get('*', (context) => {
  const { pathname, searchParams } = new URL(context.req.url)
  // The login belongs to no screen.
  const shown = [...searchParams].filter(([name]) => name !== 'token')
  const rows = shown.map(
    ([name, value]) =>
      html`<dt>${name}</dt>
        <dd>${value}</dd>`,
  )
  return context.html(
    layout(
      '平台页面',
      html`<h1>平台页面</h1>
        <p>${pathname}</p>
        <dl>${rows}</dl>`,
    ),
  )
})
