using Engine.Content;
using Engine.Net;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Shared.Match;
using RadazUvodarIderezi.Shared.Progression;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>
/// One playable match: its level, its mode, its heroes and its terms for each difficulty. The menus show it, so it only
/// refers to what a match alone needs.
/// </summary>
[Serializable]
public sealed record MatchConfig
{
    /// <summary>The match's short id: the name of its asset, which sets it.</summary>
    public ShortId Id { get; internal set; }
    public AssetReference Scene { get; init; } = new();
    public MatchModeCategory MatchModeCategory { get; init; }
    public LevelConfigAsset LevelConfigAsset { get; init; } = null!;

    /// <summary>Where the set pieces may stand: a <see cref="Heist.SetPieceConfigData"/> as text.</summary>
    public TextAsset SetPieceConfigJson { get; init; } = null!;

    /// <summary>The template that carries the <see cref="MatchMode"/> and its rules.</summary>
    public AssetReference<NetworkObject> MatchModeTemplate { get; init; } = new();
    public AssetReference<NetworkObject> HeroCharacterTemplate { get; init; } = new();
    public HeroCharacterSpawnMode HeroCharacterSpawnMode { get; init; }
    public int MaxHeroes { get; init; }
    public bool IsSinglePlayer { get; init; }
    public string[] StatisticGroupIds { get; init; } = [];
    public Sprite? MatchIcon { get; init; }

    /// <summary>What it looks like there.</summary>
    public Sprite? MapImage { get; init; }

    /// <summary>The house from above, as the crew has drawn it.</summary>
    public Sprite? MapPlan { get; init; }
    public string MapName { get; init; } = "";
    public string MatchName { get; init; } = "";
    public bool StartInCasingMode { get; init; }
    public bool StartInLoudMode { get; init; }

    /// <summary>The level's terms at a difficulty. Throws if it is not played at that one.</summary>
    public LevelConfig GetLevelConfig(Difficulty difficulty) => LevelConfigAsset.GetLevelConfig(difficulty);
}
