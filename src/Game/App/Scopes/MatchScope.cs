using Engine.Content;
using Engine.Injection;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.App;

/// <summary>The scope of a match: the services of its installer, and those that are components of its template.</summary>
public sealed class MatchScope : InstallableScope
{
    /// <summary>Components and data assets, each offered as its own type and its interfaces; an installer may replace one.</summary>
    [Serialized]
    internal List<EngineObject> _services = [];

    protected override void Configure(ScopeBuilder builder)
    {
        foreach (var service in _services)
        {
            builder.RegisterInstance(service.GetType(), service).AsSelfAndInterfaces();
        }

        base.Configure(builder);
    }
}
