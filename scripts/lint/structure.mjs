// What Biome can't see, as it looks at one file at a time.
import './importOrder.mjs';
import './renderReads.mjs';
import './unawaited.mjs';
import './unreached.mjs';
import './webTwins.mjs';
