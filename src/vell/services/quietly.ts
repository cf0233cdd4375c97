/** For data that can be missing without a message: the failure loses its words, so that no toast shows them. */
export const quietly = <Reply>(reply: Promise<Reply>) =>
  reply.catch((): never => {
    throw new Error()
  })
