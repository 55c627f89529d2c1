/*
 * Renders a component inside the context, layers and overlay hosts that a page would give it, so
 * that tests can mount it alone. One proxy and one PageWork are made when the module loads and
 * shared by all its renders, so what one render leaves in them is there for the next.
 */
import { fireEvent, render, screen, waitForElementToBeRemoved } from '@testing-library/react-native';
import type { PropsWithChildren, ReactElement } from 'react';

import { AlertHost } from '@/api/overlays/alert-host';
import { PreviewImageSibling } from '@/api/overlays/image-preview';
import { PageContextProvider } from '@/frame/page-context';
import { PageWork } from '@/frame/page-work';
import { useCtrans } from '@/network/translation';
import { ZovurVuqProxy } from '@/runtime/page-proxy';
import { useResizeContext } from '@/runtime/resize';
import { ActionSheetHost } from '@/toolkit/views/action-sheet';
import { LayerHost } from '@/toolkit/views/layer';

const p = new ZovurVuqProxy({ type: '0' });
const work = new PageWork(p);

/** A page without a screen or a navigator, for components that stand in one. */
function Page({ children }: PropsWithChildren) {
  const { pm } = useResizeContext();
  const { t } = useCtrans();
  return (
    <PageContextProvider value={{ p, work, pm, t }}>
      <LayerHost>{children}</LayerHost>
      <ActionSheetHost />
      <PreviewImageSibling />
      <AlertHost />
    </PageContextProvider>
  );
}

export const renderInPage = (element: ReactElement) => render(element, { wrapper: Page });

/** Confirms what the wheels of an open picker show. */
export async function confirmPicker() {
  fireEvent.press(screen.getByText('确定'));
  // The button must still be there when this wait begins, or it throws; it ends once the button is
  // gone.
  await waitForElementToBeRemoved(() => screen.queryByText('确定'));
}
