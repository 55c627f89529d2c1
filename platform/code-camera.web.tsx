/*
 * Takes the place of the live camera in a browser: a code comes from a chosen picture or from
 * typed text, and both ways end in `onCode`. The reader's WebAssembly file is set up on import,
 * before the component can read a picture.
 */
import { prepareZXingModule } from 'barcode-detector';
import { scanFromURLAsync } from 'expo-camera';
import { useState } from 'react';
import { Pressable, StyleSheet, Text, TextInput, View } from 'react-native';

import { showAlert } from '@/platform/alert';
import type { CodeCameraProps } from '@/platform/code-camera';
import { pickFromLibrary } from '@/platform/pick-files';
import { standInUrl } from '@/platform/stand-in-url';

// Otherwise browsers that read no codes themselves would load the reader from a public site.
const server = process.env.EXPO_PUBLIC_ROOT_URL || standInUrl;
// The requested file name is ignored, so whatever the reader asks for is fetched from this one
// address.
prepareZXingModule({ overrides: { locateFile: () => `${server}/_dev/zxing_reader.wasm` } });

/** Computers have no camera that sees the code: a picture of it is chosen, or its text typed. */
export function CodeCamera({ types, onCode }: CodeCameraProps) {
  const [text, setText] = useState('');

  const readPicture = async () => {
    // At most one picture is asked for; an empty list leaves `picture` undefined and ends the
    // reading without a message.
    const [picture] = await pickFromLibrary('Images', 1);
    if (!picture) return;
    // Only the first code found is reported, even if the picture holds several.
    const [code] = await scanFromURLAsync(picture.uri, types);
    if (code) onCode({ type: code.type, data: code.data });
    else showAlert('图片中没有二维码或条形码');
  };

  // Typed text is reported as type `qr` whatever `types` asks for, and an empty field reports
  // nothing.
  return (
    <View style={styles.place}>
      <Pressable role="button" style={styles.button} onPress={() => void readPicture()}>
        <Text style={styles.buttonText}>选择图片</Text>
      </Pressable>
      <TextInput
        style={styles.input}
        placeholder="或输入内容后回车"
        placeholderTextColor="#999999"
        value={text}
        onChangeText={setText}
        onSubmitEditing={() => text && onCode({ type: 'qr', data: text })}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  place: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 20,
    backgroundColor: '#333333',
  },
  button: {
    width: 240,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: '#666666',
  },
  buttonText: { color: '#ffffff', fontSize: 16 },
  input: {
    width: 240,
    height: 48,
    paddingHorizontal: 15,
    borderRadius: 10,
    fontSize: 16,
    color: '#333333',
    backgroundColor: '#ffffff',
  },
});
