/** For the order tab, which shows entries and exits side by side. */
export { EnterNoticeList as EnterExitNoticeList } from './list/EnterNoticeList'
export { EnterNoticeCard, ExitNoticeCard } from './list/NoticeCard'
