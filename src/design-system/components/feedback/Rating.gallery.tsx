/*
 * Shows ratings that can be changed, one that only displays its value, and progress bars in
 * several widths and lengths of text. The changeable ratings write to the same state, so a tap on
 * a star also moves the hearts and numbers.
 */
import { useState } from 'react';
import { Sample } from '../../gallery';
import { ProgressBar, RATING_LABEL_OF_LIKE, Rating } from '.';

export default function Ratings() {
  // At 3 neither thumb of the first "like" sample is lit, since thumbs only know 1 and 2. The
  // second one is fixed at 1, but its taps still change the others.
  const [value, setValue] = useState(3);
  return (
    <>
      <Sample title="Rating">
        <Rating ratingValue={value} onChange={setValue} suffixText="Bom" />
        <Rating kind="heart" type="secondary" ratingValue={value} onChange={setValue} size="large" />
        <Rating kind="number" type="primary" ratingValue={value} onChange={setValue} />
        <Rating kind="like" ratingValue={value} onChange={setValue} />
        <Rating kind="like" labelOfLike={RATING_LABEL_OF_LIKE.LIKE_OR_UNLIKE} ratingValue={1} onChange={setValue} />
      </Sample>
      <Sample title="Só mostra">
        <Rating ratingValue={4} size="small" suffixText="4,0 de 1.203 avaliações" />
      </Sample>
      <Sample title="ProgressBar">
        <ProgressBar value={72} description="Limite usado" valueLabel="72%" />
        <ProgressBar value={30} half />
        <ProgressBar
          value={140}
          description="Você já juntou tudo para a viagem de fim de ano da família"
          valueLabel="R$ 12.000,00"
        />
      </Sample>
    </>
  );
}
