import { spawnSync } from 'node:child_process'
import {
  mkdirSync,
  mkdtempSync,
  readdirSync,
  readFileSync,
  rmSync,
  symlinkSync,
  writeFileSync,
} from 'node:fs'
import { tmpdir } from 'node:os'
import { dirname, join } from 'node:path'

const node = (args: string[], env = {}) =>
  spawnSync(process.execPath, args, { encoding: 'utf8', env: { ...process.env, ...env } })

let folder: string
beforeEach(() => (folder = mkdtempSync(join(tmpdir(), 'native-'))))
afterEach(() => rmSync(folder, { recursive: true }))

const write = (files: Record<string, string>) => {
  for (const [name, text] of Object.entries(files)) {
    mkdirSync(dirname(join(folder, name)), { recursive: true })
    writeFileSync(join(folder, name), text)
  }
}

/** Runs code with a function of the release's script. */
const release = (name: string, code: string) =>
  node([
    '--input-type=module',
    '-e',
    `import { ${name} } from './scripts/tools/release.mjs'\n${code}`,
    folder,
  ])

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

test('a native project is written for a trial with all that the settings may name', () => {
  write({
    'project/app.json': '',
    'project/google-services.json': 'services',
    'project/keys/push.json': '',
    'project/android/build.gradle': '',
    'project/.git/config': '',
    'trial/.keep': '',
  })
  // Some editors mark a file with unsaved changes in this way.
  symlinkSync('me@computer.123', join(folder, 'project/.#app.json'))
  const { stderr } = release('standIn', "standIn(process.argv[1] + '/project', process.argv[1] + '/trial')")
  expect(stderr).toBe('')
  expect(readdirSync(join(folder, 'trial')).sort()).toEqual([
    '.keep',
    'app.json',
    'google-services.json',
    'keys',
  ])
  expect(readFileSync(join(folder, 'trial/google-services.json'), 'utf8')).toBe('services')
})

test('keys and passwords in a native project are found before it is written anew', () => {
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
    'used/Quarlo/PrivacyInfo.xcprivacy': '',
  })
  const code =
    "console.log(findOwnFiles(process.argv[1] + '/used', process.argv[1] + '/fresh').sort().join())"
  const { stdout } = release('findOwnFiles', code)
  expect(stdout.trim()).toBe('app/debug.keystore,app/google-services.json,app/upload.jks,gradle.properties')
})
