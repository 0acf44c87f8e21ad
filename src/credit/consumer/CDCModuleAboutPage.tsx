import TextReader from '../texts/CheckSimulationInfo';

export default function CDCModuleAboutPage({ route: { params } }: { route: { params: { header: string; texts: string } } }) {
  return <TextReader route={{ params: { title: params.header, text: params.texts } }} />;
}
