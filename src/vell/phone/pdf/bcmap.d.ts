declare module '*.bcmap' {
  const file: unknown
  export default file
}
