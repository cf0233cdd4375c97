import { UploaderFiles } from './UploaderFiles'
import { UploaderFormImage } from './UploaderFormImage'
import { UploaderID } from './UploaderID'
import { UploaderImage } from './UploaderImage'

/** The file field and its kinds for photos. */
export const Uploader = Object.assign(UploaderFiles, {
  Image: UploaderImage,
  ID: UploaderID,
  FormImage: UploaderFormImage,
})
