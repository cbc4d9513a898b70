/** The row of a table under a name that comes from outside: one such as "constructor" is a property of every object. */
export const rowOf = <Row>(table: Partial<Record<string, Row>>, name = ''): Row | undefined =>
  Object.hasOwn(table, name) ? table[name] : undefined;
