import { html } from 'hono/html'
import { articles } from '../records/articles'
import type { Key } from '../store'
import { rules } from './rules'

/** The platform's fixed texts, by file name. */
const documents: typeof rules = {
  ...rules,
  'privacy-policy': {
    title: '隐私政策',
    parts: [
      [
        '我们收集的信息',
        '为了完成登录、派单和进退场等工作，我们会收集您的手机号码、设备型号、位置以及您上传的照片和文件。',
      ],
      [
        '我们如何使用信息',
        '信息只用于向您提供设备租赁相关的服务、保障账号安全和改进产品，不会用于其他目的。',
      ],
      ['我们如何共享信息', '除法律法规要求或经您同意外，我们不会向第三方提供您的个人信息。'],
      ['您的权利', '您可以在“我的”中查看、更正个人信息，或申请注销账号。'],
    ],
  },
  'unregister-agreement': {
    title: '账号注销协议',
    parts: [
      ['注销条件', '账户余额为零，没有未完成的提现和处理中的退款，且账号不存在任何争议。'],
      ['注销后果', '注销完成后，账号下的店铺、卡券和线索记录将无法恢复，请提前自行保存所需的信息。'],
      ['处理时间', '平台会在 1 至 3 个工作日内处理申请；处理完成之前，您可以随时撤回。'],
    ],
  },
  'user-protocol': {
    title: '用户协议',
    parts: [
      ['账号', '账号仅供您本人使用。请妥善保管验证码，不要告诉他人。'],
      ['服务内容', '平台为商户提供设备、订单、物流、维修和费用的管理服务。'],
      ['使用规范', '请如实填写客户、工程和设备信息，不得上传违法或侵害他人权益的内容。'],
      ['协议变更', '协议更新后会在应用内提示您，继续使用即表示您同意更新后的内容。'],
    ],
  },
}

export function documentPage(name: string) {
  const article = articles.find(name.replace(/^news-/, '') as Key)
  const document = Object.hasOwn(documents, name) ? documents[name] : article
  if (!document) return undefined
  const parts = document.parts.map(
    ([heading, text]) =>
      html`<h2>${heading}</h2>
        <p>${text}</p>`,
  )
  return {
    title: document.title,
    content: html`<section>
      <article>
        <h1>${document.title}</h1>
        ${parts}
      </article>
    </section>`,
  }
}
