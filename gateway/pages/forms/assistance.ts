import { isDishonest } from '../../business/people/dishonest'
import { memberOf } from '../../memberOf'
import { Refusal } from '../../refusal'
import { leadCalls, leadOrders, leads } from '../../records/leads'
import { missingIn } from '../../records/shopProfile'
import { storefronts } from '../../records/storefronts'
import { ask, type PageForm, type Visit } from '../pageForm'

const shopOf = (visit: Visit) => storefronts.get(visit.merchant.id)

const answers: Record<string, (visit: Visit) => string> = {
  哪些线索还没联系: (visit) => {
    const called = new Set(visit.list(leadCalls).map(({ leadId }) => leadId))
    const waiting = visit
      .list(leadOrders)
      .filter(({ leadId, status }) => status === 10 && !called.has(leadId))
    return waiting.map(({ leadId }) => leads.get(leadId).title).join('、') || '所有线索都联系过了'
  },
  店铺资料还缺什么: (visit) => {
    const count = missingIn(shopOf(visit).profile).length
    return count ? `还有 ${count} 项没有填写，可在“店铺资料”中完善` : '资料已经完整'
  },
  账户还有多少余额: (visit) => `${shopOf(visit).balance} 元`,
}

/** What a merchant can ask the platform. */
export const assistanceForms: PageForm[] = [
  {
    title: '经营助手',
    paths: ['/v2/pages/assistant/chat'],
    about(visit) {
      const question = visit.param('question')
      return [[question, memberOf(answers, question)?.(visit)]]
    },
    fields: () => [
      {
        name: 'question',
        label: '您想了解什么？',
        options: Object.keys(answers).map((text) => [text, text]),
      },
    ],
    actions: () => ({ 提问: (visit) => [ask(visit, { question: visit.value('question') })] }),
  },
  {
    title: '失信查询',
    paths: ['/v2/pages/tools/dishonest'],
    about: (visit) => [
      ['证件尾号', visit.param('ending')],
      ['查询结果', visit.param('result')],
    ],
    fields: () => [{ name: 'idCardNo', label: '身份证号码' }],
    actions: () => ({
      查询(visit) {
        const number = visit.value('idCardNo').trim().toUpperCase()
        if (!/^\d{17}[\dX]$/.test(number)) throw new Refusal(400, '请输入18位身份证号码')
        // The whole number has no place in an address.
        const result = isDishonest(number) ? '已被列为失信被执行人' : '没有失信记录'
        return [ask(visit, { ending: number.slice(-4), result })]
      },
    }),
  },
]
