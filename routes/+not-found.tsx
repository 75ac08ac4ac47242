import { Redirect } from "expo-router";

export default function UnknownLinkScreen() {
  return <Redirect href="/" />;
}
