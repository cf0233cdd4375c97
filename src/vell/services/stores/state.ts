import type {
  AuthorityItem,
  DictItem,
  MerchantMetrics,
  PermissionNode,
  UserExtra,
  UserInfo,
} from '../apis/types'

export type SplashRecord = {
  localImage?: string
  image?: string
  direct_uri?: string
  [member: string]: unknown
}

const user = {
  /** True once a start has loaded the user, also when it failed. */
  hasLoadUserCache: false,
  token: '',
  hasReadAndAuthorize: false,
  userInfo: {} as UserInfo,
  authorityList: [] as AuthorityItem[],
  permissions: [] as PermissionNode[],
  /** Null when the server did not give it. */
  userExtra: {} as UserExtra | null,
  isMerchantIdentity: false,
  isExcavatorAccount: false,
  loginHistory: [] as string[],
  splashScreenImage: '' as SplashRecord | '' | null | undefined,
  flag: undefined as string | undefined,
}

const codePush = { showCodePushProgress: false, downloadProgress: 0, isChecking: false, isCheckByHand: false }

const message = {
  unreadCount: 0,
  unreadCountDesc: '',
  readCount: 0,
  readCountDesc: '',
  /** Task ids of what was read since the login: lists loaded before still say "UNREAD". */
  readTaskIds: [] as string[],
}

const merchant = {
  merchant: {} as MerchantMetrics | undefined,
  isNewSettleIn: undefined as boolean | undefined,
}

const location = { aMapkey: '' }

export const initialValues = { user, codePush, message, merchant, location }

export const initialState = { ...user, ...codePush, ...message, ...merchant, ...location }

/** Dictionaries stand in the state under their type codes. */
export type StoreState = typeof initialState & {
  [dictionary: `TOLMERE_${string}`]: DictItem[] | undefined
}
