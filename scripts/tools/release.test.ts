import { spawnSync } from 'node:child_process'
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { dirname, join } from 'node:path'

const node = (args: string[], env = {}) =>
  spawnSync(process.execPath, args, { encoding: 'utf8', env: { ...process.env, ...env } })

test.each([
  ['dev', 'environments.dev.BASE_URL'],
  ['production', 'no environment "production"'],
])('a release for "%s" is not built while its servers are missing', (EXPO_PUBLIC_APP_ENV, reason) => {
  const { status, stderr } = node(['scripts/phone.mjs', 'android', '--variant', 'release'], {
    EXPO_PUBLIC_APP_ENV,
  })
  expect(stderr).toContain(reason)
  expect(status).toBe(1)
})

test('keys and passwords in a native project are found before it is written anew', () => {
  const folder = mkdtempSync(join(tmpdir(), 'native-'))
  const write = (files: Record<string, string>) => {
    for (const [name, text] of Object.entries(files)) {
      mkdirSync(dirname(join(folder, name)), { recursive: true })
      writeFileSync(join(folder, name), text)
    }
  }
  const template = {
    'gradle.properties': 'a=1',
    'app/build.gradle': 'storePassword X',
    'app/debug.keystore': 'k',
  }
  for (const [name, text] of Object.entries(template))
    write({ [`fresh/${name}`]: text, [`used/${name}`]: text })
  write({
    'fresh/app/build.gradle': 'storePassword X\nversionName "6.2"',
    'used/gradle.properties': 'a=1\nMY_PASSWORD=secret',
    'used/app/debug.keystore': 'another',
    'used/app/upload.jks': '',
    'used/app/google-services.json': '',
    'used/app/build/outputs/app.apk': '',
    'used/local.properties': 'sdk.dir=/sdk',
    'used/.DS_Store': '',
  })
  const code = `import { findOwnFiles } from './scripts/tools/release.mjs'
    console.log(findOwnFiles(process.argv[1] + '/used', process.argv[1] + '/fresh').sort().join())`
  const { stdout } = node(['--input-type=module', '-e', code, folder])
  rmSync(folder, { recursive: true })
  expect(stdout.trim()).toBe('app/debug.keystore,app/google-services.json,app/upload.jks,gradle.properties')
})
