namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>Knows a match's music by name.</summary>
public interface IProvideMusic
{
    bool TryGetMusicSoundConfig(string clipName, out RuntimeSoundConfig soundConfig);
}
