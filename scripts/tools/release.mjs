// What a release needs before it is built: servers of its own, and a native project as the app is by now.
import { copyFileSync, existsSync, readdirSync, readFileSync, statSync, symlinkSync } from 'node:fs'
import { join, relative, sep } from 'node:path'
import { PlainError, root, run, startTool, temporaryFolder } from './processes.mjs'

/** Has a release built that calls the gateway of `npm start`, to try it. */
export const LOCAL_GATEWAY = '--local-gateway'

const keysHere = (settings) =>
  Object.keys(settings).filter((key) => /127\.0\.0\.1|localhost/.test(JSON.stringify(settings[key])))

/** Refuses a release that would look for its servers on the phone itself, unless the options ask for it. */
export const requireServers = (environment, options) => {
  const { environments, ...common } = JSON.parse(readFileSync(join(root, 'settings/deployment.json'), 'utf8'))
  if (!Object.hasOwn(environments, environment)) {
    throw new PlainError(
      `settings/deployment.json has no environment "${environment}", as EXPO_PUBLIC_APP_ENV names it, ` +
        `but ${Object.keys(environments).join(', ')}.`,
    )
  }
  const keys = [
    ...keysHere(environments[environment]).map((key) => `environments.${environment}.${key}`),
    ...keysHere(common),
  ]
  if (!keys.length || options.includes(LOCAL_GATEWAY)) return
  throw new PlainError(
    `This release would look for its servers on the device that it runs on. Name them in settings/deployment.json:\n` +
      `${keys.map((key) => `  ${key}`).join('\n')}\n` +
      `EXPO_PUBLIC_APP_ENV chooses another environment than "${environment}", and ${LOCAL_GATEWAY} builds the release ` +
      'as it is, for a try with the gateway of `npm start`.',
  )
}

/**
 * Puts all into a folder that `app.json` may name, but no native project. Windows links folders only. What else editors and
 * programs leave there, as links that lead nowhere, stays out.
 */
export const standIn = (project, folder) => {
  for (const name of readdirSync(project)) {
    const [from, to] = [join(project, name), join(folder, name)]
    const kind = statSync(from, { throwIfNoEntry: false })
    if (kind?.isFile()) copyFileSync(from, to)
    else if (kind?.isDirectory() && !/^(\..+|android|ios)$/.test(name)) symlinkSync(from, to, 'junction')
  }
}

/** The native project as Expo's template and the plugins write it today, beside the one in use. */
const writeFresh = async (platform) => {
  const folder = temporaryFolder()
  standIn(root, folder)
  const { code, output } = await run(
    startTool('expo', ['prebuild', '--platform', platform, '--no-install'], { cwd: folder }),
  )
  if (code !== 0) throw new PlainError(`${output}\nThe ${platform} project could not be written.`)
  return join(folder, platform)
}

/** What the systems' tools leave in a project, and make again. */
const madeFolders =
  /(^|\/)(build|\.gradle|\.kotlin|\.cxx|\.idea|Pods|DerivedData|xcuserdata|[^/]+\.xcworkspace)\//
const madeFiles =
  /(^|\/)(\.DS_Store|local\.properties|Podfile\.lock|PrivacyInfo\.xcprivacy|\.xcode\.env\.local|.+\.iml)$/

/** A key, or the lines with passwords, which some keep in files that the template has too. */
const secretsIn = (file) => {
  if (!existsSync(file)) return []
  const text = readFileSync(file, 'latin1')
  return file.endsWith('.keystore') ? [text] : text.split('\n').filter((line) => /password/i.test(line))
}

export const findOwnFiles = (folder, fresh) =>
  readdirSync(folder, { recursive: true, withFileTypes: true })
    .filter((entry) => !entry.isDirectory())
    .map(({ parentPath, name }) => relative(folder, join(parentPath, name)).replaceAll(sep, '/'))
    .filter((name) => {
      if (madeFolders.test(name)) return false
      if (!existsSync(join(fresh, name)) && !madeFiles.test(name)) return true
      const known = secretsIn(join(fresh, name))
      return secretsIn(join(folder, name)).some((secret) => !known.includes(secret))
    })

/**
 * Writes the native project anew: Expo builds one that is there as it is, without new versions, settings and native code.
 * Expo's own command would delete whatever lies in it.
 */
export const renewProject = async (platform, options) => {
  const folder = join(root, platform)
  const own = existsSync(folder) ? findOwnFiles(folder, await writeFresh(platform)) : []
  if (own.length) {
    throw new PlainError(
      `Each release writes the folder ${platform}/ anew, but files of your own lie there:\n` +
        `${own.map((name) => `  ${platform}/${name}`).join('\n')}\n` +
        'Keep them elsewhere, as DEPLOYMENT.md tells, or delete the folder yourself if you need none of them.',
    )
  }
  const { code } = await startTool('expo', ['prebuild', '--platform', platform], options).done
  if (code !== 0)
    throw new PlainError(`The ${platform} project could not be written: the lines above say why.`)
}
