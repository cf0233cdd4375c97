import { Pager } from '@/kit/Pager'
import { FilePage } from './FilePage'
import type { ViewedFile } from './files'

type Props = {
  files: readonly ViewedFile[]
  /** The file that is shown. */
  index: number
  onChange: (index: number) => void
}

/** The files side by side. One is opened when it or its neighbour comes into sight. */
export const FileSwiper = ({ files, index, onChange }: Props) => (
  <Pager index={index} onTurn={onChange} ahead={1}>
    {files.map((file, at) => (
      <FilePage key={at} file={file} index={at} />
    ))}
  </Pager>
)
