const MAX_SIZE = 100;

/**
 * Keeps what was made of each SQL text, such as its prepared statement. When there is too much, the
 * oldest goes.
 */
export class SqlCache<Value> {
  private readonly values = new Map<string, Value>();

  get(sql: string): Value | undefined {
    return this.values.get(sql);
  }

  /** Gives back what had to leave, for the caller to release. */
  add(sql: string, value: Value): Value | undefined {
    this.values.set(sql, value);
    if (this.values.size <= MAX_SIZE) return undefined;
    const [oldest] = this.values;
    if (!oldest) return undefined;
    this.values.delete(oldest[0]);
    return oldest[1];
  }

  remove(sql: string) {
    this.values.delete(sql);
  }

  clear(): Value[] {
    const all = [...this.values.values()];
    this.values.clear();
    return all;
  }
}
