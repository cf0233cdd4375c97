import { bodyLimit } from 'hono/body-limit'
import { Refusal } from './refusal'

const MEGABYTE = 1024 * 1024

/** Refuses a request with a larger body, before all of it has been read. */
export const sizeLimit = (megabytes: number) =>
  bodyLimit({
    maxSize: megabytes * MEGABYTE,
    onError: () => {
      throw new Refusal(413, '请求内容过大')
    },
  })
