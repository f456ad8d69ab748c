/** An entry of a picker or filter; the name is what people see. */
export type Choice = { readonly id: number; readonly name: string };
