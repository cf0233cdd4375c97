/*
 * Turns the raw device parameters of a lead into labelled rows, dropping empty ones and moving
 * pictures to the front. Order within each group is kept.
 */
import type { FileRecord, LeadDetailRecord, LeadParam } from '@/services/apis/types'
import { listOf } from '@/services/listOf'

const pictures = 5

/**
 * A row has either text or pictures; LeadSummary tells them apart by whether pictures is set, and
 * an empty list counts as set.
 */
type ShownParam = { label: string; text?: string; pictures?: FileRecord[] }

/**
 * A value of 0 counts as not filled in, while false and an empty array pass.
 */
const isMissing = ({ value }: LeadParam) => value == null || value === '' || value === 0

function textOf({ value, unit }: LeadParam) {
  // typeof null is "object" too, so null must be filtered out by isMissing before this or reading
  // label would throw.
  const text = typeof value === 'object' ? (value as { label?: string | null }).label : value
  // A value of 20 with the unit "米" gives "20米"; an object without a label leaves just the unit.
  return `${text ?? ''}${unit ?? ''}`
}

/** What the customer says of the machine he wants: pictures first. */
export function shownParams({ bizExt }: LeadDetailRecord): ShownParam[] {
  const params = listOf(bizExt?.deviceParams).filter((param) => !isMissing(param))
  const isPicture = ({ fieldType }: LeadParam) => fieldType === pictures
  // A picture parameter whose value isn't an array keeps its row, with an empty list.
  return [
    ...params.filter(isPicture).map(({ label, value }) => ({
      label: label ?? '',
      pictures: listOf(Array.isArray(value) ? value : []),
    })),
    ...params
      .filter((param) => !isPicture(param))
      .map((param) => ({ label: param.label ?? '', text: textOf(param) })),
  ]
}
