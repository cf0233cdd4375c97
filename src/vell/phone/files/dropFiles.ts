import { downloads } from './download'

async function drop(uri: string) {
  const { File, Paths } = await import('expo-file-system')
  if (uri.startsWith(Paths.cache.uri)) new File(uri).delete()
}

/**
 * For a copy that nobody shows or sends any more; a file outside the cache is none, and stays. One that can't go now is taken
 * away by `dropOldFiles`.
 */
export const dropCopy = (uri: string) => void drop(uri).catch(() => undefined)

/** Where the system's pickers and the app leave their copies, within the cache. */
const workplaces = [downloads, 'Camera', 'DocumentPicker', 'ImageManipulator', 'ImagePicker']
const day = 24 * 60 * 60 * 1000

/** Takes away what was needed for a moment, more than a day ago: copies of photos and papers, old packages. */
export async function dropOldFiles() {
  const { Directory, File, Paths } = await import('expo-file-system')
  const folders = workplaces.map((name) => new Directory(Paths.cache, name))
  const left = [...folders, new Directory(Paths.document, downloads)].flatMap((folder) =>
    folder.exists ? folder.list() : [],
  )
  // Stamped photos lie beside the folders, among which are those of the system.
  const loose = Paths.cache.list().filter((entry) => entry instanceof File)
  for (const entry of [...left, ...loose]) {
    const { modificationTime } = entry.info()
    if (modificationTime && modificationTime < Date.now() - day) entry.delete()
  }
}
