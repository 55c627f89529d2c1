/** A background that runs from one colour to the next. */
export const gradient = (direction: string, ...colors: string[]) => ({
  experimental_backgroundImage: `linear-gradient(${direction}, ${colors.join(', ')})`,
});
