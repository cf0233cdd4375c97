export type * from './account'
export type * from './merchant'
export type * from './shared'
