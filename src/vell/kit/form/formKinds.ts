import type { FormKind } from './engine'
import { readExpression } from './expression'
import { fieldTypes, formItems } from './registry'

/** `SchemaForm`: rules take the bare value, conditions the bare values. */
export const schemaFormKind: FormKind = {
  holds: (condition, values, isAssumed) =>
    Boolean(typeof condition === 'function' ? condition(values) : (condition ?? isAssumed)),
  check: (rule, value) => (typeof rule === 'function' ? rule(value) : true),
  hasBareFields: true,
  keepsLines: true,
  isKnown: (type) => type in fieldTypes,
}

/**
 * A flag, a function of the event, or a server's expression that calls it `event`. What is not set or cannot
 * be read counts as `assumed`, so that a slip in a server's text locks nobody out.
 */
export function readCondition(condition: unknown, event: object, assumed: unknown): unknown {
  if (typeof condition === 'function') return condition(event)
  if (typeof condition !== 'string') return condition ?? assumed
  const read = readExpression(condition)
  return read ? read({ event }) : assumed
}

/** `Form` and `DataForm`: rules take {value, values}, conditions {values}. */
export const formKind: FormKind = {
  holds: (condition, values, isAssumed) => Boolean(readCondition(condition, { values }, isAssumed)),
  check: (rule, value, values) => readCondition(rule, { value, values }, true),
  hasBareFields: false,
  keepsLines: false,
  isKnown: (type) => type in formItems || type in fieldTypes,
}
