/** The merchant signs first, then the customer. */
export const isUnsigned = (status: string | null | undefined) =>
  status === 'WAIT_MERCHANT_SIGN' || status === 'WAIT_SIGN'
