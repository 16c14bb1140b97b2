/** What bank transfers in some countries carry beside the payment's reference. */
export const SPECIFIC_SYMBOL_PATTERN = /^[0-9]{0,10}$/;
export const CONSTANT_SYMBOL_PATTERN = /^[0-9]{0,4}$/;
