// Is the app still quick? Compares it with small apps that are built and opened in the same run.
import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { gzipSync } from 'node:zlib'
import { browserPath, installPackages } from './tools/install.mjs'
import { startGateway } from './tools/gateway.mjs'
import { buildApp } from './tools/journeys.mjs'
import { freePair } from './tools/ports.mjs'
import { main, PlainError, root, run, startTool, temporaryFolder } from './tools/processes.mjs'

const rounds = 60
const failures = []

const report = (name, value, limit, unit) => {
  const isMissed = !(value <= limit)
  if (isMissed) failures.push(name)
  console.log(`${isMissed ? '✗' : '✓'} ${name}: ${value.toFixed(2)}${unit} (at most ${limit}${unit})`)
}

const at = (part, values) => values.toSorted((a, b) => a - b)[Math.floor(values.length * part)]
const median = (values) => at(1 / 2, values)
/** Other programs on the machine can only add to a time, so the quicker times tell what the app itself takes. */
const quick = (values) => at(1 / 5, values)

/** Three frames may take 50.1 ms by the browser's clock. */
const reportFrames = (name, longest) =>
  report(`Longest frame while ${name} scroll`, Math.round(median(longest)), 50, ' ms')

/** Notes when the first text is on the screen. The page reports it by itself, since polling would slow it down. */
const watchFirstScreen = () => {
  const note = () => {
    globalThis.firstScreenAt = performance.now()
    console.log('first screen')
  }
  new MutationObserver((_, observer) => {
    if (!document.getElementById('root')?.textContent) return
    observer.disconnect()
    requestAnimationFrame(() => setTimeout(note))
  }).observe(document, { childList: true, subtree: true, characterData: true })
}

/** Opens an address with an empty cache, and measures the time and the script that it took. */
const open = async (browser, url) => {
  const context = await browser.newContext({ viewport: { width: 375, height: 812 }, locale: 'zh-CN' })
  const page = await context.newPage()
  await page.addInitScript(watchFirstScreen)
  const shown = page.waitForEvent('console', (message) => message.text() === 'first screen')
  await Promise.all([shown, page.goto(url)])
  const figures = await page.evaluate(() => ({
    time: globalThis.firstScreenAt,
    height: document.getElementById('root').firstElementChild.clientHeight,
    script: performance
      .getEntriesByType('resource')
      .filter(({ name, startTime }) => /\.js(\?|$)/.test(name) && startTime < globalThis.firstScreenAt)
      .reduce((sum, { encodedBodySize }) => sum + encodedBodySize, 0),
  }))
  await context.close()
  if (!figures.height) throw new PlainError(`${url} stays blank, which is quick but no screen.`)
  return figures
}

const build = async (project) => {
  const folder = temporaryFolder()
  const { code, output } = await buildApp('web', folder, project)
  if (code !== 0) throw new PlainError(`${output}\n${project ?? 'The app'} could not be built.`)
  return folder
}

const serve = async (folder) => {
  const port = await freePair()
  await startGateway(port, folder, { env: { FURTHER_MACHINES: '10000' } })
  return `http://127.0.0.1:${port}/`
}

/** Compares the app's start with that of an app with the navigator alone, the least that any such app needs. */
const compareStart = async (browser, addresses) => {
  const figures = { app: [], navigator: [] }
  // The apps take turns, so that other programs on the machine slow them alike; the first round warms up.
  for (let round = 0; round <= rounds; round++) {
    for (const name in addresses) {
      const figure = await open(browser, addresses[name])
      if (round > 0) figures[name].push(figure)
    }
  }
  const time = (name) => median(figures[name].map((figure) => figure.time))
  const times = Object.keys(figures).map((name) => `${name} ${Math.round(time(name))} ms`)
  console.log(`  first screen after: ${times.join(', ')}`)
  report('First screen against an app with the navigator alone', time('app') / time('navigator'), 1, ' times')
  report('Script before the first screen', figures.app[0].script / 1024, 350, ' KB')
}

/** Weighs each screen's own file, without the widgets that it shares with others. */
const weighScreens = (app) => {
  const source = join(root, 'src/vell')
  const screens = readdirSync(source, { recursive: true })
    .filter((file) => /(app|pages).*(routes|roots)\.ts$/i.test(file))
    .flatMap((file) => [...readFileSync(join(source, file), 'utf8').matchAll(/import\('.*?(\w+)'\)/g)])
    .map(([, name]) => name)
  const folder = join(app, '_expo/static/js/web')
  const weight = (file) => gzipSync(readFileSync(join(folder, file)), { level: 9 }).length / 1024
  const own = readdirSync(folder)
    .map((file) => ({ name: file.split('-')[0], size: weight(file) }))
    .filter(({ name }) => screens.includes(name))
    .sort((one, other) => other.size - one.size)
  const heaviest = own.slice(0, 5).map(({ name, size }) => `${name} ${size.toFixed(1)} KB`)
  console.log(`  heaviest of ${own.length} screens: ${heaviest.join(', ')}`)
  report("A screen's own file", own[0].size, 20, ' KB')
}

