import settings from '../settings/deployment.json'

export type Deployment = typeof settings
export type EnvironmentName = keyof Deployment['environments']

export const environments = settings.environments

export const isEnvironment = (name: string): name is EnvironmentName => Object.hasOwn(environments, name)

/** The port that the shipped settings name; the web pages' port follows it. */
export const DEFAULT_PORT = 4310

/** The settings with this run's ports, so that one built app works on every port. */
export const deploymentOn = (port: number): Deployment =>
  JSON.parse(
    JSON.stringify(settings)
      .replaceAll(`127.0.0.1:${DEFAULT_PORT + 1}`, `127.0.0.1:${port + 1}`)
      .replaceAll(`127.0.0.1:${DEFAULT_PORT}`, `127.0.0.1:${port}`),
  )
