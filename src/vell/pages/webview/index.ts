/** For screens that show a page among their own content. */
export { default as SingleWebView } from './SingleWebView'
