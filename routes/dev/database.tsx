export { TransactionCasesPage as default } from "@/platform/database/TransactionCasesPage";
