// What Biome can't see, as it looks at one file at a time.
import './importOrder.mjs';
import './webTwins.mjs';
