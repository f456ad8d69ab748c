import { openDatabaseAsync, type SQLiteBindValue } from 'expo-sqlite';

export type SqlValue = SQLiteBindValue;
export type StatementResult = {
  /** Row id of the row inserted last. */
  insertId?: number;
  rows: Record<string, unknown>[];
  rowsAffected: number;
};

export type Connection = {
  run(query: string, parameters: SqlValue[]): Promise<StatementResult>;
  close(): Promise<void>;
};

/** Opens a database of the app, creating it when it is missing. */
export async function openDatabase(name: string, { readOnly = false } = {}): Promise<Connection> {
  const database = await openDatabaseAsync(name, { useNewConnection: readOnly });
  if (readOnly) {
    await database.execAsync('PRAGMA query_only = ON');
  }

  return {
    async run(query, parameters) {
      const statement = await database.prepareAsync(query);
      try {
        const result = await statement.executeAsync<Record<string, unknown>>(parameters);
        return statementResult(query, await result.getAllAsync(), result.lastInsertRowId, result.changes);
      } finally {
        await statement.finalizeAsync();
      }
    },
    close: () => database.closeAsync(),
  };
}

/** After a statement that changes nothing, SQLite still reports the counts of the previous one; they are left out. */
function statementResult(
  query: string,
  rows: StatementResult['rows'],
  lastInsertId: number,
  changes: number,
): StatementResult {
  const isInsert = /^\s*(insert|replace)\b/i.test(query);
  const isChange = isInsert || /^\s*(update|delete|with)\b/i.test(query);
  return { insertId: isInsert ? lastInsertId : undefined, rows, rowsAffected: isChange ? changes : 0 };
}
