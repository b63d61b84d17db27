using Content.Baking;
using Engine.Audio;
using RadazUvodarIderezi.Scripts.Presentation;

namespace Content.Sounds;

/// <summary>Banks whose recipes are written with the same code: when that changes they are made anew, and no others.</summary>
internal sealed class SoundFamily
{
    private readonly string[] _sources;

    /// <param name="sources">Folders and files beside this one.</param>
    private SoundFamily(params string[] sources) =>
        _sources = [
            .. new[] { "Recipe.cs", "Synthesis" }.Concat(sources).Select(source => $"src/Content/Sounds/{source}"),
            "src/Engine/Audio/ClipCode.cs",
        ];

    public static SoundFamily Effects { get; } = new("Effects", "Music", "Voices/Speech");
    public static SoundFamily Music { get; } = new("Music");
    public static SoundFamily Voices { get; } = new("Voices", "Music");

    /// <summary>A bank of sounds. Its name seeds the takes, so it must be the only bank of that name.</summary>
    public Entry<SoundBankAsset> Bank(string name, Entry<AudioSource> emitter, params Recipe[] recipes) =>
        new(
            () =>
            {
                var takes = BakeCache.Shared.Get(
                    name,
                    _sources,
                    inputs: Synthesiser.Version,
                    () => recipes.AsParallel().AsOrdered().Select(recipe => recipe.Record(name)).ToArray()
                );
                return new()
                {
                    SoundConfigs = [.. recipes.Zip(takes, (recipe, clips) => recipe.Listed(emitter, clips))],
                };
            },
            name
        );
}
