/** What the native shell hands to the root component. */
export interface ShellProperties {
  /** The distribution channel that the Android package was built for. */
  channel?: string
}
