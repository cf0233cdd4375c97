const changeSources = require('./changeSources')

const kotlin = 'android/src/main/java/expo/modules/imagepicker'

/**
 * What the phones' picker lacks. One photo that can't be read would cost the whole choice, since the picker then refuses
 * it: so that one comes without an address, and the others as they are.
 */
const changes = {
  ios: [
    [
      'ios/ImagePickerModule.swift',
      'let assets = try await mediaHandler.handleMultipleMedia(selection)',
      `NSItemProvider.lastArrival = Date()
        let assets = await asyncMap(selection) { item in
          (try? await mediaHandler.handleMultipleMedia([item]).first) ?? AssetInfo()
        }`,
    ],
    // A photo may lie in the cloud alone. On a weak network it would hold the form for as long as it takes: it gets a
    // minute, and those after one that has not come only what is left of that, since they won't come either.
    [
      'ios/NSItemProvider+Async.swift',
      'internal extension NSItemProvider {',
      `internal extension NSItemProvider {
  static var lastArrival = Date()
`,
    ],
    [
      'ios/NSItemProvider+Async.swift',
      `    return try await withCheckedThrowingContinuation { continuation in
      let preferredTypeIdentifier`,
      `    let answer = AsyncThrowingStream<Data, Error> { continuation in
      let preferredTypeIdentifier`,
    ],
    [
      'ios/NSItemProvider+Async.swift',
      `      loadDataRepresentation(forTypeIdentifier: preferredTypeIdentifier) { data, error in
        if let data {
          continuation.resume(returning: data)
        } else {
          continuation.resume(throwing: FailedToReadImageException().causedBy(error))
        }
      }
    }`,
      `      let loading = loadDataRepresentation(forTypeIdentifier: preferredTypeIdentifier) { data, error in
        if let data {
          continuation.yield(data)
        } else {
          continuation.finish(throwing: FailedToReadImageException().causedBy(error))
        }
      }
      let patience = max(5, 60 + NSItemProvider.lastArrival.timeIntervalSinceNow)
      DispatchQueue.global().asyncAfter(deadline: .now() + patience) {
        loading.cancel()
        continuation.finish(throwing: FailedToReadImageException())
      }
    }
    for try await data in answer {
      NSItemProvider.lastArrival = Date()
      return data
    }
    throw FailedToReadImageException()`,
    ],
  ],
  android: [
    [
      `${kotlin}/MediaHandler.kt`,
      'MediaType.IMAGE -> handleImage(uri, options)',
      'MediaType.IMAGE -> runCatching { handleImage(uri, options) }.getOrElse { ImagePickerAsset() }',
    ],
    // Whatever fails here ends the app.
    [
      `${kotlin}/contracts/CropImageContract.kt`,
      'val targetUri = requireNotNull(result.uriContent)',
      `val targetUri = result.uriContent
      ?: return ImagePickerContractResult.Success(listOf(MediaType.IMAGE to android.net.Uri.EMPTY))`,
    ],
    [
      `${kotlin}/contracts/CropImageContract.kt`,
      'runBlocking { copyExifData(input.sourceUri.toUri(), input.outputFile, contentResolver) }',
      'runCatching { runBlocking { copyExifData(input.sourceUri.toUri(), input.outputFile, contentResolver) } }',
    ],
    // Older phones let the user choose any number: the app itself leaves out what is too much, and says so.
    [`${kotlin}/contracts/ImageLibraryContract.kt`, 'it.take(input.options.selectionLimit)', 'it.toList()'],
  ],
}

/** The picker is built from these sources, since package.json names it in `buildFromSource`. */
module.exports = (config) => {
  changeSources(require.resolve('expo-image-picker/package.json'), changes)
  return config
}
