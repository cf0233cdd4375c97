declare module '*.bcmap' {
  const file: unknown
  export default file
}

declare module '*.wasm' {
  const file: unknown
  export default file
}
