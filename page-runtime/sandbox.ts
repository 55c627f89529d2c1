/** A value bound to a component. One that cannot be read yet, such as a field of a record still loading, is absent. */
export function sandbox<T>(_componentId: string, expression: () => T): T | undefined {
  try {
    return expression();
  } catch {
    return undefined;
  }
}
