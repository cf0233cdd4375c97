// Brings what the project needs and a fresh machine lacks: the packages, and a Chromium for the journeys.
import { spawnSync } from 'node:child_process'
import { accessSync, constants, existsSync, readFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import { delimiter, join } from 'node:path'
import { PlainError, root, run, start, startTool } from './processes.mjs'

const readJson = (path) => {
  try {
    return JSON.parse(readFileSync(join(root, path), 'utf8'))
  } catch (error) {
    if (error.code === 'ENOENT') return undefined
    throw error
  }
}

const checkNode = () => {
  const wanted = readJson('package.json').engines.node.match(/\d+/g).map(Number)
  const present = process.versions.node.split('.').map(Number)
  const first = wanted.findIndex((part, index) => part !== present[index])
  if (first >= 0 && present[first] < wanted[first]) {
    throw new PlainError(`Node ${wanted.join('.')} or newer is needed, this is ${process.versions.node}.`)
  }
}

// npm lists what it has installed in a lock file, but the folders may have been deleted since.
const hasAllPackages = () => {
  const present = readJson('node_modules/.package-lock.json')?.packages
  if (!present) return false
  return Object.entries(readJson('package-lock.json').packages).every(
    ([path, wanted]) =>
      path === '' ||
      wanted.optional ||
      (present[path]?.version === wanted.version && existsSync(join(root, path))),
  )
}

export const installPackages = async () => {
  checkNode()
  if (hasAllPackages()) return
  const isFresh = !existsSync(join(root, 'node_modules/.package-lock.json'))
  const args = [...(isFresh ? ['ci'] : ['install', '--no-save']), '--include=dev', '--no-audit', '--no-fund']
  console.log(`Installing packages (npm ${args[0]}); the first time this takes a few minutes ...`)
  // Another package manager that has started this command names itself there.
  const npm = process.env.npm_execpath
  const options = { stdio: ['ignore', 'inherit', 'inherit'] }
  const { code, error } = await (
    npm?.endsWith('npm-cli.js')
      ? start(process.execPath, [npm, ...args], options)
      : start('npm', args, { ...options, shell: process.platform === 'win32' })
  ).done
  if (code !== 0 || !hasAllPackages()) {
    throw new PlainError(
      `The packages could not be installed${error ? ` (${error.message})` : ''}: npm says above why. ` +
        'Mostly the npm registry cannot be reached or the disk is full.',
    )
  }
}

const isProgram = (path) => {
  try {
    accessSync(path, constants.X_OK)
  } catch {
    return false
  }
  // On Linux it may lack libraries of the system, or only tell how to install it. Other systems would open it.
  return process.platform !== 'linux' || spawnSync(path, ['--version']).status === 0
}

const usualPlaces = {
  darwin: [
    '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
    '/Applications/Chromium.app/Contents/MacOS/Chromium',
    '/Applications/Microsoft Edge.app/Contents/MacOS/Microsoft Edge',
  ],
  win32: ['ProgramFiles', 'ProgramFiles(x86)', 'LocalAppData']
    .flatMap((name) => process.env[name] ?? [])
    .flatMap((folder) => [
      join(folder, 'Google/Chrome/Application/chrome.exe'),
      join(folder, 'Microsoft/Edge/Application/msedge.exe'),
    ]),
}

/** Chromiums by preference: the one without windows needs little more than half of the others' computing time. */
const programs = [
  'chromium-headless-shell',
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
]

const findBrowser = () => {
  const onPath = programs.flatMap((name) =>
    (process.env.PATH ?? '').split(delimiter).map((folder) => join(folder, name)),
  )
  const own = createRequire(import.meta.url)('@playwright/test').chromium.executablePath()
  return [...onPath, ...(usualPlaces[process.platform] ?? []), own].find(isProgram)
}

const installBrowser = async () => {
  const hasDebianPackages = process.getuid?.() === 0 && existsSync('/usr/bin/apt-get')
  const steps = hasDebianPackages
    ? ['update', 'install -y --no-install-recommends chromium-headless-shell'].map(
        (args) => () => start('apt-get', args.split(' '), { env: { DEBIAN_FRONTEND: 'noninteractive' } }),
      )
    : [() => startTool('playwright', ['install', 'chromium'])]
  console.log(`Installing Chromium (${hasDebianPackages ? 'apt-get' : 'Playwright'}) ...`)
  for (const step of steps) {
    const { code, output } = await run(step())
    if (code !== 0) {
      throw new PlainError(`${output}\nChromium could not be installed: the lines above say why. ${advice}`)
    }
  }
}

const advice = 'Install Chrome or Chromium by hand, or name its program in CHROMIUM_PATH.'

/** The path of a Chromium, which is installed when there is none. CHROMIUM_PATH names another one. */
export const browserPath = async () => {
  const chosen = process.env.CHROMIUM_PATH
  if (chosen) {
    if (!isProgram(chosen)) throw new PlainError(`CHROMIUM_PATH names no program that runs: ${chosen}`)
    return chosen
  }
  const found = findBrowser()
  if (found) return found
  await installBrowser()
  const installed = findBrowser()
  if (!installed) {
    throw new PlainError(
      `Chromium was installed but does not run. Mostly it lacks libraries of the system, which ` +
        `\`sudo npx playwright install-deps chromium\` brings. ${advice}`,
    )
  }
  return installed
}
