import { html } from 'hono/html'
import type { MESSAGE_TYPE } from '@/services/bridge/messages'

type MessageType = (typeof MESSAGE_TYPE)[keyof typeof MESSAGE_TYPE]

/** Every message that a page can send: what it does, and an example of its data. */
const messages: Record<string, Partial<Record<MessageType, [name: string, example?: unknown]>>> = {
  页面跳转: {
    push: ['打开页面', { uri: '/v2/pages/repair/list', webview: '/single-webview' }],
    replace: ['替换当前页面', { routeType: 'NATIVE', uri: '/device-search' }],
    back: ['返回', { delta: 1 }],
    getRouteParams: ['读取页面参数'],
    getPathData: ['读取页面路径'],
  },
  页面状态: {
    setTitle: ['设置标题', '平台页面'],
    setPathname: ['设置当前路径', '/v2/pages/repair/detail'],
    setHeaderRight: ['设置右上角按钮', { text: '完成' }],
    setError: ['显示错误页', { type: 'network' }],
    setStatusBar: ['设置状态栏', { barStyle: 'dark-content', hidden: false }],
    setHandlerOptions: ['设置消息选项', { uploadFile: { watermarked: true } }],
  },
  数据与事件: {
    getBaseData: ['读取基础数据', { keys: ['userId', 'userName', 'version'] }],
    setCacheData: ['写入缓存', { key: 'NOTE', data: { text: '第一行\n第二行' } }],
    getCacheData: ['读取缓存', { key: 'NOTE' }],
    removeCacheData: ['删除缓存', { key: 'NOTE' }],
    eventEmit: ['触发事件', { key: 'refresh:list:order' }],
    eventListener: ['监听事件', { key: 'change:address' }],
    omega: ['埋点', { method: 'onEvent', event: { eventId: 'web_page_view' }, params: { from: 'page' } }],
  },
  手机能力: {
    device: ['系统'],
    getPosition: ['当前坐标'],
    getLocation: ['当前地址', { withAddress: true }],
    getPermission: ['系统权限', { permissions: ['CAMERA'], method: 'check' }],
    scanCode: ['扫码', 'DEFAULT'],
    deviceSearch: ['搜索设备', { scene: 'DEFAULT', emptyText: '商户无该设备' }],
    uploadFile: ['上传', { accept: 'image', maxFiles: 3 }],
    downloadFile: ['下载文件', { url: '', fileName: '对账单.xlsx' }],
    openExcel: ['打开表格', { url: '', fileName: '对账单.xlsx' }],
    geo: ['标记地点', { lat: 30.5928, lng: 114.3055, addressTitle: '一号仓库', address: '解放大道 100 号' }],
    openLocation: ['打开地图', { lat: 30.5928, lng: 114.3055, addressTitle: '一号仓库' }],
    share: ['系统分享', { title: '平台页面', message: '一台设备等你来看' }],
    wechatShare: ['微信分享', { shareType: 'LINK', title: '平台页面', description: '', webpageUrl: '' }],
    requestPayment: ['支付', { paymentType: 'wechatpay', payload: {} }],
  },
}

const formOf = ([type, [name, example]]: [string, [string, unknown?]]) =>
  html`<details>
    <summary>${name}<code>${type}</code></summary>
    <form data-type="${type}">
      <textarea name="data" aria-label="${name}的内容" rows="${example === undefined ? 1 : 4}">
${example === undefined ? '' : JSON.stringify(example, null, 2)}</textarea>
      <button>发送</button>
    </form>
  </details>`

/** A bench for the messages between page and app. */
export const workbench = html`
  ${Object.entries(messages).map(
    ([group, entries]) =>
      html`<section>
        <h2>${group}</h2>
        ${Object.entries(entries).map(formOf)}
      </section>`,
  )}
  <section>
    <h2>消息记录</h2>
    <ol id="log" data-empty="true"></ol>
  </section>
  <script src="/static/workbench.js"></script>
`
