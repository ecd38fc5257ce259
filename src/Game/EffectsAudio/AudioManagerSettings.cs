using System.Collections.Immutable;

namespace Trovanites.Game;

/// Sounds that are loaded together, such as those of one hero.
public sealed partial record AudioManagerSettings(ImmutableArray<AudioItemSettings> AudioItemSettings);

/// The sound of the item's name in content/sounds. A limit below 1 means none.
public sealed partial record AudioItemSettings(AudioItem Item, AudioChannel Channel, bool Loop = false, float Delay = 0, int InstanceCountLimit = 0);
