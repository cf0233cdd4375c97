/** Hands a downloaded package to the system's installer, whose outcome stays unknown. */
export { installPackage as installApk } from '../files'
