import { render, screen } from '@testing-library/react-native';

// As on the phone; without it the chart library takes this for a browser.
Object.assign(globalThis, { self: globalThis });

test('a chart is drawn as the server describes it, and anew when that changes', async () => {
  const { default: Chart } = await import('./chart');
  const chart = (month: string) => (
    <Chart
      width={300}
      height={200}
      options={{ xAxis: { data: ['1月', month] }, yAxis: {}, series: { type: 'line', data: [1, 2] } }}
    />
  );
  const { rerender } = render(chart('2月'));
  expect(screen.UNSAFE_getAllByProps({ content: '2月' })).not.toHaveLength(0);
  rerender(chart('3月'));
  expect(screen.UNSAFE_getAllByProps({ content: '3月' })).not.toHaveLength(0);
});
