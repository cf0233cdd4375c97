import 'pdfjs-dist/legacy/build/pdf.worker.mjs'

// Expo writes this in place of `import.meta`, and defines it for pages alone: the reader of JPEG 2000 asks for it.
Object.assign(globalThis, { __ExpoImportMetaRegistry: { url: location.href } })
