/** For titles: many languages write days and months in small letters. */
export const capitalised = (text: string) => text.charAt(0).toLocaleUpperCase() + text.slice(1);
