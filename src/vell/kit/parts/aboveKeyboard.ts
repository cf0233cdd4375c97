// Phones keep the field that is being typed into above their keyboard by themselves.
export {}