/** The catalogue and the code tables are read at every start. */
const timeTables = async (browser) => {
  const { build } = await import('esbuild')
  const { outputFiles } = await build({
    stdin: {
      contents: `import * as apis from '@/services/apis'; import * as tables from '@/services/constants'
        globalThis.loaded = [apis, tables]`,
      resolveDir: join(import.meta.dirname, '..'),
    },
    bundle: true,
    minify: true,
    write: false,
  })
  const times = []
  for (let round = 0; round < rounds; round++) {
    const page = await browser.newPage()
    times.push(
      await page.evaluate((code) => {
        const since = performance.now()
        globalThis.eval(code)
        return performance.now() - since
      }, outputFiles[0].text),
    )
    await page.close()
  }
  // The shortest time counts, since other programs on the machine can only add to it.
  report('Reading the catalogue and the code tables', Math.min(...times), 10, ' ms')
}

const openKit = async (browser, address, screen) => {
  const page = await browser.newPage({ viewport: { width: 375, height: 812 }, locale: 'zh-CN' })
  await page.goto(`${address}#${screen}`)
  return page
}

const usedMemory = async (page) => {
  const session = await page.context().newCDPSession(page)
  await session.send('HeapProfiler.collectGarbage')
  const { usedSize } = await session.send('Runtime.getHeapUsage')
  await session.detach()
  return usedSize
}

/** Scrolls a part of the way as a quick finger does, and tells the longest time between two frames. */
const scrollTo = (page, part) =>
  page.evaluate(async (target) => {
    const area = [...document.querySelectorAll('div')].find(
      (box) => box.scrollHeight > 100_000 && /auto|scroll/.test(getComputedStyle(box).overflowY),
    )
    // The height is an estimate that changes on the way.
    const end = () => area.scrollHeight * target - area.clientHeight
    const frame = () => new Promise(requestAnimationFrame)
    const step = Math.ceil(area.scrollHeight / 1500)
    let longest = 0
    let last = await frame()
    for (let count = 0; count < 2000 && area.scrollTop < end() - 1; count++) {
      area.scrollTop = Math.min(end(), area.scrollTop + step)
      const now = await frame()
      longest = Math.max(longest, now - last)
      last = now
    }
    return longest
  }, part)

const scrollList = async (browser, address) => {
  const longest = []
  const growth = []
  // Another program may hold up a frame in one round, but hardly in each.
  for (let round = 0; round < 3; round++) {
    const page = await openKit(browser, address, 'list')
    await page.getByText('剪叉式高空作业平台 0', { exact: true }).waitFor()
    const first = await scrollTo(page, 0.1)
    const before = await usedMemory(page)
    const rest = await scrollTo(page, 1)
    await page.getByText('剪叉式高空作业平台 9999').waitFor()
    growth.push((await usedMemory(page)) / before)
    longest.push(Math.max(first, rest))
    await page.close()
  }
  reportFrames('10,000 rows', longest)
  report('Memory at row 10,000 against row 1,000', median(growth), 1.1, ' times')
}

const typeInForm = async (browser, address) => {
  const page = await openKit(browser, address, 'form')
  const field = (number) => page.getByRole('textbox', { name: `第 ${number} 项` })
  await field(60).waitFor()
  const drawn = () => page.evaluate(() => ({ ...globalThis.drawn }))
  const before = await drawn()
  await field(30).pressSequentially('12345')
  const after = await drawn()
  const redrawn = Object.keys(after).filter((label) => after[label] !== before[label])
  await page.close()
  if (!redrawn.includes('第 30 项')) throw new Error('The form did not draw what was typed')
  report('Fields of a form of 60 that are drawn again by typing in one', redrawn.length, 1, '')
}

/**
 * The heaviest screens against a plain one, which asks the same gateway and draws 300 rows: from the press to the drawn
 * answer. A screen's file comes with its first press only, so that one is told and the later ones are compared.
 */
const watchStaff = async (executablePath, { app, navigator }) => {
  const env = { APP_URL: app.replace(/\/$/, ''), CHROMIUM_PATH: executablePath }
  const { code, output } = await run(startTool('tsx', ['scripts/bench/staff.ts', navigator], { env }))
  if (code !== 0) throw new PlainError(`${output}\nThe app could not be used as its staff do.`)
  const found = output.split('\n').find((line) => line.startsWith('{')) // Node may print warnings around it
  const { screens, lists } = JSON.parse(found)
  const [plain, ...heavy] = screens.map(({ name, first, later }) => ({ name, first, time: quick(later) }))
  const times = [plain, ...heavy].map(
    ({ name, first, time }) => `${name} ${time.toFixed()} (${first.toFixed()}) ms`,
  )
  console.log(`  from the press to the drawn reply, and the first time: ${times.join(', ')}`)
  for (const { name, time } of heavy)
    report(`The ${name} against a plain one`, time / plain.time, 1.3, ' times')
  for (const { name, frames } of lists) reportFrames(`the ${name}`, frames)
}

await main(async () => {
  await installPackages()
  const executablePath = await browserPath()
  const { chromium } = await import('@playwright/test')
  const browser = await chromium.launch({ executablePath })
  try {
    const app = await build()
    weighScreens(app)
    const addresses = {
      app: await serve(app),
      navigator: await serve(await build('scripts/bench/navigator')),
    }
    await compareStart(browser, addresses)
    await watchStaff(executablePath, addresses)
    await timeTables(browser)
    const kit = await serve(await build('scripts/bench/kit'))
    await scrollList(browser, kit)
    await typeInForm(browser, kit)
  } finally {
    await browser.close()
  }
  console.log(failures.length ? `\nMissed: ${failures.join(', ')}` : '\nAll figures are kept.')
  return failures.length ? 1 : 0
})
