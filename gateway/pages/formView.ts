import { html } from 'hono/html'
import type { Field, PageForm, Visit } from './pageForm'

const radio = ({ name, label, options = [], value = options[0]?.[0] }: Field) =>
  html`<fieldset data-field="${name}">
    <legend>${label}</legend>
    ${options.map(
      ([option, text]) =>
        html`<label
          ><input type="radio" name="${name}" value="${option}" ${option === value ? 'checked' : ''} /><span
            >${text}</span
          ></label
        >`,
    )}
  </fieldset>`

const photos = ({ name, label }: Field) =>
  html`<fieldset data-field="${name}">
    <legend>${label}</legend>
    <div class="photos"></div>
    <button type="button" class="plain" data-upload>上传照片</button>
  </fieldset>`

const fees = ({ name, label, fees: about }: Field) =>
  html`<fieldset data-field="${name}">
    <legend>${label}</legend>
    <ul class="fees"></ul>
    <button type="button" class="plain" data-fee="${JSON.stringify(about)}">添加附加费用</button>
  </fieldset>`

const input = ({ name, label, type = 'text', value = '', isOptional }: Field) => {
  const required = isOptional ? '' : 'required'
  return html`<label data-field="${name}"
    >${label}${
      type === 'textarea'
        ? html`<textarea name="${name}" rows="3" ${required}>${value}</textarea>`
        : html`<input name="${name}" type="${type}" step="any" value="${value}" ${required} />`
    }</label
  >`
}

function fieldView(field: Field) {
  if (field.options) return radio(field)
  if (field.type === 'photos') return photos(field)
  return field.type === 'fees' ? fees(field) : input(field)
}

/** A page's form: its facts, its fields and its buttons. */
export function formView({ title, about, fields, actions }: PageForm, visit: Visit) {
  const rows = about?.(visit).filter(([, text]) => text) ?? []
  const buttons = Object.keys(actions?.(visit) ?? {})
  return html`<section>
    <h1>${title}</h1>
    <dl>
      ${rows.map(
        ([label, text]) =>
          html`<dt>${label}</dt>
            <dd>${text}</dd>`,
      )}
    </dl>
    ${
      buttons.length
        ? html`<form id="form">
            ${fields?.(visit).map(fieldView)}
            <output></output>
            <div class="buttons">
              ${buttons.map(
                (text, index) =>
                  html`<button name="action" value="${text}" class="${index ? 'plain' : ''}">
                    ${text}
                  </button>`,
              )}
            </div>
          </form>`
        : ''
    }
  </section>`
}
