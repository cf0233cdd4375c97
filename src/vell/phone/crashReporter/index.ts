import { programOf } from '../program'
import { maskReport, maskStep } from './maskReport'
import type { CrashReporterOptions, CrashReporterProgram, ReportedUser } from './types'

let started: Promise<Partial<CrashReporterProgram>> | undefined

const load = async (): Promise<Partial<CrashReporterProgram>> => {
  const Sentry = await import('@sentry/react-native')
  return {
    init: ({ mask, ...options }) =>
      void Sentry.init({
        ...options,
        enableNetworkBreadcrumbs: false, // on iPhones they hold whole addresses, also signed ones, which open documents
        beforeBreadcrumb: (step) => maskStep(step, mask),
        beforeSend: (report) => maskReport(report, mask),
        beforeSendTransaction: (report) => maskReport(report, mask),
      }),
    setUser: (user) =>
      Sentry.setUser(user && { ...user, id: user.id === undefined ? undefined : String(user.id) }),
    captureException: (error) => void Sentry.captureException(error),
  }
}

const tell = (run: (program: Partial<CrashReporterProgram>) => void) =>
  void started?.then(run).catch(() => undefined)

/** Reports nothing before `init`, which the app calls once the user has agreed. */
export const crashReporter = {
  init(options: CrashReporterOptions) {
    const scripted = programOf<CrashReporterProgram>('crashReporter')
    if (!scripted && !options.dsn) return
    started = scripted ? Promise.resolve(scripted) : load()
    tell((program) => program.init?.(options))
  },
  setUser: (user: ReportedUser | null) => tell((program) => program.setUser?.(user)),
  captureException: (error: unknown) => tell((program) => program.captureException?.(error)),
}
