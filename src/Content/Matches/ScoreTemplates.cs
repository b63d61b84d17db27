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

    public static IEnumerable<NetworkTemplateSource> Templates =>
        [PackagedTemplate.Of(Kills.Reference), PackagedTemplate.Of(Deaths.Reference)];

    public static void AddTo(SceneObject mode) =>
        mode.Add(new ScoreColumns { _scoreBehaviourTemplates = [Kills.Value, Deaths.Value] });

    private static CountScoreBehaviour Count<TTracker>(string name, string header)
        where TTracker : Component, IProvideTrackerEvents, new()
    {
        var score = new SceneObject(name).Add<NetworkObject>().SceneObject;
        var tracker = score.AddChild("Tracker").Add<TTracker>().SceneObject.Add<EventTrackerBehaviour>();
        return score.Add(new CountScoreBehaviour { _headerKey = header, _tracker = tracker });
    }
}
