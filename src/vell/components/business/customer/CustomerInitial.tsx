import { LabelAvatar } from '../screen/LabelAvatar'

/** Stands for a customer by the first character of his name. */
export const CustomerInitial = ({ name }: { name?: string | null }) => (
  <LabelAvatar
    label={name?.trim()}
    size={40}
    avatarStyle="border-0 rounded-8"
    labelStyle="text-18 text-500"
  />
)
