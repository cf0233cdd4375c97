import { existsSync, readFileSync } from 'node:fs'
import { extname, join } from 'node:path'
import { Hono } from 'hono'
import { html } from 'hono/html'
import { documentPage } from './documents'
import { layout } from './layout'
import { workbench } from './workbench'

/** Stand-ins for the platform's web pages, which have an origin of their own. */
export const pages = new Hono()

const client = join(__dirname, 'client')
const types: Record<string, string> = {
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
}

pages.get('/static/:file', (context) => {
  const file = context.req.param('file')
  const page = documentPage(file.replace(/\.html$/, ''))
  if (page) return context.html(layout(page.title, page.content))
  const type = types[extname(file)]
  // A name, not a path: the route takes no slashes, but an encoded one would come through.
  if (!type || !/^[a-z]+\.\w+$/.test(file) || !existsSync(join(client, file))) return context.notFound()
  return context.body(readFileSync(join(client, file), 'utf8'), 200, { 'Content-Type': type })
})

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
      html`<section>
          <h1>平台页面</h1>
          <p class="path">${decodeURI(pathname)}</p>
          <dl>${rows}</dl>
          <p><small>${searchParams.get('token') ? '已带上登录信息' : '没有登录信息'}</small></p>
        </section>
        <script src="/static/bridge.js"></script>
        ${workbench}`,
    ),
  )
})
