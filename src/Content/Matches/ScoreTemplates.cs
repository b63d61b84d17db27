using Content.Baking;
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Shared.Match;

namespace Content.Matches;

/// <summary>The columns of the scoreboard.</summary>
[Package("Match")]
internal static class ScoreTemplates
{
    public static Entry<CountScoreBehaviour> Kills { get; } =
        new(() => Count<KillEventTracker>(nameof(Kills), "SCOREBOARD_HEADER_KILLS"));

    public static Entry<CountScoreBehaviour> Deaths { get; } =
        new(() => Count<DeathEventTracker>(nameof(Deaths), "SCOREBOARD_HEADER_DEATHS"));

    /// <summary>Kills for each death.</summary>
    public static Entry<RatioScoreBehaviour> Ratio { get; } =
        new(() =>
        {
            var score = new SceneObject(nameof(Ratio)).Add<NetworkObject>().SceneObject;
            return score.Add(
                new RatioScoreBehaviour
                {
                    _headerKey = "SCOREBOARD_HEADER_RATIO",
                    _numeratorTracker = AddTracker<KillEventTracker>(score),
                    _denominatorTracker = AddTracker<DeathEventTracker>(score),
                }
            );
        });

    public static Entry<CountScoreBehaviour> Downs { get; } =
        new(() => Count<DownEventTracker>(nameof(Downs), "SCOREBOARD_HEADER_DOWNS"));

    public static Entry<CountScoreBehaviour> Revives { get; } =
        new(() => Count<ReviveEventTracker>(nameof(Revives), "SCOREBOARD_HEADER_REVIVES"));

    /// <summary>The crew pays for each.</summary>
    public static Entry<CountScoreBehaviour> Civilians { get; } =
        new(() => Count<CivilianKillEventTracker>(nameof(Civilians), "SCOREBOARD_HEADER_CIVILIANS"));

    /// <summary>Thousands of cash that he has brought home.</summary>
    public static Entry<CountScoreBehaviour> Secured { get; } =
        new(() => Count<SecureObjectiveLootEventTracker>(nameof(Secured), "SCOREBOARD_HEADER_SECURED"));

    /// <summary>
    /// Every match has kills and deaths, since the players' records are made of them. Where friends help each other up, a fall is
    /// a kill for one and not always a death for the other, so those are shown too.
    /// </summary>
    public static void AddTo(SceneObject mode, MatchModeCategory category) =>
        mode.Add(
            new ScoreColumns
            {
                _scoreBehaviourTemplates = category switch
                {
                    MatchModeCategory.Heist => [Kills.Value, Downs.Value, Revives.Value, Deaths.Value, Civilians.Value],
                    MatchModeCategory.CashGrab => [Secured.Value, Kills.Value, Downs.Value, Deaths.Value],
                    MatchModeCategory.TeamDeathMatch => [Kills.Value, Downs.Value, Deaths.Value, Ratio.Value],
                    _ => [Kills.Value, Deaths.Value, Ratio.Value],
                },
            }
        );

    private static CountScoreBehaviour Count<TTracker>(string name, string header)
        where TTracker : Component, IProvideTrackerEvents, new()
    {
        var score = new SceneObject(name).Add<NetworkObject>().SceneObject;
        return score.Add(new CountScoreBehaviour { _headerKey = header, _tracker = AddTracker<TTracker>(score) });
    }

    private static EventTrackerBehaviour AddTracker<TTracker>(SceneObject score)
        where TTracker : Component, IProvideTrackerEvents, new() =>
        score.AddChild(typeof(TTracker).Name).Add<TTracker>().SceneObject.Add<EventTrackerBehaviour>();
}
