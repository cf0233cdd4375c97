export interface CrashReporterOptions {
  enabled: boolean
  /** Empty: nothing is loaded and nothing is reported. */
  dsn: string
  tracesSampleRate: number
  sendDefaultPii: boolean
  environment: string
  attachScreenshot: boolean
  /** Stars what must not leave the phone in a text of a report. */
  mask: (text: string) => string
}

export interface ReportedUser {
  username?: string
  id?: string | number
}

export interface CrashReporterProgram {
  init(options: CrashReporterOptions): void
  setUser(user: ReportedUser | null): void
  captureException(error: unknown): void
}
