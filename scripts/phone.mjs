// Builds the phone app and opens it on a device: `npm run android` or `npm run ios`, with Expo's own options after `--`.
// Its data come from the gateway of `npm start`, which has to run beside it.
import { installPackages } from './tools/install.mjs'
import { main, startTool } from './tools/processes.mjs'

await main(async () => {
  await installPackages()
  const [platform, ...options] = process.argv.slice(2)
  const isRelease = options.some((option) => /release/i.test(option))
  const { code } = await startTool('expo', [`run:${platform}`, ...options], {
    // Expo may ask for the device or the certificate, and a group of its own would have no keyboard.
    stdio: 'inherit',
    detached: false,
    env: isRelease ? { EXPO_PUBLIC_APP_ENV: 'pre' } : {},
  }).done
  return code
})
