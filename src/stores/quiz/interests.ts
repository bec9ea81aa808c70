const IDS = `
  delulu-dreamer overthinking-pro dtr-avoider touch-lover app-hopper flirting-energy digital-art
  meme-sender aftercare-fan romantic-realist abstract-fan street-art cardio-hater kissing-fan
  spicy-soft collage-chaos therapy-fan dramatic-soul cuddles-first talking-to-bots feelings-talker
  booktok-believer upcycle-life cloud-watcher ai-curious irl-flirt clean-living selective-extrovert
  comfort-series ghost-mode yoga-fan vibe-checker always-late chronically-online digital-detox
  midnight-philosopher podcast-walker hundred-tabs-open brunch-person weekend-escapes plant-parent
  screenshot-brain snooze-professional candle-hoarder friendly-420 social-smoker non-drinker
  party-animal club-regular chill-hangs solo-trip weeknight-drinks always-outside house-party-fan
  no-caffeine occasional-drinker gaming-late fanfic-reader tattoo-collector gym-regular
  chill-hiking beach-chaser skating-around climbing-walls night-owl early-riser always-tired
  sports-watcher glamping-soul coffee-first a24-addict matcha-drinker spicy-lover vegetarian-ish
  late-night-bites clean-eater cooking-chaos sweet-tooth binge-watching foodie-soul wine-lover
  vegan-life pleasure-curious fast-food-fan culture-junkie shower-concerts sad-bops indie-mood
  chill-loops digital-nomad spontaneous-trip frugal-flex true-crime-fan duolingo-guilt
  psychology-nerd scent-obsessed mixed-voziz animal-videos tree-hugging casual-but-caring
  just-vibing needs-eye-contact sensual-explorer adhd-brain bedroom-dj emotionally-honest
  romcom-enjoyer reality-tv-defender
`
  .trim()
  .split(/\s+/);

/** Texts that are more than the id's words in capitals. */
const WORDED: Record<string, string> = {
  'dtr-avoider': 'DTR Avoider',
  'talking-to-bots': 'Talking to Bots',
  'ai-curious': 'AI Curious',
  'irl-flirt': 'IRL Flirt',
  'hundred-tabs-open': '100 Tabs Open',
  'friendly-420': '420 Friendly',
  'non-drinker': 'Non-drinker',
  'vegetarian-ish': 'Vegetarian-ish',
  'late-night-bites': 'Late-night Bites',
  'binge-watching': 'Binge-Watching',
  'casual-but-caring': 'Casual but Caring',
  'adhd-brain': 'ADHD Brain',
  'bedroom-dj': 'Bedroom DJ',
  'reality-tv-defender': 'Reality TV Defender',
};

const inCapitals = (id: string) =>
  id
    .split('-')
    .map(word => word.charAt(0).toUpperCase() + word.slice(1))
    .join(' ');

/** Display texts by id, in the order of the questionnaire. */
export const INTERESTS: Record<string, string> = Object.fromEntries(
  IDS.map(id => [id, WORDED[id] ?? inCapitals(id)]),
);
