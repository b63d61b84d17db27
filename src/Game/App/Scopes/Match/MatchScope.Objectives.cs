/*
 * Registers the objective director, taken from a serialized field, with a locator for the
 * objective banner and the scoreboard facade that services of the match can resolve.
 */
using Engine.Content;
using Engine.Injection;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Match;

namespace RadazUvodarIderezi.Scripts.App;

public sealed partial class MatchScope
{
    [Serialized]
    internal LevelObjectiveDirector _levelObjectiveDirector = null!;

    partial void RegisterObjectivesAndScores(ScopeBuilder builder)
    {
        builder.RegisterInstance(_levelObjectiveDirector);
        builder.Register<Locator<IObjectiveBanner>>();
        builder.Register<ScoreboardFacade>();
    }
}
