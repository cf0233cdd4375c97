import type { Id, NavTarget, Sparse } from './shared'

/** News of something that has happened, or a task, with buttons that lead to where it is done. */
export type MessageRecord = Sparse<{
  id: Id
  /** Marks the message as read. */
  taskId: Id
  /** "NOTICE" for news, or "TASK"; without one it is news. */
  messageType: string
  messageSubType: string
  messageSubTypeDesc: string
  tagColor: string
  title: string
  content: string
  createTime: string
  /** "UNREAD", "READ" or "EXPIRED". */
  status: string
  navigate: NavTarget
  buttons: MessageButton[]
  /** "BANNER": a picture and nothing else. */
  cardType: string
  bannerUrl: string
  bannerJumpUrl: string
}>

export type MessageButton = NavTarget & Sparse<{ buttonName: string; colorType: string }>

/** The unread messages of one kind: a tab of the message centre. */
export type MessageTabStat = Sparse<{
  messageType: string
  messageTypeDesc: string
  messageSubType: string
  messageSubTypeDesc: string
  unreadCount: number
}>
