/** In a browser, only one tab at a time can open the database. */
export class DatabaseInUseError extends Error {
  override name = "DatabaseInUseError";

  constructor() {
    super("The database is open in another tab");
  }
}
