/** For a record that has to be there: an empty reply says nothing of it. That fails silently, and what is shown stays. */
export async function filled<Reply extends object>(reply: Promise<Reply | null | undefined>) {
  const record = await reply
  if (!record || !Object.keys(record).length) throw new Error()
  return record
}
