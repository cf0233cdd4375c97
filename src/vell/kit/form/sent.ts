import { isRecord } from '@/services/isRecord'
import { listOf } from '@/services/listOf'

// The one door for what a server says about a form's fields, and for types that only one screen registers. Nobody
// can check them beforehand, so they fit wherever fields or settings are asked for. What is no record is left out;
// types and settings that no item knows do nothing.

/** For `fields`. */
export const sentFields = (sent: unknown) => listOf(sent as unknown[]).filter(isRecord) as never[]

/** For `setConfigs` and `setFieldsConfig`, by the name of the field. */
export const sentConfigs = (sent: unknown) =>
  Object.fromEntries(Object.entries(sent ?? {}).filter(([, settings]) => isRecord(settings))) as Record<
    string,
    never
  >
