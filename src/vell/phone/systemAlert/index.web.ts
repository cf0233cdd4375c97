import { onBackPress } from '../backButton'

const element = (tag: string, text: string, style: string) => {
  const made = document.createElement(tag)
  made.textContent = text
  made.style.cssText = style
  return made
}

const card = `width: min(300px, 80vw); padding: 24px 0 0; border: 0; border-radius: 12px; text-align: center;
  font: 14px/1.6 system-ui, sans-serif; color: #1B1E2B; overflow: hidden; box-shadow: 0 8px 32px #0003`

export const provideAlert = () => undefined

/** A browser's own `alert` cannot name its buttons and stops the page, so the dialog is drawn here. */
export const systemAlert = (title: string, message = '', buttons = ['确定']) =>
  new Promise<number>((resolve) => {
    const dialog = element('dialog', '', card) as HTMLDialogElement
    dialog.setAttribute('role', 'alertdialog')
    dialog.setAttribute('aria-label', title || message)
    if (title) dialog.append(element('div', title, 'font-size: 17px; font-weight: 600; padding: 0 20px'))
    if (message)
      dialog.append(element('div', message, 'padding: 8px 20px 0; white-space: pre-wrap; color: #4F5568'))

    const row = element('div', '', 'display: flex; margin-top: 24px; border-top: 1px solid #E6E8EE')
    buttons.forEach((text, index) => {
      const button = element(
        'button',
        text,
        'flex: 1; height: 48px; border: 0; background: none; color: #5548CC; font: inherit; font-size: 16px',
      )
      if (index > 0) button.style.borderLeft = '1px solid #E6E8EE'
      button.onclick = () => {
        resolve(index) // within the press: only there Safari opens a new tab
        dialog.close()
      }
      row.append(button)
    })
    dialog.append(row)
    const forgetBack = onBackPress(() => {
      dialog.close()
      return true
    })
    dialog.onclose = () => {
      forgetBack()
      dialog.remove()
      resolve(-1) // closed otherwise
    }
    document.body.append(dialog)
    dialog.showModal()
  })
