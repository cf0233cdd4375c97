// Node as the engine that runs the apps' scripts on phones.
import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import { types } from 'node:util'
import { createContext, Script } from 'node:vm'
import { phoneEngine } from '../../scripts/tools/phoneEngine.cjs'
import type { Modules } from './native'
import { Emitter } from './storage'

type Job = (...data: unknown[]) => unknown
type Report = (fault: string) => void

const textOf = (error: unknown) => (error as Partial<Error> | undefined)?.stack ?? String(error)

/** Who hears of promises that fail and are left alone: each engine has promises of its own kind. */
const reports = new WeakMap<object, Report>()

/** The test that plays a script goes on after them. */
function hearRejections() {
  const others = process.listeners('unhandledRejection')
  process.removeAllListeners('unhandledRejection')
  process.on('unhandledRejection', (error, promise) => {
    const report = reports.get(Object.getPrototypeOf(promise) as object)
    if (report) report(textOf(error))
    else others.forEach((hear) => hear(error, promise))
  })
}

/** Each is read once, for all phones of a process. */
const scripts = new Map<string, Script>()

export class Engine {
  private readonly context = createContext()
  readonly global = new Script(`${phoneEngine}; globalThis`).runInContext(this.context) as typeof globalThis
  private readonly timers = new Set<number>()
  private isOver = false

  /** `report` hears of all that nobody catches, which ends the app. */
  constructor(readonly report: Report) {
    if (!scripts.size) hearRejections()
    reports.set(this.global.Promise.prototype, report)
    // React Native names no fault that is no error to it, such as one of the phone's own side, which is Node's.
    const { Error: OwnError } = this.global
    Object.defineProperty(OwnError, Symbol.hasInstance, {
      value(this: unknown, fault: unknown) {
        if (this === OwnError)
          return types.isNativeError(fault) || OwnError.prototype.isPrototypeOf(Object(fault))
        return Function.prototype[Symbol.hasInstance].call(this, fault)
      },
    })
    const now = () => performance.now()
    const stop = (id?: number) => this.stopTimer(id)
    Object.assign(this.global, {
      setTimeout: (job: Job, ms?: number, ...data: unknown[]) => this.startTimer(setTimeout, job, ms, data),
      setInterval: (job: Job, ms?: number, ...data: unknown[]) => this.startTimer(setInterval, job, ms, data),
      requestAnimationFrame: (job: Job) => this.startTimer(setTimeout, () => job(now()), 16),
      clearTimeout: stop,
      clearInterval: stop,
      cancelAnimationFrame: stop,
      performance: { now, timeOrigin: performance.timeOrigin },
      nativePerformanceNow: now,
      TextEncoder,
      atob,
      btoa,
      HermesInternal: { hasPromise: () => true },
    })
  }

  guard = (job: () => unknown) => {
    try {
      job()
    } catch (error) {
      this.report(textOf(error))
    }
  }

  private startTimer(start: typeof setTimeout | typeof setInterval, job: Job, ms = 0, data: unknown[] = []) {
    if (this.isOver) return 0
    const id = Number(start(() => this.guard(() => job(...data)), ms))
    this.timers.add(id)
    return id
  }

  private stopTimer(id?: number) {
    clearTimeout(id)
    if (id) this.timers.delete(id)
  }

  /** What comes later comes as a promise of this engine, and fails with its own kind of error. */
  private answer(value: unknown) {
    if (!(value instanceof Promise)) return value
    const { Promise: OwnPromise, Error: OwnError } = this.global
    return new OwnPromise((resolve, reject) =>
      value.then(resolve, (error: Error) => reject(new OwnError(error.message))),
    )
  }

  /** Native modules, as the script looks them up. */
  modules(named: Modules, unnamed: (member: string) => unknown) {
    const table: Modules = {
      ...named,
      NativeMicrotasksCxx: { queueMicrotask: (job: Job) => queueMicrotask(() => this.guard(job)) },
      NativePerformanceCxx: this.global.performance,
    }
    const make = (name: string) => {
      if (name in table && !table[name]) return undefined
      const named = table[name]
      const own = named instanceof Emitter ? named : Object.assign(new Emitter(), named)
      const members = own as object as Record<string, unknown>
      const memberOf = (member: string) => {
        if (member === 'getConstants') return () => table[name] ?? {}
        if (/^[A-Z]/.test(member)) return (members[member] ??= class extends Emitter {})
        const found = member in members ? members[member] : unnamed(member)
        if (typeof found !== 'function') return found
        return (...data: unknown[]) => this.answer(Reflect.apply(found, members, data))
      }
      return new Proxy(members, {
        get: (_, member) => (typeof member === 'string' && member !== 'then' ? memberOf(member) : undefined),
      })
    }
    const found: Record<string, object | undefined> = {}
    return new Proxy(found, {
      get(_, name) {
        if (typeof name !== 'string') return undefined
        if (!(name in found)) found[name] = make(name)
        return found[name]
      },
    })
  }

  run(name: string) {
    const filename = join(process.env.PHONE_SCRIPTS!, `${name}.js`)
    const script = scripts.get(filename) ?? new Script(readFileSync(filename, 'utf8'), { filename })
    scripts.set(filename, script)
    script.runInContext(this.context)
  }

  stop() {
    this.isOver = true
    this.timers.forEach((id) => this.stopTimer(id))
  }
}
