// Starts the project's programs and makes sure that none of them outlives the command that started it.
import { spawn, spawnSync } from 'node:child_process'
import { mkdtempSync, rmSync } from 'node:fs'
import { constants, setPriority, tmpdir } from 'node:os'
import { join } from 'node:path'
import { fileURLToPath } from 'node:url'

export const root = fileURLToPath(new URL('../..', import.meta.url))
const isWindows = process.platform === 'win32'
const graceMs = 5000

/** An error that the user can mend himself: only its message is shown, no stack. */
export class PlainError extends Error {}

/** A program that comes with a package, started through Node so that it needs no shell on any system. */
export const tools = {
  eslint: 'eslint/bin/eslint.js',
  expo: 'expo/bin/cli',
  jest: 'jest/bin/jest.js',
  playwright: '@playwright/test/cli.js',
  prettier: 'prettier/bin/prettier.cjs',
  tsc: 'typescript/bin/tsc',
  tsx: 'tsx/dist/cli.mjs',
}

// No tool calls out or downloads anything, and the app talks to the local gateway.
const environment = {
  EXPO_OFFLINE: '1',
  EXPO_UNSTABLE_HEADLESS: '1',
  EXPO_NO_TELEMETRY: '1',
  EXPO_NO_DEPENDENCY_VALIDATION: '1',
  EXPO_PUBLIC_APP_ENV: 'dev',
}

const running = new Set()
let isStopping = false

const signalGroup = (child, signal) => {
  if (isWindows) {
    spawnSync('taskkill', ['/pid', String(child.pid), '/T', '/F'])
    return
  }
  try {
    process.kill(-child.pid, signal)
  } catch (error) {
    if (error.code !== 'ESRCH') throw error
    child.kill(signal) // it has ended, or runs in this command's own group
  }
}

/** Starts a program in a process group of its own, which `stop` ends whole. */
export const start = (program, args, { env, ...options } = {}) => {
  if (isStopping) throw new PlainError('Interrupted')
  const child = spawn(program, args, {
    cwd: root,
    detached: !isWindows,
    stdio: ['ignore', 'pipe', 'pipe'],
    ...options,
    env: { ...process.env, ...environment, ...env },
  })
  const ended = new Promise((resolve) => {
    child.once('error', (error) => resolve({ code: 1, error }))
    child.once('close', (code) => resolve({ code: code ?? 1 }))
  })
  // While everything is being stopped, a program's end must not let the command go on, so this never resolves.
  const done = ended.then((result) => (isStopping ? new Promise(() => {}) : result))
  const job = { child, ended, done }
  running.add(job)
  void ended.then(() => running.delete(job))
  return job
}

export const startTool = (name, args, options) =>
  start(process.execPath, [join(root, 'node_modules', tools[name]), ...args], options)

/** Lowers a program's priority, so that it does not slow those whose speed matters. */
export const behindOthers = (job) => {
  try {
    setPriority(job.child.pid, constants.priority.PRIORITY_LOW)
  } catch {
    // The program has ended already or never started, which its own result tells.
  }
  return job
}

/** Runs a program to its end and returns its exit code with all that it printed. */
export const run = async (job) => {
  let output = ''
  for (const stream of [job.child.stdout, job.child.stderr]) {
    stream?.setEncoding('utf8').on('data', (text) => (output += text))
  }
  const { code, error } = await job.done
  return { code, output: error ? `${output}${error.message}\n` : output }
}

export const stop = async (job) => {
  if (job.child.pid === undefined) return
  signalGroup(job.child, 'SIGINT')
  const timer = setTimeout(() => signalGroup(job.child, 'SIGKILL'), graceMs)
  await job.ended
  clearTimeout(timer)
  // Programs that this one had started may still run in its group.
  signalGroup(job.child, 'SIGKILL')
}

const folders = new Set()

/** A folder that is gone when the command ends. */
export const temporaryFolder = () => {
  const folder = mkdtempSync(join(tmpdir(), 'quarlo-'))
  folders.add(folder)
  return folder
}

export const keepFolder = (folder) => folders.delete(folder)

const cleanUp = async () => {
  isStopping = true
  await Promise.all([...running].map(stop))
  folders.forEach((folder) => rmSync(folder, { recursive: true, force: true }))
}

/** Runs a command's body. However it ends, nothing that it started stays behind. */
export const main = async (body) => {
  const interrupt = async (code) => {
    if (isStopping) return
    await cleanUp()
    process.exit(code)
  }
  process.on('SIGINT', () => interrupt(130))
  process.on('SIGTERM', () => interrupt(143))
  process.on('SIGHUP', () => interrupt(129))
  // npm may be ended without passing the signal on.
  const parent = process.ppid
  setInterval(() => process.ppid !== parent && interrupt(143), 1000).unref()

  let code = 1
  try {
    code = (await body()) ?? 0
  } catch (error) {
    if (!isStopping) console.error(error instanceof PlainError ? `\n${error.message}` : error)
  }
  // An interrupt under way ends the process itself.
  if (isStopping) return
  await cleanUp()
  process.exit(code)
}
