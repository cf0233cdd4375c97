import bundled from '../../../settings/deployment.json'

/** The server that hands out the browser app may bring the settings of its own deployment. */
const served = (globalThis as { deployment?: typeof bundled }).deployment

export const deployment = served ?? bundled
