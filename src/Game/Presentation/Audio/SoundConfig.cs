using Engine.Audio;
using Engine.Content;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>A named sound of a bank. Its template says how far it carries and in which mixer group it plays.</summary>
public readonly record struct SoundConfig(
    [field: Serialized] string Name,
    [field: Serialized] AudioSource? AudioSourceTemplate,
    [field: Serialized] RuntimeSoundConfig RuntimeSoundConfig
);
