// YouTube's search for a host that is started with it: it finds one song, called as it was asked for.
const { fetch } = globalThis;
globalThis.fetch = async (input, options) => {
  const url = String(input.url ?? input);
  if (!url.startsWith('https://www.youtube.com/')) return fetch(input, options);
  if (!url.includes('/search')) return new Response(null, { status: 404 });
  const title = JSON.parse(options.body).query;
  const videoRenderer = {
    videoId: Buffer.from(title).toString('base64url').padEnd(11, '_').slice(0, 11),
    title: { simpleText: title },
    lengthText: { simpleText: '3:20' },
    thumbnail: { thumbnails: [] },
  };
  const contents = [{ itemSectionRenderer: { contents: [{ videoRenderer }] } }];
  const primaryContents = { sectionListRenderer: { contents } };
  return Response.json({ contents: { twoColumnSearchResultsRenderer: { primaryContents } } });
};
