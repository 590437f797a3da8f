/*
 * Wraps a function that sends one request and gets one answer into the interface for opening,
 * using and deleting databases. The methods send the database's name with their request, and `ask`
 * turns an answer that holds an error into a thrown SqlError.
 */
import { type Answer, type Request, type Rows, type SqlDatabase, SqlError, type SqlValue } from "./types";

export type Send = (request: Request) => Promise<Answer>;

function toRecords({ columns, rows }: Rows) {
  return rows.map((row) => {
    const record: Record<string, SqlValue> = {};
    // Columns that share a name share one key, and the last of them wins.
    for (let i = 0; i < columns.length; i++) record[columns[i]] = row[i];
    return record;
  });
}

export function createClient(send: Send) {
  async function ask(request: Request) {
    const answer = await send(request);
    if ("error" in answer)
      throw new SqlError(answer.error.message, answer.error.resultCode, answer.error.sql);
    return answer.result;
  }

  return {
    async openDatabase(name: string): Promise<SqlDatabase> {
      const version = await ask({ op: "open", name });
      return {
        version: Number(version?.rows[0][0]),
        async query<R>(sql: string, params: SqlValue[] = []) {
          const rows = await ask({ op: "query", name, sql, params });
          return (rows ? toRecords(rows) : []) as R[];
        },
        async transaction(steps) {
          await ask({ op: "transaction", name, steps });
        },
        async close() {
          await ask({ op: "close", name });
        },
      };
    },

    async deleteDatabase(name: string) {
      await ask({ op: "remove", name });
    },
  };
}
