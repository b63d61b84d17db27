/*
 * Holds the terms of a level in a list with an entry for each difficulty, and the music by match
 * phase.
 */
using Engine.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Shared.Progression;

namespace RadazUvodarIderezi.Scripts.Content;

/// <summary>The terms of a level for each difficulty, and its music.</summary>
public sealed partial class LevelConfigAsset : DataAsset
{
    [field: Serialized]
    public List<LevelConfig> LevelConfigs { get; init; } = [];

    [field: Serialized]
    public GenericDictionary<PhaseManager.Phase, PhaseMusic> PhaseMusicConfig { get; init; } = [];

    /// <summary>
    /// Takes the first match, so a second entry for the same difficulty has no effect. A difficulty
    /// without an entry throws instead of borrowing another's terms.
    /// </summary>
    public LevelConfig GetLevelConfig(Difficulty difficulty) =>
        LevelConfigs.Find(config => config.Difficulty == difficulty)
        ?? throw new KeyNotFoundException($"Failed to find a LevelConfig for {nameof(Difficulty)}: {difficulty}");
}

[Serializable]
public readonly record struct PhaseMusic(string IntroClipName, string LoopClipName);
