import type { MessageRecord } from '@/services/apis/types'

/** Tells the messages of a list apart. */
export const messageKey = ({ id, taskId }: MessageRecord, index: number) => String(id ?? taskId ?? index)
