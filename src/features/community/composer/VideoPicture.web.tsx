/** A browser shows the first picture of a video by itself. */
export const VideoPicture = ({ address }: { address: string }) => (
  <video src={address} preload="metadata" muted style={{ width: '100%', height: '100%', objectFit: 'cover' }} />
);
