import type { UpdateDialog, UpdatePackage } from './types'

type Ask = (title: string, message: string, buttons: string[]) => Promise<number>

/** A mandatory package leaves the user one button only. */
export async function wantsUpdate(
  { isMandatory, description }: UpdatePackage,
  texts: UpdateDialog,
  ask: Ask,
) {
  const message = isMandatory ? texts.mandatoryMessage : texts.optionalMessage
  const body = message + (description && texts.descriptionPrefix + description)
  if (isMandatory) await ask(texts.title, body, [texts.mandatoryContinueText])
  else return (await ask(texts.title, body, [texts.optionalIgnoreText, texts.optionalInstallText])) === 1
  return true
}
