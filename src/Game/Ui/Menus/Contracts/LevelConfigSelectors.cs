using System.Reactive.Linq;
using Engine.Injection;
using Engine.Reactive;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Social;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Progression;
using RadazUvodarIderezi.Shared.Utils;

namespace RadazUvodarIderezi.Scripts.Lobby;

/// <summary>Says whose difficulty a screen shows a match at. It stands beside the screen's <see cref="MatchConfigPresenter"/>.</summary>
public interface ILevelConfigSelector
{
    IObservable<LevelConfig> GetLevelConfigObservable(MatchConfig matchConfig);
}

/// <summary>The difficulty that the player is looking at on the map.</summary>
public sealed class ViewedLevelConfigSelector : Component, ILevelConfigSelector
{
    [Inject]
    private GlobalModel _globalModel = null!;

    public IObservable<LevelConfig> GetLevelConfigObservable(MatchConfig matchConfig)
    {
        var (viewed, levels) = (_globalModel.ViewedMatchmakingDifficulty, matchConfig.LevelConfigAsset.LevelConfigs);
        if (!levels.Any(level => level.Difficulty == viewed.Value))
        {
            viewed.Value = levels[0].Difficulty;
        }

        return viewed.Select(matchConfig.At);
    }
}

/// <summary>The difficulty that the party's leader has chosen.</summary>
public sealed class PartyLeaderLevelConfigSelector : Component, ILevelConfigSelector
{
    [Inject]
    private PartyModel _partyModel = null!;

    public IObservable<LevelConfig> GetLevelConfigObservable(MatchConfig matchConfig) =>
        _partyModel.LeadersDifficulty.Select(matchConfig.At);
}

/// <summary>A difficulty that a screen sets, such as that of the match just played.</summary>
public sealed class StaticLevelConfigSelector : Component, ILevelConfigSelector
{
    private readonly ReactiveProperty<LevelConfig> _levelConfig = new(new());

    public void SetLevelConfig(LevelConfig levelConfig) => _levelConfig.Value = levelConfig;

    public IObservable<LevelConfig> GetLevelConfigObservable(MatchConfig matchConfig) => _levelConfig;
}

internal static class LevelSelection
{
    extension(MatchConfig matchConfig)
    {
        /// <summary>The terms of a difficulty; empty ones if the match is not played at it.</summary>
        public LevelConfig At(Difficulty difficulty) =>
            matchConfig.LevelConfigAsset.LevelConfigs.Find(level => level.Difficulty == difficulty) ?? new();
    }

    extension(PartyModel party)
    {
        public IObservable<Difficulty> LeadersDifficulty =>
            party
                .PartyLeader.OfType<PartyMemberModel>()
                .Select(leader => leader.PartyStatusModel.Difficulty)
                .Traverse();
    }
}
