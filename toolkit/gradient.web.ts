/**
 * Gives browsers the same gradient under the standard style name `backgroundImage`.
 */
export const gradient = (direction: string, ...colors: string[]) => ({
  backgroundImage: `linear-gradient(${direction}, ${colors.join(', ')})`,
});
