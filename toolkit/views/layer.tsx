import {
  createContext,
  useCallback,
  useContext,
  useId,
  useLayoutEffect,
  useState,
  type ReactNode,
} from 'react';
import { StyleSheet, View } from 'react-native';

import { ErrorBoundary } from '@/toolkit/error-boundary';

/** Puts a layer up or replaces it; null takes it down. */
type Show = (id: string, layer: ReactNode) => void;

const Host = createContext<Show | undefined>(undefined);

/**
 * A page with room above it for the layers that its views put up, however deep they stand. The layers belong to the
 * page: the next page covers them, and the app's toasts and dialogs appear over them. One that cannot be drawn goes
 * alone.
 */
export function LayerHost({ children }: { children: ReactNode }) {
  const [layers, setLayers] = useState<ReadonlyMap<string, ReactNode>>(new Map());
  const show = useCallback<Show>((id, layer) => {
    setLayers((shown) => {
      const next = new Map(shown);
      if (layer === null) next.delete(id);
      else next.set(id, layer);
      return next;
    });
  }, []);
  return (
    <Host value={show}>
      <View style={styles.page}>
        {children}
        {[...layers].map(([id, layer]) => (
          <ErrorBoundary key={id} fallback={() => null}>
            {layer}
          </ErrorBoundary>
        ))}
      </View>
    </Host>
  );
}

/** Draws its children over the whole page; without a host, over the view it stands in. */
export function Layer({ children }: { children: ReactNode }) {
  const id = useId();
  const show = useContext(Host);
  useLayoutEffect(() => show?.(id, children), [show, id, children]);
  useLayoutEffect(() => () => show?.(id, null), [show, id]);
  return show ? null : children;
}

const styles = StyleSheet.create({ page: { flex: 1 } });
