const MAX_STATEMENTS = 100;

/** Keeps prepared statements by their text; when there are too many, the oldest one goes. */
export class StatementCache<Statement> {
  private readonly statements = new Map<string, Statement>();

  get(sql: string): Statement | undefined {
    return this.statements.get(sql);
  }

  /** Gives back the statement that had to leave, for the caller to release. */
  add(sql: string, statement: Statement): Statement | undefined {
    this.statements.set(sql, statement);
    if (this.statements.size <= MAX_STATEMENTS) return undefined;
    const [oldest] = this.statements;
    if (!oldest) return undefined;
    this.statements.delete(oldest[0]);
    return oldest[1];
  }

  remove(sql: string) {
    this.statements.delete(sql);
  }

  clear(): Statement[] {
    const all = [...this.statements.values()];
    this.statements.clear();
    return all;
  }
}
