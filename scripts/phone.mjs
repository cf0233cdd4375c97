// Builds the phone app and opens it on a device: `npm run android` or `npm run ios`, with Expo's own options after `--`.
// Its data come from the gateway of `npm start`, which has to run beside it. With `--package` it builds what the stores
// take, see DEPLOYMENT.md.
import { installPackages } from './tools/install.mjs'
import { main, start, startTool } from './tools/processes.mjs'
import { LOCAL_GATEWAY, renewProject, requireServers } from './tools/release.mjs'

const PACKAGE = '--package'

const packagers = {
  android: (options) => {
    const isWindows = process.platform === 'win32'
    const tasks = ['--project-dir', 'android', 'assembleRelease', 'bundleRelease']
    const gradle = isWindows ? 'android\\gradlew.bat' : 'android/gradlew'
    return start(gradle, tasks, { ...options, shell: isWindows })
  },
  ios: (options) => {
    const project = ['-workspace', 'ios/Quarlo.xcworkspace', '-scheme', 'Quarlo', '-configuration', 'Release']
    const target = ['-destination', 'generic/platform=iOS', '-allowProvisioningUpdates']
    return start('xcodebuild', [...project, ...target, 'archive'], options)
  },
}

await main(async () => {
  await installPackages()
  const [platform, ...given] = process.argv.slice(2)
  const isPackage = given.includes(PACKAGE)
  const isRelease = isPackage || given.some((option) => /release/i.test(option))
  const environment = process.env.EXPO_PUBLIC_APP_ENV || (isRelease ? 'pre' : 'dev')
  const options = {
    // Expo may ask for the device or the certificate, and a group of its own would have no keyboard.
    stdio: 'inherit',
    detached: false,
    env: { EXPO_PUBLIC_APP_ENV: environment },
  }
  if (isRelease) {
    requireServers(environment, given)
    await renewProject(platform, options)
  }
  const expoOptions = given.filter((option) => ![PACKAGE, LOCAL_GATEWAY].includes(option))
  const build = isPackage
    ? packagers[platform](options)
    : startTool('expo', [`run:${platform}`, ...expoOptions], options)
  const { code, error } = await build.done
  if (error) console.error(error.message)
  return code
})
