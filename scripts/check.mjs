// Types, and the format, lint and unit tests of what a branch has changed: quick enough for each change.
import { spawnSync } from 'node:child_process'
import { existsSync } from 'node:fs'
import { join } from 'node:path'
import { installPackages } from './tools/install.mjs'
import { main, root, run, startTool } from './tools/processes.mjs'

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

  // Side by side, but each tells what it has found in one piece, and one that has found nothing is silent.
  const failed = []
  const check = async (name, tool, ...args) => {
    const { code, output } = await run(startTool(tool, args))
    if (code === 0) return
    failed.push(name)
    console.log(`\n── ${name}\n${output.trim()}`)
  }
  await Promise.all([
    check('types', 'tsc', '--noEmit'),
    present.length &&
      check('format', 'prettier', '--check', '--ignore-unknown', '--log-level', 'warn', ...present),
    files.length && check('lint', 'eslint', ...files),
    files.length && check('unit tests', 'jest', '--findRelatedTests', '--passWithNoTests', ...files),
  ])
  console.log(
    failed.length ? `\n✗ To be mended: ${failed.join(', ')}.` : `\n✓ ${files.length} changed files pass.`,
  )
  return failed.length ? 1 : 0
})
