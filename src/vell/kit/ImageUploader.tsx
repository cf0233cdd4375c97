export { UploaderImage as ImageUploader } from './UploaderImage'
