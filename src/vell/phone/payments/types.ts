export interface Product {
  identifier: string
  [field: string]: unknown
}

/** Goes to the server whole, which checks it. */
export interface Purchase {
  /** Present when the purchase went through. */
  productIdentifier?: string
  [field: string]: unknown
}

export interface PaymentsProgram {
  loadProducts(identifiers: string[]): Promise<Product[]>
  purchase(identifier: string): Promise<Purchase>
}
