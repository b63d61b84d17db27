/*
 * Composes the container of a match. Configure registers the launcher, lets the base class run the
 * installers, and then calls one partial step per area for the services that the scope itself
 * brings.
 */
using Engine.Injection;

namespace RadazUvodarIderezi.Scripts.App;

/// <summary>The scope of a match: its launcher, its installer, then the other components of its template.</summary>
public sealed partial class MatchScope : InstallableScope
{
    protected override void Configure(ScopeBuilder builder)
    {
        // Comes ahead of the base call, so the launcher's services are registered before those of
        // the installers.
        RegisterLauncher(builder);
        base.Configure(builder);
        RegisterSession(builder);
        RegisterTeams(builder);
        RegisterLevel(builder);
        RegisterObjectivesAndScores(builder);
        RegisterLoot(builder);
        RegisterAi(builder);
        RegisterDeployables(builder);
        RegisterOutlines(builder);
        RegisterMusic(builder);
        RegisterSpawnPoints(builder);
        RegisterSideJobs(builder);
    }

    /// <summary>
    /// The compiler drops a partial void step that has no body, together with its call in
    /// Configure.
    /// </summary>
    partial void RegisterLauncher(ScopeBuilder builder);

    partial void RegisterSession(ScopeBuilder builder);

    partial void RegisterTeams(ScopeBuilder builder);

    partial void RegisterLevel(ScopeBuilder builder);

    partial void RegisterObjectivesAndScores(ScopeBuilder builder);

    partial void RegisterLoot(ScopeBuilder builder);

    partial void RegisterAi(ScopeBuilder builder);

    partial void RegisterDeployables(ScopeBuilder builder);

    partial void RegisterOutlines(ScopeBuilder builder);

    partial void RegisterMusic(ScopeBuilder builder);

    partial void RegisterSpawnPoints(ScopeBuilder builder);

    partial void RegisterSideJobs(ScopeBuilder builder);
}
