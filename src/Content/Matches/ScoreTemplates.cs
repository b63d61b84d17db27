using Content.Baking;
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Match;

namespace Content.Matches;

/// <summary>The columns of the scoreboard.</summary>
[Package("Match")]
internal static class ScoreTemplates
{
    public static Entry<CountScoreBehaviour> Kills { get; } =
        new(() => Count<KillEventTracker>(nameof(Kills), "SCOREBOARD_HEADER_KILLS"));

    public static Entry<CountScoreBehaviour> Deaths { get; } =
        new(() => Count<DeathEventTracker>(nameof(Deaths), "SCOREBOARD_HEADER_DEATHS"));

    public static Entry<CountScoreBehaviour> Downs { get; } =
        new(() => Count<DownEventTracker>(nameof(Downs), "SCOREBOARD_HEADER_DOWNS"));

    public static Entry<CountScoreBehaviour> Revives { get; } =
        new(() => Count<ReviveEventTracker>(nameof(Revives), "SCOREBOARD_HEADER_REVIVES"));

    /// <summary>The crew pays for each.</summary>
    public static Entry<CountScoreBehaviour> Civilians { get; } =
        new(() => Count<CivilianKillEventTracker>(nameof(Civilians), "SCOREBOARD_HEADER_CIVILIANS"));

    public static IEnumerable<NetworkTemplateSource> Templates =>
        OfHeists.Select(score => PackagedTemplate.Of(score.Reference));

    /// <summary>Every match has kills and deaths, since the players' records are made of them.</summary>
    private static Entry<CountScoreBehaviour>[] OfContests => [Kills, Deaths];

    private static Entry<CountScoreBehaviour>[] OfHeists => [Kills, Revives, Downs, Deaths, Civilians];

    public static void AddTo(SceneObject mode, bool isHeist) =>
        mode.Add(
            new ScoreColumns
            {
                _scoreBehaviourTemplates = [.. (isHeist ? OfHeists : OfContests).Select(score => score.Value)],
            }
        );

    private static CountScoreBehaviour Count<TTracker>(string name, string header)
        where TTracker : Component, IProvideTrackerEvents, new()
    {
        var score = new SceneObject(name).Add<NetworkObject>().SceneObject;
        var tracker = score.AddChild("Tracker").Add<TTracker>().SceneObject.Add<EventTrackerBehaviour>();
        return score.Add(new CountScoreBehaviour { _headerKey = header, _tracker = tracker });
    }
}
