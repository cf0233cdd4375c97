/** In metres: machines further from the place that they leave are asked about. */
export const TRANSFER_LIMIT = 5000
