import { existsSync, readFileSync } from 'node:fs'
import { extname, join } from 'node:path'
import { Hono } from 'hono'
import { html } from 'hono/html'
import { tellNext } from '../business/news/tellNext'
import { Creations } from '../creations'
import { memberOf } from '../memberOf'
import { Refusal } from '../refusal'
import { accountOfToken } from '../sessions'
import { sizeLimit } from '../sizeLimit'
import { documentPage } from './documents'
import { accountForms } from './forms/accounts'
import { adjustmentForms } from './forms/adjustments'
import { approvalForms } from './forms/approvals'
import { assistanceForms } from './forms/assistance'
import { billForms } from './forms/bills'
import { calculatorForms } from './forms/calculator'
import { confirmationForms } from './forms/confirmations'
import { contentForms } from './forms/contents'
import { damageForms } from './forms/damages'
import { fundForms } from './forms/funds'
import { inspectionForms } from './forms/inspections'
import { leadRefundForms } from './forms/leadRefunds'
import { lendingForms } from './forms/lending'
import { logisticsForms } from './forms/logistics'
import { menuForms } from './forms/menus'
import { merchantForms } from './forms/merchants'
import { paymentForms } from './forms/payments'
import { readyingForms } from './forms/readying'
import { repairForms } from './forms/repairs'
import { shopForms } from './forms/shops'
import { signingForms } from './forms/signings'
import { suspensionForms } from './forms/suspensions'
import { takeOrderForms } from './forms/takeOrders'
import { warehousingForms } from './forms/warehousing'
import { workSheetForms } from './forms/workSheets'
import { formView } from './formView'
import { layout } from './layout'
import { pathOf, Visit, type Step } from './pageForm'
import { workbench } from './workbench'

/** Stand-ins for the platform's web pages, which have an origin of their own. */
export const pages = new Hono()

const client = join(__dirname, 'client')
const types: Record<string, string> = {
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
}

const forms = [
  ...inspectionForms,
  ...shopForms,
  ...readyingForms,
  ...signingForms,
  ...confirmationForms,
  ...approvalForms,
  ...merchantForms,
  ...paymentForms,
  ...billForms,
  ...calculatorForms,
  ...suspensionForms,
  ...lendingForms,
  ...workSheetForms,
  ...accountForms,
  ...adjustmentForms,
  ...fundForms,
  ...warehousingForms,
  ...logisticsForms,
  ...repairForms,
  ...damageForms,
  ...leadRefundForms,
  ...takeOrderForms,
  ...menuForms,
  ...contentForms,
  ...assistanceForms,
]

/** A path that ends in a slash goes on with the number of a record. */
const formOf = (url: string) => {
  const path = pathOf(url)
  return forms.find(({ paths }) =>
    paths.some((known) => (known.endsWith('/') ? path.startsWith(known) : path === known)),
  )
}

/** The login travels as the JSON text {"value": token}. */
function accountOf(token: unknown) {
  try {
    return accountOfToken((JSON.parse(String(token)) as { value: string }).value)
  } catch {
    return undefined
  }
}

pages.get('/static/:file{.+}', (context) => {
  const file = context.req.param('file')
  const page = documentPage(file.replace(/\.html$/, ''))
  if (page) return context.html(layout(page.title, page.content))
  const type = types[extname(file)]
  // A name, not a path: an encoded slash would come through.
  if (!type || !/^[a-z]+\.\w+$/.test(file) || !existsSync(join(client, file))) return context.notFound()
  return context.body(readFileSync(join(client, file), 'utf8'), 200, { 'Content-Type': type })
})

pages.get('*', (context) => {
  const { pathname, searchParams } = new URL(context.req.url)
  const form = formOf(context.req.url)
  const title = form?.title ?? '工具箱'
  // The login belongs to no screen.
  const shown = [...searchParams].filter(([name]) => name !== 'token')
  const visit = html`<section>
    ${form ? html`<h2>页面地址</h2>` : html`<h1>${title}</h1>`}
    <p class="path">${pathname}</p>
    <dl>
      ${shown.map(
        ([name, value]) =>
          html`<dt>${name}</dt>
            <dd>${value}</dd>`,
      )}
    </dl>
    <p><small>${searchParams.get('token') ? '已带上登录信息' : '没有登录信息'}</small></p>
  </section>`
  return context.html(
    layout(
      title,
      html`<header id="bar" hidden>
          <button aria-label="返回" ${form?.isFirst ? 'hidden' : ''}></button>${title}
        </header>
        <script src="/static/bridge.js"></script>
        ${
          form
            ? html`<div id="page"></div>
                <script type="module" src="/static/page.js"></script>
                <details class="bench">
                  <summary>页面与应用的消息</summary>
                  ${visit} ${workbench}
                </details>`
            : html`${visit} ${workbench}`
        }`,
    ),
  )
})

const creations = new Creations<Step[]>()

/** What people read on a page: the addresses of its pictures are others each time. */
const readOn = (view: string) => view.replace(/<[^>]*>/g, ' ')

/** Draws a page for its visitor, or does what one of its buttons says. */
pages.post('*', sizeLimit(2), async (context) => {
  const form = formOf(context.req.url)
  if (!form) return context.notFound()
  const {
    params = {},
    values = {},
    action,
    seen,
    isUnanswered,
  } = await context.req.json<{
    params?: Record<string, unknown>
    values?: Record<string, unknown>
    action?: string
    /** The page as it was when the button was pressed. */
    seen?: string
    isUnanswered?: boolean
  }>()
  const visitor = accountOf(params.token)
  const visit = new Visit(context.req.url, params, values, visitor)
  try {
    const view = String(await formView(form, visit))
    if (!action) {
      if (!isUnanswered) creations.end(visitor?.id)
      return context.json({ view, steps: form.arrival?.(visit) ?? [] })
    }
    const steps = creations.add(visitor?.id, [visit.path, params, values, action], () => {
      const offered = memberOf({ ...form.actions?.(visit) }, action)
      const run = offered ?? memberOf({ ...form.results }, action)
      if (!run) throw new Refusal(409, '页面已过期，请重新打开')
      // Nobody agrees to what he has not read.
      if (offered && seen !== undefined && readOn(seen) !== readOn(view))
        throw new Refusal(409, '内容已更新，请核对后再操作')
      return tellNext(form.playsOthers ? undefined : visitor, () => run(visit))
    })
    return context.json({ steps })
  } catch (error) {
    if (error instanceof Refusal) return context.json({ error: error.message })
    throw error
  }
})
