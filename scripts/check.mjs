// Types, and the format, lint and unit tests of what a branch has changed: quick enough for each change.
import { spawnSync } from 'node:child_process'
import { existsSync } from 'node:fs'
import { join } from 'node:path'
import { installPackages } from './tools/install.mjs'
import { main, root, startTool } from './tools/processes.mjs'

const git = (...args) => {
  const { stdout } = spawnSync('git', args, { cwd: root, encoding: 'utf8' })
  return (stdout ?? '').split('\n').filter(Boolean)
}

await main(async () => {
  await installPackages()
  const [start = 'HEAD'] = git('merge-base', 'HEAD', 'main')
  const changed = [...git('diff', '--name-only', start), ...git('ls-files', '--others', '--exclude-standard')]
  const present = changed.filter((name) => existsSync(join(root, name)))
  const files = present.filter((name) => /\.(tsx?|m?js|cjs)$/.test(name))

  const show = async (tool, ...args) => (await startTool(tool, args, { stdio: 'inherit' }).done).code
  const codes = await Promise.all([
    show('tsc', '--noEmit'),
    present.length ? show('prettier', '--check', '--ignore-unknown', '--log-level', 'warn', ...present) : 0,
    files.length ? show('eslint', ...files) : 0,
    files.length ? show('jest', '--findRelatedTests', '--passWithNoTests', ...files) : 0,
  ])
  const failed = codes.some((code) => code !== 0)
  console.log(
    failed
      ? '\n✗ Something is to be mended: the lines above say what.'
      : `\n✓ ${files.length} changed files pass.`,
  )
  return failed ? 1 : 0
})
