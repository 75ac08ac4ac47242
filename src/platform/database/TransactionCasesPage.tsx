import { useEffect, useState } from "react";
import { ScrollView, Text } from "react-native";
import { openDatabase } from "./openDatabase";
import { runTransactionCase, transactionCases } from "./transactionCases";

/** For development: runs the transaction cases on the database of the device it is opened on. */
export function TransactionCasesPage() {
  const [lines, setLines] = useState<string[]>([]);

  useEffect(() => {
    const report = (line: string) => setLines((earlier) => [...earlier, line]);
    runAll(report).catch((error) => report(`FAILED to open: ${error}`));
  }, []);

  return (
    <ScrollView>
      {lines.map((line) => (
        <Text key={line}>{line}</Text>
      ))}
    </ScrollView>
  );
}

async function runAll(report: (line: string) => void) {
  const db = await openDatabase("transaction-cases.db");
  let failures = 0;
  for (const transactionCase of transactionCases) {
    try {
      await runTransactionCase(db, transactionCase);
      report(`ok ${transactionCase.name}`);
    } catch (error) {
      failures += 1;
      report(`FAILED ${transactionCase.name}: ${error}`);
    }
  }
  await db.close();
  report(`done ${transactionCases.length - failures} passed, ${failures} failed`);
}
