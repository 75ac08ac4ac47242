import { installNetworkActivityTracking } from "./networkActivity";

// Imported before every other module, so that none keeps hold of the uncounted `fetch`.
installNetworkActivityTracking();
