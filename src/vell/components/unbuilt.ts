/** Stands in the route tables until the route's own screen is there. */
export const unbuilt = () => import('./UnbuiltScreen')
