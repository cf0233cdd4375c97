/** For a record that must exist: an empty reply fails, without a message, so that what is shown stays. */
export async function filled<Reply extends object>(reply: Promise<Reply | null | undefined>) {
  const record = await reply
  if (!record || !Object.keys(record).length) throw new Error()
  return record
}
