/** For what nobody complains about when it is missing: its failure has no words, and it can be asked for again. */
export const quietly = <Reply>(reply: Promise<Reply>) =>
  reply.catch((): never => {
    throw new Error()
  })
