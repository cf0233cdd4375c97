import { confirmationRows } from '../../business/notices/confirmationPaper'
import { confirmNotice, toConfirm } from '../../business/notices/confirmNotice'
import { notices } from '../../records/notices'
import { back, tell, type PageForm, type Visit } from '../pageForm'

/** Each card that is shared calls the notice by another name. */
const noticeOf = (visit: Visit) =>
  ['noticeTicketId', 'enterId', 'exitId']
    .map((name) => visit.find(notices, visit.param(name)))
    .find((notice) => notice)

/** The page of the customers' own program where they confirm that machines came or left. */
export const confirmationForms: PageForm[] = [
  {
    title: '确认进退场单',
    playsOthers: true,
    paths: ['/pages/jump/jump'],
    about(visit) {
      const notice = noticeOf(visit)
      if (!notice) return [['确认状态', '单据不存在']]
      return [
        ['单号', notice.id],
        ...confirmationRows(notice, toConfirm(notice)),
        ['确认状态', toConfirm(notice).length ? '待确认' : notice.stage === 'done' ? '已确认' : '暂不可确认'],
      ]
    },
    actions(visit) {
      const notice = noticeOf(visit)
      if (!notice || !toConfirm(notice).length) return {}
      return {
        确认单据() {
          confirmNotice(notice, toConfirm(notice), { type: 1, files: [] })
          return [tell('ENTER_NOTICE_DETAIL_REFRESH'), back]
        },
      }
    },
  },
]
