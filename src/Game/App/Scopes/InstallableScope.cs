/*
 * Runs a serialized list of installers while the scope is configured, and runs the same list
 * again, in the same order, once the container is built.
 */
using Engine;
using Engine.Content;
using Engine.Injection;

namespace RadazUvodarIderezi.Scripts.App;

/// <summary>A scope whose registrations begin with those of its installers.</summary>
public class InstallableScope : LifetimeScope
{
    [Serialized]
    internal List<ScopeInstaller> _installers = [];

    protected override void Configure(ScopeBuilder builder)
    {
        var log = Application.Current.Log;
        log.Info($"Installing scope: {Name}");
        foreach (var installer in _installers)
        {
            log.Info($"Installing: {installer.Name}");
            installer.Install(builder, Transform);
        }

        log.Info($"Done installing scope: {Name}");
        // OnBuild has to wait for this callback, since nothing can be resolved while registration
        // is still going on.
        builder.RegisterBuildCallback(resolver => _installers.ForEach(each => each.OnBuild(resolver, Transform)));
    }
}
