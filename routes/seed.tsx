import { Redirect } from "expo-router";

export default function SeedScreen() {
  return <Redirect href="/" />;
}
