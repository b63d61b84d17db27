using Engine.Content;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>The sounds of one thing, such as a firearm, a surface or a voice.</summary>
public sealed class SoundBankAsset : DataAsset
{
    [field: Serialized]
    public SoundConfig[] SoundConfigs { get; init; } = [];

    /// <summary>The first sound of exactly that name.</summary>
    public bool TryFind(string soundName, out SoundConfig sound)
    {
        foreach (var candidate in SoundConfigs)
        {
            if (candidate.Name == soundName)
            {
                sound = candidate;
                return true;
            }
        }

        sound = default;
        return false;
    }
}
