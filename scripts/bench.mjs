// Is the app still quick? Compares it with an empty Expo app, built and opened in the same run.
import { join } from 'node:path'
import { browserPath, installPackages } from './tools/install.mjs'
import { startGateway } from './tools/gateway.mjs'
import { buildApp } from './tools/journeys.mjs'
import { freePair } from './tools/ports.mjs'
import { main, PlainError, temporaryFolder } from './tools/processes.mjs'

const rounds = 15
const failures = []

const report = (name, value, limit, unit) => {
  const isMissed = !(value <= limit)
  if (isMissed) failures.push(name)
  console.log(`${isMissed ? '✗' : '✓'} ${name}: ${value.toFixed(2)}${unit} (at most ${limit}${unit})`)
}

const median = (values) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)]

/** Notes when the first text stands on the screen. */
const watchFirstScreen = () => {
  new MutationObserver((_, observer) => {
    if (!document.getElementById('root')?.textContent) return
    observer.disconnect()
    requestAnimationFrame(() => setTimeout(() => (globalThis.firstScreenAt = performance.now())))
  }).observe(document, { childList: true, subtree: true, characterData: true })
}

/** Opens an address as somebody does who was never there, and tells the time and the script that it took. */
const open = async (browser, url) => {
  const context = await browser.newContext({ viewport: { width: 375, height: 812 }, locale: 'zh-CN' })
  const page = await context.newPage()
  await page.addInitScript(watchFirstScreen)
  await page.goto(url)
  await page.waitForFunction(() => globalThis.firstScreenAt)
  const figures = await page.evaluate(() => ({
    time: globalThis.firstScreenAt,
    script: performance
      .getEntriesByType('resource')
      .filter(({ name, startTime }) => /\.js(\?|$)/.test(name) && startTime < globalThis.firstScreenAt)
      .reduce((sum, { encodedBodySize }) => sum + encodedBodySize, 0),
  }))
  await context.close()
  return figures
}

const serve = async (project) => {
  const folder = temporaryFolder()
  const { code, output } = await buildApp('web', folder, project)
  if (code !== 0) throw new PlainError(`${output}\n${project ?? 'The app'} could not be built.`)
  const port = await freePair()
  await startGateway(port, folder)
  return `http://127.0.0.1:${port}/`
}

const compareStart = async (browser) => {
  const app = await serve()
  const empty = await serve('scripts/bench/empty')
  const figures = { app: [], empty: [] }
  // By turns, so that whatever else the machine does slows both alike; the first round warms up.
  for (let round = 0; round <= rounds; round++) {
    const pair = { app: await open(browser, app), empty: await open(browser, empty) }
    if (round > 0) for (const name in pair) figures[name].push(pair[name])
  }
  const time = (name) => median(figures[name].map((figure) => figure.time))
  console.log(`  first screen after ${Math.round(time('app'))} ms, empty app ${Math.round(time('empty'))} ms`)
  report('First screen against the empty app', time('app') / time('empty'), 1.5, ' times')
  report('Script before the first screen', figures.app[0].script / 1024, 350, ' KB')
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
  report('Reading the catalogue and the code tables', median(times), 10, ' ms')
}

await main(async () => {
  await installPackages()
  const executablePath = await browserPath()
  const { chromium } = await import('@playwright/test')
  const browser = await chromium.launch({ executablePath })
  try {
    await compareStart(browser)
    await timeTables(browser)
  } finally {
    await browser.close()
  }
  console.log(failures.length ? `\nMissed: ${failures.join(', ')}` : '\nAll figures are kept.')
  return failures.length ? 1 : 0
})
