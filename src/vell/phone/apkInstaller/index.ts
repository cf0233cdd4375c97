import { installPackage } from '../files'

/** Hands a downloaded package to the system's installer, whose outcome stays unknown. */
export const installApk = (uri: string) => installPackage(uri)
