/** Here the system's own alerts do. */
export const useSystemAlert = () => undefined
