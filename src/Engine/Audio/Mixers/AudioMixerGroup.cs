using Engine.Content;

namespace Engine.Audio;

/// <summary>Where a source plays. A name that the mixer does not know stands for "Master".</summary>
public readonly record struct AudioMixerGroup([field: Serialized] AudioMixer Mixer, [field: Serialized] string Name);
