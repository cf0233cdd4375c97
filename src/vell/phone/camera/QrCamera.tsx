export { CodeReader as QrCamera } from './CodeReader'
