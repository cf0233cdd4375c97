/** The last one: the system asks no more, only its settings page helps. */
export type Answer = 'granted' | 'denied' | 'never_ask_again'

/** Android's names; on the other platforms they stand for the same facility. */
export const permissionNames = {
  ACCESS_BACKGROUND_LOCATION: 'android.permission.ACCESS_BACKGROUND_LOCATION',
  ACCESS_COARSE_LOCATION: 'android.permission.ACCESS_COARSE_LOCATION',
  ACCESS_FINE_LOCATION: 'android.permission.ACCESS_FINE_LOCATION',
  CALL_PHONE: 'android.permission.CALL_PHONE',
  CAMERA: 'android.permission.CAMERA',
  READ_PHONE_STATE: 'android.permission.READ_PHONE_STATE',
  RECORD_AUDIO: 'android.permission.RECORD_AUDIO',
  WRITE_EXTERNAL_STORAGE: 'android.permission.WRITE_EXTERNAL_STORAGE',
  NOTIFICATION: 'android.permission.POST_NOTIFICATIONS',
} as const

export type Permission = (typeof permissionNames)[keyof typeof permissionNames]

/** Shown by Android itself before it asks again. */
export interface Rationale {
  title: string
  message: string
  buttonPositive: string
  buttonNegative?: string
  buttonNeutral?: string
}
