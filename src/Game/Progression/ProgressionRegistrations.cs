/*
 * Registers the progression services with a scope and starts the side-job polling as soon as that
 * scope is built.
 */
using Engine.Injection;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Progression;

public static class ProgressionRegistrations
{
    /// <summary>What keeps the player's tracks up to date in the menus.</summary>
    public static void RegisterProgression(this ScopeBuilder builder)
    {
        builder.Register<ProgressionTrackFacade>();
        builder.Register<DrillableComponentUtils>();
        builder.Register<SpecialOfferFacade>();
        builder.Register<PollRefreshSideJobs>();
        // Resolving is enough: the constructor starts the polling, so no screen has to ask for the
        // instance.
        builder.RegisterBuildCallback(scope => scope.Resolve<PollRefreshSideJobs>());
    }
}
