import { Text } from '@/kit/Text'

export const DefeatNote = ({ text }: { text: string }) => (
  <Text style="text-14 text-danger">{`战败原因：${text}`}</Text>
)
