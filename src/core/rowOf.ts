/** Finds a row by a name that comes from outside. `table[name]` would also find "constructor", which every object has. */
export const rowOf = <Row>(table: Partial<Record<string, Row>>, name = ''): Row | undefined =>
  Object.hasOwn(table, name) ? table[name] : undefined;
