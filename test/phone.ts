/** The phone's secure store, with the operations of expo-secure-store. */
export const secrets = new Map<string, string>();

export const getItemAsync = async (key: string) => secrets.get(key) ?? null;
export const setItemAsync = async (key: string, value: string) => void secrets.set(key, value);
export const deleteItemAsync = async (key: string) => void secrets.delete(key);

type PlacedFile = { uri: string; name?: string; type?: string };

/** React Native's FormData takes a file by its address on the phone. Here the file's content is that address. */
class PhoneForm extends FormData {
  override append(name: string, value: string | Blob | PlacedFile) {
    super.append(
      name,
      typeof value === 'object' && 'uri' in value
        ? new File([value.uri], value.name ?? 'file', { type: value.type })
        : value,
    );
  }
}
global.FormData = PhoneForm;
