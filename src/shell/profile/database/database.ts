import { log, logError } from '@/core/log';
import { type Connection, openDatabase, type SqlValue, type StatementResult } from '@/platform/storage/sqlite';
import { createItems } from './cycleCountItems';

type Statement = { query: string; queryParams?: SqlValue[] };

const databaseName = 'QOVSQLLiteDB';

let shared: Promise<Connection> | undefined;

/** The connection that all statements share, opened by the first. */
function sharedConnection(): Promise<Connection> {
  shared ??= openDatabase(databaseName).then(
    (connection) => {
      SQLiteHelper.openCB();
      return connection;
    },
    (error) => {
      shared = undefined;
      SQLiteHelper.errorCB(error);
      throw error;
    },
  );
  return shared;
}

/** The device's own database. */
export const SQLiteHelper = {
  openDBF: (): Promise<Connection | undefined> => sharedConnection().catch(() => undefined),
  openCB: () => log('Database OPENED'),
  errorCB: (error: unknown) => logError(error, 'SQL Error: '),
  successCB: () => log('SQL executed fine'),
  successCloseCB: () => log('Close SQL executed fine'),
  errorCloseCB: (error: unknown) => logError(error, 'Close SQL Error: '),

  async closeDBF(connection: Connection): Promise<void> {
    if (connection === (await shared?.catch(() => undefined))) {
      shared = undefined;
    }
    await connection.close().then(SQLiteHelper.successCloseCB, SQLiteHelper.errorCloseCB);
  },

  /** Reads on a connection of its own, which can't write. Returns nothing after an error. */
  async transactionWorkingF({ query, queryParams = [] }: Statement): Promise<StatementResult | undefined> {
    try {
      const connection = await openDatabase(databaseName, { readOnly: true });
      try {
        return await connection.run(query, queryParams);
      } finally {
        await SQLiteHelper.closeDBF(connection);
      }
    } catch (error) {
      SQLiteHelper.errorCB(error);
    }
  },

  /** Runs one statement, which is a transaction by itself. Fails with the database's error. */
  async transactionF({ query, queryParams = [] }: Statement): Promise<StatementResult> {
    return (await sharedConnection()).run(query, queryParams);
  },

  async bulkTransactionF(statement: Statement): Promise<void> {
    const { rows } = await SQLiteHelper.transactionF(statement);
    if (__DEV__) for (const row of rows) log(JSON.stringify(row));
  },

  async createTableF(table: string): Promise<StatementResult | undefined> {
    return table === 'cycleCount' ? SQLiteHelper.transactionF({ query: createItems }) : undefined;
  },
};
