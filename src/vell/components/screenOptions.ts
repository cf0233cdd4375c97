import type { RouteOf, ScreenOptions } from '@/services/routes'

/** A dialog that is a route: it fades in over the screen beneath, which stays in sight. */
export const dialog: ScreenOptions = { presentation: 'transparentModal', animation: 'fade' }

type WithOptions = { routeOptions?: ScreenOptions } | undefined

/** The opener may choose how the screen comes in. */
export const fromParams = ({ route }: { route: RouteOf<object> }): ScreenOptions => ({
  ...(route.params as WithOptions)?.routeOptions,
})

export const withoutSwipeBack = (screen: { route: RouteOf<object> }): ScreenOptions => ({
  gestureEnabled: false,
  ...fromParams(screen),
})
