import type { AppVersion } from '@/services/apis/types'

/**
 * Newer versions that the platform can offer. A package gets one when `switches.upgrade` names it, or when it was made
 * for the distribution channel of that name.
 */
export const appVersions = {
  'optional-upgrade': {
    version: '7.0.0',
    upgradeStrategy: 'OPTIONAL',
    upgradeDesc: '1. 线索大厅支持按距离排序\n2. 优化进退场通知的填写体验\n3. 修复已知问题',
    remindDaySpan: 3,
  },
  'forced-upgrade': {
    version: '7.0.0',
    upgradeStrategy: 'FORCE',
    title: '重要版本更新',
    upgradeDesc: '当前版本即将停止服务，请升级后继续使用。',
  },
} satisfies Record<string, AppVersion>

export type VersionName = keyof typeof appVersions

export const isVersionName = (name: string): name is VersionName => Object.hasOwn(appVersions, name)
