export { DevTool } from './DevTool'
