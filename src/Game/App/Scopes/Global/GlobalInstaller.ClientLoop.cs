/*
 * Registers what leads the client from one match to the next, and the request for an app review.
 */
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Match;

namespace RadazUvodarIderezi.Scripts.App;

public sealed partial class GlobalInstaller
{
    partial void RegisterAppReview(ScopeBuilder builder, Transform scopeTransform) =>
        builder.Register<AppReviewFacade>();

    partial void RegisterClientLoop(ScopeBuilder builder, Transform scopeTransform)
    {
        builder.Register<MatchInputFactory>();
        builder.Register<QuickMatch>();
        // Both checkers are made anew for each scope that resolves them, and not shared by all.
        builder.Register<VersionChecker>(Lifetime.PerScope);
        builder.Register<MaintenanceChecker>(Lifetime.PerScope);
        builder.Register<LoadCommon>();
    }
}
