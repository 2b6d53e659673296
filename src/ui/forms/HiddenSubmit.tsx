/** Lets the return key submit a form whose visible button stands elsewhere. */
export const HiddenSubmit = () => <input type="submit" hidden />
