import { spawnSync } from 'node:child_process'
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'

test("what somebody's own settings leave out is installed here all the same", () => {
  const folder = mkdtempSync(join(tmpdir(), 'npm-'))
  const settings = join(folder, 'npmrc')
  writeFileSync(settings, 'legacy-peer-deps=true')
  const { stdout } = spawnSync('npm', ['config', 'get', 'legacy-peer-deps'], {
    encoding: 'utf8',
    env: { ...process.env, npm_config_userconfig: settings },
    shell: process.platform === 'win32',
  })
  rmSync(folder, { recursive: true })
  expect(stdout.trim()).toBe('false')
})
