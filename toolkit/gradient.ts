/** A background that runs from one colour to the next. Phones draw none behind a text: it needs a plain one as well. */
export const gradient = (direction: string, ...colors: string[]) => ({
  experimental_backgroundImage: `linear-gradient(${direction}, ${colors.join(', ')})`,
});
